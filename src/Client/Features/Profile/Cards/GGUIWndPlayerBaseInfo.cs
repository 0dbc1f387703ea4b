/*
 * Writes the name, level, union and figures of a player into labels, for the own profile and for
 * others alike, through _IPlayerBaseInfo. Nothing here listens for changes, so the owner has to
 * call setShowData again after each one. The info is also kept for the two copy buttons.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

public sealed class GGUIMonoPlayerBaseInfo : _A_GGUI_BasicUIWndMono
{
    public Label texPlayerName, texLevelName, texVipLevel, texPlayerId, texUnionName, texUnionId;
    public SceneObject btnCopyPlayerId, btnCopyUnionId;
    public Label texIntimate, texChapterProgress, txtHeroNum, txtConsortNum, txtFeats;
    public Label texNationPower, texForce, texIntelligence, texPolitics, texCharm;
}

/// <summary>Name, rank and figures of any player.</summary>
[Window]
public sealed partial class GGUIWndPlayerBaseInfo : _A_GGUI_SubWnd<GGUIMonoPlayerBaseInfo>
{
    /// <summary>
    /// Null until the first setShowData, and till then the copy buttons do nothing.
    /// </summary>
    _IPlayerBaseInfo? _info;

    public void setShowData(_IPlayerBaseInfo info)
    {
        _info = info;
        // A level without a row leaves the label with the text it had.
        if (Refdata.playerLevelMap.getRef(info.level) is { } level)
            wnd.texLevelName.Text = Text(level.name);
        // The name is chosen by a player, so it is escaped to keep marks in it from being read as
        // text formatting.
        wnd.texPlayerName.Text = TextMarks.Escape(info.name);
        wnd.texPlayerId.Text = $"{info.cid}";
        wnd.texVipLevel.Text = Text("#1_vip", info.vipLevel);
        wnd.texNationPower.Text = info.nationPower.ToLargeString();
        wnd.texForce.Text = info.strSum.ToLargeString();
        wnd.texIntelligence.Text = info.intSum.ToLargeString();
        wnd.texPolitics.Text = info.polSum.ToLargeString();
        wnd.texCharm.Text = info.chmSum.ToLargeString();
        // Id 0 means no union. The button is hidden then, since Copy stops only null and would
        // copy the 0.
        wnd.btnCopyUnionId.Active = info.allianceId != 0;
        if (info.allianceId == 0)
        {
            wnd.texUnionName.Text = Text("#1_base_player_union_none");
            wnd.texUnionId.Text = "";
        }
        else
        {
            wnd.texUnionName.Text = Text("#1_base_player_union_name", new PlainText(TextMarks.Escape(info.allianceName)));
            wnd.texUnionId.Text = Text("#1_base_player_union_id", info.allianceId);
        }
        wnd.texIntimate.Text = Text("#1_consort_intimacy", info.intimacy.ToLargeString());
        // A chapter that isn't in the table shows as 1-1, and an unknown point as 0. The table
        // holds the progress times a hundred, so 2500 is shown as 25.
        wnd.texChapterProgress.Text = Text(
            "#1_player_chapter",
            Refdata.chapterRefCore.getRef(info.chapterId)?.show_id ?? "1-1",
            (Refdata.chapterPointRefCore.getRef(info.chapterPointId)?.process_percent ?? 0) / 100);
        wnd.txtHeroNum.Text = Text("#1_hero_total_num", info.heroNum);
        wnd.txtConsortNum.Text = Text("#1_consort_total_num", info.consortNum);
        wnd.txtFeats.Text = Text("#1_feats_total_num", info.feats.ToLargeString());
    }

    [Click] void btnCopyPlayerId() => Copy(_info?.cid);
    [Click] void btnCopyUnionId() => Copy(_info?.allianceId);

    static void Copy(long? id)
    {
        if (id != null)
            ZRGCommon.copyStrToClipboard($"{id}");
    }
}
