namespace Engine;

/// <summary>What a clip's event hands to its method when its value is an asset.</summary>
public sealed record MixEvent(MixState? State, Asset? Value);

/// <summary>One movement in a <see cref="PoseMixer"/>, or some of its frames. It begins without weight.</summary>
public sealed class MixState
{
    readonly int _first, _count;
    readonly bool _closesLoop;
    bool[]? _bones;
    float _target, _rate;

    /// <param name="last">With the first one 0 too, the whole movement.</param>
    /// <param name="closesLoop">The first frame follows the last once more.</param>
    internal MixState(string name, Rig rig, RigClip move, int first, int last, bool closesLoop)
    {
        Name = name;
        Rig = rig;
        Move = move;
        Events = move.Clip.Events;
        var isWhole = first == 0 && last == 0;
        _first = Math.Clamp(first, 0, move.FrameCount - 1);
        _count = isWhole ? move.FrameCount : Math.Clamp(last, _first, move.FrameCount - 1) - _first + 1;
        _closesLoop = closesLoop && !isWhole;
        Length = (_count + (_closesLoop ? 1f : 0)) / Rig.FrameRate;
    }

    public string Name { get; }
    public Rig Rig { get; }
    public RigClip Move { get; }
    public float Length { get; }

    /// <summary>Higher ones lie over lower ones.</summary>
    public int Layer { get; set; }

    /// <summary>Adds to the lower layers how far it has come from its first frame.</summary>
    public bool IsAdditive { get; set; }

    public WrapMode Wrap { get; set; } = WrapMode.Loop;
    public float Speed { get; set; } = 1;
    public float Weight { get; private set; }
    public float Time { get; private set; }

    /// <summary>By the seconds of the whole movement.</summary>
    public IReadOnlyList<ClipEvent> Events { get; set; }

    internal int StartFrame => Move.FirstFrame + _first;

    internal int Frame => (int)(Wrap.Wrap(Time, Length) * Rig.FrameRate) is var frame && frame >= _count && _closesLoop
        ? StartFrame : StartFrame + Math.Min(frame, _count - 1);

    public void FadeTo(float weight, float seconds)
    {
        _target = weight;
        if (seconds <= 0)
            Weight = weight;
        else
            _rate = MathF.Abs(weight - Weight) / seconds;
    }

    /// <summary>From the first such call on it moves only the bones that were named, with all that hang on them.</summary>
    public void AddMixingBone(int bone)
    {
        _bones ??= new bool[Rig.Bones.Count];
        _bones[bone] = true;
        for (var i = bone + 1; i < _bones.Length; i++)
            _bones[i] |= Rig.Bones[i].Parent is >= 0 and var parent && _bones[parent];
    }

    internal bool Moves(int bone) => Weight > 0 && (_bones == null || _bones[bone]);

    internal void Advance(float seconds, List<(MixState, ClipEvent)> due)
    {
        Weight = MathF.Abs(_target - Weight) <= _rate * seconds ? _target : Weight + MathF.Sign(_target - Weight) * _rate * seconds;
        var before = Time;
        Time += Speed * seconds;
        for (var i = 0; i < Events.Count && Weight > 0; i++)
            if (Events[i].Time - (float)_first / Rig.FrameRate is >= 0 and var at && at < Length && Passes(at, before))
                due.Add((this, Events[i]));
        Time = Wrap.Shorten(Time, Length);
    }

    bool Passes(float at, float before)
    {
        return Wrap switch
        {
            WrapMode.Loop => Repeats(at, Length),
            WrapMode.PingPong => Repeats(at, 2 * Length) || Repeats(-at, 2 * Length),
            _ => before <= at && at < Time,
        };

        bool Repeats(float moment, float period) => MathF.Ceiling((before - moment) / period) != MathF.Ceiling((Time - moment) / period);
    }
}
