/*
 * Plays sounds in the world's mixer and checks the samples that come out. The constructor listens
 * to the mixer and gathers them in _heard, which the tests read by position, counting Step samples
 * for each frame. At 48,000 samples a second that is 800. The list grows with each frame, so the
 * frames run before a sound starts count as well.
 */
using Engine;

namespace Tests;

public sealed class AudioTests : WorldTest
{
    /// <summary>Frames of sound in one frame of the world.</summary>
    const int Step = AudioMix.Rate / 60;

    /// <summary>The left channel.</summary>
    readonly List<float> _heard = [];

    public AudioTests() => World.Audio.Heard += frames =>
    {
        // Left and right come in turn, so every second value is taken.
        for (var i = 0; i < frames.Length; i += 2)
            _heard.Add(frames[i]);
    };

    [Fact]
    public void Levels_and_fades_are_exact_to_the_sample()
    {
        var mixer = MixerFile.Read(
            "main",
            """
            { "groups": [
                { "name": "Master" }, { "name": "Music", "in": "Master", "parameter": "music" }, { "name": "Click", "in": "Master" } ],
              "snapshots": { "usual": {}, "talk": { "Music": -20 } } }
            """);
        // -20 decibels are a factor of 0.1, which the expected levels below contain.
        Assert.True(mixer.SetParameter("music", -20));
        Assert.Equal(
            (false, 3, 1),
            (mixer.SetParameter("sound", 0), mixer.FindGroups("Master").Count(), mixer.FindGroups("Music").Count()));
        Frames();

        var voice = World.Audio.Play(Constant(1), volume: 0, loops: true, group: mixer.Groups[1]);
        voice.Fade(0.8f, 0.05f);
        Frames(4);
        var fade = _heard.Skip(Step).ToList();
        // 0.05 s are 2400 samples: the fade rises with each of them and then holds for the last
        // 800.
        for (var i = 0; i < 4 * Step; i++)
            Assert.Equal(0.1f * 0.8f * Math.Min(i / 2400f, 1), fade[i], 1e-6f);

        mixer.ChangeTo("talk", 0.1f);
        Frames(6);
        // Half of the change of 0.1 s is over here. The factor moves evenly from 1 to 0.1, so it
        // is 0.55 and not the -10 decibels in between.
        Assert.Equal(0.08f * 0.55f, _heard[^(3 * Step)], 1e-6f);
        mixer.SetParameter("music", Decibels.Silence);
        Frames(2);
        Assert.Equal(0, _heard[^1]);
    }

    [Fact]
    public void A_sum_too_loud_is_turned_down_and_never_cut()
    {
        for (var i = 0; i < 5; i++)
            World.Audio.Play(Constant(0.5f));
        // Together the five would reach 2.5. They end after this second, and the 200 silent frames
        // let the level come back, so that a lone 0.5 then passes unchanged.
        Frames(60);
        Assert.Equal(0.9f, _heard.Max(), 1e-5f);
        Frames(200);
        World.Audio.Play(Constant(0.5f));
        Frames();
        Assert.Equal(0.5f, _heard[^1]);
    }

    [Fact]
    public void A_source_sounds_while_its_object_is_active_and_goes_on_where_it_is_told()
    {
        Time.Scale = 0;
        // The object starts inactive so that clip and start time are in place before switching it
        // on starts the sound.
        var source = new SceneObject("music") { Active = false }.Add<AudioSource>();
        // Each sample's value is its own time in seconds, so a value heard tells the place in the
        // clip.
        source.Clip = new AudioClip("ramp", [.. Enumerable.Range(0, AudioMix.Rate / 2).Select(i => i / 48000f)]);
        source.Time = 0.25;
        source.Object.Active = true;
        Frames(3);
        Assert.Equal((true, 0.3), (source.IsPlaying, Math.Round(source.Time, 4)));
        Assert.Equal(0.25f + 999 / 48000f, _heard[999], 1e-6f);
        Frames(13);
        Assert.False(source.IsPlaying);
        Assert.Equal(0, World.Audio.VoiceCount);

        source.Loops = true;
        source.Pitch = 2;
        source.Play();
        // 20 frames at double pitch cover 0.6667 s: one round of 0.5 s and 0.1667 s more.
        Frames(20);
        Assert.Equal(0.1667, source.Time, 0.001);
        _heard.Clear();
        source.Object.Active = false;
        Frames();
        Assert.Equal(0, World.Audio.VoiceCount);
        // A sudden cut from about 0.2 to 0 would break this, so the sound has to fade out within
        // its last frame.
        Assert.All(_heard.Zip(_heard.Skip(1)), pair => Assert.True(Math.Abs(pair.First - pair.Second) < 0.003f, "cracks"));
    }

    [Fact]
    public void A_packed_loop_has_no_seam_and_opens_anywhere()
    {
        const int length = 6 * AudioMix.Rate;
        var tone = new float[length * 2];
        for (var i = 0; i < length; i++)
            tone[2 * i] = tone[2 * i + 1] = 0.3f * MathF.Sin(i * MathF.Tau * 440 / AudioMix.Rate);
        var bytes = PackedSound.Pack(tone, 2, loops: true, bitrate: 96000);
        Assert.InRange(bytes.Length, 20_000, 90_000);

        // The sound starts 0.1 s before the seam and is heard for 0.2 s, so the seam falls in the
        // middle.
        var voice = World.Audio.Play(PackedSound.Unpack("tone", bytes), loops: true, from: 5.9);
        Frames(12);
        Assert.Equal(0.1, voice.Time, 0.001);
        // The first 5 ms are left out of the comparison, as the voice is still fading in there.
        const int fadeIn = AudioMix.Rate / 200;
        for (var i = fadeIn; i < 12 * Step; i++)
            Assert.Equal(tone[(int)((i + 5.9 * AudioMix.Rate) % length) * 2], _heard[i], 0.03f);
        Assert.Throws<InvalidDataException>(() => PackedSound.Unpack("cut", bytes[..^10]));
    }

    static AudioClip Constant(float value) => new("constant", [.. Enumerable.Repeat(value, AudioMix.Rate)]);
}
