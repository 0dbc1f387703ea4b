/*
 * Pools task handles; the base class also resets a handle it has just made, so cancel runs before
 * the first use too.
 */
namespace Client.Core;

/// <summary>Handles, each cancelled on its way back.</summary>
public sealed class QXTaskHandleCache(int minCacheCount, int maxCacheCount, int addUnit = 1)
    : _AKVCacheController<QXTaskHandle, QXTaskHandle>(minCacheCount, maxCacheCount, addUnit)
{
    protected override QXTaskHandle _createItem(QXTaskHandle? template) => new();
    protected override void _resetItem(QXTaskHandle item) => item.cancel();
}
