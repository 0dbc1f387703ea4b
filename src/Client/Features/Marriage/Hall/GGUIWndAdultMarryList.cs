/*
 * Shows the married children together with their spouses. The base class keeps list and choice;
 * this window puts both figures on the stage, fills in the wedding date and the spouse's labels,
 * and lets both talk. Spouse data can come after the page is shown; the base then runs Present
 * again, which fills what was blank.
 */
using Client.Features.City;

namespace Client.Features.Marriage;

[Page(EMainUIView.ADULT_MARRY, typeof(GGUIWndAdultMarryList), typeof(GGUIWndResBar))]
[Node("GQueueAdultMarryList", View = EZRUIQueueUIViewType.NONE, isOnlyUINode = false, ClosesWith = EFunctionType.ADULT)]
public sealed partial class GUIAddSceneAdultMarryList : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_child_married")]
public sealed class GGUIMonoAdultMarryList : AdultListMono
{
    public Label txtMessage, txtOtherMessage, txtDate, txtOtherName, txtOtherTotalAttr, txtOtherPlayerName;
}

/// <summary>The couples, the latest first.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndAdultMarryList : AdultListWindow<GGUIMonoAdultMarryList>
{
    /// <summary>
    /// Two pools, since each speaker's lines depend on their own sex and neither should use up the
    /// other's.
    /// </summary>
    readonly AdultLines _ours = new(EAdultSceneType.ADULT_MARRIED_OUR_CHAT), _theirs = new(EAdultSceneType.ADULT_MARRIED_THEIR_CHAT);

    protected override EAdultAllianceStatus Status => EAdultAllianceStatus.MARRIED;
    protected override AdultLines[] Lines => [_ours, _theirs];

    /// <summary>
    /// Without spouse data the stage gets no figures, not even the child's.
    /// </summary>
    protected override List<GActorIndex?> FiguresOf(AdultInfo adult) =>
        adult.AdultTargetInfo is { } spouse ? [adult.ChildImageInfoRefObj?.td_show, spouse.ChildImageInfoRefObj?.td_show] : [];

    protected override void Describe(AdultInfo adult)
    {
        wnd.txtDate.Text = TimeUtil.getTimeStringByYMD(adult.MarryTime);
        wnd.txtOtherTotalAttr.Text = adult.AdultTargetInfo?.TotalAttr.ToLargeString() ?? "";
        wnd.txtOtherName.ShowName(adult.AdultTargetInfo?.Name);
        wnd.txtOtherPlayerName.ShowName(adult.marriagePlayerName);
    }

    protected override void Speak(AdultInfo adult)
    {
        wnd.txtMessage.Say(_ours.Next(adult.ChildImageInfoRefObj));
        // An unknown spouse gives an empty key.
        wnd.txtOtherMessage.Say(_theirs.Next(adult.AdultTargetInfo?.ChildImageInfoRefObj));
    }
}
