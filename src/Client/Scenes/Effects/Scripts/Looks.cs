/*
 * Two components that change how an object looks while it is active. The first copies the picture
 * of its parent into its own component of the same kind, and empties that in OnDisable. The second
 * sets colours on the listed objects and notes the former colour of named material properties on a
 * stack, from which OnDisable can restore them. Both start anew at each OnEnable, so an effect
 * that is used again takes up the present parent and colours.
 */
namespace Client.Scenes;

/// <summary>Shows the picture of its parent for as long as it is seen.</summary>
[TemplateComponent]
public sealed class RAF_SFX_AutoGetMainTexFormParent : Behaviour
{
    public enum ParentType { Renderer, Image, Sprite }

    [Field] public ParentType type;

    /// <summary>It also lies right over that.</summary>
    [Field] public bool followParentSize;

    protected override void OnEnable()
    {
        // Copy stands before the flag, because && would otherwise skip the copying whenever
        // followParentSize is off.
        if (Object.Parent is { } parent && Copy(parent) && followParentSize)
            Transform.PutOn(parent.Transform);
    }

    protected override void OnDisable()
    {
        // Emptied here, since Copy leaves the old picture in place when the next parent has none
        // of this kind.
        if (type == ParentType.Renderer)
            Object.Get<Model>()?.Texture = null;
        else if (type == ParentType.Image)
            Object.Get<Image>()?.Sprite = null;
        else
            Object.Get<Billboard>()?.Sprite = null;
    }

    /// <summary>
    /// Changes nothing and returns false unless both the parent and this object have the component
    /// that type asks for.
    /// </summary>
    bool Copy(SceneObject parent)
    {
        switch (type)
        {
            case ParentType.Renderer when (parent.Get<Model>(), Object.Get<Model>()) is ({ } from, { } to):
                to.Texture = from.Texture;
                return true;
            case ParentType.Image when (parent.Get<Image>(), Object.Get<Image>()) is ({ } from, { } to):
                to.Sprite = from.Sprite;
                if (followParentSize)
                    Rect.SetSize(from.Rect.Size);
                return true;
            case ParentType.Sprite when (parent.Get<Billboard>(), Object.Get<Billboard>()) is ({ } from, { } to):
                to.Sprite = from.Sprite;
                if (followParentSize)
                {
                    to.Height = from.Height;
                    to.Pivot = from.Pivot;
                }
                return true;
            default:
                return false;
        }
    }
}

/// <summary>Colours objects when it comes into sight.</summary>
[TemplateComponent]
public sealed class RAF_SFX_ReTintColor : Behaviour
{
    /// <summary>Image and Sprite keep their colour; the others name a property, and may get back what that was.</summary>
    public enum ObjType { Renderer, Image, Sprite, ImageMaterial, SpriteMaterial }

    /// <summary>
    /// Last in, first out: if two entries tint one property from white to red to blue, white and
    /// red are pushed, and popping sets red, then white.
    /// </summary>
    readonly Stack<(Behaviour Owner, string Property, Color Color)> _before = new();

    [Field] public List<TintObject> tintObjects = [];

    /// <summary>Properties return to what they were when it goes out of sight.</summary>
    [Field] public bool OnlyRuntime = true;

    protected override void OnEnable()
    {
        // With OnlyRuntime off nothing was popped, so the colours noted last time are still here.
        _before.Clear();
        foreach (var tint in tintObjects)
        {
            Behaviour? owner = tint.Type switch
            {
                ObjType.Image or ObjType.ImageMaterial => tint.Object?.Get<Image>(),
                ObjType.Renderer => tint.Object?.Get<Renderer>(),
                _ => tint.Object?.Get<Billboard>()
            };
            var isKept = tint.Type is ObjType.Image or ObjType.Sprite;
            if (!isKept && owner.GetColor(tint.TintProperty) is { } color)
                _before.Push((owner!, tint.TintProperty, color));
            owner.SetColor(isKept ? MaterialProperties.MainColor : tint.TintProperty, tint.Color);
        }
    }

    protected override void OnDisable()
    {
        while (OnlyRuntime && _before.TryPop(out var was))
            was.Owner.SetColor(was.Property, was.Color);
    }

    public sealed class TintObject
    {
        public SceneObject? Object;
        public ObjType Type;
        public string TintProperty = MaterialProperties.MainColor;
        public Color Color = Color.White;
    }
}
