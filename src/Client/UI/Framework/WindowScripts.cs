namespace Client.UI;

/// <summary>
/// The script that the publisher may have sent for a window. It runs each time that the window is made, and reaches only that.
/// </summary>
static class WindowScripts
{
    public static void Run(KVLuaManager scripts, string template, SceneObject window)
    {
        var name = $"_ui_{template}.txt";
        if (!scripts.HasScript(name) || scripts.createGenearlLuaTable() is not { } own)
            return;
        own.Offer("log", words => Log.Info($"[{name}] {string.Join(' ', words)}"));
        own.Offer("show", words => Node(words[0]).Active = true);
        own.Offer("hide", words => Node(words[0]).Active = false);
        own.Offer("setText", words =>
        {
            var label = Node(words[0]).GetInChildren<Label>(includeInactive: true).FirstOrDefault()
                ?? throw new ArgumentException($"{words[0]} shows no text");
            label.Text = Texts.IsKey(words[1]) ? Text(words[1]) : words[1];
        });
        scripts.doGeneralLua(name, isNoExistWarning: false, null, name, own);

        SceneObject Node(string node) => window.FindInChildren(node) ?? throw new ArgumentException($"{template} has no node {node}");
    }
}
