using System.Globalization;
using Engine;

namespace Pack.Sounds;

/// <summary>Turns notes into sound. What a score writes behind its name sets these fields.</summary>
public abstract class Instrument
{
    public const int Rate = AudioMix.Rate;

    static readonly Dictionary<string, Func<Instrument>> s_kinds = new()
    {
        ["string"] = () => new PluckedString(),
        ["flute"] = () => new Flute(),
        ["bell"] = () => new Bell(),
        ["drum"] = () => new Drum(),
        ["wood"] = () => new Wood(),
        ["pad"] = () => new Pad(),
        ["air"] = () => new Air(),
        ["tone"] = () => new Tone(),
    };

    /// <summary>Decibels.</summary>
    public float Volume;

    /// <summary>-1 is left, 1 right.</summary>
    public float Pan;

    /// <summary>How much of it the room answers.</summary>
    public float Room = 0.3f;

    /// <summary>Its notes sound this many octaves higher than written.</summary>
    public float Octave;

    /// <summary>How far a player strays from the beat, in seconds.</summary>
    public float Loose = 0.008f;

    /// <summary>One note, with all its ringing.</summary>
    public abstract float[] Play(Note note, Random random);

    /// <param name="words">The kind, then "field=value" each.</param>
    public static Instrument Read(ReadOnlySpan<string> words)
    {
        var instrument = s_kinds.GetValueOrDefault(words[0])?.Invoke()
            ?? throw new FormatException($"'{words[0]}' is no instrument; there are {string.Join(", ", s_kinds.Keys)}");
        foreach (var word in words[1..])
        {
            if (word.Split('=') is not [var name, var text]
                || !float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value))
                throw new FormatException($"'{word}' sets nothing; write name=number");
            var field = FieldPlan.Of(instrument.GetType())
                .Fields.FirstOrDefault(f => f.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
            (field ?? throw new FormatException($"a {words[0]} has no '{name}'")).Set(instrument, value);
        }
        return instrument;
    }

    protected static int Samples(double seconds) => (int)(seconds * Rate);

    /// <summary>The factor a sample that lets a sound fall by 60 decibels in the time.</summary>
    protected static float Decay(double seconds) => (float)Math.Pow(0.001, 1 / (seconds * Rate));

    protected static float Noise(Random random) => random.NextSingle() * 2 - 1;

    /// <summary>Ends the sound softly.</summary>
    protected static float[] Close(float[] sound, double seconds = 0.02)
    {
        var count = Math.Min(sound.Length, Samples(seconds));
        for (var i = 0; i < count; i++)
            sound[^(i + 1)] *= (float)i / count;
        return sound;
    }
}
