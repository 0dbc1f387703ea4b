using Client.Features.Children;
using Client.Features.Marriage;

namespace Client.Features.Consorts;

/// <summary>The family of the player's consorts.</summary>
static class ConsortFamily
{
    public static List<_IConsortChildShowable> ChildrenOf(ConsortInfo consort) =>
        [
            .. PlayerChildComponent.instance.getConsortChildList(consort.id),
            .. PlayerAdultComponent.instance.getConsortAdultList(consort.id),
        ];

    /// <param name="closed">Comes when the newborn have been seen, and not at all if there are none.</param>
    public static void ShowBirths(IEnumerable<long> childIds, Action? closed = null)
    {
        if (childIds.Where(static id => id != 0).ToList() is [_, ..] born)
            new GQueueChildBirth(born, closed).Open();
    }
}
