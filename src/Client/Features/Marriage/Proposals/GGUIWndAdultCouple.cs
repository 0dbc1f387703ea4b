/*
 * Draws a child of the player beside its partner, or beside the sign that none is chosen yet. Show
 * fills the texts and stores both figures, and _onShowWnd passes them to the body view.
 */
namespace Client.Features.Marriage;

public sealed class GGUIMonoAdultCouple : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public Label txtName, txtTitle, txtTotalAttr, txtOtherName, txtOtherTitle, txtOtherTotalAttr;
    public CommonAssetPathInfo? bg_prefab;

    /// <summary>Seen, and gone, while the partner is still to be found.</summary>
    public List<SceneObject> emptyShowList = [], emptyHideList = [];
}

/// <summary>A child of the player beside whoever it may marry.</summary>
[Window]
public sealed partial class GGUIWndAdultCouple : _A_GGUI_SubWnd<GGUIMonoAdultCouple>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    List<GActorIndex?> _figures = [];

    public void Show(AdultInfo adult, AdultTargetInfo? other = null)
    {
        wnd.txtName.ShowName(adult.Name);
        wnd.txtOtherName.ShowName(other?.Name);
        wnd.txtOtherTitle.Say(other?.ChildTitleRefObj?.title_name ?? "");
        wnd.txtTitle.Text = adult.title;
        wnd.txtTotalAttr.Text = adult.TotalAttr.ToLargeString();
        wnd.txtOtherTotalAttr.Text = other?.TotalAttr.ToLargeString() ?? "";
        wnd.emptyShowList.ShowIf(other == null);
        wnd.emptyHideList.ShowIf(other != null);
        // The child's own figure comes first. A null keeps the second place when there is no
        // partner.
        _figures = [adult.ChildImageInfoRefObj?.td_show, other?.ChildImageInfoRefObj?.td_show];
        // With the scope ended, the figures wait in _figures until _onShowWnd runs on the next
        // showing; otherwise they are redrawn at once.
        if (!scope.IsEnded)
            _onShowWnd();
    }

    protected override void _onShowWnd() => monoTdShow.showWnd(_figures, wnd.bg_prefab);
}
