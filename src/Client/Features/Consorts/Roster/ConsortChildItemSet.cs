namespace Client.Features.Consorts;

public enum EConsortChildType { NONE, CHILD, ADULT_UNMARRIED, ADULT_MARRIED }

/// <summary>A child, growing or grown, as a consort's page lists them.</summary>
public interface _IConsortChildShowable
{
    EConsortChildType childType { get; }
    long TotalAttr { get; }
    long curlevel { get; }
    long maxlevel { get; }
    string title { get; }
    string marriagePlayerName { get; }

    GSpriteIndex? getHeadIcon();
    string getName();
}

/// <summary>The children of one kind that a consort has now.</summary>
public sealed class ConsortChildItemSet(ConsortInfo consort, EConsortChildType type)
{
    public IReadOnlyList<_IConsortChildShowable> Children { get; } =
        ConsortFamily.ChildrenOf(consort).FindAll(child => child.childType == type);
    public EConsortChildType setType => type;
    public int totalCount => Children.Count;

    public _IConsortChildShowable? getChildByIndex(int index) => Children.ElementAtOrDefault(index);
}
