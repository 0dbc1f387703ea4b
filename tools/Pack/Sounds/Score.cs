namespace Pack.Sounds;

/// <summary>A piece of music or a single effect, as its file has it; see <see cref="ScoreReader"/>.</summary>
sealed class Score
{
    public bool Loops;

    /// <summary>How loud it is on the whole, in LUFS; an effect at its loudest moment.</summary>
    public float Loudness = -20;

    /// <summary>Beats a minute.</summary>
    public float Tempo = 80;
    public int Beats = 4;

    /// <summary>What the degree 1 stands for, in hertz.</summary>
    public float Key = 293.66f;

    /// <summary>Seconds that the room answers.</summary>
    public float Echo = 1.6f;

    public readonly OrderedDictionary<string, Instrument> Parts = [];
    public readonly Dictionary<string, Section> Sections = [];
    public readonly List<Turn> Play = [];
    public readonly List<(float Time, string Part, Note Note)> Events = [];
}

/// <summary>Some bars of every part.</summary>
sealed class Section
{
    public readonly Dictionary<string, List<Beat>> Lines = [];
    public int Beats => Lines.Values.Max(line => line.Count);
}

/// <param name="Silent">Parts that rest this time.</param>
readonly record struct Turn(string Section, string[] Silent);

/// <summary>What a part does in one beat: things of equal length.</summary>
sealed record Beat(List<Tick> Ticks);

/// <param name="Degrees">The scale's degrees, seven to an octave; empty where nothing new begins.</param>
/// <param name="Holds">The last notes go on.</param>
readonly record struct Tick(int[] Degrees, bool Holds, Touch Touch);

[Flags]
enum Touch { Plain, Accent = 1, Slide = 2, Roll = 4, Maybe = 8 }
