/*
 * Shows a hero's level, attributes and battle skill, and sends the request when the player spends
 * gold on a level. Answers from the server go into a queue, and one loop plays them on the
 * experience bar in order of arrival. While the queue holds anything, the loop alone moves the bar
 * and RefreshLevel leaves it be; the figures are written again after each answer has been played.
 * Picking another hero ends the replay and empties the queue.
 */
namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "hero_page_detail")]
public sealed class GGUIMonoHeroDetailPage : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoHeroAttrItemGrid heroAttrIList;
    public Slider sldExp;
    public Label txtLevel, txtGold, txtSkillLevel, txtCritProp, txtCritDmage, txtBattleSkill;
    public Image imgBattleSkill;
    public GGUIMonoCommonTab tgeTenHit;
    public SceneObject btnUp, btnTitle, btnSkillDetail, btnAttrDetailPreview, levelUpSfxParent;
    public List<SceneObject> canLevelUpShow = [], canTitleUpShow = [], onLevelMaxShow = [];

    /// <summary>Bars a second.</summary>
    public float exp_lerp_speed = 5;
    public long levelUpSfxRefId;
}

/// <summary>
/// A hero's level, which gold raises, with his attributes, what he has trained, and the battle skill that his stars raise.
/// </summary>
[Window]
public sealed partial class GGUIWndHeroDetailPage : HeroPage<GGUIMonoHeroDetailPage>
{
    [Part] Container<AttrLine, GGUIWndHeroAttrItem> heroAttrIList;
    [Part] GGUIWndCommonToggle tgeTenHit;

    /// <summary>The first is being played on the bar.</summary>
    readonly Queue<GS2GC_007_002_RetHeroLevelUp> _replays = [];
    Scope? _replaying;

    /// <summary>
    /// The queue must be empty before the base call, because that call refreshes the page and
    /// RefreshLevel sets the bar only when nothing is queued. Otherwise the new hero would start
    /// with the bar of the last one.
    /// </summary>
    public override void setPageInfo(HeroInfo hero)
    {
        _replaying?.End();
        _replays.Clear();
        base.setPageInfo(hero);
    }

    protected override void _onWndInitDoneQX() => tgeTenHit.onClickButton = _ =>
    {
        tgeTenHit.setSelected(!tgeTenHit.isOn);
        RefreshLevel();
        if (tgeTenHit.isOn)
            CenterTip.Show("#1_hero_up_ten_hit_tip");
    };

    [Listen(WinMsgType.ON_HERO_TITLE_CHANG)]
    protected override void Refresh()
    {
        RefreshFigures();
        RefreshLevel();
    }

    /// <summary>
    /// Split from RefreshLevel so that a change of attributes or stars doesn't touch the level, the
    /// price or the bar.
    /// </summary>
    [Listen(WinMsgType.ON_HERO_ATTR_CHANGE), Listen(WinMsgType.ON_HERO_STAR_UP_RET)]
    void RefreshFigures()
    {
        var skill = Hero.skillInfo.skillLevelRef;
        heroAttrIList.Show(AttrLine.Of(Hero));
        wnd.imgBattleSkill.Show(Hero.Skill?.spt_icon);
        wnd.txtBattleSkill.Say(Hero.Skill?.skill_name ?? "");
        wnd.txtSkillLevel.Say("#1_level", Hero.skillInfo.level);
        // The table holds ten-thousandths: 2500 becomes 0.25, shown as a percentage. Without a row
        // for the skill level both figures are zero.
        wnd.txtCritProp.Text = ((skill?.crit_chance_value ?? 0) / 10_000f).ToPercentage();
        wnd.txtCritDmage.Text = ((skill?.crit_dmg_value ?? 0) / 10_000f).ToPercentage();
    }

