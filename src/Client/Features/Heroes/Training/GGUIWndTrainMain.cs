/*
 * Lays the training page over the yard, with one widget for each slot that has both an anchor and
 * a registered building. Place makes the widgets and keeps them in _items by slot id until the
 * page hides. Events of PlayerTrainComponent drive the rest: a changed slot updates its widget,
 * while a new one first has the view glide to it and is placed afterwards. The operation bar and
 * the ring for the next purchase are checked every frame.
 */
namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "win_hero_training")]
public sealed class GGUIMonoTrainMain : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnManageGroup, btnAutoFinsh, btnAutoDispatch, btnBuySlot, btnNextRing;
    public Label txtCurSlotNum;
    public CommonAssetPathInfo itemBuildAsset = new();

    /// <summary>The parents of the slots' widgets, in the order of the slots.</summary>
    public List<UIRect> buildGroups = [];

    public SceneObject showMultiOpBar, showSingleOpBar;
}

/// <summary>What lies over the training yard: a widget for each slot, and the buttons for all of them.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndTrainMain : _A_GGUI_Wnd<GGUIMonoTrainMain>
{
    const int MultiOpSlots = 5;
    const float GlideTime = 0.5f, GlideAccTime = 0.2f;

    readonly Dictionary<int, GGUIWndTrainBuildingItem> _items = [];
    /// <summary>
    /// The state btnAutoDispatch was last coloured for. The bar is updated every frame, but Grey is
    /// called just when this changes.
    /// </summary>
    bool _hasGroup = true;

    static PlayerTrainComponent Training => PlayerTrainComponent.instance;
    /// <summary>
    /// If the general settings are missing, the comparison with null is false and nothing can be
    /// bought.
    /// </summary>
    static bool CanBuy => Training.SlotCount < GRefdataCoreMgr.instance.general?.train_max_slot_num;

    public GGUIWndTrainBuildingItem? lookupTrainBuildingItem(int slotId) => _items.GetValueOrDefault(slotId);

    public void updateSingleSlotView(TrainSlot trainSlot) => lookupTrainBuildingItem(trainSlot.slotId)?.setData(trainSlot, isInit: false);

    public void updateMultiOpBar()
    {
        // With 4 slots the single bar is seen, from 5 on the one for many.
        wnd.showMultiOpBar.Active = Training.SlotCount >= MultiOpSlots;
        wnd.showSingleOpBar.Active = Training.SlotCount < MultiOpSlots;
        // Collecting goes before sending out: while a slot is finished, the dispatch button gives
        // way to the finish button.
        wnd.btnAutoFinsh.Active = Training.checkHasAnyFinishedSlot();
        wnd.btnAutoDispatch.Active = !wnd.btnAutoFinsh.Active;
        var hasGroup = ClientData_TrainGroup.instance.HeroCount > 0;
        if (hasGroup == _hasGroup)
            return;
        _hasGroup = hasGroup;
        wnd.btnAutoDispatch.Grey(!hasGroup);
    }

    public void updateSlotNumBar()
    {
        wnd.txtCurSlotNum.Say("#1train_slot_num{0}/{1}", Training.UsedSlotCount, Training.SlotCount);
        wnd.btnBuySlot.Active = CanBuy;
    }

    protected override void _onShowWndQX()
    {
        var training = Training;
        training.OnGainNewSlot += Welcome;
        training.OnTrainSlotChged += Change;
        scope.Token.Register(() =>
        {
            training.OnGainNewSlot -= Welcome;
            training.OnTrainSlotChged -= Change;
        });
        updateMultiOpBar();
        updateSlotNumBar();
        // A slot finishes by the clock, without an event, so the buttons have to be checked again
        // and again.
        scope.EveryFrame(updateMultiOpBar);
        scope.EveryFrame(FollowNextRing);
        scope.Run(async () =>
        {
            // The yard is switched on after its page.
            await scope.NextFrame();
            // Place skips a slot whose building isn't registered, so this has to run after the
            // places of the yard have been created.
            foreach (var slot in training.Slots)
                Place(slot);
        });
    }

    protected override void _onWndInitDoneQX()
    {
        // Stands for a button that isn't grey yet: with an empty group the first updateMultiOpBar
        // greys it, with a filled one it leaves it alone.
        _hasGroup = true;
        wnd.btnNextRing.Add<GroundHandle>();
    }

    protected override void _onHideWndQX()
    {
        // Discarded widgets must leave the dictionary too, or Place would take them up again at
        // the next show.
        foreach (var item in _items.Values)
            item.discard();
        _items.Clear();
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueMainNodeTrain));

    static UIPosInfo? BuildingOf(TrainSlot slot) => TrainBuildingPosMgr.instance.lookupUiPosInfo((ETrainBuilding)slot.slotId);

    /// <summary>Null for a slot without an anchor or a building.</summary>
    GGUIWndTrainBuildingItem? Place(TrainSlot slot)
    {
        // Slots count from 1 and the list from 0, so slot 1 hangs under buildGroups[0]. A number
        // outside the list gives null, not an exception.
        if (wnd.buildGroups.ElementAtOrDefault(slot.slotId - 1) is not { } anchor || BuildingOf(slot) is not { } building)
            return null;
        // A slot placed before keeps its widget and just gets new data, so it does no harm to
        // place it twice.
        if (lookupTrainBuildingItem(slot.slotId) is not { } item)
        {
            item = _items[slot.slotId] = Own(() => new GGUIWndTrainBuildingItem(wnd.itemBuildAsset, anchor.Object));
            _ = item.load();
        }
        building.lights?.Active = true;
        item.setShowData(building.pos, building.scale);
        KVCNVCommon.setUIObjScale(item.go, building.scale);
        item.setData(slot, isInit: true);
        item.setActorGo(building.actor);
        _ = item.showWnd();
        return item;
    }

    /// <summary>The first ring that isn't the player's yet is bought by a press on it, too.</summary>
    void FollowNextRing()
    {
        // With 3 slots owned, this is the place of INDEX_4. If no such place is registered, the
        // button is hidden.
        var ring = TrainBuildingPosMgr.instance.lookupUiPosInfo((ETrainBuilding)(Training.SlotCount + 1));
        wnd.btnNextRing.Active = CanBuy && ring != null;
        if (ring != null && PTBCameraController.instance.controlCamera is { } camera)
            wnd.btnNextRing.Transform.StandOver(ring.pos.Position, camera);
    }

    void Change(TrainSlot slot)
    {
        updateSlotNumBar();
        updateSingleSlotView(slot);
    }

    void Welcome(TrainSlot slot)
    {
        updateSlotNumBar();
        // Without a place or a dealer there is no glide, and isBuyingSlot is left to the timer in
        // reqBuySlot.
        if (BuildingOf(slot) is not { } building || GTDAddSceneTrain.instance.getMoveAndClickInputDealer() is not { } input)
            return;
        // The callback comes after the glide, when the page may be gone. The scope kept here tells
        // it whether the show it began in has ended.
        var shown = scope;
        input.enable = false;
        // The rings stand in pairs, which are seen whole from the middle.
        var ring = (building.actor?.Transform ?? building.pos).Position with { X = 0 };
        input.SmoothMoveFocusTo(ring, GlideTime, GlideAccTime, () =>
        {
            // Input was switched off so that a drag can't disturb the glide. It comes back before
            // the check of the scope, or leaving the page during the glide would keep it off.
            input.enable = true;
            if (shown.IsEnded)
                return;
            // From here on GQueueMainNodeTrain lets the player leave again.
            Training.isBuyingSlot = false;
            Place(slot)?.onFirstGain();
            shown.playUISfx(Sfx.WorldLevelUp, building.lights);
        });
    }

    [Click] void btnManageGroup() => new GQueueTrainEditGroupPage().Open();
    [Click] void btnAutoFinsh() => Training.reqFinishAll();

    [Click("btnBuySlot"), Click("btnNextRing")]
    void btnBuySlot()
    {
        if (CanBuy)
            new GQueueTrainBuySlotCheck().Open();
    }

    [Click]
    void btnAutoDispatch()
    {
        var group = ClientData_TrainGroup.instance;
        // A hero whose training is over still holds his slot until it is collected, so he isn't
        // idle. The list isn't cut to the free slots: with 2 free and 4 idle heroes, all 4 ids are
        // sent.
        List<long> idle = [.. group.HeroList.Where(static hero => Training.lookupSlotByHeroId(hero) == null)];
        // The order decides which tip is seen. An empty group makes the idle list empty as well,
        // so it has to be asked about first.
        if (group.HeroCount == 0)
            CenterTip.Show("#1trian_need_group");
        else if (Training.UsedSlotCount >= Training.SlotCount)
            CenterTip.Show("#1trian_no_empty_slot");
        else if (idle.Count == 0)
            CenterTip.Show("#1trian_no_hero_need_trian");
        else
            Training.multiTrain(idle);
    }
}
