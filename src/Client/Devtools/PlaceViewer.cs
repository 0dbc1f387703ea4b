namespace Client.Devtools;

/// <summary>
/// Shows a place of the game, touched and moved about as the player does, with the page that belongs to it. No server is asked.
/// </summary>
public sealed class PlaceViewer : _AKVMonoMain, ILateUpdate
{
    Func<Task> _show = null!;

    public override int curVersionNum => 0;

    /// <param name="type">As in the table of scenes, such as "CITY".</param>
    /// <returns>False if there is no such place.</returns>
    public static bool Open(string type)
    {
        if (!Enum.TryParse<ETDSceneType>(type, ignoreCase: true, out var known)
            || Declared.Registry.Find<TDView>((long)known) is not { } view)
            return false;
        var entry = new SceneObject("main camera");
        entry.Add<Camera>();
        var page = Declared.Registry.All<MainPage>().Select(static one => one.Get()).FirstOrDefault(one => one.View == known);
        entry.Add<PlaceViewer>()._show =
            page != null ? () => GStageMain.instance.Show(page) : () => GTDSceneMain.instance.enterView(view.Get());
        return true;
    }

    public override void onUnknowErrorOccurred(Exception fault) { }

    public void LateUpdate() => PTBCameraController.instance.frameCheck();

    protected override void _onStart()
    {
        PTBCameraController.instance.setControlCamera(Object.Get<Camera>());
        GRefdataCoreMgr.instance.InitAllRefCore(() =>
        {
            SamplePlayer.Make();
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
}
