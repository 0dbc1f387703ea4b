/*
 * Turns devotion, offerings and task deeds into experience, heat, activity and blessings. Devote
 * and Offer credit the member and then call Gain, which raises the alliance's level and tells its
 * players; Count feeds a blessing and lets Raise lift it. Levels and blessings are tied: a new
 * level may unlock blessings that stood full, so Gain runs Raise over all of them. SettleWeek
 * clears heat, activity and offerings, but not experience, level or blessings.
 */
namespace Realm.Features.Alliance;

// What the members' gifts and deeds make of it.
partial class AllianceFile
{
    /// <summary>For completing all three offerings, which then begin anew.</summary>
    const long FeteHeat = 300;

    /// <summary>The alliance as conditions see it.</summary>
    sealed class Facts(AllianceFile alliance) : IPlayerState
    {
        /// <summary>
        /// The level is the one alliance value that conditions can see here; another type reads as
        /// 0.
        /// </summary>
        long IPlayerState.Alliance(EAllianceValueType type) => type == EAllianceValueType.LVL ? alliance.Level : 0;
    }

    internal bool IsFlameHighest => Tables.allianceFlameLevelRefCore.getRef(Flame.level + 1) == null;

    public bool Meets(ZRAllianceConditionGroupObj condition) => condition.IsEnable(new PlayerContext(new Facts(this), Tables, Realm.Rules));

    /// <summary>
    /// The fresh one isn't kept in Blessings, so reading changes nothing; Count adds it when there
    /// is something to count.
    /// </summary>
    public Common_AllianceTaskValueInfo Blessing(EAllianceBlessType type) =>
        Blessings.Find(one => one.completeType == type) ?? new(type, 0, 1);

    /// <summary>What the blessings bring to expeditions, out of <see cref="Chance.Always"/>.</summary>
    public long Bonus(EAlliancePropertyType property)
    {
        var type = property switch
        {
            EAlliancePropertyType.ALLIANCE_EXPLORE_ATK_ADD_PER => EAllianceBlessType.FIRE,
            EAlliancePropertyType.ALLIANCE_EXPLORE_DEFENSE_ADD_PER => EAllianceBlessType.WATER,
            EAlliancePropertyType.ALLIANCE_EXPLORE_EARNING_ADD_PER => EAllianceBlessType.GROUND,
            EAlliancePropertyType.ALLIANCE_EXPLORE_CD_SHORTEN_ADD_PER => EAllianceBlessType.SKY,
            EAlliancePropertyType.ALLIANCE_EXPLORE_DROP_REWARD_ADD_PER => EAllianceBlessType.SPACE,
            _ => EAllianceBlessType.NONE
        };
        // The text must be a whole number, or Parse throws: 5 becomes 500. Without a row there is
        // no bonus.
        return Tables.getAllianceBlessLevel(type, Blessing(type).allianceTaskLevel) is { } row ? long.Parse(row.effect_desc_args) * 100 : 0;
    }

    public void Gain(long exp, long heat = 0)
    {
        var flame = Flame.level;
        Exp += exp;
        Heat += heat;
        // Exp is a running total that a level doesn't use up, so one large gain can bring several
        // levels. Past the highest level the missing row gives null, the comparison is false and
        // the loop ends.
        while (Tables.allianceLevelRefCore.getRef(Level + 1)?.need_exp <= Exp)
        {
            // The level rises inside this text, so what follows sees the new one, the conditions
            // that Raise checks included.
            Log(EAllianceLogMsgType.ALLIANCE_LEVEL_UP, [$"{++Level}"]);
            Blessings.ForEach(Raise);
            foreach (var player in Players)
            {
                player.Remind((all, id) => all.allianceUpLevelMsg = new(id, Level, Flag));
                player.Raise(new AllianceRose(Level));
            }
        }
        TellInfo();
        if (Flame.level > flame)
            foreach (var player in Players)
            {
                player.Remind((all, id) => all.flameMsg = new(id, Flame.level));
                FeteRules.TellLevy(player, this);
            }
    }

    /// <summary>A player's devotion is counted as the currency arrives.</summary>
    public void Devote(Member member, AllianceOblationRefObj row)
    {
        member.DevotedDay = Realm.Clock.Day;
        Log(
            EAllianceLogMsgType.ALLIANCE_OBLATION,
            [Who(member).Name, row.oblation_name],
            new(Tables.allianceResRefCore.Row((long)EAllianceRes.EXP).name, row.add_alliance_exp),
            new(Tables.allianceResRefCore.Row((long)EAllianceRes.HOT).name, row.add_hot));
        Credit(member, row.add_devote);
        Gain(row.add_alliance_exp, row.add_hot);
    }

