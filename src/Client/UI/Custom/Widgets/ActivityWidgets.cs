namespace Client.UI;

/// <summary>
/// The days of an activity, and towards its end the time that is left; after it, how long its rewards and its market wait.
/// </summary>
[TemplateComponent]
public sealed class GGUICustomMonoActivityTimeWnd : Behaviour
{
    const long LastSeconds = 2 * 24 * 3600;

    public Label? txtTime;
    public long activityId;

    Scope? _ticks;

    protected override void OnEnable()
    {
        Show();
        _ticks = new Scope();
        _ticks.Every(1, Show);
    }

    protected override void OnDisable() => _ticks?.End();

    void Show()
    {
        if (ActivityReaders.instance.getActivityInfo(activityId) is { } activity)
            txtTime?.Text = activity.ActivityStatus == EActivityStatus.END
                ? Text("#1_activity_over_until", TimeUtil.DateTime2StringMDHM(activity.DtCloseTime))
                : Days(activity);
    }

    static string Days(IActivityInfo activity)
    {
        var (start, end) = (activity.DtStartTime, activity.DtEndTime);
        var days = Text("#1_common_activity_date", start.Month, start.Day, end.Month, end.Day);
        var left = activity.timeToEnd - (long)Time.Real;
        return activity.ActivityStatus == EActivityStatus.START && left <= LastSeconds
            ? $"{days}({TimeUtil.SecondsToTime_hms(left)})"
            : days;
    }
}

/// <summary>Where the player stands in the ranking of an activity. It asks each time it comes into sight.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoActivityRankWnd : Behaviour
{
    public Label? txtRank, txtScore;
    public int activityId;

    long? RankId => ActivityReaders.instance.getActivityInfo(activityId)?.ActivityMainRef?.rank_id;

    protected override void OnEnable()
    {
        WinMsg.RegisterMsg(WinMsgType.ON_SIMPLE_RANK_RET, Show);
        if (RankId is { } rank)
            Send(new GC2GS_003_013_ReqSimpleRankInfo((int)rank));
    }

    protected override void OnDisable() => WinMsg.UnregisterMsg(WinMsgType.ON_SIMPLE_RANK_RET, Show);

    void Show(object?[] arguments)
    {
        if (arguments is not [GS2GC_003_013_RetSimpleRankInfo reply, ..] || reply.rankId != RankId)
            return;
        txtRank?.Text = reply.myRank is < 1 or > 9999 ? "9999+" : $"{reply.myRank}";
        KVCNVCommon.setLabelTxt(txtScore, reply.score);
    }
}

/// <summary>Something from the shop of an activity, wherever a template puts it.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoActivityGoodsItemWnd : _A_GGUI_BasicUIWndMono
{
    public long shopItemId, activityId;
    public SceneObject? btnBuy, btnGoto;
    public Image? icon;
    public Label? txtName, txtLeftBuyTimes, txtDesc;
    public GGUIMonoCommonItem? monoItem;

    /// <summary>What turns grey when it is sold out.</summary>
    public List<Graphic> outFightGrayList = [];

    Window? _window;

    protected override void OnEnable() => _ = (_window ??= ActivityReaders.instance.MakeGoods(this))?.showWnd();
    protected override void OnDestroy() => _window?.discard();
}
