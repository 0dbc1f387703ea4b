using System.Numerics;

namespace Engine;

/// <summary>
/// Plays many movements of one rig at once, in layers and on parts of the body, and gives the figures on and below its
/// object a pose of their own. That costs a table and a draw call for each: crowds take their frames as they are baked.
/// </summary>
public sealed class PoseMixer : Behaviour, IUpdate
{
    /// <summary>A bone's turn and joint.</summary>
    readonly record struct Place(Quaternion Turn, Vector3 Joint)
    {
        public Place Towards(Place other, float share) =>
            new(Quaternion.Lerp(Turn, other.Turn, share), Vector3.Lerp(Joint, other.Joint, share));
    }

    readonly List<MixState> _states = [];
    readonly List<(MixState, ClipEvent)> _due = [];
    Place[] _pose = [];
    Half[] _numbers = [];
    int _handle;
    bool _isUploaded;

    /// <summary>That of the first figure below it, from its first movement on.</summary>
    public Rig? Rig { get; private set; }

    public IReadOnlyList<MixState> States => _states;

    public override int Order => FrameOrder.Animation;

    /// <summary>A table as a rig's, with one frame and the joints at rest.</summary>
    internal int Handle
    {
        get
        {
            var graphics = World.Current.Device.Graphics3D;
            var rest = _pose.Length * Rig.TexelsPerBone;
            if (_isUploaded)
                return _handle;
            for (var bone = 0; bone < _pose.Length; bone++)
            {
                var turn = _pose[bone].Turn;
                var shift = MatrixOf(bone).Translation;
                ReadOnlySpan<float> numbers = [turn.X, turn.Y, turn.Z, turn.W, shift.X, shift.Y, shift.Z];
                for (var i = 0; i < numbers.Length; i++)
                    _numbers[bone * Rig.TexelsPerBone * 4 + i] = (Half)numbers[i];
            }
            if (_handle == 0)
                _handle = graphics.MakePoses(2 * rest, 1, _numbers, rest);
            else
                graphics.UpdatePoses(_handle, _numbers);
            _isUploaded = true;
            return _handle;
        }
    }

    /// <summary>Null if the rig has no such movement. Frames count from the movement's first; both 0 take all.</summary>
    public MixState? Add(string name, string move, int firstFrame = 0, int lastFrame = 0, bool closesLoop = false)
    {
        if ((Rig ??= TakeRig()) is not { } rig || rig.Find(move) is not { } clip)
            return null;
        _states.Add(new MixState(name, rig, clip, firstFrame, lastFrame, closesLoop));
        return _states[^1];
    }

    public void Remove(MixState state) => _states.Remove(state);

    /// <summary>From the rig's space at rest to the bone's place now.</summary>
    public Matrix4x4 MatrixOf(int bone)
    {
        var matrix = Matrix4x4.CreateFromQuaternion(_pose[bone].Turn);
        matrix.Translation = _pose[bone].Joint - Vector3.Transform(Rig!.Bones[bone].Place, _pose[bone].Turn);
        return matrix;
    }

    public void Update()
    {
        foreach (var state in _states)
            state.Advance((float)Time.Delta, _due);
        foreach (var (state, (_, _, call, value)) in _due)
            Callables.Call(Object, call, value is Asset asset ? new MixEvent(state, asset) : value);
        _due.Clear();
        if (Rig == null)
            return;
        SortByLayer();
        for (var bone = 0; bone < _pose.Length; bone++)
        {
            var own = Mix(bone);
            _pose[bone] = Rig.Bones[bone].Parent is >= 0 and var parent && _pose[parent] is var above
                ? new(Quaternion.Normalize(above.Turn * own.Turn), above.Joint + Vector3.Transform(own.Joint, above.Turn))
                : own;
        }
        _isUploaded = false;
    }

    protected override void OnDestroy()
    {
        if (_handle != 0)
            World.Current.Device.Graphics3D.FreePoses(_handle);
    }

    Rig? TakeRig()
    {
        var figures = Object.GetInChildren<Figure>(includeInactive: true);
        if (figures.Find(static figure => figure.Rig != null)?.Rig is not { } rig)
            return null;
        figures.ForEach(figure => figure.Mixer = this);
        _pose = [.. rig.Bones.Select(static bone => new Place(Quaternion.Identity, bone.Place))];
        _numbers = new Half[2 * _pose.Length * Rig.TexelsPerBone * 4];
        for (var bone = 0; bone < _pose.Length; bone++)
            for (var axis = 0; axis < 3; axis++)
                _numbers[(_pose.Length + bone) * Rig.TexelsPerBone * 4 + axis] = (Half)_pose[bone].Joint[axis];
        return rig;
    }

    // In place and stable; they are nearly always in order.
    void SortByLayer()
    {
        for (var i = 1; i < _states.Count; i++)
            for (var k = i; k > 0 && _states[k - 1].Layer > _states[k].Layer; k--)
                (_states[k - 1], _states[k]) = (_states[k], _states[k - 1]);
    }

    /// <summary>
    /// In the space of its parent. A layer covers those below by the sum of its weights; the lowest that moves the bone
    /// counts in full, so that the pose at rest never shines through.
    /// </summary>
    Place Mix(int bone)
    {
        var (_, joint, parent) = Rig!.Bones[bone];
        var mixed = new Place(Quaternion.Identity, parent < 0 ? joint : joint - Rig.Bones[parent].Place);
        var isMoved = false;
        for (int first = 0, end; first < _states.Count; first = end)
        {
            var layer = mixed;
            var weight = 0f;
            for (end = first; end < _states.Count && _states[end].Layer == _states[first].Layer; end++)
                if (_states[end] is { IsAdditive: false } state && state.Moves(bone))
                {
                    weight += state.Weight;
                    layer = layer.Towards(Own(bone, state.Frame), state.Weight / weight);
                }
            if (weight > 0)
            {
                mixed = mixed.Towards(layer, isMoved ? MathF.Min(weight, 1) : 1);
                isMoved = true;
            }
            for (var i = first; i < end; i++)
                if (_states[i] is { IsAdditive: true } state && state.Moves(bone))
                {
                    var (from, to) = (Own(bone, state.StartFrame), Own(bone, state.Frame));
                    mixed = mixed.Towards(
                        new(mixed.Turn * Quaternion.Conjugate(from.Turn) * to.Turn, mixed.Joint + to.Joint - from.Joint),
                        state.Weight);
                }
        }
        return mixed;
    }

    Place Own(int bone, int frame)
    {
        var place = Baked(bone, frame);
        if (Rig!.Bones[bone].Parent < 0)
            return place;
        var above = Baked(Rig.Bones[bone].Parent, frame);
        var back = Quaternion.Conjugate(above.Turn);
        return new(back * place.Turn, Vector3.Transform(place.Joint - above.Joint, back));
    }

    Place Baked(int bone, int frame)
    {
        var (turn, shift) = Rig!.At(bone, frame);
        turn = Quaternion.Normalize(turn);
        return new(turn, Vector3.Transform(Rig.Bones[bone].Place, turn) + shift);
    }
}
