/*
 * Gives view-only hero pages one way to receive data, and builds the talent and halo pages on it.
 * setShowData stores the data and draws at once if the page is shown; otherwise _onShowWndQX draws
 * the stored data later. A subclass implements Show, which may run several times and so has to
 * overwrite everything it sets.
 */
namespace Client.Features.Heroes;

/// <summary>Base of the pages that only show something of a hero. They may be told what before they are loaded.</summary>
public abstract class HeroViewPage<TData, TMono>(SceneObject parent)
    : _A_GGUI_PrefabSubWnd<TMono>(parent) where TData : class where TMono : _A_GGUI_BasicUIWndMono
{
    /// <summary>
    /// Null until the first setShowData, and kept across hiding, so a page shown again draws the
    /// last data.
    /// </summary>
    protected TData? Data { get; private set; }

    public void setShowData(TData data)
    {
        Data = data;
        if (!scope.IsEnded)
            Show(data);
    }

    protected abstract void Show(TData data);

    protected override void _onShowWndQX()
    {
        if (Data != null)
            Show(Data);
    }
}

public sealed record TalentSheet(HeroInfo Hero, string Total);

[Binding("gui/game_gui.qpk", "hero_view_talents")]
public sealed class GGUIMonoHeroViewTalentPage : _A_GGUI_BasicUIWndMono
{
    public Label txtTotalTalent;
    public GGUIMonoHeroTalentInfoItemGrid monoTalentGrid;
}

[Window]
public sealed partial class GGUIWndHeroViewTalentPage : HeroViewPage<TalentSheet, GGUIMonoHeroViewTalentPage>
{
    [Part] Container<TalentLine, GGUIWndHeroTalentInfoItem> monoTalentGrid;

    // Nothing can be raised from here.
    protected override void _onWndInitDoneQX() => monoTalentGrid.Filled += static (cell, _) => cell.wnd.goRedTip.Active = false;

    protected override void Show(TalentSheet sheet)
    {
        wnd.txtTotalTalent.Text = sheet.Total;
        monoTalentGrid.Show(TalentLine.Of(sheet.Hero));
    }

    /// <summary>
    /// The line carries its own hero and unlock star, so the click needs nothing from the page and
    /// the method can be static.
    /// </summary>
    [Click(nameof(monoTalentGrid))]
    static void Describe(TalentLine line) => new GQueueAddNodeHeroTalentSkillToolTip(line.Hero, line.UnlockStar).Open();
}

[Binding("gui/game_gui.qpk", "hero_view_halos")]
public sealed class GGUIMonoHeroViewHaloPage : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoHeroHaloInfoItemGrid monoHaloContainer;
}

[Window]
public sealed partial class GGUIWndHeroViewHaloPage : HeroViewPage<HeroInfo, GGUIMonoHeroViewHaloPage>
{
    [Part] Container<HaloLine, GGUIWndHeroHaloInfoItem> monoHaloContainer;

    protected override void Show(HeroInfo hero) => monoHaloContainer.Show(HaloLine.Of(hero, isOffered: false));
}
