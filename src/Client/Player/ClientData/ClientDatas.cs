using System.Collections;

namespace Client.Player;

/// <summary>What the player has seen once and needn't see again.</summary>
[ClientData(EClientData.CLIENT_FLAG)]
public sealed class ClientData_PlayerFlag : ClientDataBase<ClientData_PlayerFlag>
{
    public enum EClientFlag
    {
        /// <summary>The ranking of all servers has opened with its effect.</summary>
        EFlag_Has_Play_CrossRankSfx,
    }

    static readonly int s_count = Enum.GetValues<EClientFlag>().Length;

    BitArray _flags = new(s_count);

    public bool hasFlag(EClientFlag flag) => _flags[(int)flag];

    public void setFlag(EClientFlag flag, bool value)
    {
        _flags[(int)flag] = value;
        saveToServer();
    }

    public void markFlag(EClientFlag flag)
    {
        if (!hasFlag(flag))
            setFlag(flag, true);
    }

    public override void clear() => _flags.SetAll(false);

    /// <summary>There may be fewer of them than today, or more.</summary>
    protected override void Read(BinaryReader data) => _flags = new BitArray(data.ReadBytes(Size)) { Length = s_count };

    protected override void Write(BinaryWriter data)
    {
        var bytes = new byte[Size];
        _flags.CopyTo(bytes, 0);
        data.Write(bytes);
    }

    static int Size => s_count / 8 + 1;
}

/// <summary>Whether the player's own window shows what can be worn.</summary>
[ClientData(EClientData.PLAYER_INFO_OUTFIT_PART)]
public sealed class ClientData_PlayerInfoOutFitPart : ClientDataBase<ClientData_PlayerInfoOutFitPart>
{
    public bool isShow { get; private set; } = true;

    public void setIsShow(bool value)
    {
        isShow = value;
        saveToServer();
    }

    public override void clear() => isShow = true;
    protected override void Read(BinaryReader data) => isShow = data.ReadBoolean();
    protected override void Write(BinaryWriter data) => data.Write(isShow);
}
