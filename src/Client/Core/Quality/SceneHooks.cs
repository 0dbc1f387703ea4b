namespace Client.Core;

/// <summary>The shadows that lie on the terrain.</summary>
public sealed class PTBShadowRenderMgr : PTBSingleton<PTBShadowRenderMgr>
{
    /// <summary>Null until there are any.</summary>
    public Texture? shadowRenderTexture { get; private set; }
    public float shadowAlpha { get; private set; } = 0.5f;

    public void initRenderTexture(Texture texture) => shadowRenderTexture = texture;
    public void setShadowAlpha(float alpha) => shadowAlpha = alpha;
}

/// <summary>Tells whoever asked for it of the objects that look different from afar.</summary>
public sealed class PTBDistanceGameObjMgr : PTBSingleton<PTBDistanceGameObjMgr>
{
    Action<Transform>? _action;

    public void setRegAction(Action<Transform>? action) => _action = action;
    public void reset() => _action = null;
    public void regObj(Transform transform) => _action?.Invoke(transform);
}
