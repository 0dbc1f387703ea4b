/*
 * Holds the flow that the attire pages share, while a derived page supplies the kind, the badge,
 * the list and the preview. Opening a page marks its badge as read, picks the wanted or the worn
 * look and calls Redraw. Redraw makes sure the choice has facts, has ShowList draw the looks and
 * ends in Choose. Choose calls Preview, writes the texts and tells the window through onChosen, so
 * that its button follows.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

public abstract class GGUIMonoAttirePage : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnDetail;
    public Label texName, texProduce;
    public List<SceneObject> unHaveShow = [];
    public Color colorHave, colorUnhave;
}

/// <summary>What the pages of the attire share: one look is chosen, shown and described.</summary>
public abstract class AttirePage<T>(SceneObject parent) : _A_GGUI_PrefabSubWnd<T>(parent) where T : GGUIMonoAttirePage
{
    /// <summary>Told whenever the choice, or what the player has of it, may have changed.</summary>
    public Action<Look>? onChosen { get; set; }

    protected abstract EPlayerAttiredTabType Kind { get; }
    protected abstract long Badge { get; }
    /// <summary>
    /// Null until the page is first shown. ShowList and Preview read it, so it must be set before
    /// either runs.
    /// </summary>
    protected Look Chosen { get; private set; } = null!;

    bool IsPortrait => Kind is EPlayerAttiredTabType.HEADICON or EPlayerAttiredTabType.HEADFRAME;

    protected abstract void ShowList(List<Look> looks);
    protected abstract void Preview();

    protected override void _onWndInitDoneQX() => OnClick(wnd.btnDetail, OpenDetail);

    protected override void _onShowWndQX()
    {
        RefdataRedTipMgr.instance.setReadByRefRedTipId(Badge);
        var window = GGUIWndPlayerAttired.instance;
        // A wanted look is taken only by the page of its kind and cleared at once, so the next
        // opening starts from the worn look again.
        if (window.Wanted?.Kind == Kind)
            (Chosen, window.Wanted) = (window.Wanted, null);
        else
            Chosen = Look.Worn(Kind);
        Redraw();
        scope.FollowParams(param =>
        {
            if (param != Look.ParamOf(Kind))
                return;
            // For heads and frames the choice stays where the player left it; the other kinds jump
            // to what is now worn.
            Chosen = IsPortrait ? Chosen : Look.Worn(Kind);
            Redraw();
            if (Param(param) > 0)
                CenterTip.Show(IsPortrait ? "#1_other_setting_replace_icon_succeed" : "#1_other_setting_gear_wear_succeed");
        });
    }

    protected void Redraw()
    {
        var looks = Look.All(Kind);
        // What everybody begins with is worn without being in the list.
        if (Chosen.Facts == null)
            Chosen = looks.FirstOrDefault() ?? Chosen;
        ShowList(looks);
        // Runs even if the choice is the same, since what the player owns may have changed and the
        // button must follow.
        Choose(Chosen);
    }

    protected void Choose(Look look)
    {
        // Stored first, because Preview takes no argument and reads Chosen.
        Chosen = look;
        Preview();
        if (look.Facts is { } facts)
        {
            // Outfits and titles put the source into a labelled text, the other kinds show it
            // bare.
            var source = Kind is EPlayerAttiredTabType.FASHION or EPlayerAttiredTabType.TITLE
                ? Text("#1_item_source", facts.Source)
                : facts.Source;
            wnd.texName.Text = facts.Name;
            wnd.texProduce.Text = ZRGCommon.addColorForRichText(source, look.IsOwned ? wnd.colorHave : wnd.colorUnhave);
        }
        KVCNVCommon.setGameObjEnable(wnd.unHaveShow, look.State == EPlayerAttiredBtnType.UNHAVE);
        // Told also for a look without facts, so the window's button never keeps the state of an
        // earlier look.
        onChosen?.Invoke(look);
    }

    /// <summary>
    /// Selects after filling, so that the mark falls on a cell of the new list.
    /// </summary>
    protected void Fill<TView>(ListWnd<TView, Look, GGUIWndLookCell> list, List<Look> looks) where TView : ListMono
    {
        list.Show(looks, keepsPlace: true);
        list.SetSelection(Chosen);
    }

    void OpenDetail()
    {
        // Titles have levels and therefore a detail node of their own; the other kinds share one
        // that is also given the kind.
        if (Kind == EPlayerAttiredTabType.TITLE)
            new GQueueAddNodePlayerAttiredTitleDetail(Chosen.Id).Open();
        else
            new GQueueAddNodePlayerAttiredDetail(Kind, Chosen.Id).Open();
    }
}
