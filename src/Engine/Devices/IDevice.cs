using System.Net.NetworkInformation;
using System.Numerics;

namespace Engine;

/// <summary>How the machine reaches other ones.</summary>
public enum Reachability { None = 0, CarrierData = 1, LocalArea = 2 }

/// <summary>The machine: its window, input, graphics and sound. All calls come from the main thread.</summary>
public interface IDevice : IDisposable
{
    /// <summary>False where nothing is drawn.</summary>
    bool HasScreen { get; }

    /// <summary>Time passes by itself. Otherwise it is virtual, and passes by frames only.</summary>
    bool IsTimed => HasScreen;

    /// <summary>Size of the picture in pixels.</summary>
    Vector2 ScreenSize { get; }

    /// <summary>Pixels per inch.</summary>
    float Dpi { get; }

    string Clipboard { get; set; }

    /// <summary>Whether the player's keys go to the window.</summary>
    bool IsFocused { get; }

    /// <summary>Whether the window is put away, so that nothing of it is seen.</summary>
    bool IsMinimized { get; }

    /// <summary>Whether the picture fills the whole screen, without a window around it.</summary>
    bool IsFullScreen => false;

    /// <summary>How fast the processor can be; 0 if the machine doesn't tell.</summary>
    int ProcessorMHz => Processor.MHz;

    /// <summary>Megabytes of memory.</summary>
    int MemoryMB => (int)Math.Min(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20, int.MaxValue);

    /// <summary>Bytes that can still be stored in the data folder.</summary>
    long FreeStorage => new DriveInfo(Folders.Data).AvailableFreeSpace;

    /// <summary>The machine is about to run out of memory.</summary>
    bool IsMemoryShort =>
        GC.GetGCMemoryInfo() is { HighMemoryLoadThresholdBytes: > 0 } memory
        && memory.MemoryLoadBytes >= memory.HighMemoryLoadThresholdBytes;

    Reachability Network => NetworkInterface.GetIsNetworkAvailable() ? Reachability.LocalArea : Reachability.None;

    IGraphics Graphics { get; }
    IGraphics3D Graphics3D { get; }

    /// <summary>Null where nothing is heard.</summary>
    IAudioOutput? Sound => null;

    /// <summary>
    /// Takes in what the player did since the last call; false when the window was closed. Several calls a frame miss
    /// no short tap.
    /// </summary>
    bool Poll(Input input);

    void Resize(int width, int height);

    /// <summary>Shows what was drawn.</summary>
    /// <param name="keep">Shows it at the next <see cref="Poll"/> only: until then it can be photographed.</param>
    void Present(bool keep = false);

    /// <summary>The kept picture as PNG; empty where nothing is drawn.</summary>
    byte[] Screenshot();
}
