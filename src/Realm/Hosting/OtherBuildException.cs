namespace Realm.Hosting;

/// <summary>The folder's realm belongs to a game of another build.</summary>
public sealed class OtherBuildException() : IOException("a game of another build has the folder open");
