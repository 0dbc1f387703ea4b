namespace Client.Net;

/// <summary>How long the answers of the game server take.</summary>
public enum EPTBPingState { Hight = 0, Mid = 1, Low = 2 }
