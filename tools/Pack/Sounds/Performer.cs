/*
 * Turns a score into one buffer of stereo samples. Play sizes the buffers, then walks the
 * sections: PlayLine finds how long each note lasts, Tone gives it pitch and strength, Strike
 * splits rolls, and Sound mixes the instrument's samples in. Events skip these steps and go
 * straight to Sound with their times in seconds. All notes share one random source, so the order
 * in which they are played is part of the result. The room's answer and the mastering come last,
 * as they need the finished mix.
 */
namespace Pack.Sounds;

/// <summary>
/// Plays a score as people would: not quite on the beat, never twice alike. What still rings at the end of a loop
/// rings on at its beginning.
/// </summary>
sealed class Performer
{
    /// <summary>
    /// Semitones of the seven degrees above the key.
    /// </summary>
    static readonly int[] s_scale = [0, 2, 4, 5, 7, 9, 11];

    /// <summary>How far below each degree the next tone of the five-tone scale is.</summary>
    static readonly int[] s_below = [3, 2, 2, 1, 3, 2, 2];

    readonly Score _score;
    readonly Random _random;
    readonly double _beat;
    /// <summary>
    /// _dry has left and right in turn, _room a single channel: what each part sends into the room.
    /// </summary>
    readonly float[] _dry, _room;

    Performer(Score score)
    {
        _score = score;
        // A fixed seed makes a score sound the same at every run; one more draw anywhere changes
        // the notes after it.
        _random = new Random(17);
        _beat = 60.0 / score.Tempo;
        // A turn lasts as long as its section's longest line: 16 beats at tempo 80 make 12
        // seconds. A loop gets exactly this length, or its beats would stumble where it starts
        // again.
        var seconds = score.Play.Sum(turn => score.Sections[turn.Section].Beats) * _beat;
        // Effects get room to ring; silence at their end is cut later.
        if (!score.Loops)
            seconds = Math.Max(seconds, score.Events.Select(e => e.Time + e.Note.Seconds).DefaultIfEmpty().Max()) + 4;
        var frames = (int)Math.Round(seconds * Instrument.Rate);
        _dry = new float[frames * 2];
        _room = new float[frames];
    }

    /// <summary>Left and right in turn.</summary>
    public static float[] Play(Score score)
    {
        var performer = new Performer(score);
        performer.PlaySections();
        foreach (var (time, part, note) in score.Events)
            performer.Sound(score.Parts[part], note, time);
        Room.Answer(performer._room, performer._dry, score.Echo, score.Loops);
        return Mastering.Finish(performer._dry, score);
    }

    /// <summary>
    /// Counts in beats. Parts of a section start together, and a silent part still leaves the
    /// section its full length.
    /// </summary>
    void PlaySections()
    {
        var start = 0;
        foreach (var (name, silent) in _score.Play)
        {
            var section = _score.Sections[name];
            foreach (var (part, line) in section.Lines)
                if (!silent.Contains(part))
                    PlayLine(_score.Parts[part], line, start);
            start += section.Beats;
        }
    }

    /// <summary>
    /// A note's length is known only when something follows it, so notes wait in pending until the
    /// next tick that doesn't hold. In "1 - 23" the 1 is struck when the 2 comes, two beats long,
    /// and the 3 when the line ends. A rest has no degrees: it ends the notes before it and adds
    /// none. So does a Maybe that loses its toss.
    /// </summary>
    void PlayLine(Instrument instrument, List<Beat> line, int start)
    {
        var pending = new List<(Note Note, double At, Touch Touch)>();
        var end = 0.0;
        for (var beat = 0; beat < line.Count; beat++)
        {
            var ticks = line[beat].Ticks;
            for (var i = 0; i < ticks.Count; i++)
            {
                var at = start + beat + (double)i / ticks.Count;
                if (!ticks[i].Holds)
                {
                    Flush(at);
                    if ((ticks[i].Touch & Touch.Maybe) == 0 || _random.Next(2) == 0)
                        foreach (var degree in ticks[i].Degrees)
                            pending.Add((Tone(degree, ticks[i].Touch, beat, i), at, ticks[i].Touch));
                }
                end = at + 1.0 / ticks.Count;
            }
        }
        Flush(end);

        void Flush(double until)
        {
            foreach (var (note, at, touch) in pending)
                Strike(instrument, note with { Seconds = (float)((until - at) * _beat) }, at * _beat, touch);
            pending.Clear();
        }
    }

    Note Tone(int degree, Touch touch, int beat, int tick)
    {
        // Below the key, % alone would give a negative place. Degree -1 becomes place 6 an octave
        // down: 11 - 12, one semitone under the key.
        var place = (degree % 7 + 7) % 7;
        var pitch = _score.Key * MathF.Pow(2, (s_scale[place] + (degree - place) / 7 * 12) / 12f);
        var strength = tick > 0 ? 0.56f : (beat % _score.Beats) switch { 0 => 0.76f, 2 => 0.68f, _ => 0.62f };
        // Phrases of four bars swell and fall.
        strength += 0.06f * MathF.Sin(MathF.PI * (beat % (4 * _score.Beats)) / (4f * _score.Beats)) + (_random.NextSingle() - 0.5f) * 0.1f;
        if ((touch & Touch.Accent) != 0)
            strength += 0.18f;
        return new Note(pitch, 0, strength, (touch & Touch.Slide) != 0 ? pitch * MathF.Pow(2, -s_below[place] / 12f) : 0);
    }

    void Strike(Instrument instrument, Note note, double time, Touch touch)
    {
        if ((touch & Touch.Roll) == 0)
        {
            Sound(instrument, note, time);
            return;
        }
        const double pace = 0.083;
        // The strokes are spread evenly over the note, so the last one doesn't spill over: one
        // second gets 12, growing from 0.6 to about 0.97 of the strength.
        var count = Math.Max(1, (int)Math.Round(note.Seconds / pace));
        for (var i = 0; i < count; i++)
        {
            var strength = note.Strength * (0.6f + 0.35f * i / count + 0.05f * (i % 2));
            Sound(instrument, note with { Seconds = (float)pace, Strength = strength }, time + i * note.Seconds / count);
        }
    }

    void Sound(Instrument instrument, Note note, double time)
    {
        // From is shifted along with Pitch to keep the slide's width; 0 stays 0 and still means
        // none.
        var higher = MathF.Pow(2, instrument.Octave);
        var sound = instrument.Play(note with { Pitch = note.Pitch * higher, From = note.From * higher }, _random);
        var level = MathF.Pow(10, instrument.Volume / 20);
        // The squares of both sides add up to the same power wherever Pan, from -1 to 1, puts the
        // part.
        var (left, right) = (level * MathF.Sqrt(0.5f * (1 - instrument.Pan)), level * MathF.Sqrt(0.5f * (1 + instrument.Pan)));
        var frames = _room.Length;
        var stray = _score.Events.Count > 0 ? 0 : instrument.Loose * (_random.NextDouble() * 2 - 1);
        var at = (int)((time + stray) * Instrument.Rate);
        // The stray can put a first note before 0. A loop then begins it near its end, while an
        // effect starts it at 0.
        at = _score.Loops ? (at % frames + frames) % frames : Math.Max(0, at);
        foreach (var sample in sound)
        {
            if (at >= frames)
            {
                if (!_score.Loops)
                    return;
                at = 0;
            }
            _dry[2 * at] += sample * left;
            _dry[2 * at + 1] += sample * right;
            _room[at] += sample * level * instrument.Room;
            at++;
        }
    }
}
