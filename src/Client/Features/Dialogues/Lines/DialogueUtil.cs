/*
 * Looks up heroes, consorts and people of the court in the reference tables and brings them into
 * one shape, DialoguePartner. Most getters go through Ask, which logs a wrong type and otherwise
 * calls Find, and they put the player's own name or head in place of a null. The figure and
 * background getters return an empty value instead. parseDialoguePhrase turns a text key into the
 * words shown, and DialogueSentence calls it for its lines and answers.
 */
namespace Client.Features.Dialogues;

/// <summary>What dialogues need to know of a hero, a consort or somebody of the court.</summary>
/// <param name="Name">The key of a text, as the next two.</param>
/// <param name="Welcome">What they say to somebody who comes for a first talk.</param>
public sealed record DialoguePartner(
    string Name, string Desc, string? Welcome, GActorIndex Figure, GSpriteIndex Body, GSpriteIndex Head, CommonAssetPathInfo Backdrop);

/// <summary>Finds those whom the player talks with. Where it can't, the player stands in.</summary>
public static partial class DialogueUtil
{
    const string WrongName = "得到对话角色名称时时，actorType类型错误： ";

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;
    static GSpriteIndex? OwnHead => ZRPlayer.instance.playerInfo.curIcon;

    /// <summary>The player's name, in which no mark counts.</summary>
    public static string OwnName => TextMarks.Escape(ZRPlayer.instance.name ?? "");

    extension(EDialogueNpcEnum type)
    {
        public bool IsConsort => type is EDialogueNpcEnum.CONSORT or EDialogueNpcEnum.CONSORT_NO_HAVE;
        public bool IsHero => type is EDialogueNpcEnum.HERO or EDialogueNpcEnum.HERO_NO_HAVE;

        /// <summary>Not yet the player's.</summary>
        public bool IsCourted => type is EDialogueNpcEnum.HERO_NO_HAVE or EDialogueNpcEnum.CONSORT_NO_HAVE;
        // False for NONE, which is what the type checks here and in the progress methods rely on.
        bool IsPerson => type.IsConsort || type.IsHero || type == EDialogueNpcEnum.NPC;
    }

    public static DialoguePartner? Find(EDialogueNpcEnum type, long id) => Find(Tables, type, id);

    /// <summary>
    /// The type decides which table is read, so the same id can mean a consort, a hero or an NPC. A
    /// missing row or an unsuitable type gives null without a log entry.
    /// </summary>
    public static DialoguePartner? Find(GRefdataCoreMgr tables, EDialogueNpcEnum type, long id)
    {
        if (type.IsConsort && tables.consortRefCore.getRef(id) is { } consort)
        {
            // A consort already won greets with the first of her normal texts, null if she has
            // none; one still courted has a line of her own for a first meeting.
            var welcome = type == EDialogueNpcEnum.CONSORT ? consort.normal_text.FirstOrDefault() : consort.visit_first_meet_say;
            return new(
                consort.consort_name, consort.desc, welcome, consort.td_show, consort.image, consort.icon, consort.bazaar_dlg_bg);
        }
        if (type.IsHero && tables.heroRefCore.getRef(id) is { } hero)
        {
            // A missing dialogue row costs only the welcome; the hero is still found.
            var welcome = tables.heroDialogueRefCore.getRef(hero.dialogue_id)?.dialogue;
            return new(hero.hero_name, hero.desc, welcome, hero.td_show, hero.spt_icon, hero.spt_icon_small, hero.bazaar_dlg_bg);
        }
        // An NPC has no welcome, and one image serves as both body and head.
        if (type == EDialogueNpcEnum.NPC && tables.npcMap.getRef(id) is { } npc)
            return new(npc.name, npc.desc, null, npc.td_show, npc.image, npc.image, npc.dlg_bg);
        return null;
    }

    /// <summary>
    /// Name is a key and goes through Text, while OwnName is finished, escaped text and must not be
    /// looked up.
    /// </summary>
    public static string getDialogueActorName(EDialogueNpcEnum actorType, long actorId) =>
        Ask(actorType, actorId, WrongName) is { } one ? Text(one.Name) : OwnName;

    public static string getDialogueActorDesc(EDialogueNpcEnum actorType, long actorId) =>
        Ask(actorType, actorId, WrongName) is { } one ? Text(one.Desc) : OwnName;

