using System.Numerics;

namespace Client.Scenes;

/// <summary>Stands in for the building that is its parent, be that a picture or a mesh, and lets it shine and sparkle.</summary>
[TemplateComponent]
public sealed class RAF_SFX_PlayBuildEffect : Behaviour
{
    Renderer? _building, _double;

    [Field] public Color emissionColor = Color.White;
    [Field] public bool hideParent = true;
    [Field] public List<Particles> particlesList = [];

    /// <summary>How much of that colour is seen; for the clip of the state "Play".</summary>
    [Field]
    public float strength
    {
        get;
        set
        {
            field = value;
            _double?.Flash = emissionColor.WithAlpha(emissionColor.A * value);
        }
    } = 1;

    public void PlayBuildEffect()
    {
        _double?.Enabled = false;
        _double = _building switch { Billboard picture => Copy(picture), Model model => Copy(model), _ => null };
        if (_double != null)
        {
            (_double.Tint, _double.Dye, _double.SecondDye, _double.Enabled) = (_building!.Tint, _building.Dye, _building.SecondDye, true);
            _double.Flash = emissionColor.WithAlpha(emissionColor.A * strength);
            _building.Enabled = !hideParent;
        }
        Object.Get<Animator>()?.Play("Play");
    }

    [Callable]
    public void BuildEffectOver()
    {
        _double?.Enabled = false;
        _building?.Enabled = true;
    }

    protected override void OnEnable()
    {
        _building = Object.Parent?.Get<Billboard>() ?? (Renderer?)Object.Parent?.Get<Model>();
        PlayBuildEffect();
    }

    /// <summary>An effect that is cut short must not take the building with it.</summary>
    protected override void OnDisable() => BuildEffectOver();

    Billboard Copy(Billboard from)
    {
        var own = Object.AddMissingComponent<Billboard>();
        (own.Sprite, own.Height, own.Pivot) = (from.Sprite, from.Height, from.Pivot);
        (own.FacesCamera, own.FlipX, own.FlipY) = (from.FacesCamera, from.FlipX, from.FlipY);
        foreach (var particles in particlesList)
            (particles.Shape, particles.ShapeSprite, particles.ShapeSize) = (EmitShape.Sprite, from.Sprite, new Vector3(from.Height));
        return own;
    }

    Model Copy(Model from)
    {
        var own = Object.AddMissingComponent<Model>();
        (own.Mesh, own.Texture, own.IsSeeThrough) = (from.Mesh, from.Texture, from.IsSeeThrough);
        foreach (var particles in particlesList)
            (particles.Shape, particles.ShapeMesh, particles.ShapeSize) = (EmitShape.Mesh, from.Mesh, Vector3.One);
        return own;
    }
}
