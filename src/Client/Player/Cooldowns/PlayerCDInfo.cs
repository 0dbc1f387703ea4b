namespace Client.Player;

/// <summary>What the player must wait for before the next levy of one kind.</summary>
public sealed class PlayerCDInfo(EPlayerTickingCD type)
{
    internal readonly Deadline Left = new();

    public EPlayerTickingCD tickCdType => type;
    public long remainSec => Left.LeftSeconds;
    public long maxRemainSec { get; private set; }

    public void setInfo(Common_PlayerTickingCD info)
    {
        Left.Start(info.remainSec * 1000L);
        maxRemainSec = info.maxSec;
    }
}
