namespace Protocol;

/// <summary>
/// What a method marked [Handles] becomes, registered under the Number of its message:
/// <c>registry.Add(GS2GC_007_001_RetHeroList.Number, new SubDealer(static body => OnHeroList(body.Read(new GS2GC_007_001_RetHeroList()))));</c>
/// </summary>
public sealed record SubDealer(Action<ReceivedBody> Deal);
