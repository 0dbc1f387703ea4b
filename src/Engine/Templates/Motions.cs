/*
 * Builds a "show" and a "hide" clip from one motion element of the theme and puts them on a
 * ClipPlayer of the node. Both clips have the same tracks, with their end points swapped.
 */
using System.Numerics;
using System.Xml.Linq;

namespace Engine;

/// <summary>How windows come and go, as the theme describes it: made into the clips "show" and "hide".</summary>
static class Motions
{
    public static void Add(SceneObject node, string name, string moved)
    {
        var motion = Theme.Current.Source.Elements("motions").Elements().FirstOrDefault(e => e.Get("name") == name)
            ?? throw new FormatException($"the theme has no motion '{name}'");
        // The fade track has an empty path and drives Group.Alpha, so the node itself needs a
        // Group.
        if (node.Get<Group>() == null)
            node.Add<Group>();
        var player = node.Add<ClipPlayer>();
        player.Clips.Add(Make("show", motion, moved));
        player.Clips.Add(Make("hide", motion, moved));
    }

    static Clip Make(string name, XElement motion, string moved)
    {
        var isShow = name == "show";
        // The clip's name is also the attribute that holds its length, so show="0.3" sets only the
        // show clip; without it the length is 0.2.
        var time = Number(name, 0.2f);
        var away = new Vector2(Number("x", 0), Number("y", 0));
        var tracks = new List<ClipTrack> { Track("", "Group.Alpha", Vector4.Zero, Vector4.One, Ease.Out) };
        if (motion.Attribute("scale") != null)
            tracks.Add(Track(moved, "Transform.LocalScale", new Vector4(Number("scale", 1)), Vector4.One, Ease.OutBack));
        // The move is an offset that ends at zero, so it doesn't depend on where the node is
        // placed.
        if (away != Vector2.Zero)
            tracks.Add(Track(moved, "UIRect.AnchoredPosition", new Vector4(away, 0, 0), Vector4.Zero, Ease.OutCubic, isOffset: true));
        return new Clip { Name = name, Length = time, Tracks = tracks };

        ClipTrack Track(string path, string member, Vector4 gone, Vector4 there, Ease ease, bool isOffset = false)
        {
            var track = new ClipTrack(path, member, isOffset);
            // With scale="0.8", show runs from 0.8 to 1 and hide from 1 to 0.8. The track's own
            // ease serves show alone; hide uses Ease.In.
            track.Keys.Add(new KeyFrame(0, isShow ? gone : there, Ease.Linear));
            track.Keys.Add(new KeyFrame(time, isShow ? there : gone, isShow ? ease : Ease.In));
            return track;
        }

        float Number(string attribute, float other) =>
            motion.Get(attribute) is { } text ? FieldValues.Number(text) : other;
    }
}
