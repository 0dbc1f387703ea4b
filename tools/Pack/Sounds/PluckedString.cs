using System.Numerics;

namespace Pack.Sounds;

/// <summary>
/// A zither or lute: a burst runs round a delay of one period and loses a little at each turn, its brightness first.
/// Two strings a hair apart make it live.
/// </summary>
public sealed class PluckedString : Instrument
{
    /// <summary>Seconds until the A below the middle C has died away.</summary>
    public float Ring = 5;

    /// <summary>0 is dull, 1 wiry.</summary>
    public float Bright = 0.5f;

    /// <summary>Where it is plucked, as a part of its length.</summary>
    public float Place = 0.14f;

    /// <summary>How much a long note is shaken, in cents.</summary>
    public float Shake = 7;

    /// <summary>The string is stopped when the note is over.</summary>
    public float Damped;

    public override float[] Play(Note note, Random random)
    {
        var ring = Ring * MathF.Pow(220 / note.Pitch, 0.45f);
        var held = Damped > 0 ? note.Seconds + 0.12f : ring * 0.65f;
        var sound = new float[Samples(Math.Min(held, ring))];
        String(sound, note, ring, 1, random);
        String(sound, note with { Pitch = note.Pitch * 1.0007f }, ring * 0.7f, 0.45f, random);
        // The body answers deep tones, the strings' steel the high ones.
        Filter.Peak(230, 1.2, 2).Apply(sound);
        Filter.HighShelf(2200, 7 * Bright).Apply(sound);
        Filter.HighPass(60).Apply(sound);
        Modes.Soften(sound, 0.001);
        return Close(sound, Damped > 0 ? 0.1 : 0.3);
    }

    void String(float[] sound, Note note, float ring, float level, Random random)
    {
        const int steady = 64;
        var period = Rate / note.Pitch;
        // The softer the touch, the duller the sound; high strings turn more often, so they may lose less each time.
        var dull = Math.Clamp((0.55f - 0.42f * Bright - 0.12f * note.Strength) * MathF.Sqrt(260 / note.Pitch), 0.02f, 0.5f);
        var keep = MathF.Pow(0.001f, 1 / (note.Pitch * ring));
        var line = new float[BitOperations.RoundUpToPowerOf2((uint)(period * 1.35f) + 8)];
        var mask = line.Length - 1;
        Pluck(line, period, note.Strength, random);
        var write = (int)period + 1;
        var last = 0f;
        var delay = 0f;
        for (var i = 0; i < sound.Length; i++)
        {
            // The filter below delays by its dullness.
            if (i % steady == 0)
                delay = Math.Min(period / Bend(note, (float)i / Rate), line.Length - 4) - dull;
            var whole = (int)delay;
            var at = write - whole - 1;
            var value = Between(line[at - 1 & mask], line[at & mask], line[at + 1 & mask], line[at + 2 & mask], 1 - (delay - whole));
            var turned = ((1 - dull) * value + dull * last) * keep;
            last = value;
            line[write & mask] = turned;
            write++;
            sound[i] += turned * level;
        }
    }

    /// <summary>Slides into the note, and shakes it while it is held.</summary>
    float Bend(Note note, float time)
    {
        var bend = note.From > 0 ? MathF.Pow(note.From / note.Pitch, MathF.Exp(-time * 22)) : 1;
        return Shake == 0 || note.Seconds < 0.5f
            ? bend
            : bend * (1 + Shake * 0.00058f * MathF.Sin(time * 33) * Math.Clamp(time * 2 - 0.5f, 0, 1) * MathF.Exp(-time));
    }

    void Pluck(float[] line, float period, float strength, Random random)
    {
        var count = (int)period + 1;
        var burst = new float[count];
        var soft = Filter.LowPass(1200 + 7000 * Bright * (0.4f + strength));
        var gap = Math.Max(1, (int)(period * Place));
        for (var i = 0; i < count; i++)
            burst[i] = soft.Next(0.55f * Noise(random) + (i < gap ? 0.9f : -0.9f * gap / (count - gap)));
        // A string plucked at a place lacks the tones that rest there.
        var mean = 0f;
        for (var i = 0; i < count; i++)
            mean += line[i] = burst[i] - 0.55f * burst[(i + count - gap) % count];
        mean /= count;
        for (var i = 0; i < count; i++)
            line[i] = (line[i] - mean) * strength * 0.5f;
    }

    /// <summary>Reads between samples, by a curve through four: a straight line would make high strings dull.</summary>
    static float Between(float a, float b, float c, float d, float t)
    {
        var c1 = 0.5f * (c - a);
        var c2 = a - 2.5f * b + 2 * c - 0.5f * d;
        var c3 = 0.5f * (d - a) + 1.5f * (b - c);
        return ((c3 * t + c2) * t + c1) * t + b;
    }
}
