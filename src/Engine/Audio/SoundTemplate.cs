/*
 * Builds an object with one AudioSource for a shared clip; Read makes the template from bundle
 * data, where the mere presence of "loops" turns looping on.
 */
namespace Engine;

/// <summary>A stored object that sounds as soon as it is activated.</summary>
public sealed class SoundTemplate(AudioClip clip) : Template
{
    public bool Loops { get; init; }

    public override SceneObject Make(SceneObject? parent)
    {
        // Inactive at first, so that Clip and Loops are set before OnEnable starts playing.
        var made = new SceneObject(Name, parent, ui: false, active: false);
        var source = made.Add<AudioSource>();
        source.Clip = clip;
        source.Loops = Loops;
        return made;
    }

    internal static Func<Asset> Read(ObjectData data) => () =>
    {
        var clip = data.Reference<AudioClip>("needs");
        var template = new SoundTemplate(clip) { Name = data.Name, Loops = data.Values.ContainsKey("loops") };
        template.Hold(clip);
        return template;
    };
}
