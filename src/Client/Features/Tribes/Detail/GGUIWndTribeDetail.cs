/*
 * Shows one tribe with its level, levy rates, experience bar, building markers and the food for
 * the next rise. setInfo chooses the tribe and writes the figures without animation. Changes from
 * onTribeChanged, heard only between show and hide, are queued instead, and Animate plays them one
 * by one, each ending in Refresh. Both paths share _changes and _animations, so setInfo drops what
 * is queued or running before it writes. The ten-hit toggle alters the needed food, the forecast
 * addition and the upgrade request.
 */
namespace Client.Features.Tribes;

[Binding("gui/game_gui.qpk", "win_tribe_levy_detail_main")]
public sealed class GGUIMonoTribeDetail : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnQuickSelect, btnUp;
    public Label txtTribeName, texCurAddition, texNextAddition, txtLevel, texNeedFood, texMax;
    public _TKVCNVMonoContainerWnd<GGUIMonoTribeDetailMainBuilding> monoMainBuildings;
    public _TKVCNVMonoContainerWnd<GGUIMonoTribeDetailSubBuilding> monoSubBuildings;
    public GGUIMonoLevyRates monoSpeeds;
    public Slider sldExp;
    public GGUIMonoCommonTab tgeTenHit;

    /// <summary>Seen while there is a next level.</summary>
    public List<SceneObject> goHideList = [];

    /// <summary>Bars a second.</summary>
    public float expLerpSpeed = 5;
    /// <summary>
    /// Seconds in which the addition figures count up; 0 or less makes it 1 second.
    /// </summary>
    public float valueLerpTime = 0.5f;
}

