using System.Numerics;

namespace Engine;

/// <summary>The machine: its window, input, graphics and sound. All calls come from the main thread.</summary>
public interface IDevice : IDisposable
{
    /// <summary>False where nothing is drawn and time is virtual.</summary>
    bool HasScreen { get; }

    /// <summary>Size of the picture in pixels.</summary>
    Vector2 ScreenSize { get; }

    /// <summary>Pixels per inch.</summary>
    float Dpi { get; }

    string Clipboard { get; set; }

    IGraphics Graphics { get; }

    /// <summary>
    /// Shows the finished picture, waits until the next one is due, and takes in what the player did meanwhile; false
    /// when the window was closed.
    /// </summary>
    bool Poll(Input input);

    void Resize(int width, int height);

    /// <summary>Ends the frame's picture; it can be photographed until the next <see cref="Poll"/>.</summary>
    void Present();

    /// <summary>The last finished picture as PNG; empty where nothing is drawn.</summary>
    byte[] Screenshot();
}
