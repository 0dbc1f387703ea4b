namespace Client.Player;

partial class ZRPlayer
{
    /// <summary>A friend, a chat or a mail is new.</summary>
    public bool hasDiplomacyRed => Array.Exists(_components, static one => one.hasDiplomacyRed);
}
