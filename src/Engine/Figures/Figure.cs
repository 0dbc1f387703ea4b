using System.Numerics;

namespace Engine;

/// <summary>
/// Shows a mesh that hangs on a rig. It moves as the <see cref="Animator"/> on its object, or on the nearest one above,
/// says; without one it repeats one movement, or holds the pose that it is given.
/// </summary>
public sealed class Figure : Renderer
{
    /// <summary>Lower figures, in pixels, get the simple mesh.</summary>
    const float FarHeight = 150;

    Rig? _rig;
    Mesh? _mesh, _farMesh;
    Animator? _animator;

    [Field]
    public Rig? Rig
    {
        get => _rig;
        set
        {
            Swap(ref _rig, value);
            FindAnimator();
        }
    }

    [Field] public Mesh? Mesh { get => _mesh; set => Swap(ref _mesh, value); }

    /// <summary>Gives it rig and meshes at once.</summary>
    [Field]
    public Figurine? Person
    {
        get;
        set
        {
            field = value;
            if (value != null)
                (Rig, Mesh, FarMesh) = (value.Rig, value.Mesh, value.FarMesh);
        }
    }

    /// <summary>Of a person; null leaves it to the movement.</summary>
    [Field] public Expression? Expression { get; set; }

    /// <summary>A simpler one for afar; null for none.</summary>
    [Field] public Mesh? FarMesh { get => _farMesh; set => Swap(ref _farMesh, value); }

    /// <summary>The figure on whose bones this one hangs, as armour does: it stands and moves as that one. Null for its own.</summary>
    [Field] public Figure? Leader { get; set; }

    /// <summary>What it repeats by itself.</summary>
    [Field] public string Movement { get; set; } = "";

    /// <summary>Seconds by which it is ahead of others.</summary>
    [Field] public float Ahead { get; set; }

    /// <summary>Of the movement; 0 stands still.</summary>
    [Field] public float Speed { get; set; } = 1;

    /// <summary>What is seen if nothing moves the figure.</summary>
    public FigurePose Pose { get; set; }

    /// <summary>Poses it in place of all else, if it is of the same rig.</summary>
    internal PoseMixer? Mixer
    {
        get => (Leader.Exists() ? Leader.Mixer : field) is { } mixer && mixer.Exists() && mixer.Rig == _rig ? mixer : null;
        set;
    }

    public override Bounds Area => _rig?.Bounds.Transform(Place) ?? default;

    /// <summary>What is seen now.</summary>
    public FigurePose Current
    {
        get
        {
            if (Leader.Exists())
                return Leader._rig == _rig || !Leader._animator.Exists() ? Leader.Current : PoseBy(Leader._animator);
            if (!_animator.Exists() || _rig == null)
                return Movement.Length == 0 ? Pose : Repeated;
            return PoseBy(_animator);
        }
    }

    /// <summary>What the face does now.</summary>
    public FaceCue Face
    {
        get
        {
            var pose = Current;
            var cue = _rig?.FaceAt(pose.Share > 0.5f ? pose.Second : pose.Frame) ?? default;
            return new FaceCue(
                Expression ?? cue.Expression,
                cue.AreEyesShut || FaceCue.Blinks(Time.Now + Ahead + (_mesh?.VertexCount ?? 0)),
                cue.IsMouthOpen);
        }
    }

    /// <summary>Shows one moment of a movement, or what lies between it and a moment of another.</summary>
    /// <param name="time">In seconds.</param>
    /// <param name="share">Of the second movement.</param>
    public void Show(string clip, float time, string second = "", float secondTime = 0, float share = 0) =>
        Pose = new FigurePose(FrameOf(clip, time), second.Length > 0 ? FrameOf(second, secondTime) : 0, second.Length > 0 ? share : 0);

    public override void Draw(SpaceList list)
    {
        if (_rig == null || _mesh == null)
            return;
        var mixer = Mixer;
        var pose = mixer == null ? Current : default;
        var place = Place;
        var instance = Instance(place);
        instance.Pose = new Vector4(
            _rig.TexelOf(pose.Frame),
            _rig.TexelOf(pose.Second),
            pose.Share,
            _mesh.Paintwork == null ? 0 : Face.Leaves);
        var isFar =
            _farMesh != null && (list.View.IsShadow || list.View.PixelsOf(_rig.Bounds.Size.Y * place.M22, place.Translation) < FarHeight);
        list.Add(isFar ? _farMesh! : _mesh, instance, mixer?.Handle ?? _rig.Handle);
    }

    /// <summary>From the rig's space at rest to the bone's place now.</summary>
    public Matrix4x4 MatrixOf(int bone) =>
        _rig == null || bone < 0 ? Matrix4x4.Identity : Mixer?.MatrixOf(bone) ?? _rig.Matrix(bone, Current);

    protected override void OnEnable()
    {
        _rig?.Retain();
        _mesh?.Retain();
        _farMesh?.Retain();
        FindAnimator();
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _rig?.Release();
        _mesh?.Release();
        _farMesh?.Release();
    }

    void Swap<T>(ref T? asset, T? value) where T : Asset
    {
        if (IsRunning)
        {
            value?.Retain();
            asset?.Release();
        }
        asset = value;
    }

    void FindAnimator()
    {
        if (!IsRunning)
            return;
        _animator = Object.GetInParents<Animator>();
        if (_animator is not { Clips.Count: 0 } || _rig == null)
            return;
        _animator.Clips = [.. _rig.Clips.Select(static clip => clip.Clip)];
        _animator.Machine ??= _rig.Machine;
    }

    Matrix4x4 Place => Leader.Exists() ? Leader.Place : Transform.LocalToWorld;

    FigurePose Repeated =>
        _rig?.Find(Movement) is { } clip ? new FigurePose(clip.FrameAt((float)((Time.Now * Speed + Ahead) % clip.Clip.Length))) : Pose;

    FigurePose PoseBy(Animator animator)
    {
        var frame = FrameOf(animator.Current);
        var next = animator.Next;
        return next.State == null ? new FigurePose(frame) : new FigurePose(frame, FrameOf(next), animator.Fade);
    }

    /// <summary>A movement of another rig is followed by the own one of the same name, at the pace of that one.</summary>
    int FrameOf(in AnimatorMoment moment) =>
        moment.Clip is not { } played || _rig?.Find(played) is not { } own ? 0
        : own.FrameAt(played.Length > 0 ? moment.Place * (own.Clip.Length / played.Length) : moment.Place);

    int FrameOf(string name, float time) => _rig?.Find(name) is { } clip ? clip.FrameAt(clip.Clip.Wrap.Wrap(time, clip.Clip.Length)) : 0;
}
