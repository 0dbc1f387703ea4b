/*
 * Shows which attributes are favoured by switching signs that the template already holds. Each
 * GGUIHeroSpecShow ties one attribute type to the scene objects that make up its sign.
 */
namespace Client.Features.Heroes;

public sealed class GGUIHeroSpecShow
{
    public EHeroSpecAttrType type;
    public List<SceneObject> layoutElementList = [];
}

public enum EHaloAddAttrType { NONE, HALO_ADD_STR, HALO_ADD_INT, HALO_ADD_POL, HALO_ADD_CHM, HALO_ADD_ALL }

public sealed class GGUIHaloAttrIconShow
{
    public EHaloAddAttrType type;
    public List<SceneObject> onActivateList = [];
}

public sealed class GGUIHeroSpecAttrPrefab
{
    public EHeroSpecAttrType type;
    public CommonAssetPathInfo prefab_asset_path = new();
}

public sealed class GGUIMonoHeroSpec : _A_GGUI_BasicUIWndMono
{
    public List<GGUIHeroSpecShow> specShowList = [];
}

/// <summary>The attributes that a hero, a tribe or a building favours; all four are one sign.</summary>
[Window]
public sealed partial class GGUIWndHeroSpec : _A_GGUI_SubWnd<GGUIMonoHeroSpec>
{
    public void setInfo(List<EBasicAttr> favoured)
    {
        var shown = ZRGCommon.getHeroSpecAttrs(favoured);
        // Goes over the template's signs, not over the favoured ones, so a sign left on by an
        // earlier call is hidden when its type is no longer in the set.
        wnd.specShowList.ForEach(sign => sign.layoutElementList.ShowIf(shown.Contains(sign.type)));
    }
}
