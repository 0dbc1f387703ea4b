/*
 * Fills a row of campaign stops and four blood bars when the window is shown. Two bars take the
 * player's own army and heroes and are passed no data here; the other two take an enemy point and
 * a boss from ChapterSamples.
 */
using Client.Features.Chapters;

namespace Client.Devtools;

[Binding("gui/gallery.qpk", "sample_campaign")]
public sealed class SampleCampaignMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public GGUIMonoChapterAttackPointGrid monoStops;
    public GGUIMonoChapterBloodInfo monoArmy, monoHeroes, monoEnemy, monoBoss;
}

/// <summary>Shows what of the campaign no window holds.</summary>
[Window(EKVUIWndLayer.NORMAL)]
[Node("SampleCampaignNode")]
public sealed partial class SampleCampaignWnd : _A_GGUI_Wnd<SampleCampaignMono>
{
    [Part] GGUIWndChapterAttackPointGrid monoStops;
    [Part] GGUIWndChapterBloodInfo monoArmy, monoHeroes, monoEnemy, monoBoss;

    protected override void _onShowWndQX()
    {
        var boss = ChapterSamples.Boss();
        monoStops.setShowData([1, 2, 3, 4, 5], 3);
        monoArmy.showPlayerArmyData();
        monoHeroes.showPlayerAllHeroData();
        monoEnemy.showEnemyData(ChapterSamples.Point());
        // The boss row is fetched once and used twice, so that the life passed here, a third of
        // boss_life, belongs to the boss that is shown.
        monoBoss.showEnemyData(new(boss, 0, boss.boss_life / 3));
    }
}
