/*
 * Keeps the cameras fitted to the window and sends the back key to whatever is in front. Events
 * start the work: the first that arrives makes FindCameras look up the scene's nodes, and the
 * scroll events switch the key on and off. From then on Run compares the screen with the size last
 * fitted and calls SizeCameras when it differs. The key acts on release, and OnBackKey asks from
 * the topmost layer down, stopping at the first that takes it.
 */
namespace Korva.Utilites;

/// <summary>Finds the scene's cameras, fits them to the shape of the window, and gives the back key its meaning.</summary>
public sealed class CameraScrollProcessing(EcsWorld world) : IEcsSystem
{
    const float Tall = 1.7777778f; // 16:9 on end

    readonly EcsFilter<GameEditorComponent> editor = world.Filter<GameEditorComponent>();
    ReceiverEventComponent[] receivers = [];
    bool inputEnabled, init, endsWriting;
    int scrWidth, scrHeight;

    public void Initialize(EcsWorld world)
    {
        receivers =
        [
            eventMgr.AddReceiver(null, EventMsgType.LoadingSceneComplete, (_, _) => FindCameras()),
            eventMgr.AddReceiver(null, EventMsgType.StartCameraScroll, (_, _) =>
            {
                FindCameras();
                inputEnabled = true;
            }),
            eventMgr.AddReceiver(null, EventMsgType.EndCameraScroll, (_, _) => inputEnabled = false),
        ];
    }

    public void Destroy()
    {
        foreach (var receiver in receivers) eventMgr.RemoveReceiver(receiver);
    }

    public void Run()
    {
        if (init && (App.Screen.Width, App.Screen.Height) != (scrWidth, scrHeight)) SizeCameras();
        // Remembered at the press, because by the release the text input may be over and Writing
        // null. The flag holds until the next press.
        if (App.Input.WasPressed(Key.Escape)) endsWriting = App.Input.Writing is not null; // the press that ends text input does nothing else
        if (inputEnabled && !endsWriting && App.Input.WasReleased(Key.Escape)) OnBackKey();
    }

    /// <returns>Half the heights that the two cameras see, in world units.</returns>
    public static (float Camera2d, float Camera3d) GetCameraSizes(int width, int height)
    {
        // At 1080 by 1920 the sizes are 834 and 917. At 1080 by 2160 the shape is 2, which is
        // 1.125 of Tall, so they are 935.25 and about 1031.6. A square window gets 834 and 1024.
        var shape = (float)height / width;
        var camera2d = shape > Tall ? shape / Tall * 810f + 24f : 834f;
        var camera3d = shape switch
        {
            <= 1.0001f => 1024f,
            < 1.4f => 1011f,
            _ => shape / Tall * 917f,
        };
        return (camera2d, camera3d);
    }

    void FindCameras()
    {
        if (init) return;
        var cameras = wndMgr.GetOrMakeCameraCmp();
        cameras.camera3dTr = Find("Camera3d");
        cameras.camera3d = cameras.camera3dTr.Get<Camera>();
        cameras.camera2d = Find("Camera2d").Get<Camera>();
        cameras.salon_pers_camera = Find("CameraSP").Get<Camera>();
        Find("CameraSP").Active = false;
        cameras.canvas = Find("Canvas").Get<Canvas>();
        SizeCameras();
        // Set last: if a node is missing, Find throws, init stays false and the next event
        // searches again.
        init = true;
    }

    static Node Find(string name) =>
        App.Scene.Find(name) ?? throw new InvalidOperationException($"The main scene has no {name}.");

    void SizeCameras()
    {
        var (width, height) = (App.Screen.Width, App.Screen.Height);
        if (wndMgr.GetCameraCmp() is not { camera2d: { } camera2d, camera3d: { } camera3d }) return;
        (camera2d.Size, camera3d.Size) = GetCameraSizes(width, height);
        wndMgr.GetCameraCmp()?.salon_pers_camera?.Size = camera3d.Size; // its guests sit in the room that the other sees
        // The first fit sends nothing, as scrHeight is still 0. Later the sizes must be set before
        // this, since places answer by scaling their background to what the camera sees. A square
        // window counts as 1.
        if (scrHeight > 0) eventMgr.AddSender(null, EventMsgType.ChangeScreenOrientation, width > height ? 3 : 1);
        (scrWidth, scrHeight) = (width, height);
    }

    void OnBackKey()
    {
        // what covers everything is in front: the key reaches nothing below it
        if (wndMgr.IsWndOpenOrAsked(WndType.top_loading))
        {
            wndMgr.CloseShowWnd(WndType.top_loading);
            return;
        }
        if (MessageBox.CloseFront()) return; // it stands over its window
        if (wndMgr.IsWndOpenOrAsked(WndType.lockscreen)) return; // it closes once what it waits for is there
        if (wndMgr.IsWndOpenOrAsked(WndType.tips))
        {
            wndMgr.GetActiveWnd(WndType.tips)?.OnBackKey();
            return;
        }

        if (wndMgr.GetActiveWndType() is var front and not WndType.none)
        {
            // A closable window that isn't ready to close, such as a Baloon with lines left,
            // decides for itself what the key does.
            if (wndMgr.GetActiveWnd(front) is { CanClose: true } window && !window.BeforeCloseCheck()) window.OnBackKey();
            else wndMgr.CloseShowWnd(front);
        }
        else if (matchMgr.IsGame()) OnBackKeyInLevel();
        else if (!matchMgr.IsGameShowInProgress() && !wndMgr.IsWndAsked(WndType.window) && locMgr.GetCurrentLocObj()?.GoBack() != true)
            wndMgr.CreateWindow<ConfirmQuit>(WndType.window);
    }

    void OnBackKeyInLevel()
    {
        // An active booster takes the key, so leaving it doesn't also pause the level.
        if (matchMgr.IsGameBoosterEnable()) eventMgr.AddSender(null, EventMsgType.EscapeBooster);
        else if (!matchMgr.IsBisyGame() && !dataMgr.IsCoreGameplay() && editor.IsEmpty) eventMgr.AddSender(null, EventMsgType.GamePause);
    }
}
