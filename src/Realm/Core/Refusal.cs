using System.Diagnostics.CodeAnalysis;

namespace Realm.Core;

/// <summary>
/// Thrown anywhere in a rule, it undoes all that the request has done, and the player gets its answer with the code. The
/// text "#0_S2C_Error_CODE" explains it; a feature keeps its own codes beside its rules, marked [Reason].
/// </summary>
public sealed class Refusal([Reason] int code, string? why = null) : Exception(why ?? $"refused with {code}")
{
    /// <summary>The realm has no rule for the request.</summary>
    [Reason] public const int NoRule = 9001;

    /// <summary>The rule failed.</summary>
    [Reason] public const int Fault = 9002;

    /// <summary>The server is closed, or has no place left.</summary>
    [Reason] public const int Closed = 9003, Full = 9004;

    /// <summary>What no window asks for: an unknown row, a count below 1, a stale level.</summary>
    [Reason] public const int Senseless = 9005;

    /// <summary>The world's file can't be written.</summary>
    [Reason] public const int Unsaved = 9006;

    [Reason] public const int TooLittle = 9010, NameTaken = 9020, NotOwned = 9022, NotYet = 9050, Nobody = 9060;

    public int Code => code;

    /// <summary>Says more than the code. It follows the answer, so that the player reads it last.</summary>
    public _IKVProtocolStructure? Reason { get; init; }

    /// <summary>For an answer that must tell more than the code and what the request said.</summary>
    public _IKVProtocolStructure? Answer { get; init; }

    public static void Unless([DoesNotReturnIf(false)] bool isFine, [Reason] int code = Senseless)
    {
        if (!isFine)
            throw new Refusal(code);
    }
}
