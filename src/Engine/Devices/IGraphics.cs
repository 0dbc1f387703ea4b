namespace Engine;

/// <summary>What the drawing code needs of a graphics library. Handles are plain numbers, 0 is none.</summary>
public interface IGraphics
{
    /// <param name="rgba">
    /// Rows from the top, 4 bytes a pixel, colours multiplied by their opacity; empty for all clear. Behind a smooth picture
    /// stand its <see cref="Mips"/>.
    /// </param>
    int MakeTexture(int width, int height, ReadOnlySpan<byte> rgba, bool smooth = true);

    /// <summary>Draws into one that was made clear.</summary>
    void UpdateTexture(int texture, int x, int y, int width, int height, ReadOnlySpan<byte> rgba);

    /// <summary>A texture that can be drawn into.</summary>
    int MakeTarget(int width, int height);

    /// <summary>Frees a texture or target.</summary>
    void Free(int texture);

    /// <summary>Draws into a target, or onto the screen for 0.</summary>
    void Draw(DrawList list, int target = 0);

    /// <summary>Compiles all shaders now, so that none holds up the frame that first needs it.</summary>
    void WarmUp() { }

    /// <summary>Textures and targets that exist, for the debug overlay and for tests.</summary>
    int TextureCount { get; }

    /// <summary>What the last finished frame cost.</summary>
    DrawCounts Counts { get; }
}
