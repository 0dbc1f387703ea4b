namespace Client.Features.Chapters;

/// <summary>A point of a chapter, and what is left of its enemy.</summary>
public sealed class ChapterPointInfo(ChapterPointRefObj row, long enemyArmyNum, long enemyBossLife)
{
    public ChapterPointInfo(ChapterPointInfo other) : this(other.refObj, other.enemyArmyNum, other.enemyBossLife) { }

    /// <summary>Before anybody has fought there.</summary>
    public ChapterPointInfo(ChapterPointRefObj row) : this(row, row.army_num, row.boss_life) { }

    public ChapterPointRefObj refObj { get; private set; } = row;
    public long enemyArmyNum { get; private set; } = enemyArmyNum;
    public long enemyBossLife { get; private set; } = enemyBossLife;
    public long id => refObj.id;
    public EChapterPointType type => refObj.type;

    /// <summary>Of the boss's life at his point, else of the army.</summary>
    public (long Left, long Full) Enemy => refObj.IsBoss ? (enemyBossLife, refObj.boss_life) : (enemyArmyNum, refObj.army_num);

    public void updateInfo(ChapterPointRefObj row, long army, long bossLife)
    {
        refObj = row;
        enemyArmyNum = army;
        enemyBossLife = bossLife;
    }
    public void updateInfo(long army, long bossLife) => updateInfo(refObj, army, bossLife);

    public override string ToString() => $"{id} ({type}, {Enemy.Left}/{Enemy.Full})";
}

/// <summary>How often a hero has fought the boss, and may yet.</summary>
public sealed class ChapterHeroRecord(long id)
{
    public long heroId => id;
    public int usedFreeNum { get; set; }
    public int canAttackNum { get; set; }
    public int totalReliveNum { get; set; }
}
