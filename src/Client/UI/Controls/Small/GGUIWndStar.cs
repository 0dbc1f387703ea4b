/*
 * Lights the first stars of a row up to a rating.
 */
namespace Client.UI;

public sealed class GGUIMonoStar : _A_GGUI_BasicUIWndMono
{
    public List<SceneObject> starList = [];

    public void showStar(long star)
    {
        // Each star is set either way, so a lower rating also puts stars out: 3 of 5 lights
        // indices 0 to 2, and 0 lights none.
        for (var i = 0; i < starList.Count; i++)
            starList[i].Active = i < star;
    }
}

/// <summary>A rating, as stars that shine.</summary>
[Window]
public sealed partial class GGUIWndStar : _A_GGUI_SubWnd<GGUIMonoStar>
{
    public void setStar(long star) => wnd.showStar(star);
}
