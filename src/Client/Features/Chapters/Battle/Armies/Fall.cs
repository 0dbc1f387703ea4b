using System.Numerics;

namespace Client.Features.Chapters;

/// <summary>The way of an enemy who is thrown back into the dust, sinks into it and is gone.</summary>
/// <param name="landing">Where the flight ends, on ground that leans as the normal says.</param>
/// <param name="height">Of the flight.</param>
struct Fall(QXActor actor, Vector3 landing, Vector3 normal, float height)
{
    const float FlightSeconds = 0.5f, TurnSeconds = 0.1f, StiffenSeconds = 1.5f, SinkSeconds = 4, SinkDepth = 3, LyingSeconds = 9.5f;

    readonly Vector3 _from = actor.pos, _facing = actor.getVirtualDirection();
    readonly float _pace = actor.getAnimSpeed();
    readonly double _start = Time.Now;
    Vector3 _lying;

    public readonly QXActor Actor => actor;
    public readonly Vector3 Normal => normal;
    public bool HasLanded { get; private set; }

    /// <summary>Nothing is left to be seen of it.</summary>
    public readonly bool IsOver => Time.Now - _start >= FlightSeconds + LyingSeconds;

    /// <summary>Moves the fallen on. To be called once a frame.</summary>
    /// <returns>Whether it lands in this one.</returns>
    public bool Step()
    {
        if (actor.getActorViewTransform() is not { } view)
            return false;
        actor.ChageAnimSpeed(_pace * (1 - Part(0, StiffenSeconds)));
        if (HasLanded)
        {
            actor.setModelPosition(Vector3.Lerp(_lying, landing - Vector3.UnitY * SinkDepth, Part(FlightSeconds, SinkSeconds)));
            return false;
        }
        var t = MathF.Min((float)(Time.Now - _start) / FlightSeconds, 1);
        view.Position = Vector3.Lerp(_from, landing, t) + Vector3.UnitY * 4 * height * t * (1 - t);
        actor.setVirtualDirection(Vector3.Lerp(_facing, _from - landing, Part(0, TurnSeconds)));
        HasLanded = t >= 1;
        _lying = actor.getModelPosition();
        return HasLanded;
    }

    /// <summary>How much of it is done that begins so many seconds after the blow.</summary>
    readonly float Part(float begin, float seconds) => Ease.Out.Apply(Math.Clamp((float)(Time.Now - _start - begin) / seconds, 0, 1));
}
