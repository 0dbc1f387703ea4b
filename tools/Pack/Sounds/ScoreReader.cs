/*
 * Turns the text of a score into a Score in one pass, line by line. Read tells by a line's form
 * whether it opens a section, names an instrument, holds bars or is a setting, and hands it on.
 * Since names are checked as they are met, instruments must stand before the bars and events that
 * use them, and "play" after its sections. Whatever is wrong in a line leaves Read as a
 * FormatException with the line's number.
 */
using System.Globalization;

namespace Pack.Sounds;

/// <summary>
/// Reads scores. Instruments are named first ("zither = string bright=0.4"); a line of a section has bars between
/// strokes, and a word is a beat, shared evenly by its notes:
/// <code>
/// 1 to 7   degrees of the scale, ' an octave up and , down     0  rest     -  the last note goes on
/// 1+5      together      1!  louder      1~  slid into      1*  as a roll      1?  only now and then
/// </code>
/// "play" lists the sections in their order; "verse-flute" leaves the flute out. Effects have lines like
/// "at 0.05 coin B6 0.3 strength=0.8 from=A6" instead: seconds, instrument, pitch, length. To hear a score:
/// <c>dotnet run --project tools/Pack -- --play SCORE WAVE</c>.
/// </summary>
static class ScoreReader
{
    /// <summary>
    /// Semitones above C, for the letters A to G in this order.
    /// </summary>
    static readonly int[] s_names = [9, 11, 0, 2, 4, 5, 7];

