namespace Client.Core;

/// <summary>Calls the method for each window message of the type while the window is seen; it takes the message's arguments.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class ListenAttribute(WinMsgType type) : Attribute
{
    public WinMsgType Type => type;
}