    /// <returns>The heat that it has brought.</returns>
    public long Offer(Member member, BagItemForAllianceRefObj item, int count)
    {
        var fete = Tables.allianceFeteRefCore.refList;
        var heat = (long)item.add_alliance_hot * count;
        if (Tables.allianceFeteRefCore.getRef((long)item.add_fete_type) is { } kind)
        {
            var wasDone = IsDone(kind);
            Offered[kind.fete_type] = Offered.GetValueOrDefault(kind.fete_type) + count;
            // Logged only when this offering crosses the line: with 10 needed, going from 9 to 12
            // logs, from 12 to 15 doesn't.
            if (!wasDone && IsDone(kind))
                Log(EAllianceLogMsgType.ACHIEVE_FETE_CONDITION, [Who(member).Name, Tables.bagItemCore.Row(item.id).item_name]);
            if (fete.TrueForAll(IsDone))
            {
                // Only the needed number is taken off, so a surplus counts towards the next fete:
                // 12 offered of 10 needed leave 2. One call finishes one fete at most.
                fete.ForEach(row => Offered[row.fete_type] -= row.fete_complete_num);
                heat += FeteHeat;
                Log(
                    EAllianceLogMsgType.FINISH_FETE,
                    [],
                    new Common_AllianceItem(Tables.allianceResRefCore.Row((long)EAllianceRes.HOT).name, FeteHeat));
            }
        }
        Credit(member, (long)item.add_devote * count);
        Gain((long)item.add_alliance_exp * count, heat);
        return heat;

        bool IsDone(AllianceFeteRefObj row) => Offered.GetValueOrDefault(row.fete_type) >= row.fete_complete_num;
    }

    public void Count(Member member, AllianceTaskTypeRefObj task, long times)
    {
        var blessing = Blessing(task.task_type);
        if (!Blessings.Contains(blessing))
            Blessings.Add(blessing);
        member.Deeds[task.task_type] = member.Deeds.GetValueOrDefault(task.task_type) + times;
        blessing.completeCount += times;
        Activity += task.add_activity * times;
        // Comes before the clients are told, so they get the settled level and count.
        Raise(blessing);
        Tell(new GS2GC_023_071_OnUpdateAllianceTask(blessing));
        Tell(new GS2GC_023_060_OnUpdateAllianceVitality(Activity));
        TellOf(member);
    }

    public void SettleWeek()
    {
        // Comes before Heat is cleared, as the message carries the level that the week ended with.
        Players.ForEach(player => player.Remind((all, id) => all.lastWeekFlameMsg = new(id, Flame.level)));
        Players.ForEach(static player => player.Reminders().flameMsg = new());
        LastWeekHeat = Heat;
        Heat = 0;
        Activity = 0;
        Offered = [];
    }

    void Credit(Member member, long devotion)
    {
        // For a member who isn't found among the players no currency arrives, so Devotion is
        // raised directly.
        if (Realm.Players.Find(member.Cid) is { } player)
            player.Add(ECurrency.ALLIANCE_DEVOTE, devotion);
        else
        {
            member.Devotion += devotion;
            TellOf(member);
        }
    }

    /// <summary>Raises the blessing by the tasks that are done. Where its next level is still locked, the count stays full.</summary>
    void Raise(Common_AllianceTaskValueInfo blessing)
    {
        while (Tables.getAllianceBlessLevel(blessing.completeType, blessing.allianceTaskLevel) is { } row
            && blessing.completeCount >= row.need_times)
        {
            // With 10 needed, a count of 25 leaves 15 for the next level if that is open. If it
            // isn't, or there is none, the count is cut to 10 and the other 15 are lost. Gain
            // calls again when the alliance's level rises, and the full 10 can then lift the
            // blessing at once.
            if (Tables.getAllianceBlessLevel(row.bless_type, row.bless_level + 1) is not { } next || !Meets(next.upgrade_condition))
            {
                blessing.completeCount = row.need_times;
                return;
            }
            blessing.completeCount -= row.need_times;
            blessing.allianceTaskLevel = next.bless_level;
            Log(EAllianceLogMsgType.BLESS_UP_LEVEL, [next.effect_desc_cur, next.effect_desc_args, next.bless_name, $"{next.bless_level}"]);
        }
    }
}
