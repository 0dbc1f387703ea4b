namespace Realm.Servers;

/// <summary>Hands requests to the rules that were declared for them, each in a turn of its own.</summary>
sealed class RealmDispatcher(LocalRealm realm, Route route, Func<byte, bool>? takes = null)
    : KVBasicProtocolDispather(realm.Rules, route, takes)
{
    _IKVProtocolStructure? _request;
    Refusal? _refusal;

    /// <summary>Answers with an error where there is no rule, or it refuses or fails: no request is left without a word.</summary>
    public void Deal(IAnswers asker, byte[] request)
    {
        _request = null;
        _refusal = null;
        var refusal = realm.Turns.Try("a request", () =>
        {
            if (!DealProtocol(asker, request))
                throw _refusal ?? new Refusal(Refusal.NoRule);
        });
        if (refusal == null || request is not [var main, var sub, ..])
            return;
        var answer = refusal.Answer ?? Refuse(main, sub, refusal.Code);
        // Of all faults only this one can be mended by the player.
        if (answer is GS2GC_003_055_OnNotityProtoClosed && refusal.Code == Refusal.Unsaved)
            asker.Answer(new GS2GC_003_052_OnConsumeCheckFaild(Refusal.Unsaved, []));
        asker.Answer(answer);
        if (refusal.Reason != null)
            asker.Answer(refusal.Reason);
    }

    protected override void OnReceived(_IKVProtocolStructure message)
    {
        _request = message;
        // An answer that can't hold an error only tells something.
        if (realm.Trouble.Refuses(message)
            && Refuse(message.getMainOrder(), message.getSubOrder(), Refusal.Fault) is not GS2GC_003_055_OnNotityProtoClosed)
            throw new Refusal(Refusal.Fault);
    }

    protected override void OnUnhandled(byte mainOrder, byte subOrder, ReceivedBody body)
    {
        if (MessageGroup.NewMessage(realm.Rules, Route, mainOrder, subOrder) is { } request)
            body.Read(request);
    }

    protected override void OnFault(string where, Exception fault)
    {
        if (fault is not Refusal)
            Log.Error($"The realm: {where}", fault);
        _refusal = fault as Refusal ?? new Refusal(Refusal.Fault);
    }

    /// <summary>An answer that can't hold an error is told to be closed.</summary>
    _IKVProtocolStructure Refuse(byte main, byte sub, int code) =>
        MessageGroup.NewRefusal(realm.Rules, Route == Route.PTBGC2LS ? Route.PTBLS2GC : Route.GS2GC, main, sub, code, _request)
        ?? new GS2GC_003_055_OnNotityProtoClosed(main, sub);
}
