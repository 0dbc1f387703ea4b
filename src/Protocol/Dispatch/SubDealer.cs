namespace Protocol;

/// <summary>
/// What a method marked [Handles] becomes, registered under the Number of its message:
/// <c>registry.Add(GS2GC_X.Number, new SubDealer(static body => OnX(body.Read(new GS2GC_X()))));</c>
/// </summary>
public sealed record SubDealer(Action<ReceivedBody> Deal);
