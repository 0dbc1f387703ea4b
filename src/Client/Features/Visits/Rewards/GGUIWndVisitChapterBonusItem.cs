/*
 * Holds the data and the cells of the chapter bonus list. A VisitChapterBonus fills one chapter
 * cell, which fills an inner list with one line per attribute and then tints those lines in its
 * own colour. The text of a value is worked out in VisitChapterBonusAttrInfo, apart from the
 * cells.
 */
namespace Client.Features.Visits;

public sealed record VisitChapterBonus(string title, bool isClear, bool isCurrent, List<VisitChapterBonusAttrInfo> propertyObjList);

public sealed record VisitChapterBonusAttrInfo(PlayerPropertyInfoObj property, bool showPrefix)
{
    string Sign => property.value < 0 ? "-" : "+";

    /// <summary>
    /// The switch applies to the absolute value alone, and the sign is put in front of its result:
    /// -30 with a prefix gives "-" and the text for 30. Without a prefix the sign isn't written.
    /// The energy cooldown is a number of seconds and is written as a time.
    /// </summary>
    public string ValueText => (showPrefix ? Sign : "") + Math.Abs(property.value) switch
    {
        var size when property.type == EPlayerPropertyType.VISIT_ADD_BAZAAR_ENERGY_CD => TimeUtil.SecondsToTime_One(size),
        var size => ZRGCommon.WriteAttr($"{property.type}", size)
    };
}

public sealed class GGUIMonoVisitChapterBonusItem : _TKVCNVMonoGridItem
{
    public Label txtTitle;
    public _TKVCNVMonoContainerWnd<GGUIMonoVisitChapterBonusAttrItem> monoAttrItemContainer;
    public List<Graphic> imageGrayControl = [];
    public List<SceneObject> currentShow = [];
    public Color lockColor, unlockColor, curBonusColor;
}

[Window]
public sealed partial class GGUIWndVisitChapterBonusItem : ListCell<VisitChapterBonus, GGUIMonoVisitChapterBonusItem>
{
    [Part] Container<VisitChapterBonusAttrInfo, GGUIWndVisitChapterBonusAttrItem> monoAttrItemContainer;

    protected override void Show(VisitChapterBonus bonus)
    {
        var clearColor = bonus.isCurrent ? wnd.curBonusColor : wnd.unlockColor;
        // An uncleared chapter takes the lock colour whatever isCurrent says; the current colour
        // is for a cleared one.
        var color = bonus.isClear ? clearColor : wnd.lockColor;
        wnd.txtTitle.Text = bonus.title;
        wnd.txtTitle.Color = color;
        wnd.imageGrayControl.ForEach(graphic => graphic.Grey(!bonus.isClear));
        wnd.currentShow.ShowIf(bonus.isCurrent);
        monoAttrItemContainer.Show(bonus.propertyObjList);
        // This has to follow Show, because the tint goes to the lines that Show has just put in
        // the list.
        monoAttrItemContainer.refreshAllItem((line, _) => line.Tint(color));
    }
}

public sealed class GGUIMonoVisitChapterBonusAttrItem : _TKVCNVMonoGridItem
{
    public Label txtAttrName, txtValue;
}

[Window]
public sealed partial class GGUIWndVisitChapterBonusAttrItem : ListCell<VisitChapterBonusAttrInfo, GGUIMonoVisitChapterBonusAttrItem>
{
    public void Tint(Color color)
    {
        wnd.txtAttrName.Color = color;
        wnd.txtValue.Color = color;
    }

    protected override void Show(VisitChapterBonusAttrInfo line)
    {
        // An attribute without a table row leaves both labels as they were.
        if (GRefdataCoreMgr.instance.playerPropertyRefCore.getRef((long)line.property.type) is not { } row)
            return;
        wnd.txtAttrName.Say(row.desc);
        wnd.txtValue.Text = line.ValueText;
    }
}
