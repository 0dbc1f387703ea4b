/*
 * Shows what a fight has brought: damage and coins, the victory with its items, the pet that turns
 * into the next boss, and the reward for a place in the ranking. Each window is filled by the
 * method behind its node, and HeroResultWnd is their common base. The ranking reward is handed in
 * by HuntingWorldBossMgr as a notice, which makes the node for its window.
 */
using Client.Features.Heroes;
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

[Binding("gui/game_gui.qpk", "win_world_boss_reward")]
public sealed class GGUIMonoHuntingWorldBossReward : GGUIMonoHeroResult
{
    public Label texDamage, texCoin;
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHuntingWorldBossReward : HeroResultWnd<GGUIMonoHuntingWorldBossReward>
{
    [Node("GQueueAddNodeHuntingWorldBossReward")]
    public void setInfo(string bossName, long damage, Common_ItemInfo huntingCoin)
    {
        wnd.texDamage.Say("#1_hunting_world_boss_damage", bossName, damage.ToLargeString());
        wnd.texCoin.SayCoins(huntingCoin);
    }

    protected override void _doQuitNode() => Queue.forceCloseNode(Node);
}

[Binding("gui/game_gui.qpk", "win_world_boss_win")]
public sealed class GGUIMonoHuntingWorldBossWin : GGUIMonoHeroResult
{
    public GGUIMonoGetItemGrid monoItemGrid;
    public Label texKillWorldBoss, texCoin;
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHuntingWorldBossWin : HeroResultWnd<GGUIMonoHuntingWorldBossWin>
{
    [Part] GGUIWndGetItemGrid monoItemGrid;

    [Node("GQueueAddNodeHuntingWorldBossWin")]
    public void setInfo(string bossName, Common_ItemInfo huntingCoin, List<Common_ItemInfo> itemInfoList)
    {
        wnd.texKillWorldBoss.Say("#1_hunting_world_boss_kill_succeed", bossName);
        wnd.texCoin.SayCoins(huntingCoin);
        monoItemGrid.showItemList(itemInfoList);
    }
}

[Binding("gui/game_gui.qpk", "win_to_be_world_boss")]
public sealed class GGUIMonoHuntingWorldBossToBeWorldBoss : GGUIMonoHeroResult
{
    public Label texName;
    public GGUIMonoCommonBodyTdShow monoTdShow;
}

/// <summary>The killer's pet, which before their eyes becomes what everybody will fight.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHuntingWorldBossToBeWorldBoss : HeroResultWnd<GGUIMonoHuntingWorldBossToBeWorldBoss>
{
    /// <summary>
    /// How long the pet is seen as it was before it changes.
    /// </summary>
    const double TameSeconds = 1.6;

    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    /// <summary>
    /// Filled by setInfo and read after the wait in _onShowWndQX; the empty pet spares that a check
    /// for null.
    /// </summary>
    HuntingPetInfo _pet = new();

    [Node("GQueueAddNodeHuntingWorldBossToBeWorldBoss")]
    public void setInfo(HuntingPetInfo petInfo)
    {
        _pet = petInfo;
        wnd.texName.Say("#1_hunting_world_boss_tobe_world_boss", petInfo.Name);
        monoTdShow.showWnd(petInfo.ActorIndex);
    }

    /// <summary>
    /// Holds the showing of the base class back by 1.6 s, so that the pet is first seen alone in
    /// its old form, then the base's part begins and the pet changes. The wait belongs to the scope
    /// of the visit.
    /// </summary>
    protected override void _onShowWndQX() => scope.Run(async () =>
    {
        await scope.Wait(TameSeconds);
        base._onShowWndQX();
        // Takes the model of the pet's variation, not its usual one. If there is no row for that
        // actor, null is passed on.
        monoTdShow.Cheer(Rows.actorRefCore.getRef(_pet.VariationActorId)?.model);
    });
}

/// <summary>
/// Hands over a function and not a finished node, so that the node can be made when the notice's
/// turn comes. Rank and items are kept by the notice until then.
/// </summary>
public sealed class NoticeDealer_WorldBossRankReward(int rank, List<Common_ItemInfo> itemList)
    : NodeNotice(() => new GQueueWorldBossRankReward(rank, itemList));

[Binding("gui/game_gui.qpk", "win_world_boss_rank_reward")]
public sealed class GGUIMonoWorldBossRankReward : GGUIMonoHeroResult
{
    public Label txtRank;
    public GGUIMonoGetItemGrid monoRewardGrid;
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndWorldBossRankReward : HeroResultWnd<GGUIMonoWorldBossRankReward>
{
    [Part] GGUIWndGetItemGrid monoRewardGrid;

    [Node("GQueueWorldBossRankReward")]
    public void OpenWindow(int rank, List<Common_ItemInfo> itemList)
    {
        wnd.txtRank.Say("#1_world_boss_rank_tips", rank);
        monoRewardGrid.showItemList(itemList);
    }

    protected override void _doQuitNode() => Queue.forceCloseNode(Node);
}
