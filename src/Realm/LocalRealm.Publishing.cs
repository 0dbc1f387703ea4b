using Lua;
using Realm.Cdn;

namespace Realm;

// Only who commands the realm may publish: a player who could would run code on every other's machine.
partial class LocalRealm
{
    List<_IHotTablePatcher> _patchers = [];

    public Publisher Publisher { get; }

    /// <summary>As clients are told them.</summary>
    internal List<Common_RefPatchTable> TablePatches { get; private set; } = [];

    static PackageKind KindOf(string word) =>
        Enum.TryParse<PackageKind>(word, ignoreCase: true, out var kind) && Enum.IsDefined(kind)
            ? kind
            : throw new ArgumentException($"'{word}' is no module, patch, script or table");

    string Publish(PackageKind kind, string file)
    {
        if (!File.Exists(file))
            throw new ArgumentException($"there is no file {Path.GetFullPath(file)}");
        var content = File.ReadAllBytes(file);
        var symbols = Path.ChangeExtension(file, ".pdb");
        var name = kind == PackageKind.Table ? Path.GetFileNameWithoutExtension(file).ToLowerInvariant() : Path.GetFileName(file);
        Check(kind, name, content);
        return $"published as {Publisher.Publish(kind, name, content, File.Exists(symbols) ? File.ReadAllBytes(symbols) : null).Path}";
    }

    /// <summary>What clients would refuse is told to who publishes it, who can mend it.</summary>
    void Check(PackageKind kind, string name, byte[] content)
    {
        try
        {
            if (kind == PackageKind.Table)
            {
                CheckPatch(Tables, name, TextOf(content));
            }
            else if (kind == PackageKind.Script)
            {
                if (!ScriptBundle.IsOfWindow(name))
                    throw new ArgumentException($"'{name}' isn't named after a window, as _ui_win_rule.txt is");
                using var lua = LuaState.Create();
                lua.Load(TextOf(content), name);
            }
            else if (PublishedCode.Fault(kind, content) is { } fault)
            {
                throw new ArgumentException($"{name} {fault}");
            }
        }
        catch (LuaCompileException fault)
        {
            throw new ArgumentException(fault.Message);
        }
    }

    /// <summary>One that clients refuse would keep all other patches from them, while the rules go by those.</summary>
    static void CheckPatch(GRefdataCoreMgr tables, string table, string text)
    {
        if (!_IHotTablePatcher.IsPatch(text))
            throw new ArgumentException("a patch needs a header of two columns and a line below it");
        var patcher = tables.Patchers().FirstOrDefault(patcher => patcher.getTableName() == table)
            ?? throw new ArgumentException($"there is no table '{table}'");
        using (Faults.Collect(static fault => throw new ArgumentException(fault)))
        {
            if (patcher.FindIdle(text) is { } idle)
                throw new ArgumentException(idle);
            patcher.Check(text, new PublishedRows(tables));
        }
    }

    /// <summary>
    /// The rules must ask the price that the windows show. What was published for an earlier version and has lost its rows is left out.
    /// </summary>
    void Patch(GRefdataCoreMgr tables)
    {
        _patchers.ForEach(static patcher => patcher.Restore());
        _patchers = [.. tables.Patchers().OrderBy(static patcher => patcher.getOrder())];
        TablePatches = [];
        foreach (var patcher in _patchers)
            if (Publisher.All.FirstOrDefault(one => one.Kind == PackageKind.Table && one.Name == patcher.getTableName()) is { } patch
                && Log.Guard(patch.Path, () =>
                {
                    var text = TextOf(Publisher.Read(patch));
                    CheckPatch(tables, patch.Name, text);
                    patcher.patchTable(text);
                }))
                TablePatches.Add(new(patch.Name, $"{patch.Sequence}"));
    }

    void OnPublished()
    {
        Patch(Tables);
        People.Recount();
        Turns.Try("the patches of tables", () =>
            Players.Online.ForEach(player => player.Push(new GS2GC_003_057_OnPatchTableListChged(TablePatches))));
    }

    static string TextOf(byte[] content) => System.Text.Encoding.UTF8.GetString(content).TrimStart('\uFEFF');
}
