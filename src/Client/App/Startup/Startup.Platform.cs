using System.Net;

namespace Client.App;

/// <summary>What the login screens need: the resources that come with the game, their texts, sound, and the stage itself.</summary>
partial class Startup
{
    /// <summary>How many of the game's own bundles are damaged. They can be had again from the net, if there is one.</summary>
    Task<int> _damagedGame = Task.FromResult(0);

    async Task _initResCoresAsync()
    {
        // The first picture goes before the first file.
        await new Scope().NextFrame();
        var damaged = PlatResCore.instance.DropDamaged();
        await Task.WhenAll(_splash, AreaResCore.instance.init(), GameResCore.instance.init(), damaged);
        // All of them are read, which goes on beside the next steps.
        _damagedGame = GameResCore.instance.DropDamaged();
        MesMgr.instance.IsPlain = !PlatResCore.instance.hasResources || damaged.Result > 0;
        if (MesMgr.instance.IsPlain)
            throw new StartFault("平台资源没有初始化，请检查StreamingAsset里是否有plat文件夹");
        // Whoever reads of a crash below wants to know.
        Log.Info($"This is {main.curPlatName} {ClientVersionSetting.instance.ClientVersionInfo?.clientVersionStr}");
    }

    async Task _initPLanguageAsync()
    {
        var opened = new TaskCompletionSource();
        PGUILanguageSqlite.instance.initDB(opened.SetResult);
        await opened.Task;
        if (!PGUILanguageSqlite.instance.IsOpen)
            throw new StartFault("初始化平台翻译表数据库失败");
    }

    /// <summary>Sounds follow the player's settings from here on.</summary>
    static void _initAudio() => PlayerAudioMgr.instance.Begin();

    async Task _initStageLoginAsync()
    {
        GStageLogin.instance.enterStage();
        await GStageLogin.instance.Ready();
        World.Current.DrawingOverlays += HideWorld;
        // The stage has its own hold on it now.
        PUIAddSceneLoading.instance.quitScene();
        if (main.isUseSDK && !QXSDKMgr.instance.isInitSDK)
            throw new StartFault("初始化SDK失败");
    }

    /// <summary>
    /// Stops drawing the 3D world behind the palace, where nobody sees it. It is drawn once before, since that takes longest
    /// and the next steps only wait for the network.
    /// </summary>
    static void HideWorld()
    {
        World.Current.DrawingOverlays -= HideWorld;
        ShowWorld(false);
    }

    static void ShowWorld(bool isSeen) => PTBCameraController.instance.controlCamera?.Enabled = isSeen;

    async Task _checkNetWork()
    {
        while (!HasNetwork())
            if (!await StartBox.Choose(Text("#1_no_network"), "#1_cancel", "#1_confirm"))
                await StartBox.End();
    }

    /// <summary>Servers on this machine need none.</summary>
    bool HasNetwork() =>
        World.Current.Device.Network != Reachability.None
        || IPAddress.TryParse(main.platInfo?.connectIp, out var address) && IPAddress.IsLoopback(address);
}
