namespace Client.Actors;

/// <summary>What a figure of a battle does.</summary>
public enum EActorState
{
    NONE, ATTACK, RUN, IDLE, CONTROL, DYING, DEATH, WIN, RUN_IDLE, DEATH_LEFT, DEATH_RIGHT, BOSS_MOVE, FAIL, BLOCK, BOSS_HURT,
}

/// <summary>Where a flat figure looks to. The first five have pictures; the others are mirrored.</summary>
public enum EAnimDirection { NONE, DOWN, DOWN_RIGHT, RIGHT, UP_RIGHT, UP, UP_LEFT, LEFT, DOWN_LEFT }

public sealed class EZRActorTypeComparer : IEqualityComparer<EZRActorType>
{
    public bool Equals(EZRActorType x, EZRActorType y) => x == y;
    public int GetHashCode(EZRActorType obj) => (int)obj;
}
