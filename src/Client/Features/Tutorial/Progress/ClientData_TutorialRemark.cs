/*
 * Keeps the player's tutorial progress as a road and a list of finished ids. The setters and
 * resets change it and save it to the server, while clear only empties the memory. Read and Write
 * must keep the same order: road, count, ids.
 */
namespace Client.Features.Tutorial;

/// <summary>The road that the player is on, and the tutorials that lie behind them.</summary>
[ClientData(EClientData.TUTORIAL)]
public sealed class ClientData_TutorialRemark : ClientDataBase<ClientData_TutorialRemark>
{
    readonly List<long> _finished = [];

    public EGuideRoad guideRoad { get; private set; } = EGuideRoad.BASIC;

    /// <summary>One that the table lacks or has switched off counts as done.</summary>
    public bool isTutorialDone(long id) => ValidRow(id) == null || _finished.Contains(id);

    /// <summary>
    /// Saves even if the road is unchanged; callers who mind must compare first.
    /// </summary>
    public void setGuideRoad(EGuideRoad road)
    {
        guideRoad = road;
        saveToServer();
    }

    public void setTutorialDone(params IEnumerable<long> ids)
    {
        // Except also drops repeats within ids: with 5 finished, [3, 3, 5] adds 3 once. The list
        // is fixed before _finished grows, since a lazy query counted afterwards would find
        // nothing new and skip the save.
        var added = ids.Except(_finished).ToList();
        _finished.AddRange(added);
        if (added.Count > 0)
            saveToServer();
    }

    public void resetAllForce()
    {
        // Ids whose row is missing or switched off match neither reset and stay in the list.
        _finished.RemoveAll(static id => ValidRow(id) is { is_weak: false });
        // Also does the saving for the removal above.
        setGuideRoad(EGuideRoad.BASIC);
    }

    public void resetAllUnForced()
    {
        _finished.RemoveAll(static id => ValidRow(id) is { is_weak: true });
        saveToServer();
    }

    public override void clear()
    {
        _finished.Clear();
        guideRoad = EGuideRoad.BASIC;
    }

    protected override void Read(BinaryReader data)
    {
        guideRoad = (EGuideRoad)data.ReadInt32();
        for (var left = data.ReadInt32(); left > 0; left--)
            _finished.Add(data.ReadInt64());
    }

    protected override void Write(BinaryWriter data)
    {
        data.Write((int)guideRoad);
        data.Write(_finished.Count);
        _finished.ForEach(data.Write);
    }

    internal static TutorialRefObj? Row(long id) => GRefdataCoreMgr.instance.tutorialRefCore.refList.Find(row => row.id == id);
    internal static TutorialRefObj? ValidRow(long id) => Row(id) is { is_invalid: false } row ? row : null;
}
