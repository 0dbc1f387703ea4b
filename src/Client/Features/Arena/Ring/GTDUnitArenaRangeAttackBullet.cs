using System.Numerics;

namespace Client.Features.Arena;

/// <summary>Flies straight at its target, wherever that goes, in real time.</summary>
public sealed class GTDUnitArenaRangeAttackBullet(ArenaAttackShowRangeAttackInfo row, Transform gameRoot, Transform start, Transform end)
{
    Vector3 _place = gameRoot.InverseTransformPoint(start.Position);
    Transform? _seen;

    /// <param name="targetLife">With it the flight ends, and nothing is hit.</param>
    public void Fly(Scope targetLife)
    {
        var flight = targetLife.Inner();
        flight.playUISfx(row.sfx_index_id, gameRoot, effect =>
        {
            _seen = effect.sfxMono?.Transform;
            _seen?.LocalPosition = _place;
            // It was switched on at the root, and would draw its tail from there.
            _seen?.Object.Active = false;
            _seen?.Object.Active = true;
        }, playComplete: flight.End);
        flight.EveryFrame(() =>
        {
            if (!end.Exists() || !gameRoot.Exists())
                flight.End();
            else if (Arrives())
            {
                flight.End();
                targetLife.playUISfx(row.hit_sfx_index_id, end);
            }
        });
    }

    bool Arrives()
    {
        var way = gameRoot.InverseTransformPoint(end.Position) - _place;
        var step = row.fly_speed * (float)Time.UnscaledDelta;
        if (way.Length() <= step)
            return true;
        _place += Vector3.Normalize(way) * step;
        _seen?.LocalPosition = _place;
        _seen?.LookAt(end.Position);
        return false;
    }
}
