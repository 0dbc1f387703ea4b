using System.Security.Cryptography;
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

    public static IEnumerable<Job> Jobs(WorkTree tree)
    {
        var players = string.Concat(
            tree.Files("../tools/Pack/Sounds", "*.cs").Concat(tree.Files("../src/Engine/Audio", "PackedSound.cs")).Select(tree.Read));
        foreach (var folder in tree.Files("sounds", "*.txt").GroupBy(path => path.Split('/')[1]))
        {
            var main = folder.Key.Split('-')[0];
            var sounds = folder.Select(path => new Source(path, main, tree.Read(path))).ToList();
            yield return new Job($"game/audio/audio_{main}.qpk", [players, .. sounds.Select(sound => sound.Path + sound.Text)],
                bundle => Make(tree, bundle, players, sounds));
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
            SafeFile.Write(wave, AudioRecorder.Wave(Performer.Play(ScoreReader.Read(File.ReadAllText(score))), 2));
            return 0;
        }
        catch (FormatException fault)
        {
            Console.Error.WriteLine($"{score}, {fault.Message}");
            return 1;
        }
    }

    static void Make(WorkTree tree, BundleWriter bundle, string players, List<Source> sounds)
    {
        var packed = sounds.AsParallel().AsOrdered().Select(sound => (sound, Pack(tree, players, sound))).ToList();
        foreach (var (sound, (bytes, loops)) in packed)
        {
            bundle.Add(sound.Name, "sound", bytes);
            (string, string)[] clip = [("needs", $"audio/audio_{sound.Main}.qpk#{sound.Name}")];
            bundle.Add($"audio_{sound.Main}_{sound.Sub}", "soundobject", null, loops ? [.. clip, ("loops", "")] : clip);
        }
    }

    static (byte[] Bytes, bool Loops) Pack(WorkTree tree, string players, Source sound)
    {
        try
        {
            var score = ScoreReader.Read(sound.Text);
            var key = SHA256.HashData(Encoding.UTF8.GetBytes(players + sound.Text));
            var kept = Path.Combine(tree.Packed, "..", "sounds", $"{sound.Main}_{sound.Sub}");
            if (File.Exists(kept) && File.ReadAllBytes(kept) is var old && old.AsSpan().StartsWith(key))
                return (old[key.Length..], score.Loops);
            var packed = PackedSound.Pack(Performer.Play(score), 2, score.Loops, Bitrate);
            SafeFile.Write(kept, [.. key, .. packed]);
            return (packed, score.Loops);
        }
        catch (FormatException fault)
        {
            throw new FormatException($"{sound.Path}, {fault.Message}", fault);
        }
    }

    sealed record Source(string Path, string Main, string Text)
    {
        public string Sub => System.IO.Path.GetFileName(Path).Split('-')[0];
        public string Name => System.IO.Path.GetFileNameWithoutExtension(Path)[(Sub.Length + 1)..];
    }
}
