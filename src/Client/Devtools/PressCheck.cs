using System.Numerics;

namespace Client.Devtools;

/// <summary>Compares what is seen of all that can be pressed with what answers there.</summary>
public sealed class PressCheck
{
    /// <summary>Pixels from one place that is looked at to the next.</summary>
    const int Step = 4;

    /// <summary>Fainter than that is no more than a shadow or a shine.</summary>
    const float Seen = 0.35f;

    /// <summary>Pixels around a button that may be missed.</summary>
    const float Rim = 6;

    /// <summary>Of the canvas: what is larger is there to be tapped anywhere.</summary>
    const float Large = 0.3f;

    readonly List<SceneObject> _hits = [];
    readonly List<SceneObject> _drawn = [];
    readonly SceneObject?[,] _seen;

    public PressCheck()
    {
        var screen = World.Current.Device.ScreenSize / Step;
        _seen = new SceneObject?[(int)screen.X, (int)screen.Y];
    }

    /// <returns>One line a fault.</returns>
    public IEnumerable<string> Run()
    {
        UIRoot.Current.Retrace(Note);
        return Missed().Concat(Covered()).Distinct();
    }

    /// <summary>Buttons, and pieces of them, that are seen where something else has the press.</summary>
    IEnumerable<string> Missed()
    {
        var places = from x in Enumerable.Range(0, _seen.GetLength(0))
                     from y in Enumerable.Range(0, _seen.GetLength(1))
                     where _seen[x, y] != null
                     select (Piece: _seen[x, y]!, At: Place(x, y));
        foreach (var piece in places.GroupBy(static one => one.Piece, static one => one.At))
        {
            if (Answering(piece.Key) is not { } owner || owner.Get<Control>() is { Interactable: false })
                continue;
            // Shadows and ornaments reach beyond it.
            var body = piece.Key.Rect.OnScreen().Grow(-1);
            var all = piece.Select(at => Vector2.Clamp(at, body.Min, Vector2.Max(body.Min, body.Max))).ToArray();
            Vector2[] samples = [all[all.Length / 2], all[0], all[^1], all.MinBy(static one => one.Y), all.MaxBy(static one => one.Y)];
            foreach (var at in samples)
            {
                UIRoot.Current.HitsAt(at, _hits);
                var hit = _hits.Find(static one => !IsFigure(one));
                var area = owner.Rect.OnScreen();
                if (Answering(hit) is { } answer && answer.IsWithin(owner)
                    || IsVeiled(piece.Key, hit)
                    || !area.Contains(at) && area.Grow(Rim).Contains(at))
                    continue;
                yield return $"a press on {piece.Key.Path} meets {hit?.Path ?? "nothing"}";
                break;
            }
        }
    }

    /// <summary>Another window has come before this one.</summary>
    bool IsVeiled(SceneObject piece, SceneObject? hit) =>
        Window(hit) is { } other && Window(piece) is { } own && other != own
        && _drawn.FindLastIndex(one => Window(one) == other) > _drawn.FindLastIndex(one => Window(one) == own);

    /// <summary>A figure hands presses on to what lies behind it.</summary>
    static bool IsFigure(SceneObject one) => one.GetInParents<GGUIMonoCommonBodyTdShow>()?.imageBodyAndBG?.Object == one;

    /// <summary>What lies before an area that is there to be tapped anywhere, and does nothing itself. A panel may.</summary>
    IEnumerable<string> Covered()
    {
        for (var x = 0; x < _seen.GetLength(0); x += 8)
            for (var y = 0; y < _seen.GetLength(1); y += 8)
            {
                UIRoot.Current.HitsAt(Place(x, y), _hits);
                if (_hits.Count < 2 || Answering(_hits[0]) != null)
                    continue;
                var behind = _hits.FirstOrDefault(static one => one.Get<Frame>() != null || IsHeard(one));
                if (behind != null && IsHeard(behind) && IsLarge(behind) && Window(behind) == Window(_hits[0]))
                    yield return $"{_hits[0].Path} keeps presses from {behind.Path}";
            }
    }

    static Vector2 Place(int x, int y) => new Vector2(x + 0.5f, y + 0.5f) * Step;

    /// <summary>What has a press on this object, if that does anything.</summary>
    static SceneObject? Answering(SceneObject? pressed)
    {
        for (; pressed != null; pressed = pressed.Parent)
            if (Acts(pressed))
                return pressed;
            else if (pressed.Behaviours.Any(static one => one.IsRunning && one is IPointerClick { TakesPointer: true }))
                return null;
        return null;
    }

    static bool Acts(SceneObject pressed) => IsHeard(pressed) || pressed.Behaviours.Any(static one => one.IsRunning && one switch
    {
        KVCNVEventTriggerListener or Button => false,
        Slider slider => slider.Interactable,
        _ => one is IPointerClick or KVCNVEventPointerListener or KVCNVEventHoldListener,
    });

    static bool IsHeard(SceneObject pressed) =>
        pressed.Get<KVCNVEventTriggerListener>() is { IsRunning: true, IsHeard: true }
        || pressed.Get<Button>() is { IsRunning: true, IsHeard: true };

    static bool IsLarge(SceneObject one) => one.Rect.OnScreen().Size is var size
        && size.X * size.Y > Large * UIRoot.Current.Area.Width * UIRoot.Current.Area.Height;

    static SceneObject? Window(SceneObject? one)
    {
        SceneObject? window = null;
        for (; one != null; one = one.Parent)
            if (one.Get<_AKVBasicUIWndMono>() != null)
                window = one;
        return window;
    }

    /// <summary>Notes where a part is seen; what is noted last lies in front.</summary>
    void Note(Behaviour part, DrawList drawn)
    {
        _drawn.Add(part.Object);
        foreach (var command in drawn.Commands)
            for (var quad = command.FirstQuad; quad < command.FirstQuad + command.QuadCount; quad++)
            {
                var corners = drawn.Vertices.Slice(quad * 4, 4);
                Note(part, command.Texture, corners[0], corners[1], corners[2]);
                Note(part, command.Texture, corners[0], corners[2], corners[3]);
            }
    }

    void Note(Behaviour part, int texture, in Vertex a, in Vertex b, in Vertex c)
    {
        var (ab, ac) = (b.Position - a.Position, c.Position - a.Position);
        var area = ab.X * ac.Y - ab.Y * ac.X;
        if (MathF.Abs(area) < 1e-3f)
            return;
        var first = Vector2.Min(a.Position, Vector2.Min(b.Position, c.Position)) / Step;
        var last = Vector2.Max(a.Position, Vector2.Max(b.Position, c.Position)) / Step;
        for (var x = Math.Max(0, (int)first.X); x < Math.Min(_seen.GetLength(0), last.X); x++)
            for (var y = Math.Max(0, (int)first.Y); y < Math.Min(_seen.GetLength(1), last.Y); y++)
            {
                var at = Place(x, y) - a.Position;
                var (u, v) = ((at.X * ac.Y - at.Y * ac.X) / area, (ab.X * at.Y - ab.Y * at.X) / area);
                if (u < 0 || v < 0 || u + v > 1)
                    continue;
                var opacity = ((HeadlessDevice)World.Current.Device).OpacityAt(texture, a.Uv + (b.Uv - a.Uv) * u + (c.Uv - a.Uv) * v);
                // Letters are small enough to count as a whole; what a camera sees is mostly clear.
                if ((opacity ?? (part is Label ? 1 : 0)) * (a.Color >> 24) / 255 >= Seen)
                    _seen[x, y] = part.Object;
            }
    }
}
