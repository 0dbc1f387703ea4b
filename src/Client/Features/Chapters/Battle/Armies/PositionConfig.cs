/*
 * Turns a flat, row-by-row grid into world positions for a formation. generateIndexer inverts the
 * grid once, so that a slot leads to its cell, and getPosition then takes that cell's distance
 * from the centre cell and turns it to face forward. Callers set the centre and the forward
 * direction before they ask for positions.
 */
using System.Numerics;

namespace Client.Features.Chapters;

/// <summary>A formation: rows of cells around a centre, the front row first, of which some carry the number of a slot.</summary>
public sealed class PositionConfig
{
    readonly Vector2 _cellSize;
    readonly int _col, _centerRow, _centerCol;
    readonly int[] _placement;
    Vector3? _center, _forward;

    /// <param name="placement">0 for an empty cell; slots count from 1.</param>
    public PositionConfig(Vector2 cellSize, int row, int col, int centerRow, int centerCol, int[] placement)
    {
        _cellSize = cellSize;
        _col = col;
        _centerRow = centerRow;
        _centerCol = centerCol;
        _placement = placement;
        if (row * col != placement.Length)
            Debug.LogError($"行列相乘不等于_placement的数量：{row} {col} {placement.Length}");
    }

    int[] Cells => field ??= generateIndexer(_placement);

    /// <returns>The cell of each slot.</returns>
    public static int[] generateIndexer(int[] placement)
    {
        // The highest number sets the length, so an empty or all-zero grid has no slots. {0, 1, 0,
        // 2, 0, 3} gives [1, 3, 5]; a skipped number would keep cell 0.
        var cells = new int[Math.Max(0, placement.DefaultIfEmpty().Max())];
        var seen = new HashSet<int>();
        foreach (var (cell, slot) in placement.Index().Where(static one => one.Item > 0))
        {
            if (!seen.Add(slot))
                Debug.LogError($"placement里有重复的数：{slot}");
            // A repeated number is only logged, and the later cell wins.
            cells[slot - 1] = cell;
        }
        return cells;
    }

    public void setCenterPos(Vector3 centerPos) => _center = centerPos;
    public void setForwardDir(Vector3 forwardDir) => _forward = forwardDir;
    public int getPositionCount() => Cells.Length;
    public int getRowIndex(int cell) => _col == 0 ? 0 : cell / _col;
    public int getColIndex(int cell) => _col == 0 ? cell : cell % _col;

    /// <param name="index">Of a slot, from 0.</param>
    public Vector3 getPosition(int index)
    {
        if (_center == null)
            Debug.LogError("没有设置过中心点就取位置，可能不对");
        if (_forward == null)
            Debug.LogError("没有设置过前方向，可能不对");
        if (index < 0 || index >= Cells.Length)
        {
            Debug.LogError($"getPosition的_index越界了: {index}");
            return default;
        }
        // Columns count up along X and rows count back along Z: with centre row 0, a slot in row 1
        // stands one cell height behind the centre.
        var offset = new Vector3(
            _cellSize.X * (getColIndex(Cells[index]) - _centerCol),
            0,
            _cellSize.Y * (_centerRow - getRowIndex(Cells[index])));
        return (_center ?? default) + Vector3.Transform(offset, Angles.Look(_forward ?? Vector3.UnitZ, Vector3.UnitY));
    }
}
