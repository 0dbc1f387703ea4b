using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A movement of a rig: some of its frames.</summary>
/// <param name="Clip">Its name, length and end; animators play it like any other.</param>
public sealed record RigClip(Clip Clip, int FirstFrame, int FrameCount)
{
    /// <param name="time">Within the clip, in seconds.</param>
    public int FrameAt(float time) => FirstFrame + Math.Clamp((int)(time * Rig.FrameRate), 0, FrameCount - 1);
}

/// <summary>A part that moves as a whole.</summary>
/// <param name="Place">Its joint in the figure at rest.</param>
/// <param name="Parent">The earlier one that it hangs on; -1 for none.</param>
public readonly record struct Bone(string Name, Vector3 Place, int Parent = -1);

/// <summary>
/// The bones of a kind of figure and all its movements, worked out frame by frame beforehand. The graphics device holds
/// them as one table, so that hundreds of figures, each in its own pose, are drawn at once.
/// </summary>
public sealed class Rig : Asset
{
    public const int FrameRate = 60;

    /// <summary>Its turn as a quaternion, and where that leaves what was at the origin.</summary>
    public const int TexelsPerBone = 2;

    /// <summary>After this movement a figure doesn't get up again by itself.</summary>
    const string Last = "death";

    const int Magic = 0x33474952, Width = 1024, MaxFrames = 20000, MaxBones = 255;

    readonly Half[] _numbers;
    int _handle;

    /// <param name="numbers">Eight a bone and frame: from the figure at rest to the pose.</param>
    /// <param name="bounds">Of all poses.</param>
    public Rig(IReadOnlyList<Bone> bones, IReadOnlyList<RigClip> clips, ReadOnlySpan<Half> numbers, Bounds bounds)
    {
        var frames = clips.Sum(clip => clip.FrameCount);
        if (bones.Count is 0 or > MaxBones || frames > MaxFrames || numbers.Length != frames * bones.Count * TexelsPerBone * 4
            || bones.Where(static (bone, i) => bone.Parent < -1 || bone.Parent >= i).Any()
            || clips.Any(clip => clip.FrameCount < 1 || clip.FirstFrame < 0 || clip.FirstFrame + clip.FrameCount > frames))
            throw new InvalidDataException($"{bones.Count} bones, {frames} frames and {numbers.Length} numbers are no rig");
        Bones = bones;
        Clips = clips;
        Bounds = bounds;
        // A bone's texels must not be divided between rows.
        TexelsPerFrame = bones.Count * TexelsPerBone;
        FramesPerRow = Width / TexelsPerFrame;
        // One more frame tells where the joints are at rest.
        var rows = frames / FramesPerRow + 1;
        _numbers = new Half[rows * Width * 4];
        for (var frame = 0; frame < frames; frame++)
            numbers.Slice(frame * TexelsPerFrame * 4, TexelsPerFrame * 4).CopyTo(_numbers.AsSpan(TexelOf(frame) * 4));
        for (var bone = 0; bone < bones.Count; bone++)
            for (var axis = 0; axis < 3; axis++)
                _numbers[(TexelOf(frames) + bone * TexelsPerBone) * 4 + axis] = (Half)bones[bone].Place[axis];
        RestTexel = TexelOf(frames);
    }

    public IReadOnlyList<Bone> Bones { get; }
    public IReadOnlyList<RigClip> Clips { get; }
    public Bounds Bounds { get; }

    /// <summary>For animators that have no machine of their own: one state a movement, entered by the trigger of its name.</summary>
    public AnimatorMachine Machine => field ??= AnimatorMachine.Of([.. Clips.Select(static clip => clip.Clip)], Last);

    /// <summary>Where the joints at rest begin in the table.</summary>
    internal int RestTexel { get; }

    int TexelsPerFrame { get; }
    int FramesPerRow { get; }

    /// <summary>What the graphics device knows its poses by; uploaded at first use.</summary>
    public int Handle => _handle != 0 ? _handle
        : _handle = World.Current.Device.Graphics3D.MakePoses(Width, _numbers.Length / 4 / Width, _numbers, RestTexel);

    public RigClip? Find(Clip clip)
    {
        for (var i = 0; i < Clips.Count; i++)
            if (Clips[i].Clip == clip)
                return Clips[i];
        return Find(clip.Name);
    }

