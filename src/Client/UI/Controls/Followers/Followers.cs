namespace Client.UI;

/// <summary>Base of the parts of a window that stay over a thing of the 3D world while they are seen.</summary>
public abstract class GGUIWndSubCommonTDFollower<T>(T wnd) : _A_GGUI_SubWnd<T>(wnd), _ITDFollower where T : GGUIMonoCommonTDFollower
{
    public Transform? followTarget { get; private set; }

    /// <summary>For those that change their size with the camera's.</summary>
    protected float originalScale { get; private set; } = 1;

    public void setShowData(Transform? followTarget, float originalScale = 1)
    {
        this.followTarget = followTarget;
        this.originalScale = originalScale;
    }

    public void setSiblingIndex(int index) => getGameObj()?.Transform.SiblingIndex = index;

    protected override void BindParts() => wnd.Follower = this;
}

/// <summary>The same with a template of its own.</summary>
public abstract class GGUIWndPrefabSubCommonTDFollower<T>(CommonAssetPathInfo assetPathInfo, SceneObject parent)
    : _A_GGUI_PrefabSubWnd<T>(parent), _ITDFollower where T : GGUIMonoCommonTDFollower
{
    int? _siblingIndex;

    public Transform? followTarget { get; private set; }
    protected float originalScale { get; private set; } = 1;

    protected override string _monoAssetPath => assetPathInfo.assetPath;
    protected override string _monoObjName => assetPathInfo.wndObjName;

    public void setShowData(Transform? followTarget, float originalScale = 1)
    {
        this.followTarget = followTarget;
        this.originalScale = originalScale;
    }

    /// <summary>Moves it among its neighbours. One that isn't there yet takes the place when it comes.</summary>
    public void setSiblingIndex(int index)
    {
        _siblingIndex = index;
        go?.Transform.SiblingIndex = index;
    }

    protected override void BindParts()
    {
        wnd.Follower = this;
        if (_siblingIndex is { } index)
            setSiblingIndex(index);
    }
}
