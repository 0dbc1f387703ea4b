/*
 * Fills an alliance card, either from the short record used in searches and rankings or from the
 * player's own alliance. The own one is first turned into such a record and drawn the same way,
 * then the notice and experience are added. Labels that a window doesn't have are null and
 * skipped, so one class serves several layouts.
 */
namespace Client.Features.Alliance;

/// <summary>Each window has those of the facts that it wants.</summary>
public sealed class GGUIMonoAllianceCard : _A_GGUI_BasicUIWndMono
{
    public Image? imgIcon;
    public Label? txtAllianceName, txtAllianceNumber, txtAllianceLevel, txtAllianceLeaderName, txtAllianceMember, txtAllianceTotalPower,
        txtFlame;
    public Label? txtFacebook, txtAllianceSlogan;

    /// <summary>Known only of the player's own.</summary>
    public Label? txtAllianceNotice, txtAllianceExp;
    public Slider? sliderExp;
}

/// <summary>An alliance at a glance.</summary>
[Window]
public sealed partial class GGUIWndAllianceCard : _A_GGUI_SubWnd<GGUIMonoAllianceCard>
{
    /// <summary>What isn't known is left empty.</summary>
    public void Show(Common_AllianceRankInfo card)
    {
        var tables = GRefdataCoreMgr.instance;
        // Level 0 marks a record whose details haven't arrived. Icon, name and leader are still
        // drawn from it, while the facts below are blanked rather than shown as zeros.
        var isKnown = card.allianceLevel > 0;
        wnd.imgIcon.Show(tables.allianceFlagRefCore.getRef(card.allianceFlagId)?.icon);
        wnd.txtAllianceName.ShowName(card.allianceName);
        wnd.txtAllianceLeaderName.ShowName(card.allianceLeaderName);
        wnd.txtFacebook?.Text = isKnown ? AllianceTexts.Written(card.facebook) : "";
        wnd.txtAllianceSlogan?.Text = isKnown ? AllianceTexts.Written(card.allianceDeclarer) : "";
        wnd.txtAllianceNumber?.Text = isKnown ? $"{card.allianceId}" : "";
        wnd.txtAllianceTotalPower?.Text = isKnown ? card.alliancePower.ToLargeString() : "";
        wnd.txtAllianceLevel?.Text = isKnown ? Text("#1_level", card.allianceLevel) : "";
        wnd.txtFlame?.Text = isKnown ? $"{card.flameLevel}" : "";
        // Hangs on the level's row instead of isKnown, because the limit comes from there: 12
        // members and a limit of 30 are passed on as 12 and 30.
        wnd.txtAllianceMember?.Text = tables.allianceLevelRefCore.getRef(card.allianceLevel) is { } row
            ? Text("#1_num_depart_num", card.allianceMemberCount, row.member_limit)
            : "";
    }

    public void Show(AllianceInfo? own)
    {
        // Without an alliance an empty record is drawn, which wipes what the card showed before.
        Show(own?.ToCard() ?? new());
        wnd.txtAllianceNotice?.Text = own == null ? "" : AllianceTexts.Written(own.AllianceNotice);
        if (own?.NextAllianceLevelRefObj is not { } next)
            return;
        // At the highest level the next row is the same as the current one, which is how the top
        // is recognised.
        var isTop = next == own.CurAllianceLevelRefObj;
        wnd.txtAllianceExp.Say(isTop ? "#1_max" : "#1_{0}/{1}", own.Exp, next.need_exp);
        // 150 of 200 gives 0.75, and the top a full bar. The lower bound of 1 keeps a need of 0
        // from being a divisor.
        KVCNVCommon.setSliderScale(wnd.sliderExp, isTop ? 1 : (double)own.Exp / Math.Max(1, next.need_exp));
    }

    public void ShowOwn() => Show(AllianceComponent.instance.GetAllianceInfo());
}
