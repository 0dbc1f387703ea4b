/*
 * Carries values that a clip sets on small components over to the properties of one graphic. A
 * UIMatAnimController has each value check itself against the graphic in init, at creation, and
 * then calls setValue on those that are left in every Update. Each value remembers what it last
 * handed on, so the graphic is touched only after a change. Alpha and colour aim at the same
 * property by default, so if both change in one frame, the later one in the list wins.
 */
using System.Numerics;

namespace Client.UI;

/// <summary>
/// Base of the values that a clip sets and a <see cref="UIMatAnimController"/> hands on to a graphic when they have changed.
/// </summary>
public abstract class IUIMatAnimBase(string propertyName) : Behaviour
{
    [Field] public string _propertyName = propertyName;

    /// <summary>False if the graphic has no such property.</summary>
    public abstract bool init(Graphic graphic);

    public abstract void setValue(Graphic graphic);

    /// <summary>
    /// Remembers the value as it compares, so a change is reported once. The comparison is exact:
    /// _alpha starts at 1 and _written at 0, hence the first Update writes, and the next one
    /// doesn't unless the clip has moved it.
    /// </summary>
    protected static bool hasChange<T>(ref T written, T value) where T : IEquatable<T>
    {
        var isChanged = !written.Equals(value);
        written = value;
        return isChanged;
    }
}

[TemplateComponent]
public sealed class UIMatAnimAlpha() : IUIMatAnimBase(MaterialProperties.MainColor)
{
    /// <summary>
    /// The colour found at init. Its red, green and blue go out again with each new alpha, so a
    /// colour that something else sets later is replaced at the next change of _alpha.
    /// </summary>
    Color? _own;
    float _written;

    [Field] public float _alpha { get; set; } = 1;

    public override bool init(Graphic graphic)
    {
        _own = graphic.GetColor(_propertyName);
        return _own != null;
    }

    public override void setValue(Graphic graphic)
    {
        if (hasChange(ref _written, _alpha) && _own is { } own)
            graphic.SetColor(_propertyName, own.WithAlpha(_alpha));
    }
}

[TemplateComponent]
public sealed class UIMatAnimColor() : IUIMatAnimBase(MaterialProperties.MainColor)
{
    Color _written;

    [Field] public Color _color { get; set; } = Color.White;

    public override bool init(Graphic graphic) => graphic.GetColor(_propertyName) != null;

    public override void setValue(Graphic graphic)
    {
        if (hasChange(ref _written, _color))
            graphic.SetColor(_propertyName, _color);
    }
}

[TemplateComponent]
public sealed class UIMatAnimUVOffset() : IUIMatAnimBase(MaterialProperties.MainTexture)
{
    Vector2 _written;

    [Field] public Vector2 _UVOffset { get; set; }

    public override bool init(Graphic graphic) => graphic.HasTexture(_propertyName);

    public override void setValue(Graphic graphic)
    {
        if (hasChange(ref _written, _UVOffset))
            graphic.TextureOffset = _UVOffset;
    }
}

[TemplateComponent]
public sealed class UIMatAnimUVScale() : IUIMatAnimBase(MaterialProperties.MainTexture)
{
    Vector2 _written;

    [Field] public Vector2 _UVScale { get; set; }

    public override bool init(Graphic graphic) => graphic.HasTexture(_propertyName);

    public override void setValue(Graphic graphic)
    {
        if (hasChange(ref _written, _UVScale))
            graphic.TextureScale = _UVScale;
    }
}

/// <summary>Hands such values on, in their order. Those that the graphic has no use for leave the list without a word.</summary>
[TemplateComponent]
public class UIMatAnimController : Behaviour, IUpdate
{
    [Field] public Graphic? _renerer;
    [Field] public List<IUIMatAnimBase> _animList = [];

    /// <summary>
    /// After the clips, so that what they set is handed on in the same frame.
    /// </summary>
    public override int Order => FrameOrder.Animation + 1;

    /// <summary>
    /// Without a graphic nothing is checked and all values stay. If _renerer is given later, this
    /// must run again, or UIMatAnimAlpha has no colour to build on and writes nothing.
    /// </summary>
    public virtual void init() => _animList.RemoveAll(value => _renerer != null && !value.init(_renerer));

    public void Update()
    {
        if (_renerer.Exists())
            foreach (var value in _animList)
                value.setValue(_renerer);
    }

    protected override void OnCreate() => init();
}

/// <summary>The same, with a material for the graphic.</summary>
[TemplateComponent]
public sealed class UIMatAnimControllerV2 : UIMatAnimController
{
    [Field] public Material? _material;

    public override void init()
    {
        // Comes first because it thins out the list: a graphic that none of the values fits keeps
        // the material it has.
        base.init();
        if (_animList.Count > 0)
            _renerer?.Material = _material;
    }
}
