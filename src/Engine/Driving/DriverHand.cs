using System.Collections;
using System.Numerics;

namespace Engine;

public sealed partial class Driver
{
    const double UsualDrag = 0.3;

    /// <summary>Frames that the hand rests over a thing before it clicks: what the line before has set off may still come.</summary>
    const int Rest = 2;

    Input _input = World.Current.Input;
    // Outside of the picture until the first line needs it.
    Vector2 _place = new(-1), _secondPlace = new(-1);
    bool _isDown, _isSecondDown;

    // Like a device, the hand tells in every frame where it is.
    void MovePointers()
    {
        _input.MovePointer(0, _place, _isDown);
        if (_isSecondDown || _input.Pointers.Count > 1)
            _input.MovePointer(1, _secondPlace, _isSecondDown);
    }

    IEnumerator Click(DriverWords words)
    {
        yield return MoveTo(TakePlace(words), Rest);
        words.End();
        // Down and up in one frame: by the next a list may have moved on, as when somebody writes in a chat.
        _input.MovePointer(0, _place, isDown: true);
        _isDown = false;
        yield return null;
    }

    IEnumerator PrintPlace(DriverWords words)
    {
        yield return MoveTo(TakePlace(words));
        words.End();
        Output.WriteLine($"{_place.X:0} {_world.Device.ScreenSize.Y - _place.Y:0}");
    }

    IEnumerator Press(DriverWords words)
    {
        yield return MoveTo(TakePlace(words));
        words.End();
        _isDown = true;
        yield return null;
    }

    IEnumerator Release(DriverWords words)
    {
        words.End();
        _isDown = false;
        yield return null;
    }

    IEnumerator Drag(DriverWords words)
    {
        yield return MoveTo(TakePlace(words));
        var from = _place;
        var to = from;
        if (words.TakeIf("by"))
        {
            to += new Vector2(words.Number("the way to the right"), -words.Number("the way down"));
        }
        else
        {
            yield return MoveTo(TakePlace(words));
            to = _place;
            _place = from;
            yield return null;
        }
        var seconds = words.TakeIfNumber(out var given) ? given : UsualDrag;
        words.End();

        _isDown = true;
        yield return null;
        yield return Glide(seconds, share => _place = Vector2.Lerp(from, to, share));
        // A rest before letting go, so that nothing is flung.
        yield return Glide(0.1, static _ => { });
        _isDown = false;
        yield return null;
    }

    IEnumerator Wheel(DriverWords words)
    {
        var notches = words.Number("the notches");
        if (words.HasMore)
            yield return MoveTo(TakePlace(words));
        words.End();
        _input.Wheel += notches;
        yield return null;
    }

    IEnumerator Pinch(DriverWords words)
    {
        var factor = words.Number("the factor");
        if (factor <= 0)
            throw new DriverFault("the factor must be above 0");
        var center = _world.Device.ScreenSize / 2;
        if (words.HasMore)
        {
            yield return MoveTo(TakePlace(words));
            center = _place;
        }
        words.End();

        var far = Math.Min(_world.Device.ScreenSize.X, _world.Device.ScreenSize.Y) / 3;
        var (start, end) = factor > 1 ? (far / factor, far) : (far, far * factor);
        Spread(start);
        yield return null;
        _isDown = _isSecondDown = true;
        yield return null;
        yield return Glide(UsualDrag, share => Spread(start + (end - start) * share));
        _isDown = _isSecondDown = false;
        yield return null;

        void Spread(float distance)
        {
            _place = center - new Vector2(distance / 2, 0);
            _secondPlace = center + new Vector2(distance / 2, 0);
        }
    }

    IEnumerator Type(DriverWords words)
    {
        _input.Type(words.RestAsText("the text"));
        yield return null;
    }

    IEnumerator PressKey(DriverWords words)
    {
        var keys = words.Take("the key").Split('+').Select(static name =>
            Enum.TryParse<Key>(name, ignoreCase: true, out var key) && !int.TryParse(name, out _) ? key
            : throw new DriverFault($"'{name}' is none of {string.Join(", ", Enum.GetNames<Key>()[1..])}")).ToArray();
        words.End();
        foreach (var key in keys)
            _input.Press(key);
        yield return null;
        foreach (var key in keys)
            _input.Release(key);
        yield return null;
    }

    static IEnumerator Glide(double seconds, Action<float> move)
    {
        var start = Time.Real;
        for (var share = 0f; share < 1;)
        {
            share = seconds > 0 ? (float)Math.Min(1, (Time.Real - start) / seconds) : 1;
            move(share);
            yield return null;
        }
    }

    Func<(Vector2? Place, string Missing)> TakePlace(DriverWords words)
    {
        if (words.TakeIfNumber(out var x))
        {
            var place = new Vector2(x, _world.Device.ScreenSize.Y - words.Number("the place's distance from the top"));
            return () => (place, "");
        }
        var name = words.Take("the place");
        return () => UITree.Find(name) is { } node ? PlaceOf(name, node) : (null, $"{name} isn't seen");
    }

    /// <summary>Whether a click would meet the node, though it may still move.</summary>
    public static bool Reaches(string name) => UITree.Find(name) is { } node && Missing(name, node, UITree.AreaOf(node).Center) == "";

    // Where a player would aim: the middle, once it stands still and nothing lies over it.
    (Vector2?, string) PlaceOf(string name, SceneObject node)
    {
        var place = UITree.AreaOf(node).Center;
        // What is made anew in each frame takes no player's press either.
        if ((node, place) != _lastSeen)
        {
            _lastSeen = (node, place);
            return (null, $"{name} doesn't stand still");
        }
        var missing = Missing(name, node, place);
        return (missing == "" ? place : null, missing);
    }

    /// <summary>What keeps a click from the node; empty if nothing does.</summary>
    static string Missing(string name, SceneObject node, Vector2 place)
    {
        return UIRoot.Current.HitAt(place) switch
        {
            { } hit when UIRoot.Current.Events.IsStray(place, hit) => $"{name} has come just now",
            { } hit when hit.IsWithin(node) => "",
            // A caption belongs to the button around it.
            { } hit when node.IsWithin(hit) && hit.Get<IPointerTarget>() != null => "",
            { } hit when !node.IsWithin(hit) => $"{name} is covered by {hit.Path}",
            _ => $"{name} takes no pointer",
        };
    }

    (SceneObject Node, Vector2 Place)? _lastSeen;

    /// <summary>No frame passes after the last look: what follows meets what was seen.</summary>
    /// <param name="rest">For so many frames the hand has been there by then.</param>
    IEnumerator MoveTo(Func<(Vector2? Place, string Missing)> find, int rest = 1)
    {
        _lastSeen = null;
        (Vector2? Place, string Missing) found = (null, "");
        var looks = 0;
        yield return Until(() =>
        {
            found = find();
            _place = found.Place ?? _place;
            looks = found.Place == null ? 0 : looks + 1;
            return looks > rest;
        }, () => found.Missing);
        Told = "";
    }
}
