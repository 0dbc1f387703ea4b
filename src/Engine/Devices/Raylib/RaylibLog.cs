using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>Brings the graphics library's own messages into the log.</summary>
static unsafe class RaylibLog
{
    public static void Attach() => Raylib.SetTraceLogCallback(&Write);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Write(int level, sbyte* text, sbyte* arguments)
    {
        // An exception must not reach foreign code.
        try
        {
            var message = Logging.GetLogMessage((IntPtr)text, (IntPtr)arguments);
            var line = "window: " + message;
            // A machine without a sound card is no reason to worry.
            switch (message.StartsWith("AUDIO:", StringComparison.Ordinal) ? TraceLogLevel.Debug : (TraceLogLevel)level)
            {
                case TraceLogLevel.Error or TraceLogLevel.Fatal: Log.Error(line); break;
                case TraceLogLevel.Warning: Log.Warning(line); break;
                default: Log.Debug(line); break;
            }
        }
        catch (Exception)
        {
        }
    }
}
