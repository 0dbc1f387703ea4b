/*
 * Draws one owned hero as a card of the list, adding talent and attribute totals, a red tip and a
 * greeting to what HeroCell shows. Each call of Show refills the card and ends the speech before
 * it. The greeting is typed out, waits and then fades, all within the scope kept in _speech, which
 * also ends when the card is hidden.
 */
namespace Client.Features.Heroes;

public sealed class GGUIMonoHeroItem : GGUIMonoHeroSimpleItem
{
    public Label txtTalent, txtProperty, txtDialogue;
    public List<SceneObject> talentTabShow = [], propertyTabShow = [], isNewShowList = [];

    /// <summary>Of the speech bubble.</summary>
    public ClipPlayer animation;
    public string fadeOutAnimName = "";
    public float delayFadeout = 2;
}

/// <summary>A hero in the list. One who has just come says a word, once.</summary>
[Window]
public sealed partial class GGUIWndHeroItem : HeroCell<GGUIMonoHeroItem>
{
    /// <summary>
    /// Null until the first greeting; each greeting gets a scope of its own.
    /// </summary>
    Scope? _speech;

    /// <summary>Shows the figure that the list is ordered by, unless the card has it anyway.</summary>
    public void ShowFigureOf(EHeroListSort sort)
    {
        wnd.talentTabShow.ShowIf(sort == EHeroListSort.TALENT);
        wnd.propertyTabShow.ShowIf(sort == EHeroListSort.PROPERTY);
    }

    protected override void Show(HeroInfo hero)
    {
        base.Show(hero);
        wnd.txtTalent.Say("#1_total_talent_attr", hero.talentSkillAttr);
        wnd.txtProperty.Say("#1_AttrValue", hero.totalAttrValue);
        refreshRedTip();
        // The card may be given another hero while a line is still being typed, and that line must
        // not run on under the new one.
        _speech?.End();
        var line = hero.isNew ? GRefdataCoreMgr.instance.heroDialogueRefCore.getRef(hero.heroRef.dialogue_id) : null;
        // Cleared on the hero himself, and only after the line was chosen, so a later refill finds
        // no line and hides the bubble again.
        hero.isNew = false;
        wnd.isNewShowList.ShowIf(line != null);
        if (line != null)
            Say(line.dialogue);
    }

    /// <summary>
    /// The message can arrive while the card holds no hero, hence the test of Data.
    /// </summary>
    [Listen(WinMsgType.ON_RED_TIP_CHANGE)]
    void refreshRedTip() =>
        wnd.goRedTip.Active = Data != null && PlayerHeroComponent.instance.needShowRedTip(HeroBadges.RED_HERO_CARD, Data.id);

    void Say(string key)
    {
        var speech = new Scope();
        _speech = speech;
        // Puts the bubble back to the start of the fade, since an earlier greeting may have left
        // it faded out.
        wnd.animation.Sample(wnd.fadeOutAnimName, 0);
        HeroSpeech.Type(speech, wnd.txtDialogue, key, () => speech.Run(async () =>
        {
            await speech.Wait(wnd.delayFadeout);
            wnd.animation.ForcePlay(wnd.fadeOutAnimName);
        }));
    }

    protected override void _onHideWnd() => _speech?.End();
}
