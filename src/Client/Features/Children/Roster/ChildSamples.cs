/*
 * Builds made-up child records and puts the first through onUpdateChild, as a server record would
 * go, so that its table rows are looked up before a view reads them.
 */
namespace Client.Features.Children;

/// <summary>Children of three ages, for views that ask no server.</summary>
public static class ChildSamples
{
    public static GS2GC_002_011_RetChildrenList Nursery() =>
        new([Told(1, "Xiaoman", 5, 22, 5), Told(2, "Bao", 1, 11, 2), Told(3, "Yun", 12, 33, 11)]);

    [Sample]
    public static ChildInfo Child()
    {
        var child = new ChildInfo();
        child.onUpdateChild(Nursery().childrenList[0]);
        return child;
    }

    [Sample("imgId")] internal static long Robed() => 55;
    [Sample("titleId")] internal static long Title() => 12;

    /// <summary>
    /// Values go in by position, so their order must follow the record's constructor. At level 5,
    /// 240 * level gives 1200.
    /// </summary>
    static Common_Child Told(long id, string name, long level, long image, long state) =>
        new(id, name, level, 12, image, state, 3, (int)EBasicAttr.INT, 240 * level, 201, id, 2, 15 * 60_000);
}
