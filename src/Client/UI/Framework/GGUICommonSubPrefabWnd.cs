namespace Client.UI;

[TemplateComponent]
public sealed class GGUIMonoSubPrefabMono : _A_GGUI_BasicUIWndMono;

/// <summary>Any template, shown in another window. It has no logic.</summary>
public class GGUICommonSubPrefabWnd(CommonAssetPathInfo path, SceneObject parent) : _A_GGUI_PrefabSubWnd<GGUIMonoSubPrefabMono>(parent)
{
    protected override string _monoAssetPath => path.assetPath;
    protected override string _monoObjName => path.wndObjName;
}
