/*
 * Plays each sound of four audio bundles and checks that its peak is audible and stays below the
 * limit, that only bundle 10 loops, and that no voice is left after the object is destroyed.
 */
using Engine;

namespace Tests;

public sealed class SoundContentTests : WorldTest
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(10)]
    public void Every_sound_is_heard_when_its_object_is_activated_and_none_is_cut(int main)
    {
        var loudest = 0f;
        World.Audio.Heard += frames =>
        {
            foreach (var sample in frames)
                loudest = Math.Max(loudest, Math.Abs(sample));
        };
        var bundle = Bundle.Find($"audio/audio_{main}.qpk")!;
        foreach (var template in bundle.LoadAll<SoundTemplate>())
        {
            // The listener above only ever raises the peak, so it starts at zero for each sound.
            loudest = 0;
            var sound = template.Make(null);
            sound.Active = true;
            Frames(60);
            Assert.True(loudest is > 0.02f and < 0.89f, $"{sound.Name}: {loudest}");
            Assert.Equal(main == 10, sound.Get<AudioSource>()!.Loops);
            sound.Destroy();
            Frames();
            Assert.Equal(0, World.Audio.VoiceCount);
        }
    }
}
