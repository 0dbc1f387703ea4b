namespace Tables;

/// <summary>Which heroes the draw keeps back until the player's feats have earned them.</summary>
public static class DrawHeroes
{
    /// <summary>The steps of feats that have yet to bring a hero into the draw, the nearest first.</summary>
    /// <param name="lastStep">The last one whose reward the player has taken.</param>
    public static IEnumerable<PlayerFeatsRewardRefObj> LockingSteps(this GRefdataCoreMgr tables, long lastStep) =>
        tables.playerFeatsRewardRefCore.refList.Where(step => step.id > lastStep && step.unlock_roll_hero > 0);

    /// <summary>Those of a pool who can come.</summary>
    public static List<HeroRollPerInfo> Drawable(this GRefdataCoreMgr tables, HeroRollPool pool, long lastStep) =>
        pool.heroRollPerInfos.FindAll(one =>
            tables.heroRefCore.getRef(one.heroId) != null
            && !tables.LockingSteps(lastStep).Any(step => step.unlock_roll_hero == one.heroId));
}
