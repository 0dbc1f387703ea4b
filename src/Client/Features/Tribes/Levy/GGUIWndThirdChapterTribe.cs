/*
 * Draws the levy while it grows: progress, effects, the button's clip and the three counts.
 * Showing the window takes the present amounts as the start, calls _refreshLevyButton at once and
 * then each second for as long as the scope lasts. Each refresh reads the state from Tribes, so
 * nothing has to be told of a change. The collecting is joined on through onGainLevy, which is
 * subscribed on show and dropped on hide.
 */
using System.Numerics;
using Client.Features.Chapters;

namespace Client.Features.Tribes;

/// <summary>An effect on the levy's button, from this share of the levy's time on.</summary>
public sealed class GGUILevyButtonSfxMono
{
    public float progress;
    public SceneObject? goNeedShowSfx;
}

/// <summary>How many coins fly from each tribe, from this share of the levy's time on. Many tribes send fewer each.</summary>
public sealed class GGUILevyFloatNumMono
{
    public float progress;
    /// <summary>
    /// From limitMaxTribeCount tribes on, limitMaxLevyParticleCount replaces tribeLevyFloatNum as
    /// the number of coins per tribe.
    /// </summary>
    public int tribeLevyFloatNum, limitMaxTribeCount, limitMaxLevyParticleCount;
}

[Binding("gui/game_gui.qpk", "win_tribe_levy_chapter_main")]
public sealed class GGUIMonoThirdChapterTribe : _A_GGUI_BasicUIWndMono
{
    public CommonAssetPathInfo pathTribeBuildingTip = new(),
        pathChapterBuildingTip = new(),
        pathMiracleBuildingTip = new(),
        pathRiteBuildingTip = new();
    public SceneObject transTipParent, btnGetLevy, btnLevySpeed, btnMiracleList, btnChapterReward, btnBack, btnMask, goFullSfx,
        goProgressSfx, goCircleSfx, weakTipLevy;
    public GGUIMonoLevyRates monoCounts;
    public Slider sldLevyProgress;
    public Group sliderCanvas;
    public List<Graphic> grayList = [];
    public List<GGUILevyButtonSfxMono> monoButtonSfxList = [];
    public UIRect transGoldTargetPosition, transFoodTargetPosition, transSoldierTargetPosition;
    public List<GGUILevyFloatNumMono> monoFloatNumList = [];
    public ClipPlayer levyBtnAnimation;
    public string defaultAniName = "", fullAniName = "";
    public float levyCountChangeSpeed = 1, tribeDifferentItemIntervalTime = 0.2f, showLevyResultDelayTime;
    public long levySoundId;
}

/// <summary>Lies over the map: the levy as it grows, and the ways on.</summary>
[Window(EKVUIWndLayer.GAME_WORLD_UI)]
public sealed partial class GGUIWndThirdChapterTribe : _A_GGUI_Wnd<GGUIMonoThirdChapterTribe>
{
    const float FaintProgress = 0.25f;

    /// <summary>
    /// The amounts that the last refresh was heading for, and the start of the next count.
    /// </summary>
    Levy _counts;
    Tween? _counting;
    string _clip = "";
    bool _wantsHint;

    static PlayerTribeComponent Tribes => PlayerTribeComponent.instance;
    static ZRGUIQueueMgr Queue => ZRGUIQueueMgr.instance;
    /// <summary>
    /// Strictly more than one round: with a round of 60 seconds, 60 is too early and 61 will do.
    /// Without the general row the comparison is with null and gives false.
    /// </summary>
    static bool HasGrown => Tribes.levyPassingSec > GRefdataCoreMgr.instance.general?.tribe_levy_product_round_time;

    /// <summary>Points at the levy, now or when the map is seen.</summary>
    public void showLevyTip()
    {
        _wantsHint = true;
        if (!scope.IsEnded)
            wnd.weakTipLevy.Active = true;
    }

