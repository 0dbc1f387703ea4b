namespace Realm.Storage;

/// <summary>Something of the world was found damaged or gone, and what was done about it.</summary>
/// <param name="Kind">Of the one value that was hit; null for the whole file.</param>
/// <param name="KeptAs">Where the damaged thing lies now; null if nothing was left of it.</param>
/// <param name="CopyMs">When the copy was made that has taken its place; null if there was none.</param>
public sealed record Mishap(long Owner, string? Kind, string? KeptAs, long? CopyMs)
{
    /// <summary>In the language of this machine, for who isn't known yet.</summary>
    public string Text => SystemLanguage.IsChinese ? Chinese : English;

    string When => $"{Time.LocalAt(CopyMs ?? 0):yyyy'/'MM'/'dd HH:mm}";

    public string English
    {
        get
        {
            var what = this switch
            {
                { Kind: not null } => $"A part of the saved world could not be read ({Kind} of {Of("the realm")}).",
                { KeptAs: not null } => "The saved world was damaged.",
                _ => "The saved world was gone.",
            };
            var now = this switch
            {
                { CopyMs: not null } => $"It is back as it was on {When}; what happened to it since is lost.",
                { Kind: not null } => "No copy had it, so that part begins anew.",
                _ => "There was no copy of it, so this is a new world: please make your account again.",
            };
            return $"{what} {now}{(KeptAs != null ? $" What was damaged is kept as {KeptAs}" : "")}";
        }
    }

    public string Chinese
    {
        get
        {
            var what = this switch
            {
                { Kind: not null } => $"存档的一部分无法读取（{Of("世界")} 的 {Kind}）。",
                { KeptAs: not null } => "存档已损坏。",
                _ => "存档已丢失。",
            };
            var now = this switch
            {
                { CopyMs: not null } => $"现已恢复到 {When} 的备份，此后的进度已丢失。",
                { Kind: not null } => "备份中没有这部分内容，它将重新开始。",
                _ => "没有可用的备份，这是一个全新的世界，请重新创建账号。",
            };
            return $"{what}{now}{(KeptAs != null ? $"损坏的内容保存在 {KeptAs}" : "")}";
        }
    }

    string Of(string everybody) => Owner == Store.Everybody ? everybody : $"{Owner}";

    public override string ToString() => English;
}
