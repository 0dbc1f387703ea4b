using System.Reflection;
using HarmonyLib;

namespace Client.Remote;

/// <summary>Replaces methods of the client while it runs.</summary>
public static class MethodPatches
{
    /// <summary>A method with at most so many bytes of code may have been compiled into its callers.</summary>
    const int InlinedSize = 128;

    /// <summary>
    /// The runtime swaps the code of much-called methods for faster code, on another thread. A change made in just that moment
    /// is lost, and so is made again after it.
    /// </summary>
    const int SwapMs = 50;

    /// <summary>How far that is followed from caller to caller.</summary>
    const int InlinedDepth = 3;

    const BindingFlags Own =
        BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    static readonly Assembly s_client = typeof(MethodPatches).Assembly;

    /// <summary>What checks patches, and what sees the player's secrets.</summary>
    static readonly string[] s_closedSpaces = ["Client.Remote", "Client.Platform", "Client.Net", "Client.Login"];
    static readonly Type[] s_closedTypes =
    [
        typeof(_AKVBasicSettingInfo),
        typeof(SettingAsset),
        typeof(CredentialStore),
        typeof(DesktopKeyring),
        typeof(WindowsCredentials),
        typeof(MacKeychain),
        typeof(ZRAccountMgr),
        typeof(QXGame),
    ];

    /// <summary>Installs all that these types mark with <see cref="PatchesAttribute"/>, or throws and leaves none.</summary>
    public static void Install(params Type[] types)
    {
        var patches = (from method in types.SelectMany(static type => type.GetMethods(Own))
                       let mark = method.GetCustomAttribute<PatchesAttribute>()
                       where mark != null
                       select (Target: Find(mark), Replacement: method)).ToList();
        var targets = patches.ConvertAll(static patch => patch.Target);
        MethodBase[] changed = [.. targets, .. Inliners(targets)];
        var harmony = new Harmony(Guid.NewGuid().ToString());
        try
        {
            foreach (var (target, replacement) in patches)
                harmony.Patch(target, prefix: new HarmonyMethod(replacement));
            CompileAnew();
        }
        catch
        {
            Remove();
            throw;
        }
        Statics.Register(Remove);

        void Remove()
        {
            // By their owner: each load of a patch brings its methods anew, and to find one among them may find another's.
            targets.ForEach(target => harmony.Unpatch(target, HarmonyPatchType.Prefix, harmony.Id));
            CompileAnew();
        }

        // Patched with nothing, a method is compiled anew, and now calls what it had taken in.
        void CompileAnew()
        {
            Array.ForEach(changed, Patch);
            Thread.Sleep(SwapMs);
            Array.ForEach(changed, Patch);
        }

        void Patch(MethodBase method) => harmony.Patch(method);
    }

    static MethodBase Find(PatchesAttribute mark)
    {
        var method = AccessTools.DeclaredMethod(mark.Type, mark.Method, mark.Parameters.Length == 0 ? null : mark.Parameters)
            ?? throw new MissingMethodException(mark.Type.FullName, mark.Method);
        return IsOpen(mark.Type) ? method : throw new InvalidDataException($"{mark.Type.Name} may not be patched");
    }

    static bool IsOpen(Type type) =>
        type.Assembly == s_client
        && !IsClosed(type.Namespace)
        && !Array.Exists(s_closedTypes, type.IsAssignableTo)
        && (type.DeclaringType == null || IsOpen(type.DeclaringType));

    /// <summary>Whether the namespace is closed, or lies inside a closed one.</summary>
    static bool IsClosed(string? space) =>
        Array.Exists(s_closedSpaces, closed => $"{space}.".StartsWith($"{closed}.", StringComparison.Ordinal));

    /// <summary>
    /// The methods into which the called ones may have been compiled. Those of closed types too: compiling them anew changes
    /// nothing in them.
    /// </summary>
    static HashSet<MethodBase> Inliners(List<MethodBase> called)
    {
        var all = (from type in s_client.GetTypes()
                   where !type.ContainsGenericParameters
                   from method in type.GetMethods(Own)
                   where !method.ContainsGenericParameters
                   select (Method: (MethodBase)method, Code: CodeOf(method))).ToList();
        var found = new HashSet<MethodBase>();
        for (var depth = 0; depth < InlinedDepth; depth++)
        {
            var tokens = called
                .FindAll(static method => CodeOf(method).Length <= InlinedSize)
                .ConvertAll(static method => BitConverter.GetBytes(method.MetadataToken));
            called =
            [
                .. all.Where(one => tokens.Exists(token => one.Code.AsSpan().IndexOf(token) >= 0))
                    .Select(static one => one.Method)
                    .Where(found.Add),
            ];
        }
        return found;
    }

    static byte[] CodeOf(MethodBase method) => method.GetMethodBody()?.GetILAsByteArray() ?? [];
}
