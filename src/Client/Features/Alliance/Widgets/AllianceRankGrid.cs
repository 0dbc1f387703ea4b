namespace Client.Features.Alliance;

/// <summary>The ranking, which asks for the details of its rows a page at a time as they come into sight.</summary>
public sealed class AllianceRankGrid<TCell>(GridMono wnd)
    : Grid<AllianceRankInfo, TCell>(wnd) where TCell : Window, IShows<AllianceRankInfo>
{
    const int Page = 10;

    protected override void Fill(TCell cell, AllianceRankInfo row)
    {
        base.Fill(cell, row);
        if (row.IsReq)
            return;
        var page = Things.Skip(IndexOf(row)).Take(Page).ToList();
        page.ForEach(static one => one.IsReq = true);
        AllianceComponent.instance.ReqFindAllianceRankInfoList(page.Select(static one => one.AllianceId));
    }
}

public class GGUIMonoAllianceTopRankItem : _TKVCNVMonoGridItem
{
    public GGUIMonoAllianceCard monoCard;
    public Label txtRank;

    /// <summary>For the first places, instead of the number.</summary>
    public List<SceneObject> goMedals = [];
}

public abstract class AllianceRankRow<TMono>(TMono wnd) : ListCell<AllianceRankInfo, TMono>(wnd) where TMono : GGUIMonoAllianceTopRankItem
{
    GGUIWndAllianceCard _card = null!;

    protected override void _onWndInitDone() => _card = new(wnd.monoCard);

    protected override void Show(AllianceRankInfo row)
    {
        _card.Show(row.Card);
        wnd.txtRank.Text = row.Rank > wnd.goMedals.Count ? $"{row.Rank}" : "";
        foreach (var (at, medal) in wnd.goMedals.Index())
            medal.Active = at + 1 == row.Rank;
    }
}
