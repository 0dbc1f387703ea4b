/*
 * Gathers the scores into one job for each folder, and the mixer's settings into another. When a
 * folder's job runs, Make has Pack read and play its scores, then puts the sounds and the objects
 * that refer to them into the bundle. Write goes the same way from score to samples but ends in a
 * wave file and leaves the shelf alone.
 */
using System.Text;
using Engine;

namespace Pack.Sounds;

/// <summary>
/// Plays the scores under content/sounds: "1-interface/3-open.txt" becomes the sound "open" and the object "audio_1_3"
/// that plays it, in the bundle of the main number 1. Playing takes a while, so each sound is kept until its score or
/// the players change.
/// </summary>
static class SoundMaker
{
    const int Bitrate = 96000;

    /// <summary>
    /// Part of the key under which Pack keeps a sound, next to the score's text.
    /// </summary>
    static readonly string s_players = Code.Of("tools/Pack/Sounds", "src/Engine/Audio/PackedSound.cs");

    public static IEnumerable<Job> Jobs(WorkTree tree)
    {
        foreach (var folder in tree.Files("sounds", "*.txt").GroupBy(path => path.Split('/')[1]))
        {
            var main = folder.Key.Split('-')[0];
            var sounds = folder.Select(path => new Source(path, main, tree.Read(path))).ToList();
            // The path counts as input beside the text, because the names in the bundle come from
            // it: a renamed score changes the bundle too.
            yield return new Job($"game/audio/audio_{main}.qpk", sounds.Select(sound => sound.Path + sound.Text), bundle =>
                Make(bundle, sounds));
        }
        foreach (var mixer in tree.Files("sounds", "mixer.json").Select(tree.Read))
            yield return new Job("game/audio/audio_mixer.qpk", [mixer], bundle =>
            {
                MixerFile.Read("audiomixer_main", mixer);
                bundle.Add("audiomixer_main", "mixer", Encoding.UTF8.GetBytes(mixer));
            });
    }

    /// <summary>For whoever writes a score and wants to hear it.</summary>
    public static int Write(string score, string wave)
    {
        try
        {
            SafeFile.Write(wave, WaveFile.Of(Performer.Play(ScoreReader.Read(WorkTree.Find().Read(Path.GetFullPath(score)))), 2));
            return 0;
        }
        catch (FormatException fault)
        {
            Console.Error.WriteLine($"{score}, {fault.Message}");
            return 1;
        }
    }

    static void Make(BundleWriter bundle, List<Source> sounds)
    {
        // Scores are played side by side, but AsOrdered keeps the order of the files, and ToList
        // waits for them all, so only one thread writes to the bundle. A fault in a score comes
        // out wrapped in an AggregateException.
        var packed = sounds.AsParallel().AsOrdered().Select(sound => (sound, Pack(sound))).ToList();
        foreach (var (sound, (bytes, loops)) in packed)
        {
            bundle.Add(sound.Name, "sound", bytes);
            (string, string)[] clip = [("needs", $"audio/audio_{sound.Main}.qpk#{sound.Name}")];
            bundle.Add($"audio_{sound.Main}_{sound.Sub}", "soundobject", null, loops ? [.. clip, ("loops", "")] : clip);
        }
    }

    static (byte[] Bytes, bool Loops) Pack(Source sound)
    {
        try
        {
            // Read even when the shelf has the sound, since Loops is needed either way.
            var score = ScoreReader.Read(sound.Text);
            return (
                Shelf.Take(Shelf.Key([s_players, sound.Text]), () => PackedSound.Pack(Performer.Play(score), 2, score.Loops, Bitrate)),
                score.Loops);
        }
        catch (FormatException fault)
        {
            throw new FormatException($"{sound.Path}, {fault.Message}", fault);
        }
    }

    sealed record Source(string Path, string Main, string Text)
    {
        /// <summary>
        /// "3-open.txt" gives "3" here and "open" below; the name must have its hyphen, as Name
        /// skips the number and one character more.
        /// </summary>
        public string Sub => System.IO.Path.GetFileName(Path).Split('-')[0];
        public string Name => System.IO.Path.GetFileNameWithoutExtension(Path)[(Sub.Length + 1)..];
    }
}
