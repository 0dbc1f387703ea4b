/*
 * Puts an attribute into words as an AttrLine and draws such lines as items. The Of methods take
 * icon and name from the reference tables, and Show translates the name and fills whichever labels
 * the item has. Value and next value are optional labels, so one class serves several layouts.
 */
namespace Client.Features.Heroes;

/// <summary>One line about an attribute, in words. Its name is a key.</summary>
/// <param name="Next">What it would gain or become; null for nothing.</param>
public sealed record AttrLine(GSpriteIndex? Icon, string Name, string Value, string? Next = null, bool IsSpecial = false)
{
    /// <summary>
    /// The order here is the order in which a hero's lines appear.
    /// </summary>
    public static readonly IReadOnlyList<EBasicAttr> Four = [EBasicAttr.STR, EBasicAttr.INT, EBasicAttr.POL, EBasicAttr.CHM];

    /// <summary>
    /// An attribute without a row still gives a line, with its value but without icon or name.
    /// </summary>
    public static AttrLine Of(EBasicAttr attr, string value = "") =>
        GRefdataCoreMgr.instance.heroBasicAttrRefCore.getRef((long)attr) is { } row
            ? new(row.spt_icon, row.attr_name, value)
            : new(null, "", value);

    public static AttrLine Of(EHeroAttr attr, string value = "") =>
        GRefdataCoreMgr.instance.heroAttrRefCore.getRef((long)attr) is { } row
            ? new(row.spt_icon, row.attr_name, value)
            : new(null, "", value);

    /// <summary>The four attributes of a hero, with those marked that he is best at.</summary>
    public static IEnumerable<AttrLine> Of(HeroInfo hero) =>
        Four.Select(attr => Of(attr, hero.attrContainer.getValue(attr).ToLargeString()) with { IsSpecial = hero.isHeroSpec(attr) });
}

public sealed class GGUIMonoHeroAttrItem : _TKVCNVMonoGridItem
{
    public Image attrIcon;
    public Label txtAttrName;
    public Label? txtValue, txtNextLevelValue;
    public List<SceneObject> specShowList = [];
    public Color normalColor = Color.White, specialColor = Color.White;
}

public sealed class GGUIMonoHeroAttrItemGrid : _TKVCNVMonoContainerWnd<GGUIMonoHeroAttrItem>;

[Window]
public sealed partial class GGUIWndHeroAttrItem : _A_GGUI_GridItem_SWnd<GGUIMonoHeroAttrItem>, IShows<AttrLine>
{
    public void Show(AttrLine line)
    {
        var name = Text(line.Name);
        wnd.attrIcon.Show(line.Icon);
        // Without a label of its own the value joins the name, as in "name:12".
        wnd.txtAttrName.Text = wnd.txtValue == null ? $"{name}:{line.Value}" : name;
        wnd.txtValue?.Text = line.Value;
        // Null empties the label, so a reused item doesn't keep the text of an earlier line.
        wnd.txtNextLevelValue?.Text = line.Next ?? "";
        wnd.specShowList.ShowIf(line.IsSpecial);
        // Both colours are white by default, so a special line stands out by colour just where the
        // layout sets them.
        KVCNVCommon.setUIObjColor(wnd.txtValue, line.IsSpecial ? wnd.specialColor : wnd.normalColor);
    }
}
