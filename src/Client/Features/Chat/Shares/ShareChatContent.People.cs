/*
 * Gives readable views of the consort, child and adult records that travel in chat. Numbers come
 * from the record, while names, pictures and titles are looked up by id in the reader's own
 * tables, so any row can be null. UnmarriedChildInfo.Read unwraps the outer message and chooses
 * ChildInfo or AdultInfo, which then serve one card through Standing and Stage.
 */
namespace Client.Features.Chat;

partial class ShareChatContent
{
    /// <summary>What the consort's card shows. Other windows make one for a consort of the player's own.</summary>
    public sealed class ConsortInfo(Common_MsgShareConsort record)
    {
        public long consortId => record.consortId;
        public long curPosId => record.curPosId;
        public long intimacy => record.intimacy;
        public int sonCount => record.sonCount;
        public long Charm => record.charm;
        /// <summary>
        /// Looked up again at each read. Null if this client's table lacks the consort, and then
        /// name is empty.
        /// </summary>
        public ConsortRefObj? baseRef => Tables.consortRefCore.getRef(consortId);
        public ConsortPosRefObj? posRef => Tables.consortPosRefCore.getRef(curPosId);

        /// <summary>A key.</summary>
        public string name => baseRef?.consort_name ?? "";

        /// <summary>
        /// Takes its consort from the loaded table, so that the row is found; an empty table leaves
        /// the default key.
        /// </summary>
        [Sample] internal static ConsortInfo Sample() => new(new(Tables.consortRefCore.Keys.FirstOrDefault(), 2, 128, 3, 460));
    }

    /// <summary>What a child has in common with a grown one.</summary>
    public abstract class UnmarriedChildInfo(long id, string? givenName, long attrSum, long imageId, long consortId, long motherIntimacy)
    {
        /// <summary>
        /// Taken over at construction, like the two below, whereas ConsortInfo reads its record
        /// each time.
        /// </summary>
        public long id { get; } = id;
        public long attrSum { get; } = attrSum;
        public long motherIntimacy { get; } = motherIntimacy;

        /// <summary>As its parent wrote it; empty until then.</summary>
        public string GivenName { get; } = (givenName ?? "").InWords();

        /// <summary>Fit for a label.</summary>
        public string name => GivenName == "" ? Text("#1_child_unnamed") : TextMarks.Escape(GivenName);
        public ConsortRefObj? motherRef => Tables.consortRefCore.getRef(consortId);
        public ChildImageInfoRefObj? imageRef => Tables.childImageInfoRefCore.getRef(imageId);

        /// <summary>Its level or its title, in words.</summary>
        public abstract string Standing { get; }

        /// <summary>Null for that of the window.</summary>
        public virtual GActorIndex? Stage => null;

        /// <summary>
        /// The outer kind tells which record the inner bytes hold, and they must be read as that
        /// type. Any kind other than ADULT is read as a child.
        /// </summary>
        public static UnmarriedChildInfo Read(List<byte> bytes) => ChatBytes.Read<Common_MsgUnMarriedChild>(bytes) switch
        {
            { childType: EUnMarriedChildType.ADULT } outer => new AdultInfo(ChatBytes.Read<Common_MsgShareAdult>(outer.childInfo)),
            var outer => new ChildInfo(ChatBytes.Read<Common_MsgShareChild>(outer.childInfo))
        };

        [Sample] internal static UnmarriedChildInfo Sample() =>
            new ChildInfo(new(1, "Xiaoman", 12, 860, 22, 1, Tables.consortRefCore.Keys.FirstOrDefault(), 128, 2));
    }

    public sealed class ChildInfo(Common_MsgShareChild record)
        : UnmarriedChildInfo(record.childId, record.childName, record.attrSum, record.imageId, record.consortId, record.consortIntimacy)
    {
        public long childLevel => record.childLevel;
        public ChildTalentRefObj? talentRef => Tables.childTalentRefCore.getRef(record.talentId);
        public ChildPeriodRefObj? periodRefObj => Tables.childPeriodRefCore.getRef(record.period);

        /// <summary>
        /// With a talent row the level is set against its limit, so level 12 of 50 fills the text
        /// with 12 and 50. Without one the level stands alone.
        /// </summary>
        public override string Standing =>
            talentRef is { } talent ? Text("#1_child_lv_min_max", childLevel, talent.level_limit) : Text("#1_level", childLevel);
        /// <summary>
        /// A child's figure stands as its period's row says; if the row is missing, this is null
        /// and the window's own stage applies.
        /// </summary>
        public override GActorIndex? Stage => periodRefObj?.templateIndex;
    }

    public sealed class AdultInfo(Common_MsgShareAdult record)
        : UnmarriedChildInfo(record.adultId, record.adultName, record.attrSum, record.imageId, record.consortId, record.consortIntimacy)
    {
        public ChildTitleRefObj? titleRef => Tables.childTitleRefCore.getRef(record.titleId);

        /// <summary>
        /// An adult has a title instead of a level, and keeps the base's null Stage.
        /// </summary>
        public override string Standing => Text(titleRef?.title_name);
    }
}
