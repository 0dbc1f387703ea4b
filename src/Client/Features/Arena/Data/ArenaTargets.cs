/*
 * Wraps the server's records of players who can be fought, so that code which only needs a target
 * can do with name and cid. ArenaTarget keeps the latest record in Told, and the derived classes
 * read their values from it at each access. One call of updateInfo therefore renews the whole
 * object, while those who hold it keep their reference. ArenaOpponentInfo alone adds state of its
 * own, the fight id, which has to move together with the record.
 */
namespace Client.Features.Arena;

/// <summary>A player who can be fought.</summary>
public interface _IArenaBattleTargetInfo
{
    string name { get; }
    /// <summary>
    /// Names the enemy in the challenge, revenge and chase requests that GGUIWndArenaChoiceHero
    /// sends.
    /// </summary>
    long cid { get; }
}

/// <summary>Base of the targets, each over the record that the server last sent of it.</summary>
public abstract class ArenaTarget<T>(T record) : _IArenaBattleTargetInfo
{
    public abstract string name { get; }
    public abstract long cid { get; }

    /// <summary>
    /// Derived classes may read it, but only updateInfo can put another record in its place.
    /// </summary>
    protected T Told { get; private set; } = record;

    /// <summary>
    /// Values show the new record at their next read. Nothing is raised here, so a view that is
    /// already filled has to be refreshed by its owner.
    /// </summary>
    public void updateInfo(T record) => Told = record;
}

/// <summary>Who is matched for the ranked fight.</summary>
/// <param name="fight">Tells one matching from the next.</param>
public sealed class ArenaOpponentInfo(Common_ArenaOpponent record, long fight) : ArenaTarget<Common_ArenaOpponent>(record)
{
    public override string name => Told.name;
    public override long cid => Told.cid;
    /// <summary>
    /// Lives beside the record, so the inherited updateInfo with a record alone leaves it as it
    /// was. For a new matching, use the overload that takes both.
    /// </summary>
    public long fightId { get; private set; } = fight;
    public int score => Told.score;
    public int rank => Told.rank;
    public int heroNum => Told.heroNum;
    public long actorId => Told.actorId;
    public long fashionId => Told.fashionId;
    /// <summary>
    /// A cid of 0 stands for no opponent.
    /// </summary>
    public bool isAvailable => cid != 0;

    /// <summary>
    /// A second wrapper with the same record and id. A later updateInfo on either one leaves the
    /// other as it was, because it replaces Told and doesn't edit it.
    /// </summary>
    public ArenaOpponentInfo clone() => new(Told, fightId);
    public void updateInfo(ArenaOpponentInfo other) => updateInfo(other.Told, other.fightId);

    public void updateInfo(Common_ArenaOpponent record, long fight)
    {
        // Goes to the base method, which takes just the record.
        updateInfo(record);
        fightId = fight;
    }
}

/// <summary>An attack on the player.</summary>
public sealed class ArenaDefenceInfo(Common_ArenaDefenceRecord record) : ArenaTarget<Common_ArenaDefenceRecord>(record)
{
    public override string name => Told.attackerName;
    /// <summary>
    /// The player was the defender here, so the one to fight back against is the attacker.
    /// </summary>
    public override long cid => Told.attackerCid;
    public long id => Told.id;
    public long heroId => Told.heroId;
    public long attackerIconId => Told.attackerIcon;
    public long attackerIconBgId => Told.attackerIconbak;
    public int attackerVipLevel => Told.attackerVipLevel;
    public int attackTimeSec => Told.attackTimeSec;
    public int scoreChg => Told.scoreChg;
    public int killNum => Told.killNum;
    public bool isRevenged => Told.is_revenged;

    /// <summary>
    /// Newest first: for times 100 and 300 the result is 200, which puts 300 ahead. The difference
    /// can't overflow while neither time is negative.
    /// </summary>
    public static int sortByTime(ArenaDefenceInfo a, ArenaDefenceInfo b) => b.attackTimeSec - a.attackTimeSec;
    /// <summary>
    /// Edits the record itself, so isRevenged is true at once and stays so until updateInfo brings
    /// another record.
    /// </summary>
    public void setRevenged() => Told.is_revenged = true;
}

