using System.Reflection;
using Realm;

namespace Pack.Checks;

/// <summary>What the realm's code uses, read from its module.</summary>
static class RealmCode
{
    /// <summary>The fields and methods of other assemblies.</summary>
    public static IEnumerable<MemberInfo> Members => From(0x0A000001);

    /// <summary>The generic methods, each with the types that they are called for.</summary>
    public static IEnumerable<MethodInfo> GenericMethods => From(0x2B000001).OfType<MethodInfo>();

    /// <param name="token">Of the first; the module numbers each kind without a gap.</param>
    static IEnumerable<MemberInfo> From(int token)
    {
        for (; ; token++)
        {
            MemberInfo? member;
            try
            {
                member = typeof(LocalRealm).Module.ResolveMember(token);
            }
            catch (ArgumentOutOfRangeException)
            {
                yield break;
            }
            catch (ArgumentException)
            {
                // It hangs on a type that only its user knows.
                continue;
            }
            if (member != null)
                yield return member;
        }
    }
}
