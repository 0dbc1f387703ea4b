using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

/// <summary>The beast of a round. Without a row it has nothing but its numbers.</summary>
public sealed class HuntingBossInfo
{
    public HuntingBossInfo(Common_HuntingRoundBossInfo told, long round)
    {
        BossId = told.bossId;
        Round = round;
        BossRef = Rows.huntingBossRefCore.getRef(told.bossId);
        if (BossRef != null)
        {
            CurBlood = told.curBlood;
            TotalBlood = told.totalBlood;
        }
    }

    public long BossId { get; }
    public long Round { get; }
    public long CurBlood { get; private set; }
    public long TotalBlood { get; }
    public HuntingBossRefObj? BossRef { get; }
    public string Name => BossRef?.name ?? "";
    public string DegreeDesc => BossRef?.desc ?? "";
    public EHuntingBossEnum BossType => BossRef?.type ?? default;
    public EHuntingBossDegreeEnum BossDegree => BossRef?.degree ?? default;
    public long ActorId => BossRef?.actor_id ?? 0;
    public ActorRefObj? ActorRef => Rows.actorRefCore.getRef(ActorId);
    public GSpriteIndex? Icon => ActorRef?.icon;

    public void setCurBlood(long curBlood) => CurBlood = curBlood;

    /// <summary>The text with its round, name and degree, and then the other arguments.</summary>
    public string Title(string key, params object?[] more) => Text(key, [Round, Text(Name), Text(DegreeDesc), .. more]);

    /// <summary>The first key point that holds this moment of the target's beat; -1 for none.</summary>
    public int KeyPointAt(float loops)
    {
        var hundredths = (loops - MathF.Floor(loops)) * 100;
        return BossRef?.key_point_duration_list.FindIndex(Holds) ?? -1;

        bool Holds(HuntingBossPointDuration point) =>
            point.timeDuration.Exists(one => one.startTime <= hundredths && hundredths <= one.endTime);
    }
}
