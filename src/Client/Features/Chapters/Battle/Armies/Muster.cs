namespace Client.Features.Chapters;

/// <summary>An army before it is built.</summary>
/// <param name="selfArmy">It is the player's.</param>
public sealed record BattleArmyData(bool selfArmy)
{
    const float SelfActorStandardMoveSpeed = 18, EnemyActorStandardMoveSpeed = 5;

    /// <summary>The row of each actor, from the first place of the formation on.</summary>
    public List<long> actors { get; } = [];

    /// <summary>The speed at which their running clip looks right.</summary>
    public float standardMoveSpeed => selfArmy ? SelfActorStandardMoveSpeed : EnemyActorStandardMoveSpeed;

    public BattleArmyData addActor(long id, int count)
    {
        actors.AddRange(Enumerable.Repeat(id, Math.Max(0, count)));
        return this;
    }

    public void clear() => actors.Clear();
}

/// <summary>Which actors stand for an army. The player's grows to its full number, and then better riders replace the others.</summary>
public static class Muster
{
    public static BattleArmyData _createEnemyArmyData(ChapterAppearenceRefObj? look, int enemyCount) =>
        new BattleArmyData(selfArmy: false).addActor(look?.actor_id ?? 0, enemyCount);

    public static BattleArmyData _createSelfArmyData(long selfArmyNum)
    {
        var data = new BattleArmyData(selfArmy: true);
        var tuning = GRefdataCoreMgr.instance.chapterBattle ?? new();
        if (selfArmyNum <= 0)
            return data;
        var (min, max) = (tuning.battle_min_self_actor_num, tuning.battle_max_self_actor_num);
        var light = Troop(1);
        var middle = Troop(2);
        var heavy = Troop(3);
        var level1 = tuning.battle_army_num_level0 + light.represent_soldier_num * (max - min);
        var level2 = level1 + middle.represent_soldier_num * max;
        var level3 = level2 + heavy.represent_soldier_num * max;
        if (selfArmyNum <= level1)
            data.addActor(light.actor_id, min + Above(tuning.battle_army_num_level0, light));
        else if (selfArmyNum <= level2)
            data.addActor(middle.actor_id, Above(level1, middle)).addActor(light.actor_id, max - data.actors.Count);
        else
            data.addActor(heavy.actor_id, selfArmyNum > level3 ? max : Above(level2, heavy))
                .addActor(middle.actor_id, max - data.actors.Count);
        data.actors.Sort(static (a, b) => b.CompareTo(a));
        return data;

        int Above(long level, ChapterTroopsRefObj troop) =>
            troop.represent_soldier_num == 0 ? 0 : (int)(Math.Max(0, selfArmyNum - level) / troop.represent_soldier_num);
    }

    static ChapterTroopsRefObj Troop(int level) => GRefdataCoreMgr.instance.getChapterTroopsRefById(level) ?? new();
}
