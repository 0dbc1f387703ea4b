/*
 * Runs the window of the boss fight: the boss's blood, the chosen hero, head pictures over figures
 * on the field and the order to attack. The battle passes its callbacks to setAllShowData and
 * reports damage through bossTakeDamage. A choice, whether from the hero list or from the battle,
 * goes through setSelectHero, which updates the window and then tells the battle. The buttons and
 * C_BOSS_BATTLE ask CanAttack at the moment they act, so the battle's state isn't stored here.
 */
using Client.Features.Heroes;

namespace Client.Features.Chapters;

/// <summary>The face of the hero who is chosen.</summary>
public sealed class BattleHeadTip : _A_GGUI_BasicUIWndMono
{
    public SceneObject goRoot;
    public Image imgIcon;
}

[Binding("gui/game_gui.qpk", "win_boss_battle")]
public sealed class GGUIMonoChapterBossBattle : _A_GGUI_BasicUIWndMono
{
    public Label txtChapterName, txtHeroPower;
    public Image imgHeadIcon;
    public GGUIMonoCommonBlood monoBloodBar;
    public BattleHeadTip heroSelectHeadTip;
    public SceneObject btnSelectHero, btnBack, btnAttack;
    public CommonAssetPathInfo? tdCharacterHeadTip;
    public SceneObject? transHeadTipParent;
}

/// <summary>The boss's life, the hero who will face him, and the order to attack. Its buttons wait while the battle is busy.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndChapterBossBattle : _A_GGUI_Wnd<GGUIMonoChapterBossBattle>
{
    const double RetrySeconds = 0.5;

    [Part] GGUIWndCommonBlood monoBloodBar;

    /// <summary>Each follows the target with its number; those that are left over are hidden.</summary>
    readonly List<GGUIWndChapterHeadTip> _tips = [];
    /// <summary>
    /// The index links a target to its tip, so entries are added at the end and removed together.
    /// </summary>
    readonly List<Transform> _tipTargets = [];
    Action<long>? _onSelectHero;
    Action? _onAttack;
    Func<bool>? _getCanAttack;
    long _fullLife;

    /// <summary>0 for none.</summary>
    public long curSelectHero { get; private set; }

    /// <summary>
    /// Without a getter the answer is no, and the buttons stay inactive.
    /// </summary>
    bool CanAttack => _getCanAttack?.Invoke() == true;

    public void setAllShowData(ChapterPointRefObj pointRef, Action<long>? onSelectHero, Action? onAttack, Func<bool>? getCanAttack)
    {
        _onSelectHero = onSelectHero;
        _onAttack = onAttack;
        _getCanAttack = getCanAttack;
        // Must precede initBossBlood, which uses it as the maximum, and is kept even if the window
        // isn't loaded yet.
        _fullLife = pointRef.boss_life;
        if (!isLoaded || pointRef.Chapter is not { } chapter)
            return;
        wnd.txtChapterName.Say(chapter.chapter_name);
        if (pointRef.Appearance is { } look)
            wnd.imgHeadIcon.Show(look.character_head_icon);
        initBossBlood(_fullLife);
        // Clears the choice of an earlier fight, and tells the battle so with 0.
        setSelectHero(0);
    }

    public void initBossBlood(long initBossLife) => monoBloodBar.setBloodData(initBossLife, _fullLife);
    public void bossTakeDamage(long damage) => monoBloodBar.damage(damage, clearLastFade: true);

    /// <param name="heroId">One who isn't the player's clears the choice.</param>
    public void setSelectHero(long heroId)
    {
        var hero = PlayerHeroComponent.instance.getHeroInfo(heroId);
        curSelectHero = hero?.id ?? 0;
        if (isLoaded)
        {
            wnd.heroSelectHeadTip.goRoot.Active = hero != null;
            wnd.heroSelectHeadTip.imgIcon.Show(hero?.heroRef.spt_icon_small);
            wnd.txtHeroPower.Text = $"{hero?.power ?? 0}";
        }
        // Told even if the window isn't loaded, and after curSelectHero is set, so that the
        // listener can read the new value.
        _onSelectHero?.Invoke(curSelectHero);
    }

    public void OpenHeroSelect() => new GQueueAddNodeChapterHeroSelect(curSelectHero, setSelectHero).Open();

    /// <summary>Stands a picture over somebody on the field, until the window is shown anew.</summary>
    public void bindHeadTip(GSpriteIndex iconIndex, Transform tdTrans)
    {
        // Needs a window on show and a template with both the picture's asset and its parent;
        // otherwise the call does nothing.
        if (!isShow || wnd is not { tdCharacterHeadTip: { } template, transHeadTipParent: { } parent })
            return;
        // A target that already has a tip keeps it, and just its picture changes.
        if (!_tipTargets.Contains(tdTrans))
            _tipTargets.Add(tdTrans);
        // Tips outlive a showing. With 3 tips left from before, the first 3 targets take those
        // over and the fourth gets a new one.
        if (_tips.Count < _tipTargets.Count)
        {
            _tips.Add(Own(() => new GGUIWndChapterHeadTip(template, parent)));
            _ = _tips[^1].load();
        }
        var tip = _tips[_tipTargets.IndexOf(tdTrans)];
        tip.setShowData(iconIndex, tdTrans);
        _ = tip.showWnd();
    }

    /// <summary>Attacks as soon as the battle allows it.</summary>
    public void C_BOSS_BATTLE()
    {
        var seen = scope;
        seen.Run(async () =>
        {
            // Asks again every half second, as the battle sends no word when it becomes ready.
            while (!CanAttack)
                await seen.Wait(RetrySeconds);
            // Goes the way of a tap, so without a chosen hero the player gets the hint instead of
            // an attack.
            btnAttack();
        });
    }

    protected override void _onShowWndQX()
    {
        // Targets belong to one showing and are forgotten, while the tips are just hidden for
        // reuse.
        _tipTargets.Clear();
        _tips.ForEach(static tip => tip.hideWnd());
        scope.GreyUnless(() => CanAttack, wnd.btnBack, wnd.btnSelectHero, wnd.btnAttack);
        WinMsg.SendMsg(WinMsgType.CONTROL_TUROTIAL_SETP, ETutorialTriggerType.TRIGGER_WIN_BOSS_BATTLE);
    }

    protected override void _onDiscard() => _tips.Clear();

    /// <summary>"Attack" lies under both. Whoever presses on hasn't seen it yet.</summary>
    [Listen(WinMsgType.ON_WINDOW_HIDE)]
    void OnUncovered(string window)
    {
        if (window is "win_boss_hero_request" or "win_battle_hero_list")
            Button.Renew(wnd.btnAttack.Transform);
    }

    [Click]
    void btnBack()
    {
        if (CanAttack)
            ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
    }

    [Click]
    void btnSelectHero()
    {
        if (CanAttack)
            OpenHeroSelect();
    }

    [Click]
    void btnAttack()
    {
        // The hint needs a ready battle too; while it is busy, a tap does nothing.
        if (CanAttack && curSelectHero == 0)
            CenterTip.Show("#1_need_select_hero_first");
        else if (CanAttack)
            _onAttack?.Invoke();
    }
}
