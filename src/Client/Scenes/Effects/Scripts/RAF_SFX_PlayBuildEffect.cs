/*
 * Puts a copy of the parent's Billboard or Model on its own object and, if hideParent is set,
 * hides the parent's renderer meanwhile. OnEnable looks up the building and calls PlayBuildEffect,
 * which makes the copy, gives its shape to the particles and starts the animator. BuildEffectOver,
 * which OnDisable also calls, hides the copy and shows the building again. The fields _building
 * and _double carry the state between these calls.
 */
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
            // Kept even while there is no copy; PlayBuildEffect applies it to the next one.
            field = value;
            _double?.Flash = emissionColor.WithAlpha(emissionColor.A * value);
        }
    } = 1;

    public void PlayBuildEffect()
    {
        // The copy of the last play stays on this object as a component and may be of the other
        // kind, so it is hidden first.
        _double?.Enabled = false;
        _double = _building switch { Billboard picture => Copy(picture), Model model => Copy(model), _ => null };
        if (_double != null)
        {
            _double.Tint = _building!.Tint;
            _double.Dye = _building.Dye;
            _double.SecondDye = _building.SecondDye;
            _double.Enabled = true;
            // Both factors count: a colour with alpha 0.8 at strength 0.5 flashes with 0.4.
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
        // The Billboard wins if the parent has both.
        _building = Object.Parent?.Get<Billboard>() ?? (Renderer?)Object.Parent?.Get<Model>();
        PlayBuildEffect();
    }

    /// <summary>An effect that is cut short must not take the building with it.</summary>
    protected override void OnDisable() => BuildEffectOver();

    Billboard Copy(Billboard from)
    {
        var own = Object.AddMissingComponent<Billboard>();
        own.Sprite = from.Sprite;
        own.Height = from.Height;
        own.Pivot = from.Pivot;
        own.FacesCamera = from.FacesCamera;
        own.FlipX = from.FlipX;
        own.FlipY = from.FlipY;
        foreach (var particles in particlesList)
        {
            particles.Shape = EmitShape.Sprite;
            particles.ShapeSprite = from.Sprite;
            particles.ShapeSize = new Vector3(from.Height);
        }
        return own;
    }

    Model Copy(Model from)
    {
        var own = Object.AddMissingComponent<Model>();
        own.Mesh = from.Mesh;
        own.Texture = from.Texture;
        own.IsSeeThrough = from.IsSeeThrough;
        foreach (var particles in particlesList)
        {
            particles.Shape = EmitShape.Mesh;
            particles.ShapeMesh = from.Mesh;
            // Replaces the height that an earlier picture may have set here.
            particles.ShapeSize = Vector3.One;
        }
        return own;
    }
}
