namespace Client.Devtools;

/// <summary>Shows a place of the game by itself, touched and moved about as the player does.</summary>
public sealed class PlaceViewer : _AKVMonoMain, ILateUpdate
{
    TDView _view = null!;

    public override int curVersionNum => 0;

    /// <param name="type">As in the table of scenes, such as "CITY".</param>
    /// <returns>False if there is no such place.</returns>
    public static bool Open(string type)
    {
        if (!Enum.TryParse<ETDSceneType>(type, ignoreCase: true, out var known) || Declared.Registry.Find<TDView>((long)known) is not { } view)
            return false;
        var entry = new SceneObject("main camera");
        entry.Add<Camera>();
        entry.Add<PlaceViewer>()._view = view;
        return true;
    }

    public override void onUnknowErrorOccurred(Exception fault) { }

    public void LateUpdate() => PTBCameraController.instance.frameCheck();

    protected override void _onStart()
    {
        PTBCameraController.instance.setControlCamera(Object.Get<Camera>());
        GRefdataCoreMgr.instance.InitAllRefCore(() => _ = GTDSceneMain.instance.enterView(_view.Get()));
    }

    protected override void _onUpdate() => InputListener.instance.Update();
}
