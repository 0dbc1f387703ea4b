namespace Realm.Storage;

/// <summary>Something of the world was found damaged or gone, and what was done about it.</summary>
/// <param name="Kind">Of the one value that was hit; null for the whole file.</param>
/// <param name="KeptAs">Where the damaged thing lies now; null if nothing was left of it.</param>
/// <param name="CopyMs">When the copy was made that has taken its place; null if there was none.</param>
public sealed record Mishap(long Owner, string? Kind, string? KeptAs, long? CopyMs)
{
    public static string Title => SystemLanguage.IsChinese ? "存档已损坏" : "Your saved world was damaged";

    /// <summary>For the player, in the language of this machine.</summary>
    public string Text => SystemLanguage.IsChinese ? Chinese : English;

    string When => $"{DateTime.UnixEpoch.AddMilliseconds(CopyMs ?? 0).ToLocalTime():yyyy-MM-dd HH:mm}";

    string English =>
        (
            Kind != null ? $"A part of the saved world could not be read ({Kind} of {(Owner == Store.Everybody ? "the realm" : Owner)}). "
            : KeptAs != null ? "The saved world was damaged. "
            : "The saved world was gone. ")
        + (
            CopyMs != null ? $"It is back as it was on {When}; what happened to it since is lost."
            : Kind != null ? "No copy had it, so that part begins anew."
            : "There was no copy of it, so this is a new world: please make your account again.")
        + (KeptAs != null ? $" What was damaged is kept as {KeptAs}" : "");

    string Chinese =>
        (Kind != null ? $"存档的一部分无法读取（{(Owner == Store.Everybody ? "世界" : Owner)} 的 {Kind}）。" : KeptAs != null ? "存档已损坏。" : "存档已丢失。")
        + (CopyMs != null ? $"现已恢复到 {When} 的备份，此后的进度已丢失。" : Kind != null ? "备份中没有这部分内容，它将重新开始。" : "没有可用的备份，这是一个全新的世界，请重新创建账号。")
        + (KeptAs != null ? $"损坏的内容保存在 {KeptAs}" : "");

    public override string ToString() => English;
}
