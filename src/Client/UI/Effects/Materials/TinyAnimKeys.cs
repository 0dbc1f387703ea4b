using System.Numerics;

namespace Client.UI;

/// <summary>The way of one of a graphic's <see cref="MaterialProperties"/> from a start to an end.</summary>
public abstract class ITinyAnimKey(string propertyName)
{
    public string _propertyName = propertyName;

    /// <summary>What is wrong is logged.</summary>
    public bool checkPropertyValid(Graphic? graphic) => Check(graphic, _propertyName, HasProperty(graphic));

    /// <param name="t">From 0 to 1.</param>
    public abstract void setValue(Graphic graphic, float t);

    internal static bool Check(Graphic? graphic, string name, bool hasProperty)
    {
        if (hasProperty)
            return true;
        if (name == "")
            Log.Error("Property 名字为空 需要检查");
        else
            Log.Error(graphic == null ? "material 为空" : $"材质{graphic.Object.Name}不存在 Property:{name}");
        return false;
    }

    protected virtual bool HasProperty(Graphic? graphic) => graphic.HasTexture(_propertyName);
}

public sealed class TinyAnim_Color() : ITinyAnimKey(MaterialProperties.MainColor)
{
    public Color startColor = Color.White, endColor = Color.White;

    public override void setValue(Graphic graphic, float t) => graphic.SetColor(_propertyName, Color.Lerp(startColor, endColor, t));

    protected override bool HasProperty(Graphic? graphic) => graphic.GetColor(_propertyName) != null;
}

/// <summary>Slides the picture; 1 is its whole size.</summary>
public sealed class TinyAnim_Position() : ITinyAnimKey(MaterialProperties.MainTexture)
{
    public Vector3 startPosition, endPosition;

    public override void setValue(Graphic graphic, float t) =>
        graphic.TextureOffset = Vector3.Lerp(startPosition, endPosition, t).AsVector2();
}

/// <summary>Makes the picture larger within its graphic.</summary>
public sealed class TinyAnim_Scale() : ITinyAnimKey(MaterialProperties.MainTexture)
{
    Vector2 _centre = new(0.5f);

    public Vector2 startPosition, endPosition;

    /// <param name="centre">The point that stays, in parts of the graphic.</param>
    public void setCenterPos(Vector2 centre) => _centre = centre;

    public override void setValue(Graphic graphic, float t) => graphic.Zoom(_centre, Vector2.Lerp(startPosition, endPosition, t));
}
