using System.Collections;
using System.Numerics;

namespace Client.Devtools;

// What it does with pointer and keys.
partial class Monkey
{
    static readonly string[] s_texts =
    [
        "Mei", "0", "-1", "11025", "99999999999999999999", "宫里的灯笼", "<color=red>{1}</b>", "' or 1=1; %s \\",
        new('W', 300),
    ];

    const int WearOfExits = 4;

    static readonly string[] s_exits = ["/btnClose", "/btnReturn", "/btnBack", "/mask"];

    /// <summary>How often each thing was used, by its path.</summary>
    readonly Dictionary<string, int> _tried = [];

    static Vector2 Screen => World.Current.Device.ScreenSize;

    IEnumerator Act() => _dice.Next(100) switch
    {
        < 70 when UIRoot.Current.Events.Focus is InputField => Write(),
        < 78 => Press(),
        < 82 => Do($"click {Anywhere()}"),
        < 88 => Drag(),
        < 90 => Do($"wheel {_dice.Next(-8, 9)} {Anywhere()}"),
        < 91 => Do($"pinch {Any("0.5", "2")}"),
        < 93 => Hold(),
        < 96 => driver.Do("frames 120"),
        _ => GoBack(),
    };

    IEnumerator Press()
    {
        if (Choose<IPointerClick>() is not { } thing)
            yield break;
        // An impatient player presses again before anything has answered.
        var (place, path) = (PlaceOf(thing), thing.Path);
        for (var times = Any(1, 1, 1, 1, 1, 2, 3); times > 0 && !Quits(UIRoot.Current.HitAt(place)); times--)
            yield return Do($"click {Words(place)}", path);
    }

    IEnumerator Hold()
    {
        if (Choose<IPointerPress>() is not { } thing)
            yield break;
        yield return Do($"press {Words(PlaceOf(thing))}", thing.Path);
        yield return driver.Do("frames 45");
        yield return Do("release");
    }

    IEnumerator Drag()
    {
        var thing = _dice.Next(2) == 0 ? Choose<IPointerDrag>() : null;
        return Do($"drag {(thing == null ? Anywhere() : Words(PlaceOf(thing)))} {Anywhere()} 0.1", thing?.Path);
    }

    IEnumerator Write()
    {
        if (_dice.Next(2) == 0)
            yield return Do("key Control+A");
        yield return Do($"type {Any(s_texts)}");
        yield return _dice.Next(3) == 0 ? Do("key Enter") : Press();
    }

    /// <summary>Something of that kind that a pointer can reach now.</summary>
    SceneObject? Choose<T>() where T : IPointerTarget
    {
        // Bystanders speak by chance: with their bubbles it would go another way in each run.
        var things = Seen<Behaviour>().Where(static one => one is T && one.Object.Name != "bubbling").Select(static one => one.Object);
        return Try(things, static one => one.Path, static one => IsReached(one) && !Quits(one));
    }

    /// <summary>The less one was used, the likelier it is. So it looks around where it is new, and soon leaves what it knows.</summary>
    T? Try<T>(IEnumerable<T> choices, Func<T, string> name, Func<T, bool> isPossible)
    {
        foreach (var choice in choices.OrderBy(one => _dice.NextDouble() * Wear(name(one))).Where(isPossible))
        {
            _tried[name(choice)] = _tried.GetValueOrDefault(name(choice)) + 1;
            return choice;
        }
        return default;
    }

    int Wear(string thing) => Array.Exists(s_exits, thing.EndsWith) ? WearOfExits : 1 + _tried.GetValueOrDefault(thing);

    static IEnumerable<T> Seen<T>() where T : Behaviour => UIRoot.Current.Object.GetInChildren<T>().Where(static one => one.IsRunning);

    static bool IsReached(SceneObject thing) =>
        PlaceOf(thing) is var place
        && place == Vector2.Clamp(place, Vector2.Zero, Screen)
        && Around(UIRoot.Current.HitAt(place)).Contains(thing);

    /// <summary>Leaving the game or the server would be the end of this player.</summary>
    static bool Quits(SceneObject? thing) => Around(thing).Any(static one => one.Get<IPointerClick>() != null
        && (UITree.TextOf(one) == Text("#1_quit") || one.Name == "btnConfirm" && one.Path.Contains("switch_server")));

    static IEnumerable<SceneObject> Around(SceneObject? thing)
    {
        for (; thing != null; thing = thing.Parent)
            yield return thing;
    }

    static Vector2 PlaceOf(SceneObject thing) => Vector2.Round(UITree.AreaOf(thing).Center);

    string Anywhere()
    {
        var place = Vector2.Round(new Vector2(_dice.NextSingle(), _dice.NextSingle()) * Screen);
        return Words(Quits(UIRoot.Current.HitAt(place)) ? Vector2.Zero : place);
    }

    static string Words(Vector2 place) => $"{place.X:0} {Screen.Y - place.Y:0}";
}
