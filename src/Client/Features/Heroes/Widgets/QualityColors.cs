namespace Client.Features.Heroes;

static class QualityColors
{
    /// <summary>The colour of the quality's letters; white without a row.</summary>
    public static Color Ink(this QualityRefObj? quality) => quality?.font_color.ToColor() ?? Color.White;
}