    void RefreshLevel()
    {
        // The price depends on the toggle, which is why switching it calls RefreshLevel. Gold
        // already put into the level is taken off below: a need of 500 with 120 paid shows 380.
        var need = tgeTenHit.isOn ? Hero.calcLevelUpTenHitNeedGold(Hero.level) : Hero.nextLevelRef?.need_gold ?? 0;
        wnd.txtLevel.Say("#1_level", Hero.level);
        wnd.txtGold.Text = Hero.isCanLevelUp ? (need - Hero.heroExp).ToLargeString() : "";
        wnd.canLevelUpShow.ShowIf(Hero.isCanLevelUp);
        wnd.canTitleUpShow.ShowIf(Hero.isCanTitleUp);
        wnd.onLevelMaxShow.ShowIf(Hero.isLevelMax);
        if (_replays.Count == 0)
            wnd.sldExp.Value = Hero.isCanLevelUp ? Filling(Hero.level, Hero.heroExp) : 1;
    }

    [Listen(WinMsgType.ON_RET_HERO_LEVEL_CHANGE)]
    void Replay(GS2GC_007_002_RetHeroLevelUp answer)
    {
        if (answer.heroId != Hero.id)
            return;
        _replays.Enqueue(answer);
        // More than one entry means that a loop is already running and will reach this answer by
        // itself; a second loop would move the same bar.
        if (_replays.Count > 1)
            return;
        var run = scope.Inner();
        _replaying = run;
        run.TakeEyes();
        run.Run(async () =>
        {
            // Peeked, not taken: the entry stays in the queue until its bar is full, which keeps
            // Count above zero for RefreshLevel and for the check above.
            while (_replays.TryPeek(out var next))
            {
                // A rise runs the bar to its end once, however many levels were gained: from 3 to
                // 13 it fills, drops to 0, then fills to the share reached in level 13.
                if (next.curLevel > next.oriLevel)
                {
                    scope.playUISfx(wnd.levelUpSfxRefId, wnd.levelUpSfxParent);
                    await Fill(run, 1);
                    wnd.sldExp.Value = 0;
                }
                await Fill(run, Filling(next.curLevel, next.curExp));
                _replays.Dequeue();
                // Comes after the dequeue, so that after the last answer RefreshLevel finds the
                // queue empty and sets the bar to the hero's present state.
                Refresh();
            }
            run.End();
        });
    }

    /// <summary>
    /// Only ever raises the bar; a target at or below the present value returns at once. Each step
    /// is the elapsed time times the speed, so at 5 bars a second a frame of 0.02 s adds 0.1.
    /// </summary>
    async Task Fill(Scope run, float to)
    {
        while (wnd.sldExp.Value < to)
        {
            var before = Time.Real;
            await run.NextFrame();
            wnd.sldExp.Value = Math.Min(to, wnd.sldExp.Value + (float)(Time.Real - before) * wnd.exp_lerp_speed);
        }
    }

    /// <summary>
    /// The price of a level stands in the row of the level after it: at level 7 with 30 paid and
    /// 120 in row 8, the result is 0.25. No next row, or a price of zero, counts as full.
    /// </summary>
    static float Filling(int level, long exp) =>
        GRefdataCoreMgr.instance.heroLevelRefCore.getRef(level + 1) is { need_gold: > 0 } next
            ? Math.Clamp((float)exp / next.need_gold, 0, 1)
            : 1;

    /// <summary>Any gold will do: what doesn't fill the level stays in it.</summary>
    [Click]
    void btnUp()
    {
        // At a limit no request goes out; the page is only drawn again, to match the hero's state.
        if (Hero.isLevelReachLimit || Hero.isLevelMax)
            Refresh();
        else if (ZRPlayer.instance.rescourceComp.getValue(ECurrency.GOLD) == 0)
            ZRPlayer.instance.rescourceComp.popResourceNotEnough(ECurrency.GOLD);
        else
            Roster.reqHeroLevelUp(Hero.id, tgeTenHit.isOn);
    }

    [Click]
    void btnTitle()
    {
        if (Hero.isCanTitleUp)
            new GQueueWndNodeHeroTitleUpConfirm().Open();
    }

    [Click] void btnSkillDetail() => new GQueueWndNodeHeroSkillDetail(Hero).Open();
    [Click] void btnAttrDetailPreview() => new GQueueWndNodeHeroPropertyDetail().Open();
}
