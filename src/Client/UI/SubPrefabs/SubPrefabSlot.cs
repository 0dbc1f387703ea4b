namespace Client.UI;

/// <summary>A further template, and the object under which it is to stand.</summary>
public class GGUISubPrefabInfo
{
    public string assetPath = "", wndObjName = "";
    public SceneObject? parentObj;
}

/// <summary>
/// Base of what loads further templates into its own while it is seen: those that the state of the player asks for, the
/// first ones in the list if there may only be some.
/// </summary>
public abstract class SubPrefabSlot<T> : TemplateWidget where T : GGUISubPrefabInfo
{
    readonly Dictionary<T, GGUICommonSubPrefabWnd> _shown = [];

    public List<T> loadInfoList = [];

    public int maxLoadCount;

    /// <summary>How many may show at once.</summary>
    protected virtual int Limit => maxLoadCount > 0 ? maxLoadCount : int.MaxValue;

    protected abstract bool IsWanted(T info);

    protected override void Refresh() => Keep(Limit);
    protected override void Release() => Keep(0);

    void Keep(int left)
    {
        foreach (var info in loadInfoList)
            if (left > 0 && info.parentObj.Exists() && IsWanted(info))
            {
                left--;
                Show(info, info.parentObj);
            }
            else if (_shown.Remove(info, out var window))
                window.discard();
    }

    async void Show(T info, SceneObject parent)
    {
        if (_shown.ContainsKey(info))
            return;
        var window = new GGUICommonSubPrefabWnd(new CommonAssetPathInfo(info.assetPath, info.wndObjName), parent);
        _shown[info] = window;
        await window.load();
        await window.showWnd();
    }
}
