namespace Client.UI;

/// <summary>Shows a texture of its own while it is seen.</summary>
[TemplateComponent]
public sealed class ZRAGUIMonoCustomTextureMono : Behaviour
{
    public GTextureIndex textureIndex = new();
    public RawImage? textureUIObj;

    bool _isDue;

    protected override void OnEnable()
    {
        textureUIObj.StandIn(GGameCommonInfo.instance.obj?.defaultTexture);
        CheckLater();
    }

    protected override void OnDisable() => CheckLater();

    /// <summary>What is switched to and fro within a frame keeps its texture.</summary>
    void CheckLater()
    {
        if (_isDue)
            return;
        _isDue = true;
        QXTask.doInNextUpdate(() =>
        {
            _isDue = false;
            var holder = textureUIObj.Holder<ZRAGuiWndTexture>();
            if (IsRunning)
                holder?.setTexture(textureIndex);
            else
                holder?.discardTexture();
        });
    }
}
