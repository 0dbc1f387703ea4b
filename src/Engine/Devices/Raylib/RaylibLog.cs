using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>Brings the graphics library's own messages into the log.</summary>
static unsafe class RaylibLog
{
    static readonly string[] s_softwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "Software", "GDI Generic", "Basic Render"];

    /// <summary>What tells of an OpenGL that is missing, too old, or has no format for a window.</summary>
    static readonly string[] s_lacks = ["GLFW: Error: 65542", "GLFW: Error: 65543", "GLFW: Error: 65545"];

    /// <summary>Called, while it is set, where the system has no OpenGL for a window.</summary>
    public static Action? LackingOpenGL { get; set; }

    /// <summary>The processor draws, for want of a graphics card.</summary>
    public static bool IsSoftwareDrawn { get; private set; }

    public static void Attach() => Raylib.SetTraceLogCallback(&Write);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Write(int level, sbyte* text, sbyte* arguments)
    {
        // An exception must not reach foreign code.
        try
        {
            var message = Logging.GetLogMessage((IntPtr)text, (IntPtr)arguments);
            var line = "window: " + message;
            if (message.Contains("Renderer:", StringComparison.Ordinal))
                IsSoftwareDrawn = Array.Exists(s_softwareRenderers, name => message.Contains(name, StringComparison.OrdinalIgnoreCase));
            // A machine without a sound card is no reason to worry.
            switch (message.StartsWith("AUDIO:", StringComparison.Ordinal) ? TraceLogLevel.Debug : (TraceLogLevel)level)
            {
                case TraceLogLevel.Error or TraceLogLevel.Fatal: Log.Error(line); break;
                case TraceLogLevel.Warning: Log.Warning(line); break;
                default: Log.Debug(line); break;
            }
            if (LackingOpenGL != null && Array.Exists(s_lacks, message.StartsWith))
                LackingOpenGL();
        }
        catch (Exception)
        {
        }
    }
}
