/*
 * Lists the player's tribes in an order that is remembered in the account's settings. Showing the
 * window puts the remembered order into the menu and builds the grid from it; choosing another
 * hands it to the settings and builds the grid again. A click on a row and the row's own button
 * both go through the cell's static Visit, which opens that tribe's main node.
 */
namespace Client.Features.Tribes;

[Binding("gui/game_gui.qpk", "win_tribe_levy_output_info")]
public sealed class GGUIMonoTribeLevyDetail : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public GGUIMonoLevyRates monoSpeeds;
    public _TKVCNVMonoGridWnd<GGUIMonoTribeLevyDetailGridItem> monoGrid;
    public GGUIMonoSortMenu<ETribeLevyDetailTabType> monoTribeSort;
}

/// <summary>What each of the player's tribes levies in a minute, and all together.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAddNodeTribeLevyDetail", Type = EZRUIQueueNodeType.MAIN)]
public sealed partial class GGUIWndTribeLevyDetail : _A_GGUI_Wnd<GGUIMonoTribeLevyDetail>
{
    [Part] Grid<TribeInfo, GGUIWndTribeLevyDetailGridItem> monoGrid;
    [Part] GGUIWndSortMenu<ETribeLevyDetailTabType> monoTribeSort;

    static AccountSetting Setting => AccountSettingMgr.instance.accountSetting;

    /// <summary>
    /// Subscribed at initialisation and not on showing, where each visit would add one more
    /// handler.
    /// </summary>
    protected override void _onWndInitDoneQX() => monoTribeSort.Chosen += order =>
    {
        // What is handed over is the chosen sort order, in spite of the method's name.
        Setting.setTribeUsingTenHitLevelUp(order);
        _refreshTabView(order);
    };

    protected override void _onShowWndQX()
    {
        monoTribeSort.initState(Setting.settingData.tribeLevyDetailTabType, static order => (order switch
        {
            ETribeLevyDetailTabType.LEVEL => "#1_tribe_levy_detail_tab_level",
            ETribeLevyDetailTabType.RESOURCE => "#1_tribe_levy_detail_tab_resource",
            _ => "#1_tribe_levy_detail_tab_id"
        }, null));
        // The menu has its order only after initState, so the grid is built after it.
        _refreshTabView(monoTribeSort.Order);
        wnd.monoSpeeds.Show(PlayerTribeComponent.instance.levyInfo.PerMinute);
    }

    /// <summary>
    /// One chain serves all the orders: a key that doesn't apply is 0 for each tribe and leaves the
    /// choice to the next key. Take levels 5, 5 and 3 with speeds 10, 20 and 90. LEVEL lists the
    /// speeds as 20, 10, 90, RESOURCE as 90, 20, 10, and ID goes by id alone.
    /// </summary>
    void _refreshTabView(ETribeLevyDetailTabType order) => monoGrid.Show(PlayerTribeComponent.instance.Owned
        .OrderByDescending(tribe => order == ETribeLevyDetailTabType.LEVEL ? tribe.level : 0)
        .ThenByDescending(tribe => order == ETribeLevyDetailTabType.ID ? 0 : tribe.totalLevySpeed)
        .ThenBy(static tribe => tribe.id));

    [Click(nameof(monoGrid))] static void Visit(TribeInfo tribe) => GGUIWndTribeLevyDetailGridItem.Visit(tribe);
}

public sealed class GGUIMonoTribeLevyDetailGridItem : _TKVCNVMonoGridItem
{
    public Image imgHeroIcon, imgDefaultHeroIcon, imgTribeIcon;
    public Label texLevel, texName;
    public GGUIMonoLevyRates monoSpeeds;
    public SceneObject btnGoto;
}

[Window]
public sealed partial class GGUIWndTribeLevyDetailGridItem : ListCell<TribeInfo, GGUIMonoTribeLevyDetailGridItem>
{
    protected override void Show(TribeInfo tribe)
    {
        wnd.texLevel.Say("#1_level", tribe.level);
        wnd.texName.Text = tribe.tribeName;
        wnd.monoSpeeds.Show(tribe.levyInfo.PerMinute);
        wnd.imgTribeIcon.Show(tribe.getHeadIcon());
        wnd.imgHeroIcon.Show(tribe.tribeDispatchHeroHeadIcon);
        // Exactly one of the two pictures shows, so both are set each time, whichever the cell
        // showed before.
        wnd.imgHeroIcon.Object.Active = tribe.hasDispatchHero();
        wnd.imgDefaultHeroIcon.Object.Active = !tribe.hasDispatchHero();
    }

    [Click] void btnGoto() => Visit(Data);

    public static void Visit(TribeInfo tribe) => new GQueueMainNodeTribeDetail(tribe, isNeedShowCloud: true).Open();
}
