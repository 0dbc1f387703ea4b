/*
 * Checks how messages reach listeners, including one that changes the registrations during a send
 * and one that throws. Listeners write to Calls, so its order shows who was reached.
 */
using Client.Core;

namespace Tests;

public sealed class MessageTests : PumpTest
{
    [Fact]
    public void A_send_reaches_who_listened_when_it_began()
    {
        void Listener(object?[] arguments)
        {
            Calls.Add($"listener {arguments.Length}");
            KVMsgSys.UnregisterMsg(1, Listener);
            KVMsgSys.RegisterMsgAct(1, Call("new"));
        }
        var plain = Call("plain");
        KVMsgSys.RegisterMsgAct(1, plain);
        KVMsgSys.RegisterMsgAct(1, plain);
        KVMsgSys.RegisterMsg(1, Listener);
        KVMsgSys.SendMsg(1, "argument");
        // The send with an argument reaches Listener but not the plain actions. Without one they
        // run, and the action registered twice runs once.
        Assert.Equal(["listener 1"], Calls);
        KVMsgSys.SendMsg(1);
        KVMsgSys.SendMsg(2);
        Assert.Equal(["listener 1", "plain", "new"], Calls);
    }

    [Fact]
    public void A_fault_of_one_listener_is_logged_and_spares_the_others()
    {
        KVMsgSys.RegisterMsgAct(1, static () => throw new InvalidOperationException("on purpose"));
        KVMsgSys.RegisterMsgAct(1, Call("second"));
        // The exception ends up in the log instead of leaving SendMsg, and the second listener
        // still runs.
        Assert.Contains("on purpose", Assert.Single(Logged(static () => KVMsgSys.SendMsg(1))));
        Assert.Equal(["second"], Calls);
    }
}
