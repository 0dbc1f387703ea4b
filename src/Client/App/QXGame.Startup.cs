namespace Client.Core;

partial class QXGame
{
    /// <summary>Null where the game runs without its entry object, as in the gallery.</summary>
    public QXMainCameraMono? mainCamera { get; private set; }

    /// <summary>Begins the way to the login screen.</summary>
    public void startInitGameNew()
    {
        mainCamera = _AKVMonoMain.instance as QXMainCameraMono;
        ConnectionScreen.Use(new GameScreen());
        new Startup(mainCamera!).Run();
    }
}