    public static Score Read(string text)
    {
        var score = new Score();
        Section? section = null;
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            // Counted before empty lines are skipped, so that faults name the line as an editor
            // shows it.
            number++;
            // A hash within a word is a sharp.
            var words = $" {line}".Split(" #")[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0)
                continue;
            // The helpers lean on the catch below instead of checking everything themselves: a
            // missing word ends in an IndexOutOfRangeException, a section or instrument named
            // twice in the ArgumentException of Add.
            try
            {
                if (words is [['[', .. var name, ']']])
                {
                    section = new Section();
                    score.Sections.Add(name, section);
                }
                else if (words.Length > 1 && words[1] == "=")
                    score.Parts.Add(words[0], Instrument.Read(words.AsSpan(2)));
                else if (words.Length > 1 && words[1] == "|")
                    ReadBars(score, section ?? throw new FormatException("bars belong into a [section]"), words);
                else
                    ReadSetting(score, words);
            }
            catch (Exception fault) when (fault is FormatException or ArgumentException or IndexOutOfRangeException)
            {
                throw new FormatException($"line {number}: {fault.Message}", fault);
            }
        }
        return score;
    }

    /// <summary>
    /// "beats" must come before the bars it is meant for, as ReadBars checks them at once.
    /// </summary>
    static void ReadSetting(Score score, string[] words)
    {
        switch (words[0])
        {
            case "loops": score.Loops = true; break;
            case "loudness": score.Loudness = Number(words[1]); break;
            case "tempo": score.Tempo = Number(words[1]); break;
            case "beats": score.Beats = (int)Number(words[1]); break;
            case "key": score.Key = Pitch(words[1]); break;
            case "echo": score.Echo = Number(words[1]); break;
            case "at": ReadEvent(score, words); break;
            case "play":
                foreach (var word in words.Skip(1))
                {
                    // The first piece is the section and the others are parts to silence, so a
                    // name with a hyphen in it can't be used here.
                    var parts = word.Split('-');
                    score.Play.Add(score.Sections.ContainsKey(parts[0]) && parts.Skip(1).All(score.Parts.ContainsKey)
                        ? new Turn(parts[0], parts[1..])
                        : throw new FormatException($"'{word}' names a section or part that isn't there"));
                }
                break;
            default: throw new FormatException($"'{words[0]}' means nothing here");
        }
    }

    static void ReadEvent(Score score, string[] words)
    {
        // Without a strength of its own the note keeps the default of Note, and without "from" it
        // doesn't slide.
        var note = new Note(Pitch(words[3]), Number(words[4]));
        foreach (var word in words.Skip(5))
            note = word.Split('=') switch
            {
                ["strength", var value] => note with { Strength = Number(value) },
                ["from", var value] => note with { From = Pitch(value) },
                _ => throw new FormatException($"'{word}' means nothing here"),
            };
        score.Events.Add((Number(words[1]), Known(score, words[2]), note));
    }

    /// <summary>
    /// A part may have several lines in a section; each goes on where the last one ended. The count
    /// isn't set back at a stroke but only has to be a multiple of Beats there: with 4 beats, "1 2
    /// 3 |" fails, while eight beats without a stroke between them pass. The closing stroke may be
    /// left out.
    /// </summary>
    static void ReadBars(Score score, Section section, string[] words)
    {
        var part = Known(score, words[0]);
        if (!section.Lines.TryGetValue(part, out var line))
            section.Lines[part] = line = [];
        var bar = 0;
        foreach (var word in words.Skip(2))
            if (word != "|")
            {
                line.Add(new Beat(ReadTicks(word)));
                bar++;
            }
            else if (bar % score.Beats != 0)
                throw new FormatException($"a bar ends after {bar % score.Beats} beats");
        if (bar % score.Beats != 0)
            throw new FormatException($"the last bar has {bar % score.Beats} beats");
    }

    /// <summary>
    /// Reads a word sign by sign, where marks change what stands before them. "1+5'-" gives a tick
    /// with the degrees 0 and 11, then one that holds: the octave mark moves only the 5, whereas a
    /// touch such as ! would count for both notes.
    /// </summary>
    static List<Tick> ReadTicks(string word)
    {
        var ticks = new List<Tick>();
        var joins = false;
        foreach (var c in word)
        {
            // A copy of the tick, but with the same Degrees array: an octave mark can change the
            // array in place, while other changes must be written back to the list.
            var last = ticks.Count > 0 ? ticks[^1] : default;
            if (c is '0' or '-')
                ticks.Add(new Tick([], c == '-', Touch.Plain));
            else if (c is >= '1' and <= '7' && joins)
                ticks[^1] = last with { Degrees = [.. last.Degrees, c - '1'] };
            else if (c is >= '1' and <= '7')
                ticks.Add(new Tick([c - '1'], false, Touch.Plain));
            else if (c is '\'' or ',')
                last.Degrees[^1] += c == ',' ? -7 : 7;
            else if (c != '+')
                ticks[^1] = last with { Touch = last.Touch | TouchOf(c) };
            // Only a digit right after the plus joins; any other sign ends the wait.
            joins = c == '+';
        }
        return ticks;
    }

    static Touch TouchOf(char c) => c switch
    {
        '!' => Touch.Accent,
        '~' => Touch.Slide,
        '*' => Touch.Roll,
        '?' => Touch.Maybe,
        _ => throw new FormatException($"'{c}' is no note"),
    };

    static string Known(Score score, string part) =>
        score.Parts.ContainsKey(part) ? part : throw new FormatException($"there is no instrument '{part}'");

    /// <summary>"D4", "F#5" or hertz.</summary>
    static float Pitch(string text)
    {
        if (char.IsDigit(text[0]))
            return Number(text);
        var sign = text[1] switch
        {
            '#' => 1,
            'b' => -1,
            _ => 0,
        };
        // Measured from A4, with the last character as the octave. F#5 is semitone 6, so the
        // exponent is -3 / 12 + 1 = 0.75, which makes about 740 hertz. A letter beyond G falls
        // outside s_names and is reported by Read.
        var semitone = s_names[char.ToUpperInvariant(text[0]) - 'A'] + sign;
        return 440 * MathF.Pow(2, (semitone - 9) / 12f + text[^1] - '4');
    }

    static float Number(string text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
        ? value
        : throw new FormatException($"'{text}' is no number");
}
