/*
 * Ties the ids of a consort's skills and touches to their table rows under one base, so that both
 * can stand in one list sorted by the intimacy that opens them. ConsortInfo creates them from its
 * row and passes on skill levels through SetLevel. A touch has no level, and ConsortInfo judges it
 * by intimacy alone.
 */
namespace Client.Features.Consorts;

public enum EConsortSkillType { SKILL, EFFECT }

/// <summary>What intimacy opens: a skill, or a touch.</summary>
public abstract class AConsortSkillInfo
{
    /// <summary>Until its tile has been tapped.</summary>
    public bool isNewUnlock { get; set; }

    public static int sortByIntimacy(AConsortSkillInfo a, AConsortSkillInfo b) => a.getIntimacy().CompareTo(b.getIntimacy());

    public abstract long getId();
    public abstract long getIntimacy();
    public abstract EConsortSkillType getType();
}

public sealed class ConsortInfoSkillInfo(long id) : AConsortSkillInfo
{
    public long Id => id;
    public ConsortSkillRefObj? ConsortSkillRefObj { get; } = GRefdataCoreMgr.instance.consortSkillRefCore.getRef(id);
    public ConsortSkillLevelRefObj? CurConsortSkillLevelRefObj { get; private set; }

    /// <summary>Null at the top, and while it is locked.</summary>
    public ConsortSkillLevelRefObj? NextConsortSkillLevelRefObj { get; private set; }

    public bool IsUnlock() => CurConsortSkillLevelRefObj != null;
    public override long getId() => id;
    /// <summary>
    /// An id without a table row counts as 0, so it sorts ahead of those that need intimacy.
    /// </summary>
    public override long getIntimacy() => ConsortSkillRefObj?.unlock_intimacy ?? 0;
    public override EConsortSkillType getType() => EConsortSkillType.SKILL;

    /// <summary>
    /// Level 3 takes rows 3 and 4 of the skill's ladder. At the top the second look-up finds
    /// nothing and the next row is null; without a skill row both stay null and the skill counts as
    /// locked.
    /// </summary>
    internal void SetLevel(int level)
    {
        if (ConsortSkillRefObj is not { cost_type: var ladder })
            return;
        CurConsortSkillLevelRefObj = GRefdataCoreMgr.instance.getConsortSkillLeveRef(level, ladder);
        NextConsortSkillLevelRefObj = GRefdataCoreMgr.instance.getConsortSkillLeveRef(level + 1, ladder);
    }
}

public sealed class ConsortInfoSkillEffectInfo(long id) : AConsortSkillInfo
{
    public long Id => id;
    public ConsortEffectRefObj? ConsortEffectRefObj { get; } = GRefdataCoreMgr.instance.consortEffectRefCore.getRef(id);

    public override long getId() => id;
    public override long getIntimacy() => ConsortEffectRefObj?.unlock_intimacy ?? 0;
    public override EConsortSkillType getType() => EConsortSkillType.EFFECT;
}
