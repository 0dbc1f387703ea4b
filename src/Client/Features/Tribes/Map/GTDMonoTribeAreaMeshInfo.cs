/*
 * Turns ownership and war into corner colours for one area's border. _addMeshColorData paints the
 * whole border first, then the lines shared with a single neighbour, then the points and lines
 * where several areas meet. Each step overwrites the one before, so their order matters.
 */
namespace Client.Features.Tribes;

/// <summary>Which corners of an area's border lie against whom.</summary>
[TemplateComponent]
public sealed class GTDMonoTribeAreaMeshInfo : Behaviour
{
    [Field] public long areaId;
    [Field] public List<int> edgeIndexs = [];
    [Field] public List<EdgeLineInfo> lineInfos = [];
    [Field] public List<EdgePointInfo> pointInfos = [];
    [Field] public List<EmptyEdgeLineInfo> emptyLineInfos = [];

    /// <summary>Marks the corners: red for the line, green where it parts two areas, blue for peace, and alpha for war.</summary>
    public void _addMeshColorData(IReadOnlySet<long> unlockedIds, IReadOnlySet<long> inBattleIds, Color[] colors)
    {
        var isOwn = unlockedIds.Contains(areaId);
        var isAtWar = inBattleIds.Contains(areaId);
        Array.Fill(colors, new Color(0, 0, 0, isAtWar ? 0.5f : 0));
        edgeIndexs.ForEach(corner => colors[corner] = colors[corner] with { R = 1, B = isAtWar ? 0 : 1 });

        foreach (var line in lineInfos)
        {
            var isOtherOwn = unlockedIds.Contains(line.areaId);
            var isOtherAtWar = inBattleIds.Contains(line.areaId);
            // For a border corner of own land, a neighbour at war gives 1, 1, 1, 1, and an own
            // neighbour, with neither at war, gives 0, 0, 0, 0.
            var isFront = isAtWar && (isOtherOwn || isOtherAtWar) || isOwn && isOtherAtWar;
            var isSeen = (isOwn || isAtWar || isOtherOwn || isOtherAtWar) && !(isOwn && isOtherOwn);
            line.lineIndexs.ForEach(corner =>
                colors[corner] = (isSeen ? colors[corner] with { G = 1 } : default) with { A = isFront ? 1 : 0 });
        }
        pointInfos.ForEach(point => Meet(point.areaIds, [point.pointIndex]));
        emptyLineInfos.ForEach(line => Meet(line.lAreaIds, line.lineIndexs));

        void Meet(List<long> others, List<int> corners)
        {
            // One foreign neighbour at peace leaves the corners as they were. With no foreign ones
            // the test passes too, so a corner wholly inside the player's land is cleared.
            var foreign = others.FindAll(id => !unlockedIds.Contains(id));
            if (!isOwn && !isAtWar || !foreign.TrueForAll(inBattleIds.Contains))
                return;
            foreach (var corner in corners)
                if (isAtWar)
                    colors[corner] = colors[corner] with { R = 1, G = 1, A = 1 };
                else
                    colors[corner] = foreign.Count > 0 ? colors[corner] with { G = 1, B = 1, A = 1 } : default;
        }
    }
}
