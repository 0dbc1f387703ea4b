/*
 * Handles the chat message that calls alliance members to an expedition. The kind decodes the
 * payload into a content object that holds only the level and the finished sentence, and makes the
 * view that draws it. The view looks up the expedition by that level each time it needs it, so its
 * caption and its jump follow the present state and not the one at the time of sending.
 */
using System.Numerics;
using Client.Features.Alliance;
using Client.Features.Chat;

namespace Client.Features.Explore;

[ChatContent(EMsgType.ALLIANCE_EXPLORE)]
public sealed class AllianceExploreKind : ChatKind
{
    public override BaseChatContent Decode(ChatPayload payload) => new AllianceExploreChatContent(payload);
    public override string Template(bool isLeft) => "chat_alliance_explore";
    public override IChatDetail MakeView(GGUIMonoChatDetail view) =>
        new GGUIWndChatItemContentAllianceExplore((GGUIMonoChatItemContentAllianceExplore)view);
}

/// <summary>A member's call to an expedition.</summary>
public sealed class AllianceExploreChatContent : BaseChatContent
{
    public AllianceExploreChatContent(ChatPayload payload) : base(payload)
    {
        // Must be set before the text below, because baseRef finds its row through exploreLevel.
        exploreLevel = ChatBytes.Read<Common_MsgShareExplore>(payload.Bytes).exploreLevel;
        // A level without a row leaves the name empty and the sentence still stands.
        txtContent = Text("#1_chat_alliance_explore_share", baseRef?.explore_name ?? "");
    }

    public int exploreLevel { get; }
    public string txtContent { get; }
    public AllianceExploreLevelRefObj? baseRef => ExploreCaptions.Level(exploreLevel);

    public override string getMiniViewContent() => txtContent;
}

[Binding("gui/game_gui.qpk", "chat_alliance_explore")]
public sealed class GGUIMonoChatItemContentAllianceExplore : GGUIMonoChatDetail
{
    public Label txtContent, txtJoin;
    public Image imgIcon;
    public SceneObject btnJump;
    public float widthWithoutText, heightWithoutText;

    /// <summary>
    /// Measures by writing the text into the label itself. The text wraps at the width left over by
    /// the rest: with width 400, widthWithoutText 100 and heightWithoutText 40, it wraps at 300,
    /// and a text 60 high gives 100.
    /// </summary>
    public float getHeight(string text)
    {
        txtContent.Text = text;
        return heightWithoutText + txtContent.PreferredSize(width - widthWithoutText).Y;
    }

    /// <summary>
    /// The height of the template is the least a message gets; longer text makes it taller but
    /// never wider.
    /// </summary>
    public override Vector2 SizeOf(BaseChatContent content) => new(width, Math.Max(height, getHeight(content.getMiniViewContent())));
}

[Window]
public sealed partial class GGUIWndChatItemContentAllianceExplore
    : ChatDetail<AllianceExploreChatContent, GGUIMonoChatItemContentAllianceExplore>
{
    /// <summary>
    /// Null without content, and then no lookup is made.
    /// </summary>
    AllianceExploreInfo? Expedition => Content == null ? null : AllianceComponent.instance.getAllianceExploreInfo(Content.exploreLevel);

    /// <summary>
    /// Gives the reason why the expedition can't be visited, or null when its page may be opened. A
    /// missing expedition counts as one with state NONE.
    /// </summary>
    static string? Refusal(EAllianceExploreState? state) => state switch
    {
        null or EAllianceExploreState.NONE => "#1_chat_alliance_explore_isnt_exist",
        EAllianceExploreState.END => "#1_chat_alliance_explore_end",
        EAllianceExploreState.BACK => "#1_chat_alliance_explore_back",
        _ => null
    };

    protected override void Show(AllianceExploreChatContent content)
    {
        wnd.txtContent.Text = content.txtContent;
        wnd.imgIcon.Show(content.baseRef?.icon);
        ShowState();
    }

    /// <summary>
    /// Also runs on each update message, which can arrive while the view holds no content.
    /// </summary>
    [Listen(WinMsgType.ON_ALLIANCE_EXPLORE_UPDATE)]
    void ShowState()
    {
        if (Content == null)
            return;
        var state = Expedition?.AllianceExploreState;
        var canJoin = state is EAllianceExploreState.HAS_OPEN or EAllianceExploreState.EXPLORE;
        // A state that is neither open to join nor refused, such as NOT_OPEN, falls through to the
        // caption for an ended one.
        wnd.txtJoin.Say(canJoin ? "#1_explore_tap_to_join" : Refusal(state) ?? "#1_chat_alliance_explore_end");
    }

    [Click]
    void btnJump()
    {
        if (Content == null)
            return;
        var info = Expedition;
        // Refusal has a text for a null state, so info can't be null once the other branch is
        // reached.
        if (Refusal(info?.AllianceExploreState) is { } refusal)
            CenterTip.Show(refusal);
        else
            new GQueueAllianceExploreDetail(info!).Open();
    }
}
