/*
 * Shows a hero's health before or after a fight that is not replayed in full. setHeroInfo must
 * come first, as it stores the hero whose figures showBeginBloodSlider and showEndBloodSlider then
 * draw through the same Show.
 */
namespace Client.Features.Arena;

/// <summary>One hero of a fight that is told in short.</summary>
public sealed class ArenaBattleHeroInfo(Common_ArenaBattleHero record)
{
    public long heroId => record.heroId;
    public long talentSum => record.talentSum;
    public int level => record.level;
    public int title => record.title;
    public long maxHp => record.maxHp;
    public long beginHp => record.beginHp;
    public long endHp => record.endHp;

    /// <summary>
    /// Every property reads the captured record, so whoever holds this object sees the new figures
    /// at once.
    /// </summary>
    public void updateInfo(Common_ArenaBattleHero newer) => record = newer;
}

public sealed class GGUIMonoArenaBattleHeroBloodInfo : _A_GGUI_BasicUIWndMono
{
    public Image imgHeadIcon;
    public Slider sldBloodBar;
    public Label txtBloodValue, txtName, txtPower;
}

/// <summary>A hero with his hit points before a fight, or after it.</summary>
[Window]
public sealed partial class GGUIWndArenaBattleHeroBloodInfo : _A_GGUI_SubWnd<GGUIMonoArenaBattleHeroBloodInfo>
{
    ArenaBattleHeroInfo? _info;

    public void setHeroInfo(ArenaBattleHeroInfo? info)
    {
        // Null keeps the former hero and leaves his picture and texts as they are.
        _info = info ?? _info;
        if (info == null || GRefdataCoreMgr.instance.heroRefCore.getRef(info.heroId) is not { } row)
            return;
        wnd.imgHeadIcon.Show(row.spt_icon_small);
        wnd.txtName.Say(row.hero_name);
        wnd.txtPower.Text = $"{info.talentSum}";
    }

    public void showBeginBloodSlider() => Show(_info?.beginHp);
    public void showEndBloodSlider() => Show(_info?.endHp);

    void Show(long? hp)
    {
        // The value is null only while no hero is set, so _info can be used below.
        if (hp == null)
            return;
        // A maximum of zero gives an empty bar instead of a division by zero. The cast keeps the
        // fraction: 250 of 1000 is 0.25.
        wnd.sldBloodBar.Value = _info!.maxHp == 0 ? 0 : (float)hp / _info.maxHp;
        wnd.txtBloodValue.Say("#1_num_depart_num", hp, _info.maxHp);
    }
}
