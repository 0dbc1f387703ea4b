using System.Numerics;

namespace Client.Features.City;

/// <summary>Shows its object only while a function is locked: <c>&lt;icon icon="lock" FunctionLock.function="ARENA"/&gt;</c>.</summary>
[TemplateComponent]
public sealed class FunctionLock : Behaviour
{
    [Field] public EFunctionType function;

    protected override void OnEnable()
    {
        WinMsg.RegisterMsgAct(WinMsgType.CUSTOM_RELOAD, Refresh);
        Refresh();
    }

    protected override void OnDisable() => WinMsg.UnregisterMsgAct(WinMsgType.CUSTOM_RELOAD, Refresh);

    void Refresh() => Transform.LocalScale = QXGame.instance.IsFuncUnlocked(function) ? Vector3.Zero : Vector3.One;
}
