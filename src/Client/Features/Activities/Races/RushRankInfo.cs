/*
 * Keeps one race's data and derives its phase from three countdowns: to the start, the end and the
 * finish. setInfo takes over what the server told and sets countdowns and phase without telling
 * anybody. updateRemainSec, which the owner calls each frame, reports the seconds and moves the
 * phase on through Enter, which tells the owner. RushRankTopPlayerInfo wraps the leader's data and
 * looks up the pictures for it in the tables.
 */
using Client.Features.Rankings;

namespace Client.Features.Activities;

/// <summary>A race for the places of a ranking. After its end the rewards can be taken, until it finishes.</summary>
public sealed class RushRankInfo(PlayerRushRankComponent owner, ActivityMainRefObj row)
{
    readonly Deadline _start = new(), _end = new(), _finish = new();
    bool _hasRankReward;

    public long rushRankId => row.id;
    public ActivityMainRefObj activityMainRef => row;
    /// <summary>
    /// The personal ranking goes first; a row with rank_id 0 and alliance_rank_id 7 gives 7.
    /// </summary>
    public int rankId => (int)(row.rank_id != 0 ? row.rank_id : row.alliance_rank_id);
    public bool IsOfAlliances => PlayerCommonRankComponent.instance.isAllianceRank(rankId);
    public bool IsOfChapters => rankId == (int)ERankID.RUSH_PLAYER_BATTLE;

    public EActivityStatus activityStatus { get; private set; }
    public bool isHide { get; private set; }
    public int myRank { get; private set; }
    public long myScore { get; private set; }
    public string myValue => PlayerRankInfo.ScoreText(rankId, myScore) ?? "";
    public RushRankTopPlayerInfo? topPlayerInfo { get; private set; }

    /// <summary>The rewards on the way, while there are any.</summary>
    public TimeLimitRewardInfo? Stages => PlayerTimeLimitRewardComponent.instance.getActivityInfo(row.activity_main_id);

    public DateTime startTime { get; private set; }
    public DateTime endTime { get; private set; }
    public bool isTimeToStartTime => !_start.IsRunning;
    public bool isTimeToEndTime => !_end.IsRunning;
    public bool isTimeToFinishTime => !_finish.IsRunning;
    public long remainTimeToStartSec => _start.LeftSeconds;
    public long remainTimeToEndSec => _end.LeftSeconds;
    public long remainTimeToFinishSec => _finish.LeftSeconds;

    /// <summary>
    /// Joins two sources: the flag that the server sent for the ranking, and the stages, which
    /// count as no when there are none.
    /// </summary>
    public bool hasReward() => _hasRankReward || Stages?.isNeedShowRedTip() == true;
    public void setIsHide(bool isHidden) => isHide = isHidden;

    public void setInfo(Common_RushRankActivityInfo told)
    {
        myRank = told.myRank;
        myScore = told.myScore;
        _hasRankReward = told.hasReward;
        isHide = told.isHide;
        startTime = TimeUtil.FromIntervalMilliseconds(told.timeToStartMs);
        endTime = TimeUtil.FromIntervalMilliseconds(told.timeToEndMs);
        _start.Await(told.timeToStartMs);
        _end.Await(told.timeToEndMs);
        _finish.Await(told.timeToFinishMs);
        // Read from the countdowns just set, so it must come after them. The first that still runs
        // decides: with the start over and the end ahead, the race is START. With all three over
        // it is NONE and not CLOSE, which comes through Enter alone.
        activityStatus =
            !isTimeToStartTime ? EActivityStatus.UN_START
            : !isTimeToEndTime ? EActivityStatus.START
            : !isTimeToFinishTime ? EActivityStatus.END
            : EActivityStatus.NONE;
        // A null or empty list gives no leader; otherwise the first entry is the one.
        topPlayerInfo = told.topPlayer is [var first, ..] ? new(first, rankId) : null;
    }

    public void updateRemainSec()
    {
        // Checked in the order of the phases, so if several strike in one frame, the race enters
        // each in turn and stays in the latest.
        if (_start.Strikes(this, owner.onTimeToStartCDChg))
            Enter(EActivityStatus.START);
        if (_end.Strikes(this, owner.onTimeToEndCDChg))
            Enter(EActivityStatus.END);
        if (_finish.Strikes(this, owner.onTimeToFinishCDChg))
            Enter(EActivityStatus.CLOSE);
    }

    /// <summary>Shows how long its phase still takes. A finished race leaves the label as it is.</summary>
    public void ShowTimeLeft(Label label)
    {
        if (!isTimeToStartTime)
            label.Say("#1_rushrank_start_time", ActivityTimes.Left(remainTimeToStartSec));
        else if (!isTimeToEndTime)
            label.Say("#1_rushrank_end_time", ActivityTimes.Left(remainTimeToEndSec));
        else if (!isTimeToFinishTime)
            label.Say("#1_rushrank_end_reward_time", ActivityTimes.Left(remainTimeToFinishSec));
    }

    internal void Enter(EActivityStatus phase)
    {
        // Set before the owner is told, as Tell chooses by this status.
        activityStatus = phase;
        owner.Tell(this);
    }
}

/// <summary>Who leads a race; of an alliance its leader.</summary>
public sealed class RushRankTopPlayerInfo(Common_RushTopPlayerInfo told, int rankId)
{
    public long cid => told.cid;
    public string playerName => told.playerName;
    public string allianceName => told.alianceName;
    public long fashionId => told.fashionId;
    public long charId => told.charId;
    public long gearId => told.gearId;
    public long gearLevel => told.gearLvl;
    public long score => told.score;
    public string value => PlayerRankInfo.ScoreText(rankId, score) ?? "";

    public PlayerGearRefObj? Gear => Tables.getPlayerGearRefObj(gearId, gearLevel);
    public GSpriteIndex? sptGear => Gear?.icon;
    public GSpriteIndex? sptFashion => Tables.playerFashionRefCore.getRef(fashionId)?.show_body_pic;

    /// <summary>
    /// Takes two look-ups: charId leads to the actor's row, and its fashion_id to the fashion row,
    /// where the actor's subscript picks the head picture. A missing row at either step gives null.
    /// </summary>
    public GSpriteIndex? sptHead => Tables.playerChooseActorRefCore.getRef(charId) is { } actor
        ? Tables.playerFashionRefCore.getRef(actor.fashion_id)?.getHeadPic(actor.player_param_fashion_subscript)
        : null;

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;
}
