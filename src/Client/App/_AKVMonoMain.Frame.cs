using System.Numerics;

namespace Client.Core;

// The services that the entry object brings up, and what it does for them in each frame.
partial class _AKVMonoMain
{
    public void setIsPcPlat(bool isPc)
    {
        isPcPlat = isPc;
        KVInputControl.instance.regInputListener(isPc ? new KVPCInputListener() : new KVIOSInputListener());
    }

    /// <summary>The object under which the windows of the layer stand.</summary>
    public UIRect getUILayerRootTrans(EKVUIWndLayer layer) => UILayers.instance.Root(layer).Rect;

    protected override void OnStart()
    {
        if (instance != null)
        {
            Log.Error("Multiple _AKVMonoMain Mono!!!");
            return;
        }
        instance = this;
        Statics.Register(static () => (instance, s_serial) = (null, 0));
        Guard("Start", static main =>
        {
            UIRoot.Current.Resized += FitCamera;
            UIRoot.Current.Events.Failed += main.onUnknowErrorOccurred;
            KVGUIMain.instance.screenSizeChgDelegate += main.onClientScreenOnSize;
            KVInputControl.instance.KVGUIRegKeyDownDelegate(KVGUIMain.instance.PressKey);
            if (main.showDebugOutput)
                KVDebugStage.instance.ShowLog();
            main.Object.AddMissingComponent<KVMonoTaskMono>();
            main.Object.AddMissingComponent<KVMonoCoroutineDealer>();
            main.setIsPcPlat(main.isPcPlat);
            main._onStart();
            FitCamera();
        });
    }

    public void Update()
    {
        if (instance != this)
            return;
        Guard("Update", static main =>
        {
            main._onPreGuiUpdate();
            // Whoever touches with a second finger has no mouse.
            if (main.isPcPlat && World.Current.Input.Pointers.Count > 1)
                main.setIsPcPlat(false);
            if (KVGUIMain.instance.KVGUIExec() | DebugGui.HasMouse)
                main._onKVGUICatchMouse();
            else
                main._dealMouseActionWhenKVGUIDidNotCatchMouse();
            main._onUpdate();
        });
    }

    /// <summary>The 3D world is seen where the canvas is, and as much of its width in every window.</summary>
    static void FitCamera()
    {
        var area = UIRoot.Current.Area;
        var screen = World.Current.Device.ScreenSize;
        foreach (var camera in PTBCameraController.instance.controlCamera?.Object.GetInChildren<Camera>(includeInactive: true) ?? [])
            camera.Viewport = Engine.Rect.FromCorners(area.Min / screen, area.Max / screen);
        PTBCameraController.instance.openNormalWidthRateForFieldOfView(new Vector2(9, 16));
    }
}
