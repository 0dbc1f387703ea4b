namespace Client.Features.Quests;

public sealed class GGUIQuestTypeMark
{
    public EQuestsType type;
    public CommonAssetPathInfo markAssetInfo = new();
}

/// <summary>The icon of a quest's kind or state: a template of its own, which is loaded again only for another one.</summary>
sealed class QuestMark(Window host, SceneObject parent)
{
    (string Bundle, string Name) _path;
    GGUICommonSubPrefabWnd? _icon;

    /// <summary>Without a template all stays as it is.</summary>
    public void Show(CommonAssetPathInfo? path)
    {
        if (path is not { enable: true })
            return;
        if (_icon == null || _path != (path.assetPath, path.wndObjName))
        {
            _icon?.discard();
            _path = (path.assetPath, path.wndObjName);
            _icon = host.Own(() => new GGUICommonSubPrefabWnd(path, parent));
            _ = _icon.load();
        }
        _ = _icon.showWnd();
    }
}
