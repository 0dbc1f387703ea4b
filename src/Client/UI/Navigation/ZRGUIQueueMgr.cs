namespace Client.UI;

/// <summary>The game's navigation.</summary>
public sealed class ZRGUIQueueMgr : _AKVQueueMgr<_AZRUIQueueBaseNode>
{
    static readonly Static<ZRGUIQueueMgr> s_instance = new(static () => new());

    public static ZRGUIQueueMgr instance => s_instance.Value;

    protected override _AZRUIQueueBaseNode _getDefaultRootNode() => GQueueMainNodeDefault.instance;

    protected override void _onError() { }

    protected override void _onNotMainNodeChg() { }

    protected override void _onNodeChg() { }
}
