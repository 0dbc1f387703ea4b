/*
 * Gives the standing list pages their common frame: the player's own rank and score, the worship
 * button and the refresh on new data. A page subscribes to GeneralRankingComponent when it is made
 * and unsubscribes when it is discarded, so it also gets events while hidden. Derived pages supply
 * the rank id and updateView, which is expected to call ShowOwnLine.
 */
namespace Client.Features.Rankings;

public abstract class RankingPageMono : _A_GGUI_BasicUIWndMono
{
    public Label txtMyScore, txtMyRank;
    public SceneObject btnWorship, btnWorshipDisable;
}

/// <summary>What the pages of all standing lists have: the player's own line and the worship.</summary>
public abstract class RankingPage<TMono>(SceneObject parent) : _A_GGUI_PrefabSubWnd<TMono>(parent) where TMono : RankingPageMono
{
    /// <summary>The one that it has listened to since it was made, also while it is hidden.</summary>
    protected GeneralRankingComponent Ranks { get; private set; } = null!;

    /// <summary>
    /// Read afresh at each use, so a page may change its list while it lives.
    /// </summary>
    protected abstract ERankID RankId { get; }

    public abstract void updateView();

    /// <summary>
    /// Exactly one of the two buttons is visible: the disabled one once the list's first has been
    /// worshipped.
    /// </summary>
    public void updateWorshipBtnView()
    {
        wnd.btnWorshipDisable.Active = Ranks.checkHasWorshipFlag(RankId);
        wnd.btnWorship.Active = !wnd.btnWorshipDisable.Active;
    }

    /// <summary>
    /// Without a list both labels are blank. A place below 1 shows 999+ and the score passed in:
    /// with myRank 0 and scoreUnranked 500 the line has 999+ and 500, while myRank 12 shows 12 and
    /// the list's own score.
    /// </summary>
    protected void ShowOwnLine(RankDataBase? rank, long scoreUnranked)
    {
        wnd.txtMyRank.Text = "";
        wnd.txtMyScore.Text = "";
        if (rank != null)
        {
            wnd.txtMyRank.Text = rank.myRank > 0 ? $"{rank.myRank}" : "999+";
            wnd.txtMyScore.Text = (rank.myRank > 0 ? rank.myScore : scoreUnranked).ToLargeString();
        }
        updateWorshipBtnView();
    }

    protected override void _onWndInitDoneQX()
    {
        Ranks = GeneralRankingComponent.instance;
        // The rank id is read at the click and not now, so the worship goes to the list that is
        // open then.
        OnClick(wnd.btnWorship, () => Ranks.reqWorship(RankId));
        // One handler fits the three events, because it takes the base type of their list records.
        Ranks.OnSelfPlayerRankUpdated += _listenOnRankingUpdated;
        Ranks.OnCrossPlayerRankUpdated += _listenOnRankingUpdated;
        Ranks.OnCrossGuildRankUpdated += _listenOnRankingUpdated;
        Ranks.OnWarshipResult += _listenOnWarshipResult;
    }

    protected override void _onShowWndQX()
    {
        // The flag is watched only within the window's scope; the full redraw below makes up for
        // changes missed while hidden.
        ZRPlayer.instance.playerInfo.Watch(scope, updateWorshipBtnView, EPlayerParam.WORSHIP_FLAG);
        updateView();
    }

    protected override void _onDiscard()
    {
        // Must mirror the subscriptions made at init: the component would otherwise keep the
        // discarded page alive and call into its window.
        Ranks.OnSelfPlayerRankUpdated -= _listenOnRankingUpdated;
        Ranks.OnCrossPlayerRankUpdated -= _listenOnRankingUpdated;
        Ranks.OnCrossGuildRankUpdated -= _listenOnRankingUpdated;
        Ranks.OnWarshipResult -= _listenOnWarshipResult;
    }

    void _listenOnRankingUpdated(RankDataBase rank)
    {
        // Other lists are already in the store and will be read when their page or tab is shown.
        if (rank.rankId == RankId)
            updateView();
    }

    void _listenOnWarshipResult(GS2GC_003_009_RetRankingWorship reply)
    {
        // Several pages can be listening at once, hidden ones included. Without this check each of
        // them would open a window for the same reply.
        if (reply.rankId == RankId)
            new GQueueAddNodeWorshipShow(reply).Open();
    }
}
