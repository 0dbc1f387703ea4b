using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>Bones by name, each with the one it hangs on and its joint in the figure at rest.</summary>
sealed class Skeleton
{
    readonly List<(string Name, int Parent, Vector3 Place)> _bones = [];
    readonly Dictionary<string, int> _numbers = [];

    /// <summary>The rig is so much larger than its bones and moves are written.</summary>
    public float Scale { get; set; } = 1;

    public int Count => _bones.Count;

    /// <param name="parent">Empty for the first one, on which all others hang.</param>
    public Skeleton Add(string name, string parent, float x, float y, float z)
    {
        _numbers[name] = Count;
        _bones.Add((name, parent.Length == 0 ? -1 : this[parent], new Vector3(x, y, z)));
        return this;
    }

    public int this[string name] => _numbers.TryGetValue(name, out var i) ? i : throw new KeyNotFoundException($"there is no bone {name}");

    public Vector3 PlaceOf(string name) => _bones[this[name]].Place;

    /// <summary>The same bones with their joints elsewhere.</summary>
    public Skeleton Moved(Func<string, Vector3, Vector3> place)
    {
        var moved = new Skeleton();
        foreach (var (name, parent, old) in _bones)
        {
            var at = place(name, old);
            moved.Add(name, parent < 0 ? "" : _bones[parent].Name, at.X, at.Y, at.Z);
        }
        return moved;
    }

    /// <summary>How a bone is turned in a pose, and where its joint is.</summary>
    public (Quaternion Turn, Vector3 Place) Find(Pose pose, int bone)
    {
        var (_, parent, place) = _bones[bone];
        if (parent < 0)
            return (pose.Turns[bone], place + pose.Shifts[bone]);
        var above = Find(pose, parent);
        return (
            above.Turn * pose.Turns[bone],
            above.Place + Vector3.Transform(place + pose.Shifts[bone] - _bones[parent].Place, above.Turn));
    }

    /// <summary>Works out every frame of every movement.</summary>
    /// <param name="finish">Poses the bones that follow others.</param>
    public Rig Bake(string name, Bounds bounds, Action<Pose>? finish, params IEnumerable<Move> moves)
    {
        var clips = new List<RigClip>();
        var numbers = new List<Half>();
        var frames = 0;
        foreach (var move in moves)
        {
            var count = Math.Max(1, (int)MathF.Round(move.Seconds * Rig.FrameRate));
            clips.Add(new RigClip(
                new Clip
                {
                    Name = move.Name,
                    Length = move.Seconds,
                    Loops = move.Loops,
                    Events = move.Events,
                },
                frames,
                count));
            for (var frame = 0; frame < count; frame++)
            {
                var pose = new Pose(this);
                // The last frame of a loop lies just before the first one, that of others at the end.
                move.Shape(pose, move.Loops ? frame / (float)count : frame / MathF.Max(1, count - 1));
                finish?.Invoke(pose);
                Write(pose, numbers);
            }
            frames += count;
        }
        return new Rig([.. _bones.Select(bone => new Bone(bone.Name, bone.Place * Scale, bone.Parent))], clips, numbers.ToArray(), bounds)
        {
            Name = name,
        };
    }

    void Write(Pose pose, List<Half> numbers)
    {
        var places = new Matrix4x4[Count];
        for (var i = 0; i < Count; i++)
        {
            var (_, parent, place) = _bones[i];
            var local = Matrix4x4.CreateFromQuaternion(pose.Turns[i]);
            local.Translation = pose.Shifts[i] + place - (parent < 0 ? Vector3.Zero : _bones[parent].Place);
            places[i] = parent < 0 ? local : local * places[parent];
            var toPose = Matrix4x4.CreateTranslation(-place) * places[i];
            toPose.Translation *= Scale;
            Rig.Write(toPose, numbers, i == 0 ? pose.Face.Number : 0);
        }
    }
}

/// <summary>A movement as a function of its part, from 0 to 1.</summary>
sealed record Move(string Name, float Seconds, bool Loops, Action<Pose, float> Shape)
{
    public ClipEvent[] Events { get; init; } = [];

    /// <summary>Calls the method on figures that have it, at a part of the movement: "PlayAudioClip" with a row of the sounds.</summary>
    public Move Calls(float at, string method, object value) =>
        this with
        {
            Events = [.. Events, new ClipEvent(at * Seconds, "", method, value)],
        };
}

/// <summary>
/// How far each bone is turned and moved. Figures look towards +z, so a limb that hangs down swings forward by a negative
/// angle about x.
/// </summary>
sealed class Pose(Skeleton skeleton)
{
    public Quaternion[] Turns { get; } = [.. Enumerable.Repeat(Quaternion.Identity, skeleton.Count)];
    public Vector3[] Shifts { get; } = new Vector3[skeleton.Count];
    public FaceCue Face { get; set; }

    /// <summary>Adds a turn to those that the bone has, in degrees.</summary>
    public Pose Turn(string bone, float x, float y = 0, float z = 0)
    {
        var i = skeleton[bone];
        Turns[i] = Quaternion.Normalize(Turns[i] * Angles.FromEuler(new Vector3(x, y, z)));
        return this;
    }

    public Pose Shift(string bone, float x, float y, float z)
    {
        Shifts[skeleton[bone]] += new Vector3(x, y, z);
        return this;
    }

    /// <summary>Turns by an angle that changes over time: pairs of a part of the movement and the degrees about x, y and z.</summary>
    public Pose Keys(string bone, float t, params ReadOnlySpan<(float At, float X, float Y, float Z)> keys)
    {
        var frames = new KeyFrames();
        foreach (var (at, x, y, z) in keys)
            frames.Add(new KeyFrame(at, new Vector4(x, y, z, 0), Ease.InOut));
        var value = frames.At(t);
        return Turn(bone, value.X, value.Y, value.Z);
    }

    /// <summary>Moves the bone likewise, in m.</summary>
    public Pose Path(string bone, float t, params ReadOnlySpan<(float At, float X, float Y, float Z)> keys)
    {
        var frames = new KeyFrames();
        foreach (var (at, x, y, z) in keys)
            frames.Add(new KeyFrame(at, new Vector4(x, y, z, 0), Ease.InOut));
        var value = frames.At(t);
        return Shift(bone, value.X, value.Y, value.Z);
    }
}
