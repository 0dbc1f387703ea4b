using System.Text.Json;
using System.Xml.Linq;
using Tables;

namespace Pack;

/// <summary>Makes a figure for the showcase from each line under "people" that has an index in its column "actor".</summary>
static class ActorMaker
{
    const string Start = "Start";

    /// <summary>Effects and things are put there by these names.</summary>
    static readonly string[] s_joints = ["head", "chest", "hand_r", "hand_l"];

    public static IEnumerable<ObjectMaker.Source> Sources(WorkTree tree)
    {
        foreach (var file in tree.Files("people", "*.tsv"))
            foreach (var row in new TableFile(tree, [file]).Rows)
            {
                var cells = row.Cells.Where(static cell => cell.Value != "").ToDictionary();
                if (!cells.TryGetValue("actor", out var text))
                    continue;
                var index = new GActorIndex();
                index.ParseFromString(text);
                var states = index.objName + ".states";
                var actor = Actor(cells, $"{index.assetPath}#{states}").ToString(SaveOptions.DisableFormatting);
                yield return new(index.assetPath, index.objName, actor, file, row.Place.Number);
                yield return new(index.assetPath, states, States(cells), file, row.Place.Number, "animator");
            }
    }

    static XElement Actor(Dictionary<string, string> cells, string states) => Element("actor", [],
        Element("ShowcaseActorMono", [("actorAnimator", "body")]),
        cells.TryGetValue("id", out var id) ? Element("AnimationRegisterCenterMono", [("animatorId", id)]) : null,
        Element("GTDMonoBodyTdShowClicker", [("randomAnimNameList", string.Join(' ', Taps(cells)))]),
        Element("BoxCollider", [("center", "0 0.9 0"), ("size", "0.8 1.8 0.6")]),
        Element("figure", [("name", "body"), ("person", cells.GetValueOrDefault("name"))],
            Element("Animator", [("machine", states)]), Element("AnimatorAudioPlay", []), Element("AnimatorSFXPlayer", [])),
        s_joints.Select(static bone => Element("figureJoint", [("name", bone), ("bone", bone), ("figure", "body")])));

    /// <summary>What a tap sets off is done once, also if the move is one that repeats.</summary>
    static string States(Dictionary<string, string> cells) => JsonSerializer.Serialize(new
    {
        states = Taps(cells).Select(static move => new { name = move, clip = move })
            .Prepend(new { name = Start, clip = "idle" }),
        transitions = Taps(cells).Select(static move => new { from = move, to = Start, fade = 0.3 }),
        others = true,
    });

    static string[] Taps(Dictionary<string, string> cells) => cells.GetValueOrDefault("taps", "bow greet").Split([' ', ';'], StringSplitOptions.RemoveEmptyEntries);

    static XElement Element(string name, (string Name, string? Value)[] attributes, params object?[] inside) =>
        new(name, attributes.Where(static one => one.Value != null).Select(static one => new XAttribute(one.Name, one.Value!)), inside);
}
