/*
 * Two template widgets tie scene objects to the red tip nodes that RefdataRedTipMgr finds by id.
 * One switches a dot and its count by the node's state, and looks again when ON_RED_TIP_CHANGE
 * arrives; the other marks its ids as read once its object is seen. Both work in Refresh, which
 * TemplateWidget calls in the next update if the object is running then. An id without a node is
 * logged.
 */
namespace Client.UI;

public sealed class GGUIRedTipTypeMono
{
    public long redTipId;
    public SceneObject? goRedTip;
    public Label? texRedTipCount;
}

/// <summary>Shows a badge with its count, and perhaps further ones.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoRedTipWnd : TemplateWidget
{
    static readonly WinMsgType[] s_changes = [WinMsgType.ON_RED_TIP_CHANGE];

    public long redTipId;
    public SceneObject? goRedTip;
    public Label? texRedTipCount;
    public List<GGUIRedTipTypeMono> redTipList = [];

    protected override WinMsgType[] Follows => s_changes;

    protected override void Refresh()
    {
        if (!Show(redTipId, goRedTip, texRedTipCount))
        {
            Log.Error($"本窗口的{Object.Name}中redTipId:{redTipId}设置错误");
            // A wrong id here leaves the badges of redTipList as they were, whereas a wrong id in
            // that list skips only its own entry.
            return;
        }
        foreach (var (index, badge) in redTipList.Index())
            if (!Show(badge.redTipId, badge.goRedTip, badge.texRedTipCount))
                Log.Error($"本窗口的{Object.Name}：redTipList[{index}]设置id错误");
    }

    /// <returns>False if there is no such badge.</returns>
    static bool Show(long id, SceneObject? dot, Label? count)
    {
        if (RefdataRedTipMgr.instance.getNodeByRefRedTipId(id) is not { } node)
            return false;
        KVCNVCommon.setGameObjEnable([dot, count?.Object], node.needShow());
        KVCNVCommon.setLabelTxt(count, node.getCount());
        return true;
    }
}

/// <summary>Who sees its object has looked at what these badges stand for.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoReadRedTipWnd : TemplateWidget
{
    public List<long> redTipIdList = [];

    /// <summary>
    /// Follows stays empty here, so ids are marked when the object comes into sight and not again
    /// at later badge changes.
    /// </summary>
    protected override void Refresh()
    {
        foreach (var (index, id) in redTipIdList.Index())
            if (RefdataRedTipMgr.instance.getNodeByRefRedTipId(id) == null)
                Log.Error($"本窗口的{Object.Name}：redTipList[{index}]设置id错误");
            else if (!RefdataRedTipMgr.instance.setReadByRefRedTipId(id))
                Log.Error($"红点表中id:{id}的红点不是非强制红点");
    }
}
