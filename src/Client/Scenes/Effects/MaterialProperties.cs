using System.Numerics;

namespace Client.Scenes;

/// <summary>
/// What the properties that templates name mean here. Each is a value of the graphic or renderer itself: a material of its
/// own would take it out of its batch.
/// </summary>
public static class MaterialProperties
{
    public const string MainColor = "_Color", TintColor = "_TintColor", EmissionColor = "_EmissionColor", MainTexture = "_MainTex";

    /// <summary>Null if it has no colour of that name.</summary>
    public static Color? GetColor(this Behaviour? owner, string name) => (owner, name) switch
    {
        (Graphic graphic, MainColor or TintColor) => graphic.Color,
        (Renderer renderer, MainColor or TintColor) => renderer.Tint,
        (Renderer renderer, EmissionColor) => renderer.Flash,
        _ => null,
    };

    public static void SetColor(this Behaviour? owner, string name, Color color)
    {
        if (owner is Graphic graphic && name is MainColor or TintColor)
            graphic.Color = color;
        else if (owner is Renderer tinted && name is MainColor or TintColor)
            tinted.Tint = color;
        else if (owner is Renderer shining && name is EmissionColor)
            shining.Flash = color;
    }

    /// <summary>Whether the name means a picture that can slide and repeat.</summary>
    public static bool HasTexture(this Graphic? graphic, string name) => graphic is Image or RawImage && name == MainTexture;

    /// <summary>Makes its picture larger around a point, given in parts of the graphic.</summary>
    public static void Zoom(this Graphic graphic, Vector2 centre, Vector2 scale)
    {
        graphic.TextureScale = Vector2.One / Vector2.Max(scale, new Vector2(0.001f));
        graphic.TextureOffset = centre * (Vector2.One - graphic.TextureScale);
    }

    /// <summary>On the canvas a renderer is sorted by a <see cref="Canvas"/> of its own, which counts from those around it.</summary>
    public static void SetOrder(this Renderer renderer, int order)
    {
        renderer.SortingOrder = order;
        if (renderer.Transform is UIRect)
            renderer.Object.AddMissingComponent<Canvas>().SortingOrder = order - CanvasOrderAt(renderer.Object.Parent);
    }

    /// <summary>The order that a node gets from its canvases.</summary>
    public static int CanvasOrderAt(SceneObject? node) => node?.GetInParents<Canvas>() is not { } canvas ? 0
        : canvas.SortingOrder + (canvas.SortingLayer == 0 ? CanvasOrderAt(canvas.Object.Parent) : 0);
}
