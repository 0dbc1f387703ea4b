namespace Client.Features.Consorts;

/// <summary>What consorts ask of the features that build on them. Each writes its partial methods in its own folder.</summary>
static partial class ConsortNeighbours
{
    /// <summary>Every seat for a child is taken.</summary>
    public static bool IsNurseryFull
    {
        get
        {
            var isFull = false;
            CheckChildLimit(ref isFull);
            return isFull;
        }
    }

    public static List<_IConsortChildShowable> ChildrenOf(ConsortInfo consort)
    {
        List<_IConsortChildShowable> children = [];
        ListChildren(consort, children);
        ListAdults(consort, children);
        return children;
    }

    /// <param name="closed">Comes when the newborn have been seen, and not at all if there are none.</param>
    public static void ShowBirths(IEnumerable<long> childIds, Action? closed = null)
    {
        if (childIds.Where(static id => id != 0).ToList() is [_, ..] born)
            OpenBirth(born, closed);
    }

    public static void ShowChildList() => QXGame.instance.enterUIMainNodeShow(EMainNodeEffectOp.CHILD_LIST);

    public static bool HasUnheardStory(long consortId)
    {
        var isUnheard = false;
        CheckStories(consortId, ref isUnheard);
        return isUnheard;
    }

    /// <summary>The player has come to the residence and meets the courtyard's condition.</summary>
    public static void OfferYard() => UnlockYard();

    public static void ShowYard() => OpenYard();

    static partial void CheckChildLimit(ref bool isFull);
    static partial void ListChildren(ConsortInfo consort, List<_IConsortChildShowable> children);
    static partial void ListAdults(ConsortInfo consort, List<_IConsortChildShowable> adults);
    static partial void OpenBirth(List<long> childIds, Action? closed);
    static partial void CheckStories(long consortId, ref bool isUnheard);

    /// <summary>Asks for it, unless it is open.</summary>
    static partial void UnlockYard();

    /// <summary>Opens it; after the first of its waiting dialogues it collects the profits, and asks for the next level if that is due.</summary>
    static partial void OpenYard();
}
