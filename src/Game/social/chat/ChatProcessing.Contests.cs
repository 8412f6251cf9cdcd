/*
 * Sends contest scores and reward requests to the server and ends each one once it is answered.
 * RunContests passes what scores and rewards hold to the two send methods, with the room and user
 * numbers read at the start of that pass. An answer reaches a callback, whose Complete adds a
 * completion component to the world. RunContests later finds that component, ends the matching
 * request and removes the entity.
 */
namespace Korva.Utilites;

// What the player has won for his team's contests. Without a team or a connection nothing is sent; the server is told when it is there again.
partial class ChatProcessing
{
    readonly EcsFilter<ChatContenstScoreCompleteSendComponent> completeContenstScore = world.Filter<ChatContenstScoreCompleteSendComponent>();
    readonly EcsFilter<ChatContenstRewardCompleteSendComponent> completeContenstReward = world.Filter<ChatContenstRewardCompleteSendComponent>();

    void RunContests()
    {
        var (room, me) = (chatMgr.GetMyRoomId(), chatMgr.GetMeAccountId());
        // The room number stays 0 until roomstate is init, so a connected player whose team is
        // still being fetched also counts as having none. Dropping must come before the loops, or
        // they would send with a 0.
        if (room == 0 || me == 0 || !chatMgr.IsChat())
        {
            scores.DropPending();
            rewards.DropPending();
        }
        foreach (var score in scores.TakeAll()) SendContestScore(score, room, me);
        foreach (var reward in rewards.TakeAll()) SendContenstReward(reward, room, me);

        foreach (var (entity, sent) in completeContenstScore)
        {
            // Success isn't looked at: a failed score for contest 7 ends just as a delivered one
            // does.
            scores.End(score => score.contest_id == sent.contenst_id);
            world.RemoveEntity(entity);
        }
        foreach (var (entity, sent) in completeContenstReward)
        {
            rewards.End(reward => reward.contest_id == sent.contenst_id);
            world.RemoveEntity(entity);
        }
    }

    void SendContestScore(ChatContenstScoreComponent request, uint room, uint me)
    {
        CDebug.LogFormat("SendContestScore ChatProcessing: send contest_id={0}, room={1}, user={2}, score={3}", request.contest_id, room, me, request.score);
        chat.UpdateContestScore(request.contest_id, room, me, request.score, () =>
        {
            CDebug.Log("SendContestScore: UpdateContestScore complete");
            Complete(true);
            // Reached only on success; after an error the request ends without this mark.
            dataMgr.SetContestServerSync(request.contest_id);
        }, error =>
        {
            CDebug.LogFormat("SendContestScore: UpdateContestScore error: {0}", error);
            Complete(false);
        });

        void Complete(bool success)
        {
            var done = world.New<ChatContenstScoreCompleteSendComponent>();
            (done.contenst_id, done.success) = (request.contest_id, success);
        }
    }

    void SendContenstReward(ChatContenstRewardComponent request, uint room, uint me)
    {
        // The reply's content is ignored, and the error text goes no further than the log.
        chat.RevokeContestReward(request.contest_id, request.stage, room, me, _ => Complete(true, ""), error => Complete(false, error));

        void Complete(bool success, string error)
        {
            CDebug.LogFormat("SendContenstReward: room_id={0}, user_id={1}, contest_id={2}, stage={3} error[{4}]", room, me, request.contest_id, request.stage, error);
            var done = world.New<ChatContenstRewardCompleteSendComponent>();
            (done.contenst_id, done.stage, done.success) = (request.contest_id, request.stage, success);
        }
    }
}
