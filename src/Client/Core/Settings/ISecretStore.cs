namespace Client.Core;

/// <summary>Where the system keeps its user's secrets. Any exception means that it can't be used.</summary>
interface ISecretStore
{
    /// <returns>Null where nothing is kept under the name.</returns>
    string? Find(string name);

    /// <param name="secret">Empty to forget it.</param>
    void Keep(string name, string secret);
}