    /// <summary>
    /// An NPC is refused and logged here, although Find would give a figure for one. Refusal and a
    /// missing row both end in a new, empty index rather than null.
    /// </summary>
    public static GActorIndex getActorIndex(EDialogueNpcEnum actorType, long actorId)
    {
        var hasFigure = Expect(actorType.IsConsort || actorType.IsHero, "得到3D形象时，actorType类型错误： ", actorType);
        return (hasFigure ? Find(actorType, actorId)?.Figure : null) ?? new();
    }

    /// <summary>
    /// Reads the hero's row directly, because Backdrop in DialoguePartner comes from a different
    /// column.
    /// </summary>
    public static CommonAssetPathInfo getActorBgPrefab(EDialogueNpcEnum actorType, long actorId)
    {
        var isHero = Expect(actorType.IsHero, "得到3D形象的背景装饰预置时，actorType类型错误： ", actorType);
        return (isHero ? Tables.heroRefCore.getRef(actorId)?.hero_tribe_bg_prefab : null) ?? new();
    }

    public static GSpriteIndex? getBodySpriteIndex(EDialogueNpcEnum actorType, long actorId) =>
        Ask(actorType, actorId, "得到半身像时，actorType类型错误： ")?.Body ?? OwnHead;

    /// <summary>
    /// Any sender but NPC gets the player's head at once, without a check of the actor type.
    /// </summary>
    public static GSpriteIndex? getHeadSpriteIndex(EDialogueSenderEnum sender, EDialogueNpcEnum actorType, long actorId) =>
        (sender == EDialogueSenderEnum.NPC ? Ask(actorType, actorId, "得到头像时，actorType类型错误： ")?.Head : null) ?? OwnHead;

    public static string parseDialoguePhrase(
        string npc,
        string originString,
        List<Common_DialoguePhrase>? phraseList,
        CommonCostItem? costItem) => parseDialoguePhrase(npc, originString, phraseList, [], costItem);

    /// <summary>The text of the key with {npc}, {cost} and the slots of the phrases filled, such as {THING}.</summary>
    /// <param name="replacedPhraseList">They go before the others of their kinds.</param>
    public static string parseDialoguePhrase(
        string npc,
        string originString,
        List<Common_DialoguePhrase>? phraseList,
        List<Common_DialoguePhrase>? replacedPhraseList,
        CommonCostItem? costItem)
    {
        var text = Text(originString).Replace("{npc}", npc);
        if (costItem.isNone() && phraseList is not { Count: > 0 })
            return text;
        // Works on a copy: phraseList belongs to the caller, and the replacements below would
        // otherwise change it for later sentences.
        List<Common_DialoguePhrase> phrases = [.. phraseList ?? []];
        // A phrase of a type already present takes the place of the first such one, others are
        // appended: types 1, 2 with own types 2, 3 become 1, own 2, own 3.
        foreach (var own in replacedPhraseList ?? [])
            if (phrases.FindIndex(one => one.type == own.type) is >= 0 and var place)
                phrases[place] = own;
            else
                phrases.Add(own);
        // The triple braces build the slot from the enum's name, so THING gives {THING}, matched
        // in any case. Replace fills all its occurrences, so of two phrases of one type the first
        // with a row wins. A phrase without a row leaves its slot in the text.
        foreach (var phrase in phrases)
            if (Tables.dialoguePhraseRefCore.getRef(phrase.id) is { } row)
                text = text.Replace($"{{{(EDialoguePhraseEnum)phrase.type}}}", Text(row.key), StringComparison.OrdinalIgnoreCase);
        // Done after the phrases, so that a {cost} inside a phrase's own text is filled too.
        return text.Replace("{cost}", costItem.isNone() ? "" : costItem.getItemName());
    }

    /// <summary>
    /// Null means either a wrong type, which is logged, or a missing row, which isn't.
    /// </summary>
    static DialoguePartner? Ask(EDialogueNpcEnum type, long id, string fault) => Expect(type.IsPerson, fault, type) ? Find(type, id) : null;

    /// <summary>
    /// Returns the condition itself so that checks can be chained with &amp;&amp;; a null type adds
    /// nothing to the message.
    /// </summary>
    static bool Expect(bool isRight, string fault, EDialogueNpcEnum? type = null)
    {
        if (!isRight)
            Debug.LogError(fault + type);
        return isRight;
    }
}
