/*
 * Draws the textures of the look pixel by pixel and hands them to a settings behaviour, unless a
 * look is already there. Box makes framed squares for fields and buttons, while ScrollBar makes a
 * bar's picture together with the sizes that describe it. Both go through Draw, which turns a
 * function of x and y into a texture. The order of s_states must match the part numbers in
 * ScrollBar, since a state's number is also its place in the picture.
 */
namespace Client.Devtools;

/// <summary>A plain dark look for the developers' interface.</summary>
static class GuiSampleLook
{
    /// <summary>
    /// Page is both the thickness of a bar and the length of its end buttons; Thumb is the length
    /// of the thumb in the picture.
    /// </summary>
    const int Page = 16, Thumb = 32;

    static readonly Color s_edge = new(0.45f, 0.5f, 0.58f);

    // At rest, under the pointer, pressed, without use.
    static readonly Color[] s_states =
    [
        new(0.24f, 0.27f, 0.32f),
        new(0.33f, 0.41f, 0.52f),
        new(0.2f, 0.5f, 0.75f),
        new(0.16f, 0.17f, 0.19f),
    ];

    /// <summary>Its pictures stay, as all windows share them.</summary>
    public static void Give(SceneObject owner)
    {
        // The vertical bar's style stands for the whole look: once it is set, nothing is made
        // again or overwritten.
        if (KVGUIDefaultSetting.instance.defaultVScrollBarStyle != null)
            return;
        // It takes what it is given when it wakes.
        var holder = new SceneObject("gui look", owner) { Active = false };
        var look = holder.Add<KVGUISettingBehaviour>();
        look.defaultTitleBKTexture = Box(s_states[2]);
        look.defaultTextAreaBKTexture = Box(new(0.09f, 0.1f, 0.12f, 0.94f));
        look.defaultTextAreaHoverBKTexture = Box(new(0.14f, 0.16f, 0.2f, 0.94f));
        look.defaultTextAreaFocusBKTexture = Box(new(0.05f, 0.13f, 0.2f, 0.94f));
        look.defaultButtonNormalBKTexture = Box(s_states[0]);
        look.defaultButtonHoverBKTexture = Box(s_states[1]);
        look.defaultButtonDownBKTexture = Box(s_states[2]);
        look.defaultButtonDisableBKTexture = Box(s_states[3]);
        look.defaultVScrollBarStyle = ScrollBar(EKVGUIScrollBarDirection.VERTICAL);
        look.defaultHScrollBarStyle = ScrollBar(EKVGUIScrollBarDirection.HORIZONTAL);
        holder.Active = true;
    }

    /// <summary>
    /// Of the nine pixels only the middle one has the face colour; the four ones equal the width of
    /// the rim around it.
    /// </summary>
    static KVSquaredTextureObj Box(Color face) =>
        new(Draw("gui box", 3, 3, (x, y) => x == 1 && y == 1 ? face : s_edge), 1, 1, 1, 1);

    static KVSOGUIScrollBarStyle ScrollBar(EKVGUIScrollBarDirection direction)
    {
        // The picture measures 2 * 16 + 32 = 64 along the bar and 16 * 4 = 64 across it, one strip
        // for each state.
        var length = 2 * Page + Thumb;
        var thickness = Page * s_states.Length;
        var isVertical = direction == EKVGUIScrollBarDirection.VERTICAL;
        return new()
        {
            scrollBarDirection = direction,
            scrollBarBakTexture = Box(new(0.06f, 0.07f, 0.08f, 0.94f)),
            scrollBarTexture = isVertical
                ? Draw("gui bar", thickness, length, Pixel)
                : Draw("gui bar", length, thickness, (x, y) => Pixel(y, x)),
            scrollBarTexturePageSize = Page,
            topBtnSize = Page,
            dragBtnSize = Thumb,
            bottomBtnSize = Page,
            dragBtnTopSize = 4,
            dragBtnBottomSize = 4,
            normalPartIdx = 0,
            mouseOverPartIdx = 1,
            mouseDownPartIdx = 2,
            disablePartIdx = 3,
        };

        // Works in bar directions, so the horizontal picture needs only x and y swapped.
        Color Pixel(int across, int along)
        {
            var side = across % Page;
            var isThumb = along is >= Page and < Page + Thumb;
            // Counts from the start of the piece, but in the end button from the bar's far end,
            // which mirrors its arrow: along 60 gives at 3. The arrow is two pixels wide at 5 and
            // twelve at 10, so its tip points outwards.
            var (at, size) = isThumb ? (along - Page, Thumb) : (along < Page ? along : length - 1 - along, Page);
            var isEdge = side is 0 or Page - 1 || at == 0 || at == size - 1;
            // A button has an arrow that points to its end of the bar.
            var isArrow = !isThumb && at is >= 5 and <= 10 && MathF.Abs(side - (Page - 1) / 2f) <= at - 4;
            // Whole division picks the state: across 37 lies in strip 2, the pressed one, at side
            // 5.
            return isEdge || isArrow ? s_edge : s_states[across / Page];
        }
    }

    static Texture Draw(string name, int width, int height, Func<int, int, Color> pixel)
    {
        // Four bytes a pixel, row by row: with a width of 3, i = 5 is x 2, y 1.
        var rgba = new byte[4 * width * height];
        for (var i = 0; i < width * height; i++)
        {
            var color = pixel(i % width, i / width);
            // Multiplies the colour by its own alpha, so 0.1 at alpha 0.94 is stored as 0.094;
            // opaque colours stay as they are.
            BitConverter.TryWriteBytes(rgba.AsSpan(4 * i), (color * new Color(color.A, color.A, color.A)).Packed);
        }
        // Smoothing would blur the one-pixel edges when the picture is stretched.
        return Texture.FromPixels(name, width, height, rgba, smooth: false);
    }
}
