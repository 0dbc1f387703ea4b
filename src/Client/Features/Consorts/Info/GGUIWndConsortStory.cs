/*
 * Fills a consort's profile from the reference tables and adds what only an owned consort has,
 * such as the call name and speciality. Describe is the entry: it stores _row, which the buttons,
 * the stories and the Own lookup read later. BindParts has to run before it, since it creates the
 * story container. After that, messages renew only the call name and the stories.
 */
using Client.Features.Dialogues;
using Client.Features.Heroes;

namespace Client.Features.Consorts;

/// <summary>Who a consort is, as every window tells it that has room for all.</summary>
public class ConsortProfileMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnChangeCallName, btnHeroDetail;
    public Label txtName, txtHomeTown, txtAge, txtAnniversary, txtNickname, txtHobbies, txtHero, txtDesc, txtSpecName, txtSpecLevel;
    public Image imgHead, imgHero, imgSpecIcon;
    public GGUIMonoVisitStageContainer visitStageContainer;
}

/// <summary>Base of the profiles of any consort, with the stories that there are to hear of them.</summary>
public abstract class ConsortProfile<T>(EKVUIWndLayer layer) : _A_GGUI_Wnd<T>(layer) where T : ConsortProfileMono
{
    GGUIWndVisitStageContainer _stories = null!;
    /// <summary>
    /// Null until Describe finds a row. Readers then pass id 0 to their lookups instead of failing.
    /// </summary>
    ConsortRefObj? _row;

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    /// <summary>Null for one who isn't the player's.</summary>
    ConsortInfo? Own => PlayerConsortComponent.instance.getConsortInfo(_row?.id ?? 0);

    /// <summary>
    /// An id without a row clears _row and returns before any control is written.
    /// </summary>
    protected void Describe(long consortId)
    {
        _row = Tables.consortRefCore.getRef(consortId);
        if (_row is not { } row)
            return;
        var hero = Tables.HeroOfConsort(row.id);
        // Works from _row, so it can't move above the assignment.
        ListStories();
        wnd.imgHead.Show(row.icon);
        wnd.txtName.Say(row.consort_name);
        wnd.txtHomeTown.Say(Tables.TribeOfConsort(row.id)?.tribe_name ?? "");
        wnd.txtHero.Say(hero?.hero_name ?? "");
        wnd.imgHero.Show(hero?.spt_icon_small);
        wnd.txtDesc.Say(row.desc);
        wnd.txtHobbies.Say(row.like);
        wnd.txtAge.Text = $"{row.age}";
        // The date of gaining is there for an owned consort only; the others get the text for a
        // single one.
        wnd.txtAnniversary.Text = Own is { } own ? TimeUtil.getTimeStringByYMD(own.GainTimeMs) : Text("#1_consort_single");
        wnd.imgSpecIcon.Show(Own?.ConsortSpecRef?.spec_spt);
        wnd.txtSpecName.Say(Own?.ConsortSpecRef?.name ?? "");
        wnd.txtSpecLevel.Say(Own?.getSpecLevel()?.level_desc ?? "");
        ShowCallName();
    }

    protected override void BindParts()
    {
        _stories = new(wnd.visitStageContainer);
        // Own is looked up at the click, not when the handler is bound, so a consort gained since
        // then counts.
        OnClick(wnd.btnChangeCallName, () =>
        {
            if (Own is { } own)
                new GQueueAddNodeConsortChangeCallName(own).Open();
        });
        OnClick(wnd.btnHeroDetail, () => BoundHero.Preview(_row?.id ?? 0));
    }

    /// <summary>
    /// Labels other than the nickname and the stories keep their values until Describe runs again.
    /// </summary>
    protected override void Listen()
    {
        On(WinMsgType.ON_CONSORT_ATTR_CHANGE, _ => ShowCallName());
        On(WinMsgType.ON_STAGE_DIALOGUE_GET, _ => ListStories());
    }

    /// <summary>
    /// Hides the rename button and empties the nickname for a consort who isn't owned.
    /// </summary>
    void ShowCallName()
    {
        wnd.btnChangeCallName.Active = Own != null;
        wnd.txtNickname.Text = Own?.showCallName ?? "";
    }

    void ListStories() => _stories.setInfo(PlayerStageDialogueComponent.instance.getConsorotStageInfos(_row?.id ?? 0));
}

[Binding("gui/game_gui.qpk", "win_consort_story")]
public sealed class GGUIMonoConsortStory : ConsortProfileMono;

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndConsortStory : ConsortProfile<GGUIMonoConsortStory>
{
    [Node("GQueueAddNodeConsortStory")]
    public void setInfo(long consortId) => Describe(consortId);
}

static class BoundHero
{
    public static void Preview(long consortId)
    {
        // Does nothing for a consort without a hero, which includes id 0 if no hero is bound to
        // it.
        if (GRefdataCoreMgr.instance.HeroOfConsort(consortId) is { } hero)
            new GQueueAddNodeHeroPreview(hero, false).Open();
    }
}
