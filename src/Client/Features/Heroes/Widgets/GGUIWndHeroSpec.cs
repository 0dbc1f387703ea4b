namespace Client.Features.Heroes;

public sealed class GGUIHeroSpecShow
{
    public EHeroSpecAttrType type;
    public List<SceneObject> layoutElementList = [];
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
        wnd.specShowList.ForEach(sign => sign.layoutElementList.ShowIf(shown.Contains(sign.type)));
    }
}
