namespace Realm.Core;

/// <summary>Someone who plays here, online or not. Rules get it with each request.</summary>
public sealed class Player : IAnswers
{
    internal Player(LocalRealm realm, long cid, long account, int server) =>
        (Realm, Cid, Account, Server) = (realm, cid, account, server);

    public LocalRealm Realm { get; }

    /// <summary>The player's number, by which everybody knows it.</summary>
    public long Cid { get; }

    public long Account { get; }
    public int Server { get; }
    public string Name => this.File().Name;
    public bool IsOnline => Session?.IsOnline == true;

    internal Session? Session { get; set; }

    /// <summary>What the realm remembers of the player under this type.</summary>
    public T Get<T>() where T : class, new()
    {
        var file = Realm.Store.Get<T>(Cid);
        (file as DailyFile)?.Renew(this);
        return file;
    }

    /// <summary>As others see the player.</summary>
    public Person ToPerson() => new(
        Cid, Name, (int)this.Param(EPlayerParam.LEVEL), this.VipLevel(), this.Param(EPlayerParam.NATION_POWER), this.Param(EPlayerParam.PLAYER_CHAR_ID),
        this.Param(EPlayerParam.ICON), this.Param(EPlayerParam.ICON_BGK));

    /// <summary>Sends a message that nobody asked for; one who isn't there does without.</summary>
    public void Push(_IKVProtocolStructure message) => Session?.Send(message);

    void IAnswers.Answer(_IKVProtocolStructure message) => Push(message);
}
