using Client.Features.Alliance;

namespace Client.Features.Explore;

public class GGUIMonoExpedition : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnLog, btnBuff;
    public RawImage imgDungeon;
    public Label txtExploreName, txtTime, txtHeroCount;
    public GGUIMonoExploreTeam monoSelf;
    public _TKVCNVMonoGridWnd<GGUIMonoAllianceExploreMemberItem> monoAllianceExploreMemberGrid;
}

/// <summary>Base of the pages that follow one expedition, with the player's own team above those of the others.</summary>
public abstract class ExpeditionWnd<T>(EKVUIWndLayer layer) : FullPageWnd<T>(layer) where T : GGUIMonoExpedition
{
    GGUIWndAllianceExploreMemberGrid _others = null!;

    public AllianceExploreInfo Info { get; set; } = null!;

    protected abstract void Show(AllianceExploreLevelRefObj row);

    protected override void _onWndInitDoneQX()
    {
        _others = new(wnd.monoAllianceExploreMemberGrid);
        _others.Clicked += static team => Others.ShowPlayer(team.Id);
        OnClick(wnd.btnBuff, static () => new GQueueAllianceExploreBlessDialog().Open());
        OnClick(wnd.btnLog, () => new GQueueAllianceExploreLog(Info).Open());
    }

    protected override void _onShowWndQX()
    {
        Follow(Info);
        wnd.txtTime.FollowClock(scope, () => Info);
    }

    protected void Follow(AllianceExploreInfo? changed)
    {
        if (Info.ExploreLevelRefObj is not { } row || changed?.ExploreLevelRefObj != row)
            return;
        Info = changed;
        wnd.imgDungeon.Show(row.texImage);
        wnd.txtExploreName.Say(row.explore_name);
        wnd.txtHeroCount.Text = $"{Info.getHeroCount()}";
        wnd.monoSelf.ShowOwn(Info.OwnTeam);
        _others.setExploreList(Info);
        Show(row);
    }
}

static class Expedition
{
    /// <summary>The page of one that is under way.</summary>
    public static void Open(AllianceExploreInfo info)
    {
        if (info.AllianceExploreState is EAllianceExploreState.HAS_OPEN or EAllianceExploreState.EXPLORE)
            new GQueueAllianceExploreDetail(info).Open();
        else if (info.AllianceExploreState == EAllianceExploreState.BACK)
            new GQueueAllianceExploreBackDetail(info).Open();
    }

    /// <summary>
    /// Why the pages of an expedition can't be shown any more; null while they can. They close once it has ended and its day is over.
    /// </summary>
    public static Lack? Lacks(AllianceExploreInfo info) =>
        Membership.Lacks ?? (info.AllianceExploreState == EAllianceExploreState.NOT_OPEN ? new("#1_chat_alliance_explore_end") : null);
}
