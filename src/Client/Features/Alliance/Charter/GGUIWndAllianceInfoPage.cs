/*
 * Shows the alliance's card and lets its contact, slogan and notice be edited. Server news reaches
 * the fields through _refreshWnd and Give, which leave alone a field the player is editing. A
 * change by the player enables saving, and saving goes through btnSelect, either directly while
 * free edits remain or by way of btnCostSelect, which checks the price first. The other buttons
 * open dialogs for the name, flag, password and letters.
 */
namespace Client.Features.Alliance;

[Binding("gui/game_gui.qpk", "alliance_page_info")]
public sealed class GGUIMonoAllianceInfoPage : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoAllianceCard monoCard;
    public InputField inputFacebook, inputAllianceSlogan, inputAllianceNotice;
    public Label txtLeftCount, txtCostValue;
    public Color leftCountNormal, leftCountSpecial;
    public Image imgCostIcon;
    public SceneObject btnSelect, btnCostSelect, btnEditPassword, btnEditName, btnEditFlag, btnSendMsg;
}

/// <summary>The alliance's three texts, which are free to change a few times a day, and the ways to change the rest.</summary>
[Window]
public sealed partial class GGUIWndAllianceInfoPage : _A_GGUI_PrefabSubWnd<GGUIMonoAllianceInfoPage>
{
    [Part] GGUIWndAllianceCard monoCard;

    /// <summary>What each field was last given; one that holds something else is being edited.</summary>
    readonly Dictionary<InputField, string> _given = [];

    static AllianceInfo? Mine => AllianceComponent.instance.GetAllianceInfo();
    static GeneralRefObj General => GRefdataCoreMgr.instance.general!;

    protected override void _onWndInitDoneQX()
    {
        AllianceTexts.ShowPrice(General.alliance_edit_info_cost, wnd.imgCostIcon, wnd.txtCostValue);
        // The notice runs over the hall in one line.
        wnd.inputAllianceNotice.Accepts = static (_, _, character) => character != '\n';
        foreach (var input in (InputField[])[wnd.inputFacebook, wnd.inputAllianceSlogan, wnd.inputAllianceNotice])
            input.Changed += text =>
            {
                // Give records a text in _given before it writes the field, so a change made by
                // the page compares equal here and doesn't enable saving. Only typing that differs
                // from the given text does.
                if (text != _given.GetValueOrDefault(input))
                    AllowSaving(true);
            };
    }

    protected override void _onShowWndQX()
    {
        // If the timer has run out, the count is reset before _refreshWnd reads it; otherwise the
        // page would show the spent count and the paid button.
        if (Mine is { AllianceInfoEditTime: { IsRunning: true, IsOver: true } } own)
            own.resetEditInfoCount();
        // Forgetting what was given makes no field count as edited, so leftovers of an earlier
        // visit are overwritten.
        _given.Clear();
        _refreshWnd();
        AllowSaving(false);
    }

    [Click] static void btnEditName() => new GQueueAllianceEditName().Open();
    [Click] static void btnEditFlag() => new GQueueAllianceFlagSelectDialog(Mine?.AllianceFlagRefObj).Open();
    [Click] static void btnSendMsg() => new GQueueAllianceGroupMessage().Open();

    [Click]
    static void btnEditPassword()
    {
        // Compared with true because the position may be null, and then editing is refused too.
        if (AllianceComponent.instance.getCurPosition()?.is_edit_password != true)
            CenterTip.Show("#1_alliance_not_power_edit");
        else if (AllianceComponent.instance.FirstPasswordId is not 0 and var reminder)
            new GQueueAllianceSetPassword(reminder, null).Open();
        else
            new GQueueAllianceEditPassword().Open();
    }

    [Click]
    async Task btnCostSelect()
    {
        // This only checks the means; the request is the same one the free button sends.
        if (ZRGCommon.isItemEnough(General.alliance_edit_info_cost, popNotEnough: true))
            await btnSelect();
    }

    [Click]
    async Task btnSelect()
    {
        // Read once before the request, so what is checked is what is sent.
        var contact = wnd.inputFacebook.Text;
        var slogan = wnd.inputAllianceSlogan.Text;
        var notice = wnd.inputAllianceNotice.Text;
        // If a check or the request fails, the page stays open with the player's texts in it.
        if (AllianceTexts.CheckTexts(contact, slogan, notice)
            && await scope.Of(AllianceComponent.instance.ReqSetAllianceMsg(contact, slogan, notice)))
            ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
    }

    [Listen(WinMsgType.ON_ALLIANCE_INFO_CHANGE)]
    void _refreshWnd()
    {
        if (Mine is not { } own)
            return;
        monoCard.Show(own);
        Give(wnd.inputFacebook, own.Facebook);
        Give(wnd.inputAllianceSlogan, own.AllianceDeclarer);
        Give(wnd.inputAllianceNotice, own.AllianceNotice);
        // With edits left the free button is seen, at 0 the paid one in its place.
        var isFree = own.AllianceInfoEditCount > 0;
        wnd.txtLeftCount.Say("#1_alliance_info_edit_count", own.AllianceInfoEditCount, General.alliance_edit_info_count);
        KVCNVCommon.setUIObjColor(wnd.txtLeftCount, isFree ? wnd.leftCountNormal : wnd.leftCountSpecial);
        wnd.btnSelect.Active = isFree;
        wnd.btnCostSelect.Active = !isFree;
    }

    void Give(InputField input, string text)
    {
        // Edited means that the field no longer holds what it was given. If it was given "A" and
        // holds "AB" when "C" arrives, "AB" stays and "C" is recorded, so it still counts as
        // edited next time. A field not yet in _given is overwritten.
        var isEdited = _given.TryGetValue(input, out var given) && given != input.Text;
        _given[input] = text;
        if (!isEdited && input.Text != text)
            input.Text = text;
    }

    /// <summary>
    /// Set on both buttons, because a refresh may swap which one is seen while the player is
    /// typing.
    /// </summary>
    void AllowSaving(bool isAllowed)
    {
        wnd.btnSelect.Allow(isAllowed);
        wnd.btnCostSelect.Allow(isAllowed);
    }
}
