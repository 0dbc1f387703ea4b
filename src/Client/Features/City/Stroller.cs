using System.Numerics;

namespace Client.Features.City;

/// <summary>Walks, rides or drifts back and forth between where it stands and another place, with a rest at both ends.</summary>
[TemplateComponent]
public sealed class Stroller : Behaviour, IUpdate
{
    /// <summary>From the first place to the other.</summary>
    [Field] public Vector3 To { get; set; } = Vector3.UnitX;

    /// <summary>Metres a second.</summary>
    [Field] public float Speed { get; set; } = 0.4f;

    /// <summary>Seconds at each end.</summary>
    [Field] public float Rest { get; set; } = 2;

    /// <summary>Seconds that it is ahead of others on the same way.</summary>
    [Field] public float Ahead { get; set; }

    /// <summary>How a figure moves when it goes and when it rests.</summary>
    [Field] public string Going { get; set; } = "walk";
    [Field] public string Resting { get; set; } = "idle";

    Vector3 _start;
    Figure? _figure;

    public void Update()
    {
        var way = To.Length() / Speed;
        var round = 2 * (way + Rest);
        var time = (float)((Time.Now + Ahead) % round);
        var isBack = time >= round / 2;
        var part = Math.Min((isBack ? time - round / 2 : time) / way, 1);
        Transform.LocalPosition = _start + To * (isBack ? 1 - part : part);
        var isGoing = part < 1;
        if (isGoing)
            Transform.LocalRotation = Angles.Look(isBack ? -To : To, Vector3.UnitY);
        if (_figure != null)
            _figure.Movement = isGoing ? Going : Resting;
    }

    protected override void OnCreate()
    {
        _start = Transform.LocalPosition;
        _figure = Object.Get<Figure>();
    }
}
