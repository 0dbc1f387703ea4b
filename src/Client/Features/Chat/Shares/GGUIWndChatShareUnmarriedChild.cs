/*
 * Fills one card for children and adults alike, using only what UnmarriedChildInfo offers for
 * both. setShowData stores the child and draws it at once while the scope runs; _onShowWndQX draws
 * from the stored field, and does nothing if it is empty.
 */
namespace Client.Features.Chat;

[Binding("gui/game_gui.qpk", "win_share_adult")]
public sealed class GGUIMonoChatShareUnmarriedChild : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public Label txtName, txtTalentName, txtAttribution, txtMother, txtMotherIntimacy;
}

/// <summary>The card of a child, small or grown.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndChatShareUnmarriedChild : _A_GGUI_Wnd<GGUIMonoChatShareUnmarriedChild>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    ShareChatContent.UnmarriedChildInfo? _child;

    [Node("GQueueAddNodeChatShareUnmarriedChild", NeedAutoRemove = true, isOnlyUINode = false)]
    public void setShowData(ShareChatContent.UnmarriedChildInfo unmarriedInfo)
    {
        _child = unmarriedInfo;
        if (!scope.IsEnded)
            _onShowWndQX();
    }

    protected override void _onShowWndQX()
    {
        if (_child is not { } child)
            return;
        // The name needs no Text call: it is already either the escaped given name or the
        // translated words for an unnamed child.
        wnd.txtName.Text = child.name;
        wnd.txtTalentName.Text = child.Standing;
        wnd.txtAttribution.Text = child.attrSum.ToLargeString();
        wnd.txtMother.Text = Text(child.motherRef?.consort_name);
        wnd.txtMotherIntimacy.Text = $"{child.motherIntimacy}";
        // Stage is null for an adult.
        if (child.imageRef is { } image)
            monoTdShow.showWnd(child.Stage, [image.td_show], [image.bg_prefab]);
    }
}
