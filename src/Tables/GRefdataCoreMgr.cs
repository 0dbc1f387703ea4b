using System.Collections.Concurrent;

namespace Tables;

/// <summary>
/// All tables and what is looked up in several of them. Their fields come from the row classes. Before they are read
/// every table is empty.
/// </summary>
public sealed partial class GRefdataCoreMgr
{
    /// <summary>Of each type, in the order of their levels.</summary>
    readonly Dictionary<long, List<TDSceneRefObj>> _scenes = [];

    /// <summary>The row of constants; null until it is read.</summary>
    public GeneralRefObj? general { get; private set; }
    public ChapterBattleRefObj? chapterBattle { get; private set; }

    public DialogRefObj dialogRefCore { get; } = new();

    public List<TutorialEdgeRefObj> tutorialEdgeRefList { get; private set; } = [];

    /// <summary>Reads all tables at once, side by side.</summary>
    /// <param name="texts">Is asked on several threads.</param>
    public void ReadAll(TableTexts texts)
    {
        var report = Faults.Current;
        // One at a time: some are a hundred times as long as others.
        Parallel.ForEach(Partitioner.Create(Loaded(), EnumerablePartitionerOptions.NoBuffering), table =>
        {
            using (Faults.Collect(report))
                table.Read(texts);
        });
        Complete();
    }

    /// <summary>To be called when the last table has been read.</summary>
    public void Complete()
    {
        general = npGeneralMap.getRef(GeneralRefObj.Id);
        chapterBattle = chapterGeneralMap.getRef(GeneralRefObj.Id);
        tutorialEdgeRefList = tutorialEdgeRefMap.makeNewAllRefList();
        _scenes.Clear();
        foreach (var row in tdSceneRefMap.refList.OrderBy(static row => row.player_level))
            if (row.scene_type != ETDSceneType.NONE)
            {
                _scenes.TryAdd((long)row.scene_type, []);
                _scenes[(long)row.scene_type].Add(row);
            }
        _alternatives.Clear();
        foreach (var row in itemAlterCore.refList)
            if (row is { src_item.itemType: EItemType.BAG_ITEM, alter_item.itemType: EItemType.BAG_ITEM })
                _alternatives[row.src_item.itemId] = row;
    }
}
