using System.Numerics;

namespace Client.Features.Consorts;

public sealed class GGUIMonoConsortPreviewContainer : _TKVCNVMonoContainerWnd<GGUIMonoConsortPreviewGridItem>
{
    const float ScreenWidth = 1080;

    public float itemWidth, space;

    /// <summary>The room beside the first and the last card, which lets them stand in the middle.</summary>
    public float perItemWidth => (ScreenWidth - itemWidth - 2 * space) / 2;

    public float getLRPer() => perItemWidth / itemWidth;
}

/// <summary>The hall's row of cards. It is laid out either as a strip, or as pages that fill the screen.</summary>
public sealed class GGUIWndConsortPreviewContainer(GGUIMonoConsortPreviewContainer mono)
    : Container<ConsortInfo, GGUIWndConsortPreviewGridItem>(mono)
{
    /// <summary>The first card counts as the centred one until the second is this near its place.</summary>
    const float FirstCardLead = 10;

    /// <summary>From one card of the strip to the next.</summary>
    public float Step => mono.itemWidth + mono.space;
    public float SideWidth => mono.perItemWidth + mono.space;

    /// <summary>How far the strip can be scrolled.</summary>
    public float TotalWidth => 2 * SideWidth + Things.Count * Step - mono.space - mono.scrollRect.Rect.Width;

    /// <summary>0 at the first card, 1 at the last.</summary>
    public float Position { get => mono.scrollRect.NormalizedPosition.X; set => mono.scrollRect.NormalizedPosition = new(value, 1); }

    /// <summary>The place of the row's middle; the larger, the earlier the cards that are seen.</summary>
    public float X { get => mono.itemContainer.Rect.AnchoredPosition.X; set => mono.itemContainer.Rect.AnchoredPosition = new(value, 0); }

    public void setInfo(IEnumerable<ConsortInfo> consorts) => Show(consorts, keepsPlace: true);

    public GGUIWndConsortPreviewGridItem? getItemWndByIndex(int index) => getItemWnd(index);
    public GGUIWndConsortPreviewGridItem? CardOf(ConsortInfo consort) => getItemWnd(IndexOf(consort));
    public float getHorizontalNormalizedPositionbyIndex(int index) => index <= 0 ? 0 : Step * index / TotalWidth;

    public GGUIWndConsortPreviewGridItem? getCurItemWnd() =>
        getItemWnd(TotalWidth * Position is var offset && offset < Step - FirstCardLead ? 0 : (int)MathF.Round(offset / Step));

    /// <summary>Lays the row out as a strip of small cards, which stays at its position.</summary>
    public void resetAll()
    {
        var position = Position;
        Each(static card => card.resetAni());
        Lay(mono.itemWidth, mono.space, SideWidth);
        Position = position;
    }

    /// <summary>Lays the row out as pages, each with its card at full size.</summary>
    public void setFinalAniAll(float pageWidth)
    {
        Each(static card => card.setFinalAni());
        Lay(pageWidth, 0, 0);
    }

    /// <summary>The card grows or shrinks, and the others make way for it.</summary>
    public void Single(GGUIWndConsortPreviewGridItem one, bool grows) => Each(card =>
    {
        if (card != one)
            card.MakeWay(grows);
        else if (grows)
            card.playLargeAni();
        else
            card.playMinAni();
    });

    public void setContentActivity(bool active) => KVCNVCommon.setUIObjScale(mono.itemContainer, active ? 1 : 0);
    public void refreshRedShow() => Each(static card => card.refreshRed());

    void Each(Action<GGUIWndConsortPreviewGridItem> action) => refreshAllItem((card, _) => action(card));

    void Lay(float width, float gap, float side)
    {
        var row = mono.itemContainer;
        Each(card => card.go.AddMissingComponent<LayoutItem>().Preferred = new(width, 0));
        row.Spacing = new Vector2(gap, 0);
        row.Padding = new Vector4(side, 0, side, 0);
        row.Arrange();
    }
}

public sealed class GGUIMonoConsortPreviewGridItem : _TKVCNVMonoGridItem
{
    /// <summary>The figure, and the landscape behind it.</summary>
    public RawImage bgImage, landscape;
    public Image consortPosImage;
    public Label txtName, txtIntimacy, charm;
    public SceneObject btnClick;
    public List<SceneObject> redGoList = [], isLovingShow = [];
    public ClipPlayer aniLarge;
    public string aniLargeName = "", aniSmallName = "", aniAwayName = "";
}

[Window]
public sealed partial class GGUIWndConsortPreviewGridItem : ListCell<ConsortInfo, GGUIMonoConsortPreviewGridItem>
{
    public event Action? onSelectPress;

    public void refreshRed()
    {
        wnd.redGoList.ShowIf(Data.cardRedShow());
        wnd.isLovingShow.ShowIf(Data.lovingDate > 0);
    }

    public void resetAni() => wnd.aniLarge.Rewind(wnd.aniLargeName);
    public void setFinalAni() => wnd.aniLarge.Rewind(wnd.aniSmallName);
    public void playLargeAni() => wnd.aniLarge.Play(wnd.aniLargeName);
    public void playMinAni() => wnd.aniLarge.Play(wnd.aniSmallName);
    public void MakeWay(bool goes) => wnd.aniLarge.Play(wnd.aniAwayName, goes ? 1 : -1);
    public float getLargeAniTime() => wnd.aniLarge.LengthOf(wnd.aniLargeName);
    public float getMinAniTime() => wnd.aniLarge.LengthOf(wnd.aniSmallName);

    protected override void _onWndInitDone() => OnPress(wnd.btnClick, (isDown, _) =>
    {
        if (isDown)
            onSelectPress?.Invoke();
    });

    protected override void Show(ConsortInfo consort)
    {
        wnd.bgImage.Show(consort.consortRefObj.bg_loading);
        wnd.landscape.Show(consort.consortRefObj.bg_image);
        wnd.consortPosImage.Show(consort.CurConsortPosInfo.crown_icon);
        wnd.txtName.Text = consort.getName();
        wnd.txtIntimacy.Text = $"{consort.Intimacy}";
        wnd.charm.Text = $"{consort.charm}";
        refreshRed();
    }
}
