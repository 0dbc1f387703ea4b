/*
 * Turns shares received in chat into rows, and opens the full card on a click. Each message type
 * has a ShareKind that hands its payload to ShareChatContent, whose constructor decodes the record
 * and fills at most one of heroData, consortData and unmarriedData, besides the common id, name
 * and icon. The row's view shows only the common part, and its button finds the card by which of
 * the three is set.
 */
using Client.Features.Heroes;

namespace Client.Features.Chat;

/// <summary>
/// A further share type needs a subclass with its message type, a case in the constructor and a
/// text in getMiniViewContent; without those its content stays empty.
/// </summary>
public abstract class ShareKind(EChatShareType type) : ChatKind
{
    public override BaseChatContent Decode(ChatPayload payload) => new ShareChatContent(type, payload);
    public override string Template(bool isLeft) => "chat_share";
    /// <summary>
    /// The cast relies on Template: chat_share is the layout that GGUIMonoChatItemContentShare is
    /// bound to.
    /// </summary>
    public override IChatDetail MakeView(GGUIMonoChatDetail view) => new GGUIWndChatItemContentShare((GGUIMonoChatItemContentShare)view);
}

[ChatContent(EMsgType.SHARE_HERO)] public sealed class HeroShareKind() : ShareKind(EChatShareType.HERO);
[ChatContent(EMsgType.SHARE_CONSORT)] public sealed class ConsortShareKind() : ShareKind(EChatShareType.CONSORT);
[ChatContent(EMsgType.SHARE_UNMARRIED_CHILD)] public sealed class ChildShareKind() : ShareKind(EChatShareType.UNMARRIED_CHILD);

/// <summary>Somebody whom a player shows off. Any row may be missing, since the sender's tables may be newer.</summary>
public sealed partial class ShareChatContent : BaseChatContent
{
    public ShareChatContent(EChatShareType type, ChatPayload payload) : base(payload)
    {
        shareType = type;
        switch (type)
        {
            case EChatShareType.HERO:
                var told = ChatBytes.Read<Common_MsgShareHero>(payload.Bytes);
                // A hero can't be built without its row. Then the name stays empty, the icon is
                // null and the button opens nothing, but the id is kept.
                heroData = Tables.heroRefCore.getRef(told.heroId) is { } row ? new(row) : null;
                // The new hero has only its row's data until the sender's values are put in; the
                // name and icon are read after that.
                heroData?.updateInfo(told);
                id = told.heroId;
                name = heroData?.heroName ?? "";
                icon = heroData?.getHeadIcon();
                break;
            case EChatShareType.CONSORT:
                consortData = new(ChatBytes.Read<Common_MsgShareConsort>(payload.Bytes));
                id = consortData.consortId;
                // A consort's name is a key and has to go through Text. The child's name below is
                // already in words and escaped.
                name = Text(consortData.name);
                icon = consortData.baseRef?.icon;
                break;
            case EChatShareType.UNMARRIED_CHILD:
                unmarriedData = UnmarriedChildInfo.Read(payload.Bytes);
                id = unmarriedData.id;
                name = unmarriedData.name;
                icon = unmarriedData.imageRef?.child_icon;
                break;
        }
    }

    public EChatShareType shareType { get; }
    public long id { get; }

    /// <summary>Fit for a label.</summary>
    public string name { get; } = "";
    public GSpriteIndex? icon { get; }
    /// <summary>
    /// Null for other types, and also for a hero whose row is missing.
    /// </summary>
    public HeroInfo? heroData { get; }
    public ConsortInfo? consortData { get; }
    public UnmarriedChildInfo? unmarriedData { get; }

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    /// <summary>
    /// Made afresh at each call from the type and name; a type without a case gives an empty text.
    /// </summary>
    public override string getMiniViewContent() => shareType switch
    {
        EChatShareType.HERO => Text("#1_chat_share_hero", new PlainText(name)),
        EChatShareType.CONSORT => Text("#1_chat_share_consort", new PlainText(name)),
        EChatShareType.UNMARRIED_CHILD => Text("#1_chat_share_unmarried_child", new PlainText(name)),
        _ => ""
    };
}

[Binding("gui/game_gui.qpk", "chat_share")]
public sealed class GGUIMonoChatItemContentShare : GGUIMonoChatDetail
{
    public Label txtShareDetail;
    public Image imgIcon;
    public SceneObject btnViewDetail;
}

[Window]
public sealed partial class GGUIWndChatItemContentShare : ChatDetail<ShareChatContent, GGUIMonoChatItemContentShare>
{
    protected override void Show(ShareChatContent content)
    {
        wnd.txtShareDetail.Text = content.getMiniViewContent();
        wnd.imgIcon.Show(content.icon);
    }

    [Click]
    void btnViewDetail()
    {
        // At most one of the three is set, so the order of the checks doesn't matter. If none is,
        // the click does nothing.
        if (Content?.heroData is { } hero)
            new GQueueAddNodeMiniHeroInfo(hero).Open();
        else if (Content?.consortData is { } consort)
            new GQueueAddNodeChatShareConsort(consort).Open();
        else if (Content?.unmarriedData is { } child)
            new GQueueAddNodeChatShareUnmarriedChild(child).Open();
    }
}
