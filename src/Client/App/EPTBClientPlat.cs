namespace Client.App;

/// <summary>What the servers take this client for.</summary>
public enum EPTBClientPlat { NONE, IOS, ANDROID, PC }
