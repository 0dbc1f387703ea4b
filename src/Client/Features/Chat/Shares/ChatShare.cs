/*
 * Gives heroes, consorts and unmarried children one shape for the picker and for the chat. Own
 * gathers the player's candidates of one type, Facts and the head methods describe each, and Pack
 * turns its record into the bytes that ShareChatContent decodes on the reader's side. ShowToAll
 * sends to the server channel by itself and leaves Prepare to its caller.
 */
using Client.Features.Children;
using Client.Features.Consorts;
using Client.Features.Heroes;
using Client.Features.Marriage;

namespace Client.Features.Chat;

/// <summary>Somebody whom the player can show off: a face to choose, a few facts, and the bytes that others read.</summary>
public abstract class ChatShare : _IGGUIWndHeadSelectGridItemShowable
{
    public abstract EChatShareType Type { get; }
    public abstract long id { get; }

    /// <summary>In words, three at most.</summary>
    public abstract string[] Facts { get; }

    /// <summary>The player's own, the finest first.</summary>
    public static List<ChatShare> Own(EChatShareType type)
    {
        switch (type)
        {
            case EChatShareType.HERO:
                var heroes = PlayerHeroComponent.instance.Sorted(HeroInfo.sortByAttrValueDscending);
                return [.. heroes.Select(static hero => new HeroShare(hero))];
            case EChatShareType.CONSORT:
                var consorts = PlayerConsortComponent.instance.consorts.Select(static one => one.ToShare());
                // Tuples compare by position first and by intimacy only when positions are equal,
                // so (3, 10) comes before (2, 900).
                return [.. consorts.OrderByDescending(static one => (one.Info.curPosId, one.Info.intimacy))];
            default:
                List<UnmarriedShare> children = [];
                PlayerChildComponent.instance.dealAllChildLisySync(child => children.Add(child.ToShare()));
                children.AddRange(
                    PlayerAdultComponent.instance.adults
                        .Where(static one => one.EChildAllianceState != EAdultAllianceStatus.MARRIED)
                        .Select(static one => one.ToShare()));
                // Children and grown ones are ranked together by attribute sum, so an adult may
                // stand between two children. Married adults were left out above.
                return [.. children.OrderByDescending(static one => one.Info.attrSum)];
        }
    }

    public abstract GSpriteIndex? getHeadIcon();
    public abstract string getName();
    public abstract List<byte> Pack();

    /// <summary>False if something must be done first, which it then begins.</summary>
    public virtual bool Prepare() => true;

    /// <summary>Shows it to the whole server, and says so, or what stands in the way.</summary>
    /// <returns>Whether it is on its way.</returns>
    public bool ShowToAll()
    {
        // A lock's tip comes before the cooldown, which is asked about only if the lock gives
        // none.
        var chat = PlayerChatComponent.instance;
        // What the server would refuse isn't sent.
        var obstacle = GGUIWndChatInputer.LockOf(EChatChannelType.SERVER)?.getUnlockTip()
            ?? (chat.isSendShareMsgInCd(out _) ? "#0_S2C_Error_12802" : null);
        // A null task means that nothing was sent, so no tip claims success. A task counts as sent
        // at once; its result isn't awaited here.
        if (obstacle == null && chat.reqSendShareMsg(EChatSessionType.US_SINGLE, this) == null)
            return false;
        CenterTip.Show(obstacle ?? "#1_share_success_to_chat");
        return obstacle == null;
    }
}

public sealed class ConsortShare(Common_MsgShareConsort record) : ChatShare
{
    public ShareChatContent.ConsortInfo Info { get; } = new(record);

    public override EChatShareType Type => EChatShareType.CONSORT;
    public override long id => Info.consortId;

    public override string[] Facts =>
        [Text("#1_share_select_consort_intimacy", Info.intimacy), Text("#1_share_select_consort_son_count", Info.sonCount)];

    public override GSpriteIndex? getHeadIcon() => Info.baseRef?.icon;
    public override string getName() => Text(Info.name);
    /// <summary>
    /// Sends the very record that Info reads, so the sender's card and the reader's show the same
    /// numbers.
    /// </summary>
    public override List<byte> Pack() => ChatBytes.Of(record);
}

public abstract class UnmarriedShare(ShareChatContent.UnmarriedChildInfo info, EUnMarriedChildType kind, _IKVProtocolStructure record)
    : ChatShare
{
    public ShareChatContent.UnmarriedChildInfo Info => info;

    /// <summary>
    /// Children and adults share this type; only the kind inside the packed bytes tells them apart.
    /// </summary>
    public override EChatShareType Type => EChatShareType.UNMARRIED_CHILD;
    public override long id => info.id;
    public override string[] Facts => [info.Standing, Text("#1_share_select_child_attribution", info.attrSum.ToLargeString())];

    public override GSpriteIndex? getHeadIcon() => info.imageRef?.child_icon;
    public override string getName() => info.name;
    /// <summary>
    /// Packs twice: the inner bytes hold the child's or adult's own record, and the outer message
    /// adds the kind, by which UnmarriedChildInfo.Read knows what to decode.
    /// </summary>
    public override List<byte> Pack() => ChatBytes.Of(new Common_MsgUnMarriedChild(kind, ChatBytes.Of(record)));
}

public sealed class AdultShare(Common_MsgShareAdult record)
    : UnmarriedShare(new ShareChatContent.AdultInfo(record), EUnMarriedChildType.ADULT, record);

public sealed class ChildShare(Common_MsgShareChild record)
    : UnmarriedShare(new ShareChatContent.ChildInfo(record), EUnMarriedChildType.CHILD, record)
{
    /// <summary>A child needs its name before it is shown to others.</summary>
    public override bool Prepare()
    {
        // Opens the naming window and still returns false, so the caller stops. GivenName was
        // fixed when this share was made, so a new name counts only in a share built afterwards.
        if (Info.GivenName == "" && PlayerChildComponent.instance.getChildInfo(id) is { } child)
            new GQueueChildInitName(child).Open();
        return Info.GivenName != "";
    }
}
