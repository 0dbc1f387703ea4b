namespace Engine;

/// <summary>A gain that moves evenly from one value to another between two frames of the mix.</summary>
readonly record struct Ramp(float From, float To, long Start, int Length)
{
    /// <summary>Short enough to be taken for at once, long enough not to crack.</summary>
    public const int Soft = AudioMix.Rate / 200;

    /// <summary>As long as a frame of the game, so that a volume set in every frame moves evenly.</summary>
    public const int Frame = AudioMix.Rate / 60;

    public Ramp(float value) : this(value, value, 0, 0) { }

    public float At(long frame)
    {
        if (frame >= Start + Length)
            return To;
        return frame <= Start ? From : From + (To - From) * (frame - Start) / Length;
    }

    /// <summary>On from here to another value.</summary>
    public Ramp Towards(float value, long now, int length) => new(At(now), value, now, length);
}
