namespace Client.Features.Marriage;

public sealed class GGUIMonoAdultCommonGrid : _CNVCurveMonoGridWnd<GGUIMonoAdultCommonItem>;

/// <summary>A curved row of grown children. It asks for the partners of those who come into view, ten at a time.</summary>
[Window]
public sealed partial class GGUIWndAdultCommonGrid
    : _A_GGUI_Grid_SWnd_Curve<GGUIMonoAdultCommonItem, GGUIMonoAdultCommonGrid, GGUIWndAdultCommonItem>
{
    const int Batch = 10;

    public List<AdultInfo> Adults { get; private set; } = [];

    public void setAdultList(List<AdultInfo> adults)
    {
        Adults = adults;
        setItemCount(adults.Count);
    }

    /// <summary>Marks the child; with <paramref name="scrolls"/> it is also brought into view.</summary>
    public void setSelect(AdultInfo adult, bool scrolls)
    {
        var index = Adults.IndexOf(adult);
        SetSelection(index);
        if (scrolls)
            moveToHorizontalRate(1 - (float)index / Math.Max(1, Adults.Count - 1));
    }

    protected override void _refreshItemwnd(GGUIWndAdultCommonItem itemWindow, int index)
    {
        var adult = Adults[index];
        itemWindow.setInfo(adult);
        if (!adult.IsUpdateTarget && adult.EChildAllianceState != EAdultAllianceStatus.SINGLE)
            scope.Run(() => AskFor([.. Adults.Skip(index).Take(Batch)], adult.EChildAllianceState));
    }

    /// <summary>Without an answer they are asked for again when they next come into view.</summary>
    static async Task AskFor(List<AdultInfo> adults, EAdultAllianceStatus status)
    {
        adults.ForEach(static one => one.IsUpdateTarget = true);
        if (!await PlayerAdultComponent.instance.reqAllianceList(status, adults.ConvertAll(static one => one.Id)))
            adults.ForEach(static one => one.IsUpdateTarget = false);
    }
}

public sealed class GGUIMonoAdultCommonItem : _CNVMonoCurveGridItem
{
    public Image adultImage, targetImage;
    public Label txtAdultAttr;
    public SceneObject selectGo, adultLoveGo, adultProposeGo, btnSelece, goTarget;
}

/// <summary>The married show neither marks nor attributes.</summary>
[Window]
public sealed partial class GGUIWndAdultCommonItem : _A_GGUI_GridItem_SWnd_Curve<GGUIMonoAdultCommonItem>
{
    public void setInfo(AdultInfo adult)
    {
        var isUnmarried = adult.EChildAllianceState != EAdultAllianceStatus.MARRIED;
        wnd.txtAdultAttr.Text = adult.TotalAttr.ToLargeString();
        wnd.txtAdultAttr.Object.Active = isUnmarried;
        wnd.adultProposeGo.Active = isUnmarried && adult.EAdultProposeStatusEnum != EAdultProposeStatusEnum.NO_PROPOSE;
        wnd.adultLoveGo.Active = adult.EChildAllianceState == EAdultAllianceStatus.LOVE;
        wnd.goTarget.Active = adult.AdultTargetInfo != null;
        wnd.adultImage.Show(adult.getHeadIcon());
        wnd.targetImage.Show(adult.AdultTargetInfo?.ChildImageInfoRefObj?.child_icon);
    }
}
