/*
 * Photographs a person's mesh at chosen moments of its moves and from chosen sides, and writes the
 * XML that refers to those pictures. Paint and Describe both take their list of pictures from
 * Shots, so the names in the record match those in the atlas without a table to keep in step. A
 * whole direction number stands for an entry of s_directions, a half for a turn between two, which
 * Describe writes as a fade instead of an animation.
 */
using System.Xml.Linq;
using Engine;
using Pack.Drawing;

namespace Pack.Models;

/// <summary>A person as pictures: six states in five directions, a mask for each picture, and one picture for each turn.</summary>
static class FlatFigure
{
    const int Side = 128, MaskSide = 64;

    /// <param name="Turns">It has pictures between the directions.</param>
    sealed record State(string Name, string Move, int Count, float Seconds, bool Loops = true, bool Turns = false);

    static readonly State[] s_states =
    [
        new("IDLE", "idle", 3, 1.8f, Turns: true), new("RUN", "run", 6, 0.62f, Turns: true), new("RUN_IDLE", "runidle", 4, 0.6f),
        new("ATTACK", "attack", 6, 0.85f), new("WIN", "win", 5, 1.3f), new("DYING", "death", 6, 1.1f, Loops: false),
    ];

    /// <summary>From facing the viewer round by the left to facing away.</summary>
    static readonly string[] s_directions = ["DOWN", "DOWN_RIGHT", "RIGHT", "UP_RIGHT", "UP"];

    public static void Paint(string person, string attack, Color dye, Color maskDye, string path, BundleWriter bundle)
    {
        var sculptor = new Sculptor();
        People.Draw(sculptor, People.All.First(one => one.Name == person));
        var mesh = MeshMaker.Make(person, sculptor.Facets, ground: false);
        var rig = PeopleMoves.Bake();
        var shots = s_states.SelectMany(state => Shots(state).Select(shot => (state, shot.Name, shot.Direction, shot.Part)));
        // Workers share the mesh and the rig, so nothing in here may change them. Without
        // AsOrdered the pictures may come in any order, and only their names tell them apart.
        Atlas.Write([.. shots.AsParallel().SelectMany(shot =>
        {
            var clip = rig.Find(shot.state.Move == "attack" ? attack : shot.state.Move)!;
            // Direction 1.5 gives a yaw of 180 + 67.5 = 247.5 degrees.
            var photo = new Photograph(mesh, rig, clip.FrameAt(shot.Part * clip.Clip.Length), yaw: 180 + 45 * shot.Direction);
            return (Picture[])
                [
                    new(shot.Name, photo.Develop(Side, dye)),
                    new(shot.Name + "m", photo.Develop(MaskSide, maskDye, isClothOnly: true)),
                ];
        })], "page", bundle, path, bundle);
    }

    /// <summary>The record that names all the pictures, as a template writes it.</summary>
    public static string Describe(string path)
    {
        var model = new XElement("model");
        foreach (var state in s_states)
            foreach (var seen in Shots(state).GroupBy(static shot => shot.Direction))
            {
                string Names(string suffix) => string.Join(' ', seen.Select(shot => $"{path}#{shot.Name}{suffix}"));
                // Cutting 1.5 down to 1 leaves it unequal to its key, so it is a turn from 1 to 2.
                // The last turn is 3.5, which keeps from + 1 inside the five directions.
                var from = (int)seen.Key;
                model.Add(seen.Key == from
                    ? Record("animList", state, ("animDirection", s_directions[from]), ("frameTime", state.Seconds / state.Count),
                        ("forceLoop", state.Loops), ("spriteList", Names("")), ("maskSpriteList", Names("m")))
                    : Record("fadeList", state, ("fromDirection", s_directions[from]), ("toDirection", s_directions[from + 1]),
                        ("frameSprite", Names("")), ("maskSprite", Names("m"))));
            }
        return model.ToString(SaveOptions.DisableFormatting);
    }

    static XElement Record(string list, State state, params (string Name, object Value)[] fields) =>
        new(list, new XAttribute("animType", state.Name), fields.Select(static one => new XAttribute(one.Name, one.Value)));

    /// <summary>A turn lies half way between two directions.</summary>
    static IEnumerable<(string Name, float Direction, float Part)> Shots(State state)
    {
        for (var direction = 0; direction < s_directions.Length; direction++)
        {
            // A loop divides by Count, since its end is its beginning again: six pictures of a run
            // stop at 5/6. A death divides by one less and reaches 1, its last pose; such a state
            // needs at least two pictures, or 0 / 0 gives no number.
            for (var i = 0; i < state.Count; i++)
                yield return ($"{state.Move}{direction}_{i}", direction, i / (float)(state.Loops ? state.Count : state.Count - 1));
            // Named by the upper of its two directions: idle1_turn lies at 0.5.
            if (state.Turns && direction > 0)
                yield return ($"{state.Move}{direction}_turn", direction - 0.5f, 0);
        }
    }
}
