namespace Client.Features.Chapters;

public sealed class GGUIMonoChapterArmySay : GGUIMonoCommonTDFollower
{
    public Label txtContent;
    public Group bubble;

    /// <summary>Of the window. What is called out from afar would lie under it, and is seen once the army is nearer.</summary>
    internal UIRect? Header { get; set; }

    public override void LateUpdate()
    {
        base.LateUpdate();
        bubble.Alpha = Header?.LocalRect.Overlaps(bubble.Rect.BoundsIn(Header)) == true ? 0 : 1;
    }
}

/// <summary>What an army calls out.</summary>
[Window]
public sealed partial class GGUIWndChapterArmySay : GGUIWndSubCommonTDFollower<GGUIMonoChapterArmySay>
{
    public void setShowData(string showContent, Transform? followTarget)
    {
        wnd.txtContent.Text = showContent;
        setShowData(followTarget);
    }

    /// <param name="key">Without one the bubble goes.</param>
    public void Say(string? key, Transform? followTarget)
    {
        setShowData(Text(key ?? ""), followTarget);
        _ = string.IsNullOrEmpty(key) ? hideWnd() : showWnd();
    }
}

[Binding("gui/game_gui.qpk", "chapter_head_tip")]
public sealed class GGUIMonoChapterHeadTip : GGUIMonoCommonTDFollower
{
    public Image imgIcon;
}

/// <summary>A face over somebody on the field.</summary>
public sealed class GGUIWndChapterHeadTip(CommonAssetPathInfo assetPathInfo, SceneObject parent)
    : GGUIWndPrefabSubCommonTDFollower<GGUIMonoChapterHeadTip>(assetPathInfo, parent)
{
    GSpriteIndex? _icon;

    public void setShowData(GSpriteIndex? icon, Transform? followTarget)
    {
        _icon = icon;
        setShowData(followTarget);
        if (isLoaded)
            _onShowWndQX();
    }

    protected override void _onShowWndQX() => wnd.imgIcon.Show(_icon);
}