    /// <summary>Upper and lower case are the same.</summary>
    public RigClip? Find(string name)
    {
        for (var i = 0; i < Clips.Count; i++)
            if (Clips[i].Clip.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
                return Clips[i];
        return null;
    }

    /// <summary>-1 if there is none.</summary>
    public int IndexOfBone(string name)
    {
        for (var i = 0; i < Bones.Count; i++)
            if (Bones[i].Name == name)
                return i;
        return -1;
    }

    /// <summary>Where a frame begins in the table.</summary>
    public int TexelOf(int frame) => frame / FramesPerRow * Width + frame % FramesPerRow * TexelsPerFrame;

    /// <summary>From the figure at rest to its pose.</summary>
    public Matrix4x4 Matrix(int bone, FigurePose pose)
    {
        var (turn, shift) = At(bone, pose.Frame);
        if (pose.Share > 0)
        {
            // The joint goes straight from one place to the other while the bone turns, so that no limb shrinks.
            var rest = Bones[bone].Place;
            var (otherTurn, otherShift) = At(bone, pose.Second);
            var joint = Vector3.Lerp(Vector3.Transform(rest, turn) + shift, Vector3.Transform(rest, otherTurn) + otherShift, pose.Share);
            turn = Quaternion.Lerp(turn, otherTurn, pose.Share);
            shift = joint - Vector3.Transform(rest, turn);
        }
        var matrix = Matrix4x4.CreateFromQuaternion(turn);
        matrix.Translation = shift;
        return matrix;
    }

    /// <summary>What the face does in a frame: the number that the first bone has to spare.</summary>
    public FaceCue FaceAt(int frame) => FaceCue.Of((int)_numbers[TexelOf(frame) * 4 + 7]);

    internal (Quaternion Turn, Vector3 Shift) At(int bone, int frame)
    {
        var at = _numbers.AsSpan((TexelOf(frame) + bone * TexelsPerBone) * 4, TexelsPerBone * 4);
        return (
            new Quaternion((float)at[0], (float)at[1], (float)at[2], (float)at[3]),
            new Vector3((float)at[4], (float)at[5], (float)at[6]));
    }

    /// <summary>Adds the numbers of a bone.</summary>
    /// <param name="toPose">From the figure at rest to the pose; sizes are left aside.</param>
    public static void Write(in Matrix4x4 toPose, List<Half> numbers, int spare = 0)
    {
        if (!Matrix4x4.Decompose(toPose, out _, out var turn, out var shift))
            throw new InvalidDataException("a bone is bent out of shape");
        foreach (var number in (ReadOnlySpan<float>)[turn.X, turn.Y, turn.Z, turn.W, shift.X, shift.Y, shift.Z, spare])
            numbers.Add((Half)number);
    }

    public byte[] ToBytes()
    {
        var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(Magic);
        foreach (var value in (ReadOnlySpan<float>)[Bounds.Min.X, Bounds.Min.Y, Bounds.Min.Z, Bounds.Max.X, Bounds.Max.Y, Bounds.Max.Z])
            writer.Write(value);
        writer.Write(Bones.Count);
        foreach (var (name, place, parent) in Bones)
        {
            writer.Write(name);
            writer.Write(place.X);
            writer.Write(place.Y);
            writer.Write(place.Z);
            writer.Write(parent);
        }
        writer.Write(Clips.Count);
        foreach (var (clip, _, count) in Clips)
        {
            writer.Write(clip.Name);
            writer.Write(clip.Length);
            writer.Write((byte)clip.Wrap);
            writer.Write(count);
            writer.Write(clip.Events.Count);
            foreach (var (time, _, call, value) in clip.Events)
            {
                writer.Write(time);
                writer.Write(call);
                writer.Write(FormattableString.Invariant($"{value}"));
            }
        }
        foreach (var clip in Clips)
            for (var frame = clip.FirstFrame; frame < clip.FirstFrame + clip.FrameCount; frame++)
                writer.Write(MemoryMarshal.AsBytes(_numbers.AsSpan(TexelOf(frame) * 4, TexelsPerFrame * 4)));
        return stream.ToArray();
    }

    public static Rig FromBytes(string name, byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        if (reader.ReadInt32() != Magic)
            throw new InvalidDataException($"{name} is no rig");
        var bounds = new Bounds(Vector(), Vector());
        var bones = Enumerable.Range(0, Count(MaxBones)).Select(_ => new Bone(reader.ReadString(), Vector(), reader.ReadInt32())).ToList();
        var clips = new List<RigClip>();
        var frames = 0;
        for (var left = Count(MaxFrames); left > 0; left--)
        {
            var move = reader.ReadString();
            var length = reader.ReadSingle();
            var wrap = (WrapMode)reader.ReadByte();
            var count = Count(MaxFrames);
            var events = Enumerable.Range(0, Count(MaxFrames))
                .Select(_ => new ClipEvent(reader.ReadSingle(), "", reader.ReadString(), reader.ReadString()) { IsOptional = true })
                .ToList();
            clips.Add(new RigClip(new Clip { Name = move, Length = length, Wrap = wrap, Events = events }, frames, count));
            frames += clips[^1].FrameCount;
        }
        var rest = bytes.AsSpan((int)reader.BaseStream.Position);
        return new Rig(bones, clips, MemoryMarshal.Cast<byte, Half>(rest), bounds) { Name = name };

        Vector3 Vector() => new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());

        int Count(int most) =>
            reader.ReadInt32() is var count && count >= 0 && count <= most ? count : throw new InvalidDataException($"{name} is damaged");
    }

    internal static Func<Asset> Read(ObjectData data)
    {
        var rig = FromBytes(data.Name, data.Bytes());
        return () => rig;
    }

    protected override void Free()
    {
        if (_handle != 0)
            World.Current.Device.Graphics3D.FreePoses(_handle);
        _handle = 0;
    }
}