/// <summary>Lies over a tribe: its level and levy, and the food that raises it.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndTribeDetail : FullPageWnd<GGUIMonoTribeDetail>
{
    const int TenHit = 10;

    [Part] Container<TribeBuildingInfo, GGUIWndTribeDetailMainBuilding> monoMainBuildings;
    [Part] Container<TribeBuildingInfo, GGUIWndTribeDetailSubBuilding> monoSubBuildings;
    [Part] GGUIWndCommonToggle tgeTenHit;

    readonly Queue<TribeChangeInfo> _changes = [];
    GGUIWndTribeQuickSelect? _quickSelect;
    TribeInfo? _tribe;
    Scope _animations = new();
    Tween? _counting;

    static PlayerTribeComponent Tribes => PlayerTribeComponent.instance;
    static RefCore<TribeLevelRefObj> Levels => GRefdataCoreMgr.instance.tribeLevelRefCore;
    static AccountSetting Setting => AccountSettingMgr.instance.accountSetting;

    /// <summary>
    /// Null keeps the tribe that was set before. While the window isn't shown, the tribe is only
    /// remembered, and _onShowWndQX calls this again to write it.
    /// </summary>
    [Listen(WinMsgType.ON_TRIBE_QUICK_SELECT_TRIBE)]
    public void setInfo(TribeInfo? tribeInfo)
    {
        _tribe = tribeInfo ?? _tribe;
        // OnChanged starts Animate only when its change is the sole one in the queue. Entries left
        // over from an ended animation would keep it from ever starting again.
        _changes.Clear();
        _animations.End();
        _animations = scope.Inner();
        if (_tribe is not { } tribe || scope.IsEnded)
            return;
        wnd.txtTribeName.Text = tribe.tribeName;
        Refresh(tribe);
        refreshLevyAddition(tribe.level, from: null);
    }

    /// <summary>
    /// Takes the first main building as the hall and does nothing while no markers are shown, as
    /// before the buildings are loaded.
    /// </summary>
    public void dealPlayerEffect_C_SPECIAL_C_OPEN_TRIBE_HERO_LIST()
    {
        if (!scope.IsEnded && monoMainBuildings.Things is [var hall, ..])
            OpenHall(hall);
    }

    protected override void _onWndInitDoneQX()
    {
        tgeTenHit.setSelected(Setting.settingData.tribeUsingTenHitLevelUp);
        tgeTenHit.onClickButton = toggle =>
        {
            toggle.setSelected(!toggle.isOn);
            Setting.setTribeUsingTenHitLevelUp(toggle.isOn);
            // The needed food and the forecast addition depend on the toggle, so the page is
            // written again for the same tribe.
            setInfo(_tribe);
        };
    }

    protected override void _onShowWndQX()
    {
        Tribes.onTribeChanged += OnChanged;
        setInfo(_tribe);
    }

    protected override void _onHideWndQX()
    {
        Tribes.onTribeChanged -= OnChanged;
        _ = _quickSelect?.hideWnd();
    }

    protected override void _onDiscard()
    {
        _quickSelect = null;
        _tribe = null;
    }

    void Refresh(TribeInfo tribe)
    {
        var next = tribe.nextTribeLevelRef;
        PlaceMarkers();
        wnd.monoSpeeds.Show(tribe.levyInfo.PerMinute);
        wnd.txtLevel.Say("#1_level", tribe.level);
        wnd.texMax.Text = "MAX";
        wnd.texMax.Object.Active = tribe.level == Tribes.maxLevel;
        wnd.goHideList.ShowIf(next != null);
        wnd.sldExp.Value = next == null ? 1 : ShareOf(tribe.level, tribe.tribeExp);
        // Food already paid in counts as experience and is taken off: if the next level needs 500
        // and the tribe has 120, the label shows 380.
        var needed = tgeTenHit.isOn ? tribe.calcLevelUpTenHitNeedFood() : next?.need_food ?? 0;
        wnd.texNeedFood.Text = (needed - tribe.tribeExp).ToLargeString();
    }

    /// <summary>
    /// Without loaded buildings there is nothing for the markers to stand on, so the lists stay
    /// empty until the loaded message calls this again. Sub buildings must also be unlocked; main
    /// buildings are shown either way.
    /// </summary>
    [Listen(WinMsgType.ON_TRIBE_GAIN_BUILDING), Listen(WinMsgType.ON_TRIBE_DETAIL_TD_BUILDINGS_PREFAB_LOADED)]
    void PlaceMarkers()
    {
        var buildings = GTDAddSceneTribeDetail.instance.buildingsPrefabGo == null ? [] : _tribe?.buildings ?? [];
        monoMainBuildings.Show(buildings.Where(static one => one.refObj.building_type == ETribeBuildingType.MAIN_BUILDING));
        monoSubBuildings.Show(
            buildings.Where(static one =>
                one.isUnlock && one.refObj.building_type is >= ETribeBuildingType.LOW and <= ETribeBuildingType.HIGH));
    }

    /// <param name="from">The level from which the figures count up.</param>
    void refreshLevyAddition(long level, long? from)
    {
        var now = AdditionAt(level);
        // With ten-hit the forecast stops at the top level: from level 95 of 100 it is for 100,
        // not 105. Without it, it is for 96.
        var next = AdditionAt(tgeTenHit.isOn ? Math.Min(level + TenHit, Tribes.maxLevel) : level + 1);
        _counting?.Kill();
        // Without a starting level the final figures are written at once. Otherwise part runs from
        // 0 to 1: going from level 3 to 4, the current figure climbs from that of 3 to that of 4,
        // and the next one from that of 4 to its forecast.
        Write(from == null ? 1 : 0);
        if (from != null)
            _counting = Tween.Value(0, 1, wnd.valueLerpTime > 0 ? wnd.valueLerpTime : 1, Write).In(_animations);

        void Write(float part)
        {
            wnd.texCurAddition.Text = $"+{float.Lerp(AdditionAt(from ?? level), now, part):0.00}%";
            wnd.texNextAddition.Text = $"+{float.Lerp(now, next, part):0.00}%";
        }

        // The table holds hundredths of a percent, so 1250 is written as +12.50%. A level without
        // a row counts as 0.
        static float AdditionAt(long level) => (Levels.getRef(level)?.Addition ?? 0) / 100f;
    }

    void OnChanged(TribeChangeInfo change)
    {
        if (change.tribeInfo.id != _tribe?.id)
            return;
        _changes.Enqueue(change);
        // Animate removes a change only after showing it, so the count stays above 0 while it
        // runs. A change that arrives meanwhile is picked up by the running loop, and no second
        // one starts to move the same bar.
        if (_changes.Count == 1)
            _animations.Run(() => Animate(_animations));
    }

    /// <summary>Shows one change after the other. However many levels it brings, the bar fills, empties and fills again once.</summary>
    async Task Animate(Scope show)
    {
        while (_changes.TryPeek(out var change))
        {
            await show.NextFrame();
            var rises = change.curLevel != change.oriLevel;
            refreshLevyAddition(change.curLevel, rises ? change.oriLevel : null);
            if (rises)
            {
                await Fill(1);
                wnd.sldExp.Value = 0;
            }
            // Fill only moves upwards. If the bar already stands at or beyond this share, it
            // returns at once and Refresh sets the value.
            await Fill(ShareOf(change.curLevel, change.curExp));
            Refresh(_changes.Dequeue().tribeInfo);
        }

        async Task Fill(float end)
        {
            // At 5 bars a second a frame of 0.02 seconds adds 0.1. The minimum keeps the last step
            // from passing the end, and unscaled time keeps the bar's pace apart from the game's
            // time scale.
            for (var share = wnd.sldExp.Value; share < end; await show.NextFrame())
                wnd.sldExp.Value = share = Math.Min(end, share + (wnd.expLerpSpeed > 0 ? wnd.expLerpSpeed : 5) * (float)Time.UnscaledDelta);
        }
    }

    /// <summary>
    /// Experience is measured against the food of the next level: 150 of 600 gives 0.25. Without a
    /// next level, or if that needs no food, it is 0; Refresh shows a full bar at the top by
    /// itself.
    /// </summary>
    static float ShareOf(long level, long exp) =>
        Levels.getRef(level + 1) is { need_food: > 0 } next ? Math.Clamp((float)exp / next.need_food, 0, 1) : 0;

    [Click]
    void btnUp()
    {
        if (_tribe == null || _tribe.level == Tribes.maxLevel)
            return;
        // Only an empty stock stops the request here; one that is smaller than the food shown
        // still goes out.
        if (PlayerResourceComponent.instance.getValue(ECurrency.FOOD) == 0)
            PlayerResourceComponent.instance.popResourceNotEnough(ECurrency.FOOD);
        else
            Tribes.reqUpgradeTribe(_tribe.id, tgeTenHit.isOn);
    }

    [Click]
    void btnQuickSelect()
    {
        // Read before the list is created or shown, since both affect the answer. A list that
        // doesn't exist yet gives null, which differs from false and so counts as closed; the same
        // button therefore opens and closes it.
        var opens = _quickSelect?.scope.IsEnded != false;
        if (_quickSelect == null)
        {
            _quickSelect = Own(() => new GGUIWndTribeQuickSelect(wnd.Object));
            _ = _quickSelect.load();
        }
        _quickSelect.ShowIf(opens);
        if (opens)
            _quickSelect.setInfo(_tribe);
    }

    /// <summary>
    /// A hall with a governor leads to the tribe's information, one without to the choice of a
    /// hero.
    /// </summary>
    [Click("monoMainBuildings")]
    static void OpenHall(TribeBuildingInfo hall)
    {
        if (hall.tribeInfo.hasDispatchHero())
            new GQueueAddNodeTribeMainBuildingInfo(hall.tribeInfo).Open();
        else
            new GQueueAddNodeTribeDispatchHero(hall.tribeInfo).Open();
    }

    [Click("monoSubBuildings")] static void OpenOther(TribeBuildingInfo building) => CenterTip.Show("#1_tribe_levy_coming_soon");
}