    protected override void _onShowWndQX()
    {
        Tribes.onGainLevy += _onGainLevy;
        wnd.btnMask.Active = false;
        wnd.goCircleSfx.Active = true;
        wnd.weakTipLevy.Active = _wantsHint;
        _clip = "";
        // Set before the first refresh, which then finds no difference and writes the amounts at
        // once instead of counting up from an older state.
        _counts = Levy.Of(Tribes.getCurLevyCount);
        _refreshLevyButton();
        scope.Every(1, _refreshLevyButton);
        scope.Run(async () =>
        {
            await scope.NextFrame();
            await scope.NextFrame();
            WinMsg.SendMsg(WinMsgType.CONTROL_TUROTIAL_SETP, ETutorialTriggerType.TRIGGER_INTO_CHAPTER);
        });
    }

    protected override void _onHideWndQX()
    {
        Tribes.onGainLevy -= _onGainLevy;
        _wantsHint = false;
        // Ends a show that is still running; otherwise rolling back, the bar's add button and the
        // map's input would stay switched off.
        _showLevyResult();
    }

    void _refreshLevyButton()
    {
        var progress = Math.Min(1, ShareOf(Tribes.levyPassingSec));
        var isFull = progress >= 1;
        wnd.sldLevyProgress.Value = progress;
        // An early levy stays visible: a progress of 0.1 gives an alpha of 0.25, one of 0.6 gives
        // 0.6.
        wnd.sliderCanvas.Alpha = Math.Max(FaintProgress, progress);
        wnd.goFullSfx.Active = isFull;
        wnd.goProgressSfx.Active = !isFull;
        // A full turn stands for a full levy, so a progress of 0.25 turns the effect by -90
        // degrees.
        wnd.goProgressSfx.Transform.LocalEuler = new Vector3(0, 0, -360 * progress);
        // The steps add up: at 0.7, the effects from 0.3 and from 0.6 are both on.
        wnd.monoButtonSfxList.ForEach(step => step.goNeedShowSfx?.Active = progress >= step.progress);
        wnd.grayList.ForEach(static graphic => graphic.Grey(!HasGrown));
        // Played only when the name changes, because a refresh comes each second and would start
        // the clip over.
        if ((isFull ? wnd.fullAniName : wnd.defaultAniName) is var clip && clip != _clip)
        {
            _clip = clip;
            wnd.levyBtnAnimation.ForcePlay(clip);
        }

        var from = _counts;
        var to = Levy.Of(Tribes.getCurLevyCount);
        _counts = to;
        // Stopped before another begins, or two tweens would write the same labels. The new one
        // starts from the old goal, even if the old one hadn't reached it. Halfway from 100 to 110
        // the label reads 105.
        _counting?.Kill();
        Write(from == to ? 1 : 0);
        if (from != to)
            _counting = Tween.Value(0, 1, wnd.levyCountChangeSpeed > 0 ? wnd.levyCountChangeSpeed : 1, Write).In(scope);

        void Write(float part) =>
            wnd.monoCounts.Write(type => Text("#1_+{0}", ((long)double.Lerp(from[type], to[type], part)).ToLargeString()));
    }

    /// <summary>
    /// A total below 1 gives 0 instead of a division by zero. The cast comes before the division,
    /// since 45 / 60 in whole numbers would be 0. The share isn't capped here: 7200 seconds of 3600
    /// give 2, which _refreshLevyButton cuts to 1.
    /// </summary>
    static float ShareOf(long seconds) => Tribes.levyTotalSec < 1 ? 0 : (float)seconds / Tribes.levyTotalSec;

    [Click] static void btnMiracleList() => new GQueueAddNodeMiracleList().Open();
    [Click] static void btnChapterReward() => new GQueueAddNodeChapterReward().Open();
    [Click] static void btnLevySpeed() => new GQueueAddNodeTribeLevyDetail().Open();
    [Click] static void btnBack() => GQueueMainNodeDefault.instance.Open();
}
