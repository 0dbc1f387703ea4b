/*
 * Presents the next hero to be unlocked by feats: his figure, the feats he needs and the feats the
 * player has. The hero and the threshold are asked of PlayerDrawCardComponent at each showing, the
 * player's feats of the resource component, and none of them is stored here. With no such hero
 * left the window quits at once. A click on btnClick leads to the achievement quests.
 */
using Client.Features.Heroes;
using Client.Features.Quests;

namespace Client.Features.Draw;

[Binding("gui/game_gui.qpk", "win_hero_unlock_preview")]
public sealed class GGUIMonoHeroDrawCardUnlockView : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnClick, sfxParent;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public GGUIMonoHeroHeader monoHeader;
    public Label txtUnLockTip, txtNumNow;

    /// <summary>Of the player's feats, as they suffice or not.</summary>
    public Color colorHave = Color.White, colorUnhave = new(1, 0, 0);

    /// <summary>Seen, and played, once they do.</summary>
    public List<SceneObject> achieveShowList = [];
    /// <summary>
    /// At 0 or below no effect is played, though achieveShowList is still shown.
    /// </summary>
    public long sfxId;
}

/// <summary>The hero whom feats bring into the draw next, and how far the player has come.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAddNodeHeroDrawCardUnlockView", isOnlyUINode = false)]
public sealed partial class GGUIWndHeroDrawCardUnlockView : _A_GGUI_Wnd<GGUIMonoHeroDrawCardUnlockView>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    [Part] GGUIWndHeroHeader monoHeader;

    protected override void _onShowWndQX() => showUnlockHero();

    void showUnlockHero()
    {
        var draws = PlayerDrawCardComponent.instance;
        if (draws.getNextUnlockHero() is not { } hero)
        {
            _doQuitNode();
            return;
        }
        var feats = ZRPlayer.instance.rescourceComp.getValue(ECurrency.FEATS);
        // Reaching the number is enough: with 500 needed, 499 feats show in colorUnhave, and 500
        // in colorHave.
        var isEarned = draws.HasFeatsForNextHero;
        monoTdShow.showWnd(hero.td_show, hero.hero_info_bg_prefab);
        monoHeader.Show(hero);
        wnd.txtUnLockTip.Say("#1_unlock_card_tip", draws.getNextUnlockHeroNeedFeats(), Text(hero.hero_name));
        wnd.txtNumNow.Say("#1_achievement_points", ZRGCommon.addColorForRichText($"{feats}", isEarned ? wnd.colorHave : wnd.colorUnhave));
        wnd.achieveShowList.ShowIf(isEarned);
        if (isEarned && wnd.sfxId > 0)
            scope.playUISfx(wnd.sfxId, wnd.sfxParent);
    }

    [Click] static void btnClick() => new GQueueMainNodeQuests(EQuestsMainTabType.ACHIEVEMENT).Open();
}
