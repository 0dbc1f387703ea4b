namespace Client.Scenes;

public sealed partial class GTDSceneMain
{
    /// <summary>The battle that is seen; null if there is none.</summary>
    public IStagedBattle? battleMgr => GTDAddSceneBattle.instance.Battle;

    /// <summary>
    /// Shows the ground of a chapter's point and begins a battle there, or goes on with the one that is there. Without a
    /// ground no place is seen.
    /// </summary>
    /// <returns>False if there is no battle, or a later request took over.</returns>
    public async Task<bool> enterBattleView(ChapterPointRefObj? chapterPoint, Func<IStagedBattle> make)
    {
        Debug.Trace($"[TD_SCENE] enterBattleView ({chapterPoint?.id}), {_views.Requests}");
        var ground = GTDAddSceneBattle.instance;
        if (battleMgr == null)
        {
            if (FindGround(chapterPoint) is not { } index)
            {
                await enterView_None();
                return false;
            }
            ground.setSceneIndex(index);
        }
        if (!await enterView(ground))
            return false;
        if (battleMgr is { } running)
            running.enterBattle();
        else
            await ground.Begin(make());
        return true;
    }

    /// <summary>Ends the battle, as leaving its ground does.</summary>
    public void quitBattleView() => GTDAddSceneBattle.instance.End();

    static GSceneIndex? FindGround(ChapterPointRefObj? chapterPoint)
    {
        if (chapterPoint == null)
            Log.Error("关卡为空，没法进战斗");
        else if (GRefdataCoreMgr.instance.tdSceneRefMap.getRef(chapterPoint.td_id) is { } row)
            return row.td_scene_idx;
        else
            Log.Error($"point {chapterPoint.id} has no battle ground: {chapterPoint.td_id}");
        return null;
    }
}
