namespace Korva.Utilites;

/// <summary>The steps in which the chat starts up or is refreshed.</summary>
public enum ChatAction { none, connect, get_current_user, get_life_gifts, get_current_room, get_default_rooms, get_room_users, get_last_msg, end }

public enum ChatState { none, wait, init, disconnect, restart }

public enum RoomState { wait, needcreate, init }

public enum RoomUsers { wait, init }

/// <summary>How far the start has come.</summary>
public enum ChatInitState { start_init, open, get_user, get_current_room, get_current_room_user, get_rooms, get_gifts, get_messages, end_init }

/// <summary>How a request ended. Windows look for these each frame; those from restartinit to continue_init_no_room steer the chat itself.</summary>
public enum ChatResult
{
    init, curuser, setname, currentroom, getrooms, getroom, createroom, editroom,
    joinroom, joinroom_dis_error, joinroom_max_error, requestuser_dis_error, requestuser_max_error, leaveroom,
    users, disuser, disuser_me, messages, useraccepted, sendmessage, requestuser, requestuser_error, accepted,
    requestlife, requestlifeanswer, incoming_requestlife_answer, requestlifeanswer_error,
    getlifes, consumelife, consumelife_error, consumelife_isfull, menewowner,
    restartinit, stopwaitinit, stopinit, stopwaitrefroom, stoprefroom, stopwaitchangeroom, stopchangeroom, continue_init_no_room,
    room_chaged // sic
}
