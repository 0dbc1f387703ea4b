namespace Samples;

public static class VersionPatch
{
    /// <summary>The login screen says "Patched" where it named the platform.</summary>
    [Patches(typeof(QXMainCameraMono), "get_" + nameof(QXMainCameraMono.curPlatName))]
    public static bool PlatformName(ref string __result)
    {
        __result = "Patched";
        return false;
    }
}
