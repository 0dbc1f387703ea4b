namespace Realm.Servers;

/// <summary>Hands requests to the rules that were declared for them. What a rule throws ends that request only.</summary>
sealed class RealmDispather(Registry registry, Route route, Func<byte, bool>? takes = null) : KVBasicProtocolDispather(registry, route, takes)
{
    bool _isFaulty;

    /// <summary>Answers with an error where there is no rule, or it fails: no request is left without a word.</summary>
    public void Deal(IAnswers asker, byte[] request)
    {
        _isFaulty = false;
        if (!DealProtocol(asker, request) && request is [var main, var sub, ..])
            asker.Answer(Refusal.Of(main, sub, _isFaulty ? Refusal.Fault : Refusal.NoRule));
    }

    protected override void OnFault(string where, Exception fault)
    {
        _isFaulty = true;
        Log.Error($"The realm: {where}", fault);
    }
}
