using Raylib_cs;

namespace Bench;

/// <summary>What the game's start is measured by: the same library opens a window of the same size, and no more.</summary>
static class EmptyWindow
{
    public static void Open()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitWindow(540, 960, "empty");
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Color.Black);
        Raylib.EndDrawing();
        Console.WriteLine("open");
        Raylib.CloseWindow();
    }
}
