namespace Client.Features.Welfare;

[TemplateComponent]
public sealed class GGUIMonoSevenDayBtnIcon : _A_GGUI_BasicUIWndMono
{
    public Image? imgIcon;
}

/// <summary>The face of a quest's button, which has a template for each state.</summary>
public sealed class GGUIWndSevenDayBtnIcon(CommonAssetPathInfo path, SceneObject parent)
    : _A_GGUI_PrefabSubWnd<GGUIMonoSevenDayBtnIcon>(parent)
{
    public string AssetPath => path.assetPath;
    public string ObjName => path.wndObjName;

    /// <summary>For a button that only explains.</summary>
    public bool IsGrey
    {
        get;
        set
        {
            field = value;
            go?.Grey(value);
        }
    }

    protected override string _monoAssetPath => AssetPath;
    protected override string _monoObjName => ObjName;

    protected override void _onShowWndQX() => go?.Grey(IsGrey);

    public void setInfo(GSpriteIndex icon) => wnd.imgIcon.Show(icon);
}
