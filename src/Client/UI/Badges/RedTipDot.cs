using System.Numerics;

namespace Client.UI;

/// <summary>
/// Shows its object only while a badge of the table wants to be seen: <c>&lt;dot id="goRed" RedTipDot.redTipId="10088"/&gt;</c>.
/// </summary>
[TemplateComponent]
public sealed class RedTipDot : Behaviour
{
    [Field]
    public long redTipId
    {
        get;
        set
        {
            field = value;
            refresh();
        }
    }

    /// <summary>The dot stays hidden until this function is open.</summary>
    [Field] public EFunctionType function;

    protected override void OnEnable()
    {
        WinMsg.RegisterMsgAct(WinMsgType.ON_RED_TIP_CHANGE, refresh);
        refresh();
    }

    protected override void OnDisable() => WinMsg.UnregisterMsgAct(WinMsgType.ON_RED_TIP_CHANGE, refresh);

    // Switched off it would hear nothing more.
    void refresh()
    {
        var isOpen = function == EFunctionType.NONE || QXGame.instance.IsFuncUnlocked(function);
        Transform.LocalScale =
            isOpen && RefdataRedTipMgr.instance.getNodeByRefRedTipId(redTipId)?.needShow() == true ? Vector3.One : Vector3.Zero;
    }
}
