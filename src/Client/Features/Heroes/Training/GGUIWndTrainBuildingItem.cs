/*
 * Shows one training place: who trains there, the time left, and buttons to send a hero or finish.
 * setData hands it a slot and is repeated when the slot changes; it follows that hero's talent
 * experience and redraws. A timer then updates the countdown and the state objects twice a second.
 * The actor in the yard is attached separately through setActorGo and is told of the same slot. On
 * discard it lets go of both hero and actor.
 */
namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "hero_training_place")]
public sealed class GGUIMonoTrainBuildingItem : GGUIMonoCommonTDFollower
{
    public Image heroIcon, hero_icon_mid;
    public Label txtCountDown, txtGainTalentExp;
    public SceneObject btnAddHero, btnFinish;

    /// <summary>Without one for the end, that of the start is played.</summary>
    public long startTarinSfxId, gainSlotSfxId, endTarinSfxId;
    public UIRect trainSfxParent;

    public List<SceneObject> stateEmpty = [], stateTraining = [], stateFinished = [];
    public ClipPlayer talentExpAnimation;
    public string talentExpAnimationClip = "";
}

/// <summary>Stands over a place of the yard, and tells who trains there and for how long.</summary>
public sealed class GGUIWndTrainBuildingItem(CommonAssetPathInfo assetPathInfo, SceneObject parent)
    : GGUIWndPrefabSubCommonTDFollower<GGUIMonoTrainBuildingItem>(assetPathInfo, parent)
{
    const double StepSeconds = 0.5;

    /// <summary>
    /// The hero whose event this window is subscribed to; change it through Watch alone, or a
    /// subscription is left behind.
    /// </summary>
    HeroInfo? _hero;
    Trainee? _trainee;
    Scope? _effect;

    public TrainSlot? tainSlotInfo { get; private set; }

    /// <param name="isInit">Otherwise a training has just begun or ended, which an effect tells.</param>
    public void setData(TrainSlot slot, bool isInit)
    {
        // Stops the effect of the previous change, so that two don't overlap when the slot changes
        // quickly.
        _effect?.End();
        tainSlotInfo = slot;
        // An empty slot finds no hero, and Watch then just drops the previous one.
        Watch(PlayerHeroComponent.instance.getHeroInfo(slot.heroId));
        updateView();
        var effect = slot.heroId < 1 && wnd.endTarinSfxId > 0 ? wnd.endTarinSfxId : wnd.startTarinSfxId;
        if (!isInit && effect > 0)
        {
            // A scope of its own lets the next setData end this effect without touching the timer.
            _effect = scope.Inner();
            _effect.playUISfx(effect, wnd.trainSfxParent);
        }
    }

    public void setActorGo(SceneObject? actor)
    {
        // May come before setData: the trainee is then shown no slot, and updateView passes him
        // the real one later. A null actor clears the field.
        _trainee = actor?.AddMissingComponent<Trainee>();
        _trainee?.Show(tainSlotInfo);
    }

    public void onFirstGain()
    {
        if (wnd.gainSlotSfxId > 0)
            scope.playUISfx(wnd.gainSlotSfxId, wnd.trainSfxParent);
    }

    public void updateStateObjects()
    {
        // A window without a slot counts as empty.
        var shown = tainSlotInfo?.State switch
        {
            ETrainButtonState.training => wnd.stateTraining,
            ETrainButtonState.finished => wnd.stateFinished,
            _ => wnd.stateEmpty
        };
        // Goes through all three lists and tests against the chosen one, so an object that belongs
        // to two states stays on in both.
        foreach (var one in wnd.stateEmpty.Concat(wnd.stateTraining).Concat(wnd.stateFinished))
            one.Active = shown.Contains(one);
    }

    protected override void _onWndInitDoneQX()
    {
        wnd.goFollowRoot = wnd.Object;
        wnd.Object.Add<GroundHandle>();
        // The slot is read at the press, so the button follows a later setData.
        OnClick(wnd.btnAddHero, () => new GQueueTrainSelectHeroPage(tainSlotInfo!.slotId).Open());
        OnClick(wnd.btnFinish, Finish);
    }

    /// <summary>
    /// CountDown needs a slot, so setData has to come before the first tick.
    /// </summary>
    protected override void _onShowWndQX() => scope.Every(StepSeconds, CountDown);

    protected override void _onDiscard()
    {
        // The hero outlives the window and would go on calling it through the event.
        Watch(null);
        // The actor may already be gone from the scene, hence the test before he is told that his
        // slot is over.
        if (_trainee.Exists())
            _trainee.Show(null);
    }

    void updateView()
    {
        var slot = tainSlotInfo!;
        wnd.btnAddHero.Active = slot.heroId < 1;
        // Shown during the training as well; Finish then explains that it is still running.
        wnd.btnFinish.Active = slot.heroId > 0;
        wnd.heroIcon.Show(slot.heroRef?.spt_icon_small);
        wnd.hero_icon_mid.Show(slot.heroRef?.spt_icon);
        _trainee?.Show(slot);
        CountDown();
    }

    void CountDown()
    {
        var left = tainSlotInfo!.RemainSec;
        // 3725 seconds give 01:02:05; at zero or below the text says that the training is done.
        wnd.txtCountDown.Text = left > 0 ? $"{left / 3600:D2}:{left % 3600 / 60:D2}:{left % 60:D2}" : Text("#1train_hero_finished");
        // The state can change by time alone, without a new slot, so it is checked on each tick.
        updateStateObjects();
    }

    void Finish()
    {
        if (tainSlotInfo!.RemainSec > 0)
            CenterTip.Show("#1trian_hero_is_training");
        else
            PlayerTrainComponent.instance.reqFinishOne(tainSlotInfo.slotId);
    }

    void Watch(HeroInfo? hero)
    {
        // Unsubscribes before the change, so watching the same hero twice still leaves one
        // subscription.
        _hero?.OnTalentExpChged -= TellGain;
        _hero = hero;
        _hero?.OnTalentExpChged += TellGain;
    }

    void TellGain(long oldExp, long newExp)
    {
        // Shows the gain, not the total: from 1200 to 1260 it says 60.
        wnd.txtGainTalentExp.Say("#1_train_gain_talenet_exp", newExp - oldExp);
        wnd.talentExpAnimation.ForcePlay(wnd.talentExpAnimationClip);
    }
}
