namespace Realm.Core;

partial class Player
{
    /// <summary>The login whose client has asked for private lines. Another one couldn't store them yet.</summary>
    internal Session? ChatSession { get; set; }
}