/// <summary>A foe.</summary>
public sealed class ArenaRevengeInfo(Common_ArenaFoeInfo record) : ArenaTarget<Common_ArenaFoeInfo>(record)
{
    public override string name => Told.name;
    public override long cid => Told.cid;
    public long iconId => Told.icon;
    public long iconBgId => Told.iconbak;
    public int vipLevel => Told.vipLevel;
    public long charIndex => Told.charIndex;
    public int attackTime => Told.attackTime;
    public int score => Told.score;
    public long nationPower => Told.nationPower;
    public int playerLvl => Told.playerLvl;

    /// <summary>
    /// Newest first: 500 against 200 gives -300, so 500 stays ahead.
    /// </summary>
    public static int sortByTime(ArenaRevengeInfo a, ArenaRevengeInfo b) => b.attackTime - a.attackTime;
}

/// <summary>A great victory, whose winner anybody may challenge.</summary>
public sealed class ArenaWantedInfo(Common_ArenaSuperKill record) : ArenaTarget<Common_ArenaSuperKill>(record)
{
    public override string name => Told.attackerName;
    /// <summary>
    /// The winner is the target, not the beaten player, who is in defenderCid.
    /// </summary>
    public override long cid => Told.attackerId;
    public long attackerIconId => Told.attackerIcon;
    public long attackerIconBgId => Told.attackerIconbak;
    public int attackerVipLevel => Told.attackerVipLevel;
    public long attackerFasionId => Told.attackerFasionId;
    public long defenderCid => Told.defenderCid;
    public string defenderName => Told.defenderName;
    public int killNum => Told.killNum;
    /// <summary>
    /// Below 1, ShowHeadline chooses the text without a series.
    /// </summary>
    public int serialDfeatNum => Told.serialDefeatNum;
    public bool isAllKilled => Told.isAllKilled;
    public int attackerTime => Told.attackTime;
    public long attackGearId => Told.attackerGearId;
    public long attackGearLevel => Told.attackerGearLevel;
    public long attackScore => Told.attackerScore;
    public Common_FightReduceInfo reduceInfo => Told.reduceInfo;
    /// <summary>
    /// The cast checks nothing: a number without a named kind is kept and equals none of them.
    /// </summary>
    public EArenaFightingType fightingType => (EArenaFightingType)Told.fightType;
    /// <summary>
    /// Looked up at each read, and null if the table has no such hero.
    /// </summary>
    public HeroRefObj? attackerHeroRef => GRefdataCoreMgr.instance.heroRefCore.getRef(Told.attackerCharIndex);

    /// <summary>
    /// Empty for an unknown hero, so callers needn't check for null.
    /// </summary>
    public string getAttackerHeroName() => attackerHeroRef is { } hero ? Text(hero.hero_name) : "";
}

/// <summary>Whom the player challenged last.</summary>
public sealed class ArenaLastChallengeInfo(Common_ArenaLastChallegeInfo record) : ArenaTarget<Common_ArenaLastChallegeInfo>(record)
{
    public override string name => Told.name;
    public override long cid => Told.cid;
    public long iconId => Told.icon;
    public long iconBgId => Told.iconBak;
    public int vipLevel => Told.vipLevel;
    public int killNum => Told.killedNum;
    public long gearId => Told.gearId;
    public long gearLevel => Told.gearLevel;
    public long score => Told.score;
    public Common_FightReduceInfo reduceInfo => Told.reduceInfo;
    /// <summary>
    /// Read from serialWinNum, but offered under the same name as in ArenaWantedInfo.
    /// </summary>
    public int serialDfeatNum => Told.serialWinNum;
}

/// <summary>Who was found by their id.</summary>
public sealed class ArenaChaseTargetInfo(GS2GC_021_013_RetChaseTargetInfo record) : ArenaTarget<GS2GC_021_013_RetChaseTargetInfo>(record)
{
    public override string name => Told.name;
    /// <summary>
    /// What reqBeginChaseFight receives when this is the target of the choice window.
    /// </summary>
    public override long cid => Told.cid;
    public long charIndex => Told.charIndex;
    public long nationPower => Told.nationPower;
    public int heroNum => Told.heroNum;
    public int playerLvl => Told.playerLvl;
    public int score => Told.score;
    public int rank => Told.rank;
}
