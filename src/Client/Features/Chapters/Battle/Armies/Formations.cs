using System.Numerics;

namespace Client.Features.Chapters;

/// <summary>Rows that fill from their middle outwards.</summary>
/// <param name="Rows">Tell only where the first one lies; there are as many as it takes.</param>
/// <param name="IsFromTop">The first row is that farthest along z.</param>
/// <param name="Spread">How far an actor may stand from its place.</param>
public sealed record Ranks(int Rows, int Columns, float RowStep, float ColumnStep, bool IsFromTop, float Spread = 0)
{
    /// <summary>So much slower the wings run.</summary>
    const float SelfArmyCenterColSpeedAppend = 0.25f;

    /// <summary>Where there is no ground the model is out of sight.</summary>
    const float Abyss = 100;

    public void _placeActorByMatrix(IEnumerable<QXActor> actors, Vector3 center)
    {
        var top = center + Vector3.UnitZ * (IsFromTop ? 1 : -1) * Rows * RowStep / 2;
        foreach (var (i, actor) in actors.Index())
        {
            var (row, column) = Columns == 0 ? (0, i) : Math.DivRem(i, Columns);
            var across = (Columns % 2 == 0 ? 0.5f : 0) + (column + 1) / 2 * (column % 2 == 0 ? 1 : -1);
            var (sin, cos) = MathF.SinCos(BattleUtils.Between(0, MathF.Tau));
            var stray = new Vector3(sin, 0, cos) * Spread * MathF.Sqrt(BattleUtils.Between(0, 1));
            actor.initPos(top + new Vector3(across * ColumnStep, 0, IsFromTop ? -(row + 1) * RowStep : row * RowStep) + stray);
            if (!Formations.Stand(actor))
                actor.setModelPosition(actor.pos - Vector3.UnitY * Abyss);
            actor.SetMoveSpeedAppend(MathF.Abs(across).RemapClamp(0, Math.Max(1, Columns) / 2f, 0, -SelfArmyCenterColSpeedAppend));
        }
    }
}

/// <summary>How armies stand: on the march, and on both sides of a duel.</summary>
public static class Formations
{
    const int EscortBlock = 16, BlockRows = 9, BlockColumns = 3;

    static readonly Ranks s_riders = new(9, 6, 3, 2, IsFromTop: true, Spread: 0.5f),
        s_enemies = new(8, 7, 1, 1.5f, IsFromTop: false, Spread: 0.2f);
    static readonly Ranks s_watchers = new(4, BlockColumns, 2, 1.7f, IsFromTop: true), s_escort = new(4, 4, 2.7f, 2.1f, IsFromTop: false);

    /// <summary>Two blocks behind the centre with a lane between them; the left one has the first half of the slots.</summary>
    public static PositionConfig bossSelfActorPosConfig() =>
        new(
            new Vector2(1.7f, 2),
            BlockRows + 1,
            2 * BlockColumns + 1,
            centerRow: 0,
            centerCol: BlockColumns,
            [
                .. from row in Enumerable.Range(-1, BlockRows + 1)
                from column in Enumerable.Range(0, 2 * BlockColumns + 1)
                select row < 0 || column == BlockColumns
                    ? 0
                    : row * BlockColumns + column + (column < BlockColumns ? 1 : (BlockRows - 1) * BlockColumns),
            ]);

    /// <summary>Lines them up behind their centre.</summary>
    public static void _placeSelfActors(List<QXActor> actors, Vector3 selfCenter) =>
        s_riders._placeActorByMatrix(actors, selfCenter - Vector3.UnitZ * s_riders.Rows * s_riders.RowStep / 2);

    /// <summary>Lines them up beyond their centre.</summary>
    public static void _placeEnemyActors(List<QXActor> actors, Vector3 enemyCenter) =>
        s_enemies._placeActorByMatrix(actors, enemyCenter + Vector3.UnitZ * s_enemies.Rows * s_enemies.RowStep / 2);

    public static void _placeBossSelfActors(List<QXActor> actors, Vector3 selfCenter)
    {
        s_watchers._placeActorByMatrix(actors.Take(actors.Count / 2), selfCenter + new Vector3(-3.4f, 0, -4));
        s_watchers._placeActorByMatrix(actors.Skip(actors.Count / 2), selfCenter + new Vector3(3.4f, 0, -4));
    }

    /// <summary>Two blocks of sixteen; any others stay where they are.</summary>
    public static void _placeBossEnemyActors(List<QXActor> actors, Vector3 enemyCenter)
    {
        s_escort._placeActorByMatrix(actors.Take(EscortBlock), enemyCenter + new Vector3(-7.25f, 0, 5.4f));
        s_escort._placeActorByMatrix(actors.Skip(EscortBlock).Take(EscortBlock), enemyCenter + new Vector3(7.25f, 0, 5.4f));
    }

    /// <summary>Puts the model on the ground and lets it lean with it.</summary>
    /// <returns>Whether there is ground.</returns>
    public static bool Stand(QXActor actor)
    {
        var hasGround = BattleUtils.getGroundPointAndNormal(actor.pos, out var ground, out var normal);
        actor.setModelPosition(ground);
        actor.setModelDirection(actor.getVirtualDirection().OnSlope(normal));
        return hasGround;
    }

    /// <summary>Seen from above; of equally near ones the first.</summary>
    public static QXActor? _getNearestActorFromAliveActors(Vector3 pos, List<QXActor> actors) =>
        _getNearestActorFrom(pos, actors, Vector3.One);

    /// <param name="weight">What a square metre across and along the march count.</param>
    public static QXActor? _getNearestActorFrom(Vector3 pos, List<QXActor> actors, Vector3 weight, Predicate<QXActor>? ignoreCheck = null)
    {
        var nearest = (QXActor?)null;
        var least = float.PositiveInfinity;
        foreach (var actor in actors)
        {
            var way = pos - actor.pos;
            var distance = weight.X * way.X * way.X + weight.Z * way.Z * way.Z;
            if (distance < least && actor.IsAlive && ignoreCheck?.Invoke(actor) != true)
            {
                nearest = actor;
                least = distance;
            }
        }
        return nearest;
    }
}
