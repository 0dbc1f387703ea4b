namespace Client.Platform.Bridge;

/// <summary>What both sides of the bridge have agreed on.</summary>
public static class GlobalDefine
{
    /// <summary>The host's object that finds services.</summary>
    public const long REF_PRESET = -1;

    public const long REF_DEFAULT = -10000;
    public const string TYPE_ENGINE = "engine", TYPE_NATIVE = "native";
}

/// <summary>Crosses the bridge in the place of an object, which stays on its owner's side.</summary>
public sealed record RefObject(long __ref = GlobalDefine.REF_DEFAULT, string? __type = null)
{
    public static RefObject Engine(long number) => new(number, GlobalDefine.TYPE_ENGINE);
    public static RefObject Native(long number) => new(number, GlobalDefine.TYPE_NATIVE);

    public bool IsEngine() => __type == GlobalDefine.TYPE_ENGINE;
    public bool IsNative() => __type == GlobalDefine.TYPE_NATIVE;
}
