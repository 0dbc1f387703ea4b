using System.Numerics;

namespace Client.Rules;

/// <summary>Marks on the ground where a skill will act. Each kind heeds only what it has: a circle has no length.</summary>
public abstract class _APTBBasicRangeTagMono : Behaviour, IBattleMark
{
    /// <summary>Metres of one unit of widths and lengths.</summary>
    public const float _g_fUnitSize = 0.5f;

    public virtual void setPos(Vector3 pos) => Transform.Position = pos;

    /// <param name="pos">The aim, from the caster.</param>
    /// <param name="minDis">A point keeps so far before him.</param>
    public virtual void setTargetRelativePos(Vector3 pos, float minDis) { }

    /// <summary>Turns it that way, flat on the ground.</summary>
    public virtual void setForward(Vector3 dir) => Look(dir with { Y = 0 });

    public virtual void setWidth(float width) { }
    public virtual void setLength(float length) { }

    /// <param name="angle">In degrees.</param>
    public virtual void setAngle(float angle) { }

    /// <summary>Lets its reach follow the aim.</summary>
    public virtual void setLimitMode(bool limit) { }

    /// <summary>The most that it reaches; no limit from 0 down.</summary>
    public virtual void setMaxWidth(float width) { }

    public virtual void reset() { }

    protected void Look(Vector3 dir)
    {
        if (dir != Vector3.Zero)
            Transform.Rotation = Angles.Look(dir, Vector3.UnitY);
    }
}

/// <summary>A range tag whose reach can be limited, and can follow the aim.</summary>
public abstract class ReachingRangeTag : _APTBBasicRangeTagMono
{
    bool _isFollowing;
    float _most = -1;

    public override void setTargetRelativePos(Vector3 pos, float minDis)
    {
        if (_isFollowing)
            Reach(pos.Length());
    }

    public override void setLimitMode(bool limit) => _isFollowing = limit;
    public override void setMaxWidth(float width) => _most = width;
    public override void reset()
    {
        _isFollowing = false;
        _most = -1;
    }

    protected abstract void Reach(float distance);

    protected float Limited(float reach) => _most > 0 ? MathF.Min(reach, _most) : reach;
}

/// <summary>Which template serves a kind of range.</summary>
public sealed class PTBMonoSkillIndicator
{
    public _APTBBasicRangeTagMono? tagMono;
    public EPTBEffectRangeType rangeType;
}
