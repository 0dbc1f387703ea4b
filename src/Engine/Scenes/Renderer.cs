using System.Numerics;

namespace Engine;

/// <summary>Something that cameras see. Its colours are its own, also where it shares everything else with others.</summary>
public abstract class Renderer : Behaviour
{
    [Field] public Color Tint { get; set; } = Color.White;

    /// <summary>Laid over everything; its alpha tells how much.</summary>
    [Field] public Color Flash { get; set; } = Color.Clear;

    /// <summary>Another colour for the parts that can have one, such as cloth and roofs; clear for their own.</summary>
    [Field] public Color Dye { get; set; } = Color.Clear;
    [Field] public Color SecondDye { get; set; } = Color.Clear;

    /// <summary>Among things that can be seen through: higher ones are drawn over lower ones.</summary>
    [Field] public int SortingOrder { get; set; }

    [Field] public bool CastsShadow { get; set; } = true;

    /// <summary>How far the picture of a model or ribbon has slid, in pictures. A ribbon runs along y.</summary>
    [Field] public Vector2 TextureOffset { get; set; }

    /// <summary>How often that picture repeats along y.</summary>
    [Field] public float TextureRepeats { get; set; } = 1;

    /// <summary>Told each time that a camera is about to draw it.</summary>
    public Action? WillDraw { get; set; }

    /// <summary>Drawn after the solid things, from the farthest to the nearest.</summary>
    public virtual bool IsClear => Tint.A < 1;

    /// <summary>What it covers of the world.</summary>
    public abstract Bounds Area { get; }

    public abstract void Draw(SpaceList list);

    internal bool IsSeen(in CameraView view)
    {
        if ((view.Mask >> Object.Layer & 1) == 0
            || Tint.A <= 0
            || view.IsShadow && (!CastsShadow || IsClear)
            || !Scene.IsShownAt(Transform))
            return false;
        try
        {
            return view.Sees(Area);
        }
        catch (Exception fault)
        {
            // Without a place it can't be drawn, but everything else can.
            Log.Error($"area of {Object.Path}", fault);
            return false;
        }
    }

    protected override void OnEnable() => Space.Current.Renderers.Add(this);
    protected override void OnDisable() => Space.Current.Renderers.Remove(this);

    protected MeshInstance Instance(in Matrix4x4 place) => MeshInstance.At(place) with
    {
        Dye = Dye.Packed, SecondDye = SecondDye.Packed, Tint = Tint.Packed, Flash = Flash.Packed,
    };
}
