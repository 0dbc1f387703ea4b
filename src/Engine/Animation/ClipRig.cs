namespace Engine;

/// <summary>What clips move on one tree of objects. Several clips at once are mixed by their weights.</summary>
sealed class ClipRig(SceneObject root)
{
    readonly Dictionary<(string Path, string Member), ClipSlot?> _slots = [];
    readonly Dictionary<Clip, ClipSlot?[]> _clips = [];
    readonly List<ClipSlot> _touched = [];

    /// <summary>Looks for the objects of the clip anew; they may have changed since it was played last.</summary>
    public void Bind(Clip clip)
    {
        var slots = new ClipSlot?[clip.Tracks.Count];
        for (var i = 0; i < slots.Length; i++)
        {
            var track = clip.Tracks[i];
            var key = (track.Path, track.Member);
            if (!_slots.TryGetValue(key, out var slot) || slot is not { IsAlive: true })
            {
                var target = track.Path.Length == 0 ? root : root.Find(track.Path);
                _slots[key] = slot = target == null ? null : ClipSlot.Make(target, track.Member);
                if (slot == null)
                    Log.Warning($"{root.Path}: the clip {clip.Name} finds no {track.Member} on '{track.Path}'");
            }
            slots[i] = slot;
        }
        _clips[clip] = slots;
    }

    /// <param name="time">Within the clip.</param>
    public void Add(Clip clip, float time, float weight = 1)
    {
        if (!_clips.ContainsKey(clip))
            Bind(clip);
        var slots = _clips[clip];
        for (var i = 0; i < slots.Length; i++)
            if (slots[i] is { IsAlive: true } slot)
            {
                slot.Add(clip.Tracks[i].Keys.At(time), weight, clip.Tracks[i].IsOffset);
                _touched.Add(slot);
            }
    }

    /// <summary>Writes what was added since the last time.</summary>
    public void Write()
    {
        // Writing may set off callbacks that play something here.
        for (var i = 0; i < _touched.Count; i++)
            _touched[i].Write();
        _touched.Clear();
    }

    public void Restore()
    {
        foreach (var slot in _slots.Values)
            slot?.Restore();
    }

    /// <summary>
    /// Calls the events that lie between two times, the first one included. The times run on through repetitions.
    /// </summary>
    public void Call(Clip clip, float from, float to)
    {
        if (clip.Events.Count == 0 || from == to)
            return;
        var length = MathF.Max(clip.Length, 0.001f);
        var forward = to > from;
        var (round, last) = clip.Loops ? ((int)MathF.Floor(from / length), (int)MathF.Floor(to / length)) : (0, 0);
        for (; forward ? round <= last : round >= last; round += forward ? 1 : -1)
        {
            var isReturn = clip.Wrap == WrapMode.PingPong && round % 2 != 0;
            for (var i = 0; i < clip.Events.Count; i++)
            {
                var e = clip.Events[forward == isReturn ? clip.Events.Count - 1 - i : i];
                // The turning points of there and back belong to the way there.
                if (isReturn && (e.Time <= 0 || e.Time >= length))
                    continue;
                var place = clip.Loops ? MathF.Min(e.Time, length * 0.9999f) : e.Time;
                if (isReturn)
                    place = length - e.Time;
                var time = round * length + place;
                if (forward ? time >= from && time < to : time <= from && time > to)
                    Call(clip, e);
            }
        }
    }

    void Call(Clip clip, ClipEvent e)
    {
        var target = e.Path.Length == 0 ? root : root.Find(e.Path);
        if ((target == null || !Callables.Call(target, e.Call, e.Value)) && !e.IsOptional)
            Log.Warning($"{root.Path}: the clip {clip.Name} finds nothing to call as {e.Call} on '{e.Path}'");
    }
}
