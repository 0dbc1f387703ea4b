namespace Realm.Core;

/// <summary>Somebody whom others meet: a player, or one of the realm's own people.</summary>
public sealed record Person(long Cid, string Name, int Level, int VipLevel, long Power, long Actor, long Icon, long IconFrame)
{
    /// <summary>
    /// Dice for one matter, such as "heroes". For the same person and matter they always fall the same, so each feature
    /// can make up its part of a person anew whenever it is asked.
    /// </summary>
    public Random Dice(string matter)
    {
        var seed = Cid;
        foreach (var letter in matter)
            seed = seed * 31 + letter;
        return new Random((int)(seed ^ seed >> 32));
    }
}
