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

    const string Hand = "HAND";

    /// <summary>Where a consort's windows point, and how large the zone is that answers a touch there. The figure looks along z.</summary>
    static readonly (string Name, string At, string? Zone)[] s_anchors =
    [
        ("CHAT", "0 1.8 0", null), ("LOVE", "-0.58 0.72 0", null), ("FACE", "0 1.48 0", "0.42 0.44 0.3"),
        ("WAIST", "0 0.88 0", "0.5 0.24 0.3"), ("LEG", "0 0.38 0", "0.6 0.76 0.3"), ("CHEST", "0 1.13 0", "0.44 0.26 0.3"),
    ];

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
        cells.TryGetValue("cues", out var cues) ? Cued(cues) : null,
        cells.ContainsKey("touched") ? Touched(id, HandOf(cells)) : Tapped(cells),
        Element("figure", [("name", "body"), ("person", cells.GetValueOrDefault("name"))],
            Element("Animator", [("machine", states)]), Element("AnimatorAudioPlay", []), Element("AnimatorSFXPlayer", [])),
        s_joints.Select(static bone => Joint(bone, bone)));

    static XElement Joint(string name, string bone, params XElement[] inside) =>
        Element("figureJoint", [("name", name), ("bone", bone), ("figure", "body")], inside);

    /// <summary>A child's moves by the numbers that its tables name, as "1:joy 2:sulk".</summary>
    static XElement Cued(string cues) => Element("AnimationObjectMono", [], cues.Split(' ').Select(static cue => cue.Split(':'))
        .Select(static cue => Element("ani_list", [("objType", "CHILD"), ("id", cue[0]), ("aniName", cue[^1]), ("animator", "body")])));

    static XElement[] Tapped(Dictionary<string, string> cells) =>
    [
        Element("GTDMonoBodyTdShowClicker", [("randomAnimNameList", string.Join(' ', Taps(cells)))]),
        Element("BoxCollider", [("center", "0 0.9 0"), ("size", "0.8 1.8 0.6")]),
    ];

    /// <summary>A consort answers by where they are touched; a touch that meets no zone finds the board behind them.</summary>
    /// <param name="hand">It moves, and its place and zone with it.</param>
    static XElement[] Touched(string? id, string hand) =>
        [
            .. Zone(id, "EMPTY", "0 0.9 -0.3", "1 1.9 0.05"),
            Element("TDConsortShaderMono", [("shaderA", "body")]),
            Element(
                "ConsortObjectPosMono",
                [("id", id), ("places", string.Join(' ', s_anchors.Select(static one => one.Name).Append(Hand)))]),
            .. s_anchors.Select(one =>
                Element("spot", [("name", one.Name), ("at", one.At)], one.Zone == null ? [] : Zone(id, one.Name, "0 0 0", one.Zone))),
            Joint(Hand, hand, Zone(id, Hand, "0 0 0", "0.26 0.26 0.26")),
        ];

    /// <summary>The hand that can be touched: the left one, which holds nothing. Scholars have that behind their back.</summary>
    static string HandOf(Dictionary<string, string> cells) => cells.GetValueOrDefault("temper") == "scholarly" ? "hand_r" : "hand_l";

    static XElement[] Zone(string? id, string name, string center, string size) =>
    [
        Element("GTDConsortClickMono", [("consortId", id), ("eConsortEffectType", "CLICK_" + name)]),
        Element("BoxCollider", [("center", center), ("size", size)]),
    ];

    /// <summary>What a tap sets off is done once, also if the move is one that repeats.</summary>
    static string States(Dictionary<string, string> cells) => JsonSerializer.Serialize(new
    {
        states = Taps(cells).Select(static move => new { name = move, clip = move })
            .Prepend(new { name = Start, clip = "idle" }),
        transitions = Taps(cells).Select(static move => new { from = move, to = Start, fade = 0.3 }),
        others = true,
    });

    static string[] Taps(Dictionary<string, string> cells) =>
        cells.GetValueOrDefault("taps", "bow greet").Split([' ', ';'], StringSplitOptions.RemoveEmptyEntries);

    static XElement Element(string name, (string Name, string? Value)[] attributes, params object?[] inside) =>
        new(name, attributes.Where(static one => one.Value != null).Select(static one => new XAttribute(one.Name, one.Value!)), inside);
}
