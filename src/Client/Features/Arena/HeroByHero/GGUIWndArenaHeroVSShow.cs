/*
 * Shows the player's hero against the enemy's and reports back through two callbacks. setShowData
 * stores them and fills both sides; showing the window starts the wait that ends in _onClose,
 * while the skip button fires _onSkip. The two are independent, and each is spent by its first
 * use.
 */
namespace Client.Features.Arena;

[Binding("gui/game_gui.qpk", "win_arena_battle_pass")]
public sealed class GGUIMonoArenaHeroVSShow : _A_GGUI_BasicUIWndMono
{
    public Image imgMyHero, imgMyHeroTitle, imgEnemyHero, imgEnemyHeroTitle;
    public Label txtMyHeroName, txtMyHeroPower, txtEnemyHeroName, txtEnemyHeroPower;
    public SceneObject btnSkipBattle;

    /// <summary>Only whole seconds count.</summary>
    public float closeSecTime = 1;
}

/// <summary>Two heroes face each other for a moment. Whoever shows it is told when that is over, and closes it.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndArenaHeroVSShow : _A_GGUI_Wnd<GGUIMonoArenaHeroVSShow>
{
    Action? _onClose, _onSkip;

    [Node("GQueueAddNodeArenaHeroVSShow")]
    public void setShowData(ArenaBattleInfo arenaBattleInfo, Action? onOver, Action? onSkip)
    {
        _onClose = onOver;
        _onSkip = onSkip;
        Show(arenaBattleInfo.playerHeroInfo, wnd.imgMyHero, wnd.imgMyHeroTitle, wnd.txtMyHeroName, wnd.txtMyHeroPower);
        Show(arenaBattleInfo.enemyHeroInfo, wnd.imgEnemyHero, wnd.imgEnemyHeroTitle, wnd.txtEnemyHeroName, wnd.txtEnemyHeroPower);
    }

    protected override void _onShowWndQX() => scope.Run(async () =>
    {
        // The cast cuts off the fraction: 1.9 waits one second and 0.5 waits none.
        await scope.Wait((int)wnd.closeSecTime);
        Once(ref _onClose);
    });

    static void Show(ArenaBattleHeroInfo? hero, Image body, Image title, Label name, Label power)
    {
        // A missing hero is looked up as id 0; without a row the name is blank, and without a hero
        // the power is too.
        var row = GRefdataCoreMgr.instance.heroRefCore.getRef(hero?.heroId ?? 0);
        body.Show(row?.spt_icon);
        title.Show(GRefdataCoreMgr.instance.heroTitleRefCore.getRef(hero?.title ?? 0)?.spt_icon);
        name.Say(row?.hero_name ?? "");
        power.Text = $"{hero?.talentSum}";
    }

    /// <summary>
    /// Empties the field before the call, so a second press does nothing, and a callback that
    /// stores a new action in the field doesn't lose it.
    /// </summary>
    static void Once(ref Action? action)
    {
        var due = action;
        action = null;
        due?.Invoke();
    }

    [Click] void btnSkipBattle() => Once(ref _onSkip);
}
