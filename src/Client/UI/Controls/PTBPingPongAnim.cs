using System.Numerics;

namespace Client.UI;

/// <summary>Lets a picture sweep from one mark to another, again and again.</summary>
[TemplateComponent]
public sealed class PTBPingPongAnim : Behaviour, IUpdate
{
    Vector3 _size;
    double _start;

    [Field] public Image? image { get; set; }
    [Field] public UIRect? ping { get; set; }
    [Field] public UIRect? pong { get; set; }

    /// <summary>Of one sweep.</summary>
    [Field] public float seconds { get; set; } = 1;

    /// <summary>What grows or shrinks on the way, up to <see cref="targetScale"/>.</summary>
    [Field] public UIRect? scaled { get; set; }
    [Field] public float targetScale { get; set; } = 1;

    /// <summary>Plays "ping" as a sweep begins and "pong" as it ends.</summary>
    [Field] public ClipPlayer? animation { get; set; }

    protected override void OnStart()
    {
        _start = Time.Real;
        _size = scaled?.LocalScale ?? Vector3.One;
    }

    public void Update()
    {
        if (!image.Exists() || !ping.Exists() || !pong.Exists())
            return;
        var sweep = Math.Max(seconds, 0.001);
        var way = (Time.Real - _start) / sweep;
        var step = Time.UnscaledDelta / sweep;
        var part = (float)(way - Math.Floor(way));
        if (part < step)
            animation?.Play("ping");
        else if (part + step >= 1)
            animation?.Play("pong");
        image.Transform.Position = Vector3.Lerp(ping.Position, pong.Position, part);
        if (scaled.Exists())
            scaled.LocalScale = Vector3.Lerp(_size, new Vector3(targetScale), part);
    }
}
