/*
 * Tells how a volley or the whole hunt has ended: a win, a loss, the final rank, or advice after a
 * loss. The win and loss windows build on HuntingRoundWnd, which shows beast and items and closes
 * by itself after a delay; their setInfo calls Show and then adds its own texts. The advice window
 * leaves a daily flag behind when it hides, and _dealHuntingFail reads that flag to decide whether
 * to show it again.
 */
using Client.Features.Heroes;
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

public class GGUIMonoHuntingRound : GGUIMonoHeroResult
{
    public GGUIMonoGetItemGrid monoItemGrid;
    public Image imgBeast;
    public Label texDelayClose;

    /// <summary>The seconds after which it closes by itself.</summary>
    public int numDelay;
}

/// <summary>Base of the windows that tell what a volley has brought.</summary>
public abstract class HuntingRoundWnd<T>(EKVUIWndLayer layer) : HeroResultWnd<T>(layer) where T : GGUIMonoHuntingRound
{
    /// <summary>
    /// Made in _onWndInitDoneQX, which has to run before Show. A subclass that overrides it must
    /// call the base, or Show meets a null.
    /// </summary>
    GGUIWndGetItemGrid _items = null!;

    protected void Show(HuntingBossInfo beast, List<Common_ItemInfo> items)
    {
        wnd.imgBeast.Show(beast.Icon);
        // With no items the whole grid is hidden, not just left empty.
        _items.ShowIf(items.Count > 0);
        _items.showItemList(items);
    }

    protected override void _onWndInitDoneQX() => _items = new(wnd.monoItemGrid);

    protected override void _onShowWndQX()
    {
        base._onShowWndQX();
        // When the time is up it quits through _doQuitNode, so whoever awaits the window goes on
        // without a press. The countdown belongs to the scope, and the cast drops fractions: 2.7
        // is shown as 2.
        AutoCloseTask.Start(scope, wnd.numDelay, left => wnd.texDelayClose.Say("#1_delay_close", (long)left), _doQuitNode);
    }
}

[Binding("gui/game_gui.qpk", "win_hunting_win")]
public sealed class GGUIMonoHuntingBossWin : GGUIMonoHuntingRound
{
    public SceneObject goWin, goCatch;
    public Label texHuntingRound, texHuntingCoin;
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHuntingBossWin : HuntingRoundWnd<GGUIMonoHuntingBossWin>
{
    [Node("GQueueAddNodeHuntingBossWin")]
    public void setInfo(HuntingBossInfo boss, Common_ItemInfo huntingCoin, List<Common_ItemInfo> items)
    {
        Show(boss, items);
        wnd.texHuntingRound.Text = boss.Title("#1_hunting_boss_win_round_title");
        wnd.texHuntingCoin.SayCoins(huntingCoin);
        // One pet card among the items is enough to make it a catch. Exactly one of the two
        // headings is on, and an empty list gives the plain win.
        var isCatch = items.Exists(static item => item.itemType == (int)EItemType.PET_CARD);
        wnd.goCatch.Active = isCatch;
        wnd.goWin.Active = !isCatch;
    }
}

[Binding("gui/game_gui.qpk", "win_hunting_lose")]
public sealed class GGUIMonoHuntingBossLost : GGUIMonoHuntingRound
{
    public SceneObject goNotGetPet, goGetPet;
    public Label texTip;
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHuntingBossLost : HuntingRoundWnd<GGUIMonoHuntingBossLost>
{
    [Node("GQueueAddNodeHuntingBossLost")]
    public void setInfo(HuntingBossInfo boss, long damage, List<Common_ItemInfo> items)
    {
        Show(boss, items);
        // Here any item counts as a gain, while the win window looks for a pet card. The same test
        // picks the text, so heading and text agree.
        wnd.goGetPet.Active = items.Count > 0;
        wnd.goNotGetPet.Active = items.Count == 0;
        wnd.texTip.Text = boss.Title(items.Count > 0 ? "#1_hunting_boss_lost_get_pet" : "#1_hunting_boss_lost", damage);
    }
}

[Binding("gui/game_gui.qpk", "win_hunting_end_rank")]
public sealed class GGUIMonoHuntingBossEndRank : GGUIMonoHeroResult
{
    public Label texTip;
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHuntingBossEndRank : HeroResultWnd<GGUIMonoHuntingBossEndRank>
{
    /// <summary>
    /// The rank is set beside the number of rounds in the table.
    /// </summary>
    [Node("GQueueAddNodeHuntingBossEndRank")]
    public void setInfo(int rank) => wnd.texTip.Say("#1_hunting_boss_kill_all_rank", rank, Rows.huntingRoundRefCore.Keys.Count());
}

[Binding("gui/game_gui.qpk", "win_hunting_lose_tip")]
public sealed class GGUIMonoHuntingLoseTip : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnContinue, btnGrowUp;
    public GGUIMonoCommonTab monoTab;
}

/// <summary>Advice for one whose fresh heroes can't bring the beast down.</summary>
[Window(EKVUIWndLayer.ADDITION), Node("GQueueHuntingLoseTip")]
public sealed partial class GGUIWndHuntingLoseTip : _A_GGUI_Wnd<GGUIMonoHuntingLoseTip>
{
    [Part] GGUIWndCommonTab monoTab;

    /// <summary>
    /// Each click turns the tab over, so it serves as a check box.
    /// </summary>
    protected override void _onWndInitDoneQX() => monoTab.onClickTab = static tab => tab.setSelected(!tab.isOn);
    /// <summary>
    /// Unticked at every showing, so the player has to choose silence anew.
    /// </summary>
    protected override void _onShowWndQX() => monoTab.setSelected(false);

    protected override void _onHideWndQX()
    {
        // Saved on hiding, so the tick counts whichever button closes the window. Without a tick
        // nothing is written, and a flag set earlier stays.
        if (monoTab.isOn)
            ZRGCommon.setDailyFlagValue(EDailyFlag.HUNTING_FAIL_TIP, true);
    }

    [Click] void btnContinue() => _doQuitNode();
    [Click] void btnGrowUp() => Queue.quitCurAndAddNode(new GQueueMainNodeHeroList(EHeroListTabType.MY_HERO), Node);
}
