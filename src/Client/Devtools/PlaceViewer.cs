namespace Client.Devtools;

/// <summary>Shows a place of the game, touched and moved about as the player does, with the page that belongs to it. No server is asked.</summary>
public sealed class PlaceViewer : _AKVMonoMain, ILateUpdate
{
    Func<Task> _show = null!;

    public override int curVersionNum => 0;

    /// <param name="type">As in the table of scenes, such as "CITY".</param>
    /// <returns>False if there is no such place.</returns>
    public static bool Open(string type)
    {
        if (!Enum.TryParse<ETDSceneType>(type, ignoreCase: true, out var known) || Declared.Registry.Find<TDView>((long)known) is not { } view)
            return false;
        var entry = new SceneObject("main camera");
        entry.Add<Camera>();
        var page = Declared.Registry.All<MainPage>().Select(static one => one.Get()).FirstOrDefault(one => one.View == known);
        entry.Add<PlaceViewer>()._show = page != null ? () => GStageMain.instance.Show(page) : () => GTDSceneMain.instance.enterView(view.Get());
        return true;
    }

    public override void onUnknowErrorOccurred(Exception fault) { }

    public void LateUpdate() => PTBCameraController.instance.frameCheck();

    protected override void _onStart()
    {
        PTBCameraController.instance.setControlCamera(Object.Get<Camera>());
        GRefdataCoreMgr.instance.InitAllRefCore(() =>
        {
            MakePlayer();
            _ = _show();
        });
    }

    protected override void _onUpdate()
    {
        InputListener.instance.Update();
        if (World.Current.Input.WentDown(Key.Escape))
            ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
        if (World.Current.Input.WentDown(Key.F2))
            Gallery.SwitchLanguage();
    }

    /// <summary>Someone who has come some way.</summary>
    static void MakePlayer()
    {
        var player = ZRPlayer.instance;
        foreach (var (param, value) in new[]
        {
            (EPlayerParam.LEVEL, 12), (EPlayerParam.NATION_POWER, 128_400), (EPlayerParam.PLAYER_CHAR_ID, 1), (EPlayerParam.ICON, 1), (EPlayerParam.ICON_BGK, 4),
        })
            player.playerInfo.updatePlayerParam((int)param, value);
        foreach (var currency in Enum.GetValues<ECurrency>())
            player.rescourceComp.setValue(currency, 12_800 + 7_350 * (long)currency);
        player.funcUnlockComp.refreshFuncUnlockList();
        var functions = new List<FuncUnlockInfo>();
        player.funcUnlockComp.AddRangeFuncUnlockList(functions);
        functions.ForEach(static function => function.needPopUp = false);
    }
}
