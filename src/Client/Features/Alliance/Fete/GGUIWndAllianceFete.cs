/*
 * Runs the shrine page, where a member offers items to the flame and draws a share of the levy.
 * Setting up ties the fires to the scene's braziers and wires the offering buttons; each showing
 * marks the badge as read, draws the state and starts a tick for the levy's wait. Offers and draws
 * only send requests or open dialogs. Their effects come back as messages, which redraw the
 * window, show the gains and flare the fires.
 */
using Client.Features.Bag;
using Client.Features.City;

namespace Client.Features.Alliance;

[Page(EMainUIView.ALLIANCE_FETE, typeof(GGUIWndAllianceFete), typeof(GGUIWndResBar), View = ETDSceneType.ALLIANCE_FETE)]
[Node("GQueueAllianceFete", View = EZRUIQueueUIViewType.ALLIANCE, Needs = typeof(Membership), isOnlyUINode = false)]
public sealed partial class GUIAddSceneAllianceFete : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_alliance_fete")]
public sealed class GGUIMonoAllianceFete : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnFeteOblation, btnFlame, btnAdditionLevyProfit;
    public GGUIMonoAllianceCard monoCard;
    public GGUIMonoAllianceFlames monoFlames;
    public List<GGUIMonoAllianceOffering> offerings = [];
    public Label txtDevote, txtTime;

    /// <summary>While the levy's share must be waited for, and once it can be drawn.</summary>
    public List<SceneObject> showLevyProfitGoList = [], hideLevyProfitGoList = [];

    public long flareSfxId;
}

public sealed class GGUIMonoAllianceOffering
{
    public EAllianceFeteItemType fete_type;
    public SceneObject? btnFete;
    public Image? imgIcon;
    public Label? txtFete;
}

/// <summary>The shrine, where members feed the alliance's flame.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndAllianceFete : FullPageWnd<GGUIMonoAllianceFete>
{
    [Part] GGUIWndAllianceCard monoCard;
    [Part] GGUIWndAllianceFlames monoFlames;

    static AllianceComponent Alliances => AllianceComponent.instance;

    protected override void _onWndInitDoneQX()
    {
        wnd.offerings.ForEach(one => OnClick(one.btnFete, () => Offer(one.fete_type)));
        // The list counts from 0 and the braziers from level 1, so the first fire follows the
        // brazier of level 1.
        foreach (var (at, fire) in wnd.monoFlames.flameParentList.Index())
            AllianceBraziers.instance.Follow(at + 1, fire);
    }

    protected override void _onShowWndQX()
    {
        RefdataRedTipMgr.instance.setReadByRefRedTipId(AllianceComponent.FeteBadge);
        _refreshWnd();
        ShowLevyWait();
        // Each tick asks the component for the time left instead of counting down here, so a late
        // tick can't make the display drift.
        scope.Every(1, ShowLevyWait);
    }

    [Click] static void btnFeteOblation() => new GQueueAllianceFeteOblation().Open();
    [Click] static void btnFlame() => new GQueueAllianceFlameLevel().Open();

    [Click]
    static void btnAdditionLevyProfit()
    {
        // One button with two uses: once the wait is over it draws the reward, and until then it
        // opens the day's levy.
        if (Alliances.getLevyProfitTime() <= 0)
            Alliances.ReqDrawFeteReward();
        else
            new GQueueAllianceAdditionLevyProfit().Open();
    }

    [Listen(WinMsgType.ON_PLAYER_RES_CHANGE)]
    void _onResChange(ECurrency currency, long old, long now)
    {
        _refreshWnd();
        // Only a rise in devotion earns a tip: from 100 to 130 shows 30, while spending just
        // redraws.
        if (currency == ECurrency.ALLIANCE_DEVOTE && now > old)
            GUIAddSceneGainTips.instance.showTip(ZRGCommon.getItemIcon(EItemType.CURRENCY, (long)currency), now - old);
    }

    /// <summary>Celebrates also what was offered in the list of oblations, which stands over this window.</summary>
    [Listen(WinMsgType.ON_USE_BAG_ITEM_ALLIANCE_RET), Listen(WinMsgType.ON_ALLIANCE_USE_OBLATION_RET)]
    void _onOffered(List<Common_ItemInfo> gains)
    {
        gains.ForEach(static gain =>
            GUIAddSceneGainTips.instance.showTip(ZRGCommon.getItemIcon((EItemType)gain.itemType, gain.subId), gain.count));
        // Flares the braziers that the flames part has burning at this moment; with none lit,
        // nothing plays.
        monoFlames.Play(wnd.flareSfxId);
    }

    [Listen(WinMsgType.ON_ALLIANCE_INFO_CHANGE)]
    void _refreshWnd()
    {
        if (Alliances.GetAllianceInfo() is not { } alliance)
            return;
        monoCard.Show(alliance);
        wnd.txtDevote.Text = ZRGCommon.getItemCount(EItemType.CURRENCY, (long)ECurrency.ALLIANCE_DEVOTE).ToLargeString();
        foreach (var one in wnd.offerings)
        {
            var row = RowOf(one.fete_type);
            one.imgIcon.Show(ZRGCommon.getItemIcon(row?.fete_item));
            // Arrows and silk have their own counts and any other type reads the grain, so a new
            // type needs its own arm here. A count of 3 where 10 are needed reads 3/10.
            one.txtFete.Say("#1_{0}/{1}", one.fete_type switch
            {
                EAllianceFeteItemType.ARROW => alliance.ArrowCount,
                EAllianceFeteItemType.SILK => alliance.SilkCount,
                _ => alliance.GrainCount
            }, row?.fete_complete_num);
        }
    }

    [Listen(WinMsgType.ON_ALLIANCE_LEVY_PROFIT_TIME_UPDATE)]
    void ShowLevyWait()
    {
        var left = Alliances.getLevyProfitTime();
        // The two lists are opposites, split at the same 0 that btnAdditionLevyProfit tests, so
        // the look and the click agree. A wait that has run below 0 is written as 0.
        wnd.showLevyProfitGoList.ShowIf(left > 0);
        wnd.hideLevyProfitGoList.ShowIf(left <= 0);
        wnd.txtTime.Text = TimeUtil.SecondsToTime_hms(Math.Max(0, left));
    }

    /// <summary>
    /// The enum's number is the row's key, so its values must match the ids in the reference table.
    /// </summary>
    static AllianceFeteRefObj? RowOf(EAllianceFeteItemType type) => GRefdataCoreMgr.instance.allianceFeteRefCore.getRef((long)type);

    static void Offer(EAllianceFeteItemType type)
    {
        // An offer needs an alliance with a flame and a row that names an item; without any of
        // these the click does nothing.
        if (Alliances.GetAllianceInfo() is not { CurFlameLevel: not null } alliance || RowOf(type)?.fete_item.itemId is not { } itemId)
            return;
        var bag = PlayerBagComponent.instance;
        // At the top the next level equals the current one. This is tested before the bag, so that
        // a member isn't sent looking for an item that can't be offered.
        if (alliance.CurFlameLevel == alliance.CurNextFlameLevel)
            CenterTip.Show("#1_alliance_flame_level_max");
        else if (bag.GetItem(itemId) is { count: > 0 } stack)
            new GQueueAddNodeUseItem(stack, 0, (item, count) => bag.useItemForAlliance(alliance.AllianceId, item, count)).Open();
        else
            bag.popItemNotEnough(GRefdataCoreMgr.instance.bagItemCore.getRef(itemId));
    }
}
