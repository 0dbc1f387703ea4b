/*
 * Turns local loading on while the behaviour is enabled, resets it on disabling, and meanwhile
 * draws a red line for each kind of content taken locally.
 */
namespace Client.Devtools;

/// <summary>Lets the game take some of its content from a developer's own files, and says so on the screen.</summary>
[TemplateComponent]
public sealed class KVSetLocalLoadUIMono : Behaviour
{
    static readonly Color s_red = new(1, 0, 0);

    public string localResRootPath = "Resources";
    public bool useLocalUI, useLocalGameObject, uselocalScene, useLocalRefdata;
    public bool isShowLocalLoadedTag = true;

    protected override void OnEnable()
    {
        // Passes the flags as they stand now; a later change reaches the loader only on the next
        // enabling, though Draw reads them afresh.
        KVLocalResLoaderMgr.instance.setLoadFromLocal(localResRootPath, useLocalUI, useLocalGameObject, uselocalScene, useLocalRefdata);
        if (isShowLocalLoadedTag)
            DebugGui.Current.Drawing += Draw;
    }

    protected override void OnDisable()
    {
        KVLocalResLoaderMgr.instance.resetLoadFromLocal();
        // Removing a handler that was not added does nothing, so the tag's flag needs no check.
        DebugGui.Current.Drawing -= Draw;
    }

    void Draw(DebugGui gui)
    {
        var y = 0f;
        foreach (var (isUsed, text) in new[]
        {
            (useLocalUI, "使用本地GUI"),
            (useLocalGameObject, "使用本地Game Object"),
            (uselocalScene, "使用本地Scene"),
            (useLocalRefdata, "使用本地Refdata对象"),
        })
            if (isUsed)
            {
                // Moves down only for flags in use, which leaves no gaps: the first line is at 50,
                // the second at 100.
                y += 50;
                gui.Label(new Rect(50, y, 600, 50), text, s_red, 40);
            }
    }
}
