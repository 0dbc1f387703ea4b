/*
 * Shows the result of a rise in level. The component opens it with the level before and the level
 * after, and setData compares the two rows and lists the conditions of the levels gained.
 */
using Client.Features.Heroes;

namespace Client.Features.Courtyard;

[Binding("gui/game_gui.qpk", "win_consort_yard_upgrade_successful")]
public sealed class GGUIMonoConsortYardUpgrade : GGUIMonoHeroResult
{
    public GGUIMonoConsortYardLevels monoLevels;
    public GGUIMonoCommonTextItemContainer monoTextContainer;
}

/// <summary>What the levels that were just gained have brought, and for what.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndConsortYardUpgrade : HeroResultWnd<GGUIMonoConsortYardUpgrade>
{
    [Part] GGUIWndCommonTextItemContainer monoTextContainer;

    [Node("GQueueConsortYardUpgrade", Type = EZRUIQueueNodeType.MAIN, isOnlyUINode = false)]
    public void setData(int origLevel, int curLevel)
    {
        var levels = GRefdataCoreMgr.instance.consortYardRefCore;
        var old = levels.Expect(origLevel, "_m_origYardRef is null : ");
        var now = levels.Expect(curLevel, "_m_curYardRef is null : ");
        // If either row is missing, nothing is filled in.
        if (old == null || now == null)
            return;
        wnd.monoLevels.Compare(old, now);
        // Leaves out the old level and includes the new: a rise from 2 to 5 lists levels 3, 4 and
        // 5.
        monoTextContainer.Show([.. from row in levels.refList where row.level > origLevel && row.level <= curLevel select row.getDesc()]);
    }
}
