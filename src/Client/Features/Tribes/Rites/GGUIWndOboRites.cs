/*
 * Shows the rite of the selected tab and celebrates when a rite rises. Choosing a tab or a change
 * in the bag redraws the panel through _refreshTabView; a raised rite does so too, then closes the
 * prompt and plays the effect. RiteOf finds the rite for the tab names as well as for the panel.
 */
namespace Client.Features.Tribes;

[Binding("gui/game_gui.qpk", "win_miracle_info_new")]
public sealed class GGUIMonoOboRites : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public TabsMono<ECeremonyType> monoTabs;
    public GGUIMonoOboRitesInfo subWin;
}

/// <summary>The player's rites, a tab each.</summary>
[Window(EKVUIWndLayer.NORMAL)]
[Node("GQueueAddNodeOboRites")]
public sealed partial class GGUIWndOboRites : _A_GGUI_Wnd<GGUIMonoOboRites>
{
    [Part] Tabs<ECeremonyType> monoTabs;
    [Part] GGUIWndRitePanel subWin;

    static RitesComponent Rites => RitesComponent.instance;

    public void selectTab(ECeremonyType type) => monoTabs.Select(type);

    protected override void _onShowWndQX()
    {
        Rites.onRitesLevelChg += OnRaised;
        // Inactive labels are included, so the name also reaches those that are hidden at the
        // moment.
        foreach (var tab in wnd.monoTabs.monoTabList)
            foreach (var label in tab.monoTab!.Object.GetInChildren<Label>(includeInactive: true))
                label.Say(RiteOf(tab.tabType)?.RiteInfo?.name ?? "");
    }

    /// <summary>
    /// Pairs with the subscription made on showing; without it a hidden window would still react,
    /// and one shown again would react twice.
    /// </summary>
    protected override void _onHideWndQX() => Rites.onRitesLevelChg -= OnRaised;

    [Chosen("monoTabs"), Listen(WinMsgType.ON_BAG_ITEM_ADD), Listen(WinMsgType.ON_BAG_ITEM_REMOVE), Listen(WinMsgType.ON_BAG_ITEM_UPDATE)]
    void _refreshTabView()
    {
        // On this error the panel keeps what it showed before, whereas an invalid image is only
        // logged and the rite still drawn.
        if (RiteOf(monoTabs.Selected) is not { IsUsableLevel: true } rite)
        {
            Log.Error("Ceremony：数据有错");
            return;
        }
        if (!rite.RiteInfo!.miracleImg.isValid())
            Log.Error("配表数据有问题");
        subWin.setData(rite);
    }

    void OnRaised(RitesInfo rite)
    {
        // Redraws the selected tab, whichever rite has risen.
        _refreshTabView();
        ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueAddNodeRiteLevelUpEnable));
        scope.Run(async () =>
        {
            // The prompt covers it until it has faded.
            await scope.Until(static () => ZRGUIQueueMgr.instance.IsAtRest);
            scope.playUISfx(Sfx.Upgrade, wnd.subWin.riteImage, null, static () => CenterTip.Show("#1_up_success"));
        });
    }

    /// <summary>The player's rite of that kind. One that the server hasn't told of stands at its beginning.</summary>
    static RitesInfo? RiteOf(ECeremonyType type) =>
        Rites.ritesInfoList.FirstOrDefault(rite => rite.RiteInfo?.ceremony_Type == type)
        ?? (GRefdataCoreMgr.instance.ritesRefCore.getRef(row => row.ceremony_Type == type) is { } known ? new(known.id, 1) : null);
}
