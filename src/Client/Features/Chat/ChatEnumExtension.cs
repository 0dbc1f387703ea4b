/*
 * Translates by fixed switches between the client's enums for channels and shares and those of the
 * messages. Three channel pairs map both ways, so SERVER becomes US_SINGLE and comes back as
 * SERVER; a value without a partner becomes NONE.
 */
namespace Client.Features.Chat;

public enum EChatChannelType { NONE, SERVER, ALLIANCE, ALL_SERVER, PRIVATE }

public enum EChatShareType { NONE, HERO, CONSORT, UNMARRIED_CHILD }

/// <summary>Between the client's words for channels and shares and those of the messages.</summary>
public static class ChatEnumExtension
{
    /// <summary>
    /// PRIVATE has no arm and becomes NONE, so it doesn't survive the way there and back.
    /// </summary>
    public static EChatSessionType toChatSessionType(this EChatChannelType channel) => channel switch
    {
        EChatChannelType.SERVER => EChatSessionType.US_SINGLE,
        EChatChannelType.ALLIANCE => EChatSessionType.ALLIANCE,
        EChatChannelType.ALL_SERVER => EChatSessionType.US_MULTI,
        _ => EChatSessionType.NONE
    };

    public static EChatChannelType toChatChannelType(this EChatSessionType session) => session switch
    {
        EChatSessionType.US_SINGLE => EChatChannelType.SERVER,
        EChatSessionType.ALLIANCE => EChatChannelType.ALLIANCE,
        EChatSessionType.US_MULTI => EChatChannelType.ALL_SERVER,
        _ => EChatChannelType.NONE
    };

    /// <summary>
    /// A share type added to the enum needs its own arm here, or it turns into NONE without an
    /// error.
    /// </summary>
    public static EMsgType toMsgType(this EChatShareType share) => share switch
    {
        EChatShareType.HERO => EMsgType.SHARE_HERO,
        EChatShareType.CONSORT => EMsgType.SHARE_CONSORT,
        EChatShareType.UNMARRIED_CHILD => EMsgType.SHARE_UNMARRIED_CHILD,
        _ => EMsgType.NONE
    };
}
