namespace Protocol;

/// <summary>By what published code is known.</summary>
public static class PackageWords
{
    /// <summary>The class with which a module begins.</summary>
    public const string ModuleEntry = "QX.Hotfix.HotfixMain";

    /// <summary>The attribute on the methods of a patch.</summary>
    public const string PatchMark = "PatchesAttribute";
}
