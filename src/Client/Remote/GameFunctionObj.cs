namespace Client.Remote;

/// <summary>Whether the game's operators have a function switched on.</summary>
public sealed record GameFunctionObj(int gameFunctionId, bool isEnable);
