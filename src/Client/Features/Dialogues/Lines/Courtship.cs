namespace Client.Features.Dialogues;

/// <summary>How the player stands with a consort.</summary>
/// <param name="Liking">Of one who isn't won yet.</param>
/// <param name="NextExp">What her next level needs.</param>
readonly record struct Courtship(long Id, bool IsOwned, long Liking, long Exp, long? NextExp)
{
    public ConsortRefObj? Row => GRefdataCoreMgr.instance.consortRefCore.getRef(Id);

    public bool CanMarry => !IsOwned && Liking >= Row?.merry_need_love;

    public static Courtship Of(long consortId) => new(consortId, false, 0, 0, null);

    public void Propose() { }

    public void TellHerStory() { }
}
