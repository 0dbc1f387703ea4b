/*
 * Lets the player write the charter of a new alliance and sends it. Each change of name or
 * password runs _refreshWnd, where Judge sets the hints and marks that btnSelect later relies on.
 * The flag is chosen in another window and comes back as a message. Hiding stores the four texts
 * as a draft and showing puts them back, until leaving the view for players without an alliance
 * calls ForgetDraft.
 */
namespace Client.Features.Alliance;

[Binding("gui/game_gui.qpk", "win_alliance_creat")]
public sealed class GGUIMonoAllianceCreatedDialog : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnSelect, btnFlagChange;
    public Image imgIcon, imgConsume;
    public InputField txtAllianceName, txtFacebook, txtAllianceSlogan, txtAllianceNotice, txtAlliancePassword;
    public GGUIMonoCommonTab monoIsRandomJoin;
    public Label txtConsume, txtAllianceNameTip, txtAlliancePasswordTip;
    public SceneObject goAllianceNameError, goAllianceNameTrue, goAlliancePasswordError, goAlliancePasswordTrue;

    /// <summary>The colours of the hint below a field, which is advice while that is empty and then says what is wrong.</summary>
    public Color adviceColor, faultColor;
}

/// <summary>The charter of a new alliance. Closed by the player, it keeps its draft.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAllianceCreatedDialog", View = EZRUIQueueUIViewType.ALLIANCE)]
public sealed partial class GGUIWndAllianceCreatedDialog : _A_GGUI_Wnd<GGUIMonoAllianceCreatedDialog>
{
    [Part] GGUIWndCommonToggle monoIsRandomJoin;
    (string Name, string Contact, string Slogan, string Notice) _draft = ("", "", "", "");
    /// <summary>
    /// The flag offered at first; ForgetDraft goes back to the same id, so change both together.
    /// </summary>
    long _flag = 1;

    static CommonCostItem Price => GRefdataCoreMgr.instance.general!.alliance_creat_consumption;

    /// <summary>When the player has left the view that it belongs to.</summary>
    public void ForgetDraft()
    {
        _draft = ("", "", "", "");
        _flag = 1;
    }

    protected override void _onWndInitDoneQX()
    {
        monoIsRandomJoin.onClickButton = static box => box.setSelected(!box.isOn);
        wnd.txtAllianceName.Changed += _ => _refreshWnd();
        wnd.txtAlliancePassword.Changed += _ => _refreshWnd();
        // The icon itself works as a second button for choosing the flag.
        OnClick(wnd.imgIcon.Object, btnFlagChange);
        AllianceTexts.ShowPrice(Price, wnd.imgConsume, wnd.txtConsume);
    }

    /// <summary>
    /// The toggle isn't part of the draft and starts off each time. The refresh is needed for the
    /// flag as well as for the hints.
    /// </summary>
    protected override void _onShowWndQX()
    {
        (wnd.txtAllianceName.Text, wnd.txtFacebook.Text, wnd.txtAllianceSlogan.Text, wnd.txtAllianceNotice.Text) = _draft;
        monoIsRandomJoin.setSelected(false);
        _refreshWnd();
    }

    protected override void _onHideWndQX()
    {
        _draft = (wnd.txtAllianceName.Text, wnd.txtFacebook.Text, wnd.txtAllianceSlogan.Text, wnd.txtAllianceNotice.Text);
        // Left out of the draft and emptied, so the password has to be typed again at the next
        // showing.
        wnd.txtAlliancePassword.Text = "";
    }

    [Click] static void btnFlagChange() => new GQueueAllianceFlagSelectDialog(null).Open();

    [Click]
    void btnSelect()
    {
        var name = wnd.txtAllianceName.Text;
        var contact = wnd.txtFacebook.Text;
        var slogan = wnd.txtAllianceSlogan.Text;
        var notice = wnd.txtAllianceNotice.Text;
        // Stops at the first failure. The marks repeat the verdict of the last _refreshWnd, and
        // the price comes last because its check may open a notice, which is of use only when all
        // else fits.
        if (!AllianceTexts.CheckName(name) || !AllianceTexts.CheckTexts(contact, slogan, notice)
            || !wnd.goAllianceNameTrue.Active || !wnd.goAlliancePasswordTrue.Active || !ZRGCommon.isItemEnough(Price, popNotEnough: true))
            return;
        // The four texts are already captured, but password, toggle and flag are read when the
        // lambda runs. That has to happen before _onHideWndQX empties the password field.
        CloseWhenGood(() =>
            AllianceComponent.instance.ReqCreateAlliance(
                name, contact, slogan, notice, wnd.txtAlliancePassword.Text, monoIsRandomJoin.isOn, _flag));
    }

    /// <summary>
    /// A null flag leaves the present one, since an alliance needs some flag; in the ranking the
    /// same message with null lifts the filter.
    /// </summary>
    [Listen(WinMsgType.ON_ALLIANCE_FLAG_SELECT)]
    void _onFlagSelectDone(AllianceFlagRefObj? flag)
    {
        _flag = flag?.id ?? _flag;
        _refreshWnd();
    }

    void _refreshWnd()
    {
        wnd.imgIcon.Show(GRefdataCoreMgr.instance.allianceFlagRefCore.getRef(_flag)?.icon);
        // Both verdicts are stored before they are combined. Calling Judge inside the condition
        // below would skip the password whenever the name is wrong and leave its hint out of date.
        var isNameFit = Judge(
            wnd.txtAllianceName, AllianceTexts.NameFault, wnd.txtAllianceNameTip, wnd.goAllianceNameTrue, wnd.goAllianceNameError);
        var isPasswordFit = Judge(
            wnd.txtAlliancePassword,
            AllianceTexts.PasswordFault,
            wnd.txtAlliancePasswordTip,
            wnd.goAlliancePasswordTrue,
            wnd.goAlliancePasswordError);
        wnd.btnSelect.Grey(!isNameFit || !isPasswordFit);
    }

    /// <summary>
    /// An empty text from faultOf means that the field is good, and exactly one of the two marks is
    /// then shown. An empty field gets the colour of advice, but it still counts as wrong if
    /// faultOf has something to say about it.
    /// </summary>
    bool Judge(InputField field, Func<string, string> faultOf, Label tip, SceneObject right, SceneObject wrong)
    {
        tip.Text = faultOf(field.Text);
        KVCNVCommon.setUIObjColor(tip, field.Text == "" ? wnd.adviceColor : wnd.faultColor);
        right.Active = tip.Text == "";
        wrong.Active = !right.Active;
        return right.Active;
    }
}

partial class GQueueAllianceUnJoinMain
{
    /// <summary>One who has been accepted meanwhile doesn't come back to it.</summary>
    public override bool isEnable => !AllianceComponent.instance.isJoinAlliance();

    public override void onClose() => GGUIWndAllianceCreatedDialog.instance.ForgetDraft();
}
