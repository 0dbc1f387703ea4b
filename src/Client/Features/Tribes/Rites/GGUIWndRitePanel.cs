/*
 * Draws a rite at its present and next level with the offering needed, and starts the rise to that
 * level. setData must come first: it stores the next level, by which levelUpBtn chooses between
 * the hint for missing items and the confirming prompt.
 */
using Client.Features.Bag;

namespace Client.Features.Tribes;

public sealed class GGUIMonoOboRitesInfo : _A_GGUI_BasicUIWndMono
{
    public Image riteImage, imgCost;
    public Label nowLev, nowLevEffect1, nowLevEffect2, nextLev, nextLevEffect1, nextLevEffect2, myNum, levelUpNeedNum;
    public SceneObject levelUpBtn;
    public Color unEnableLevelUpColor = new(1, 0, 0, 1);
    public string levelPrefix = "";

    /// <summary>At the top level.</summary>
    public List<SceneObject> hideList = [], showList = [];
}

/// <summary>A rite's two miracles at its level and the next, and the offering that leads there.</summary>
[Window]
public sealed partial class GGUIWndRitePanel : _A_GGUI_SubWnd<GGUIMonoOboRitesInfo>
{
    RitesInfo? _next;

    /// <summary>
    /// Needs a rite whose RiteInfo is there; GGUIWndOboRites and GGUIWndOboRiteSubWin pass one only
    /// if IsUsableLevel is true.
    /// </summary>
    public void setData(RitesInfo rite)
    {
        _next = rite.Next;
        wnd.riteImage.Show(rite.RiteInfo!.miracleImg);
        wnd.hideList.ShowIf(_next != null);
        wnd.showList.ShowIf(_next == null);
        Describe(rite, wnd.nowLev, wnd.nowLevEffect1, wnd.nowLevEffect2);
        if (_next != null)
            Describe(_next, wnd.nextLev, wnd.nextLevEffect1, wnd.nextLevEffect2);

        // At the top level the item comes from the present level's cost, so its icon and count
        // remain. The need is 0 then, and the count keeps its plain colour. With 3 held and 5
        // needed it is coloured; with 5 held it isn't.
        var item = (_next ?? rite).Cost?.item;
        var need = _next?.Cost?.count ?? 0;
        var held = ZRGCommon.getItemCount(item);
        wnd.imgCost.Show(GRefdataCoreMgr.instance.bagItemCore.getRef(item?.itemId ?? 0)?.spt_icon);
        wnd.myNum.Text = held < need ? ZRGCommon.addColorForRichText($"{held}", wnd.unEnableLevelUpColor) : $"{held}";
        wnd.levelUpNeedNum.Text = $"{need}";
    }

    void Describe(RitesInfo rite, Label level, params Label[] effects)
    {
        level.Text = $"{wnd.levelPrefix}{rite.Level}";
        // Each label takes the miracle at its own position, and is emptied if there is none or it
        // has no row for the rite's level.
        foreach (var (index, label) in effects.Index())
            label.Text = rite.MiracleInfoList!.ElementAtOrDefault(index) is { } miracle && miracle.getLevelRefObj(rite.Level) is { } row
                ? Text("#1_miracle_new_effect", miracle.EffectAt(row), row.chance_per_day) : "";
    }

    [Click]
    void levelUpBtn()
    {
        // Counted anew at the tap. A next level without a cost goes straight to the prompt, and at
        // the top nothing happens.
        if (_next?.Cost is { } cost && ZRGCommon.getItemCount(cost.item) < cost.count)
            PlayerBagComponent.instance.popItemNotEnough(GRefdataCoreMgr.instance.bagItemCore.getRef(cost.item!.itemId));
        else if (_next != null)
            new GQueueAddNodeRiteLevelUpEnable(_next).Open();
    }
}
