using System.Numerics;

namespace Client.Core;

public static class QuaternionExtension
{
    /// <summary>A rotation that was never set; not the one that turns nothing.</summary>
    public static bool IsZero(this Quaternion rotation) => rotation == default;
}
