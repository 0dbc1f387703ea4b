using System.Numerics;

namespace Client.Scenes;

/// <summary>Keeps turning, in degrees a second of game time.</summary>
[TemplateComponent]
public sealed class RAF_SFX_AutoRotate : Behaviour, IUpdate
{
    public enum AxisMode { LOCAL, WORLD }

    [Field] public AxisMode axisMode;
    [Field] public float x, y, z;

    public void Update()
    {
        var turn = Angles.FromEuler(new Vector3(x, y, z) * (float)Time.Delta);
        if (axisMode == AxisMode.LOCAL)
            Transform.LocalRotation = Quaternion.Normalize(Transform.LocalRotation * turn);
        else
            Transform.Rotation = turn * Transform.Rotation;
    }
}

/// <summary>Hangs parts of an effect on children of a figure, such as its hand, for as long as the effect is seen.</summary>
[TemplateComponent]
public sealed class RAF_SFX_BindTransform : Behaviour
{
    Transform? _actor;

    [Field] public List<SfxBind> sfxBindList = [];

    /// <summary>The figure is the effect's parent; else the one that it was last told.</summary>
    [Field] public bool autoBind = true;

    /// <summary>The parts are unseen until they hang there.</summary>
    [Field] public bool activeAfterBind;

    IEnumerable<(Transform Part, string Path)> Parts =>
        from bind in sfxBindList where bind.sfxGo?.Object.Exists() == true select (bind.sfxGo!, bind.bindTargetPath);

    public void bindSFX(Transform? actor)
    {
        if (!actor.Exists())
            return;
        _actor = actor;
        foreach (var (part, path) in Parts)
        {
            part.PutOn(path == "" ? actor : actor.Object.Find(path)?.Transform);
            part.Object.Active |= activeAfterBind;
        }
    }

    protected override void OnEnable()
    {
        if (autoBind && activeAfterBind)
            foreach (var (part, _) in Parts)
                part.Object.Active = false;
        bindSFX(autoBind ? Transform.Parent : _actor);
    }

    protected override void OnDisable()
    {
        foreach (var (part, _) in Parts)
            if (IsDestroyed)
                part.Object.Destroy();
            else
                part.PutOn(Transform);
    }

    public sealed class SfxBind
    {
        public Transform? sfxGo;
        public string bindTargetPath = "";
    }
}

/// <summary>Lets particles rise from a figure, and hangs parts on given places.</summary>
[TemplateComponent]
public sealed class RAF_SFX_CardRainEffect : Behaviour
{
    [Field] public List<Particles> particleList = [];
    [Field] public Figure? particleEmitterSkinMesh;
    [Field] public List<SfxBind> sfxBindList = [];

    protected override void OnStart()
    {
        foreach (var particles in particleList)
        {
            particles.Shape = EmitShape.Mesh;
            particles.ShapeMesh = particleEmitterSkinMesh?.Mesh;
        }
    }

    protected override void OnEnable() => sfxBindList.ForEach(static bind => bind.sfxGo?.PutOn(bind.bindTarget ?? bind.sfxGo.Parent));

    public sealed class SfxBind
    {
        public Transform? sfxGo, bindTarget;
    }
}

/// <summary>Plays under an object the effects that its clips name by index.</summary>
[TemplateComponent]
public sealed class RAF_SFX_OnPlayEffect : Behaviour
{
    /// <summary>Its own object, unless given.</summary>
    [Field] public Transform? targetGO;

    /// <summary>Hangs the effect's parts on the children of that.</summary>
    [Field] public bool bind;

    [Callable]
    public void OnPlayEffect(string sfxID) =>
        UISfxMgr.instance.playUISfx(new GSfxIndex(sfxID, nameof(OnPlayEffect)), targetGO ??= Transform, effect =>
        {
            if (bind)
                effect?.sfxMono?.Object.Get<RAF_SFX_BindTransform>()?.bindSFX(targetGO);
        });
}

static class Placing
{
    /// <summary>Right on the parent: not moved, turned or scaled.</summary>
    public static void PutOn(this Transform part, Transform? parent)
    {
        part.SetParent(parent, keepWorld: false);
        part.LocalPosition = Vector3.Zero;
        part.LocalRotation = Quaternion.Identity;
        part.LocalScale = Vector3.One;
        // The middle of a node, wherever its layout has put the pivot.
        (part as UIRect)?.AnchoredPosition = Vector2.Zero;
    }
}
