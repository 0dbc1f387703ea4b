/*
 * Answers how far a partner has come, as stage name, experience name, amount and maximum, and
 * follows the experience of one consort. The getters check the type through Expect, which logs a
 * wrong one, and then fall back on an empty text, 0 or UsualMaxExp. s_followed holds the one
 * partner being followed: regDialogueActorExp fills it through Follow and subscribes to the
 * consort message, whose handler compares the id before it calls back.
 */
using Client.Features.Tribes;

namespace Client.Features.Dialogues;

// How far the player has come with somebody.
partial class DialogueUtil
{
    const long UsualMaxExp = 100;
    const string WrongFollower = "注册对话角色经验事件时，actorType类型错误： ";

    static readonly Static<Followed> s_followed = new(static () => new());

    public static string getDialogueActorStageName(EDialogueNpcEnum actorType, long actorId)
    {
        // A consort already won has one fixed stage. The others need a stage row for their liking,
        // so only those still courted pass the second check, and a missing tribe or row gives an
        // empty text.
        if (actorType == EDialogueNpcEnum.CONSORT)
            return Text("#1_consort_stage_close");
        if (!Expect(actorType.IsPerson, "得到角色阶段名称，actorType类型错误： ", actorType) || !Expect(actorType.IsCourted, "得到角色阶段名称还没实现"))
            return "";
        return LikingInTribe(actorType, actorId) is { } liking && Tables.getDlgStage(actorType, actorId, liking) is { } stage
            ? Text(stage.dlg_stage_name)
            : "";
    }

    /// <summary>
    /// IsKnown has already turned away NPC and NONE, so the last arm is reached by HERO_NO_HAVE
    /// alone.
    /// </summary>
    public static string getDialogueActorExpName(EDialogueNpcEnum actorType, long actorId) =>
        !IsKnown(actorType, "得到角色经验名称") ? "" : Text(actorType switch
        {
            EDialogueNpcEnum.CONSORT => "#1_dialogue_consort_exp_name",
            EDialogueNpcEnum.CONSORT_NO_HAVE => "#1_dialogue_consort_no_have_exp_name",
            EDialogueNpcEnum.HERO => "#1_dialogue_hero_exp_name",
            _ => "#1_dialogue_hero_no_have_exp_name",
        });

    public static long getDialogueActorExp(EDialogueNpcEnum actorType, long actorId) =>
        IsKnown(actorType, "得到角色经验") && actorType == EDialogueNpcEnum.CONSORT ? Courtship.Of(actorId).Own?.ConsortExp ?? 0 : 0;

    /// <summary>
    /// The checks joined by &amp;&amp; form one condition for the choice. Only CONSORT reads
    /// need_exe, and gets 100 if she isn't owned; the two courted types get 100 silently, HERO and
    /// NPC after a logged error.
    /// </summary>
    public static long getDialogueActorMaxExp(EDialogueNpcEnum actorType, long actorId) =>
        IsKnown(actorType, "得到角色最大经验")
        && Expect(actorType != EDialogueNpcEnum.HERO, "得到角色最大经验还没实现")
        && actorType == EDialogueNpcEnum.CONSORT
            ? Courtship.Of(actorId).Own?.NextConsortLevelRef.need_exe ?? UsualMaxExp
            : UsualMaxExp;

    /// <summary>Follows the experience of one at a time; only that of consorts changes.</summary>
    public static void regDialogueActorExp(EDialogueNpcEnum actorType, long actorId, Action<float, float>? onActorExpChanged)
    {
        // Must run before RegisterMsg, because Follow removes the handler. That also keeps a
        // second registration from adding it twice.
        Follow(actorType, actorId, onActorExpChanged);
        if (Expect(actorType.IsPerson, WrongFollower, actorType) && actorType.IsConsort)
            WinMsg.RegisterMsg(WinMsgType.ON_CONSORT_ATTR_CHANGE, _onConsortAttrChanged);
    }

    public static void unRegDialogueActorExp(EDialogueNpcEnum actorType, long actorId)
    {
        // Ends whatever is being followed, as there is only one; the arguments matter just for the
        // type check.
        Follow(EDialogueNpcEnum.NONE, -1, null);
        Expect(actorType.IsPerson, WrongFollower, actorType);
    }

    static void Follow(EDialogueNpcEnum type, long id, Action<float, float>? changed)
    {
        WinMsg.UnregisterMsg(WinMsgType.ON_CONSORT_ATTR_CHANGE, _onConsortAttrChanged);
        s_followed.Value.Type = type;
        s_followed.Value.Id = id;
        s_followed.Value.Changed = changed;
    }

    static void _onConsortAttrChanged(object?[] objs)
    {
        var followed = s_followed.Value;
        // The first item of the message must be a long equal to the followed id; news of other
        // consorts, or of one not owned, is ignored.
        if (Expect(followed.Type.IsConsort, $"监听妃子对话经验变化，类型不对！：{followed.Type} {followed.Id}")
            && objs is [long id, ..] && id == followed.Id && Courtship.Of(id).Own is { ConsortExp: var exp })
            followed.Changed?.Invoke(exp, exp);
    }

    /// <summary>
    /// NPC counts as a person but has no experience, so it fails the second check. As &amp;&amp;
    /// stops early, one call logs one error at most.
    /// </summary>
    static bool IsKnown(EDialogueNpcEnum type, string what) =>
        Expect(type.IsPerson, $"{what}，actorType类型错误： ", type) && Expect(type != EDialogueNpcEnum.NPC, $"{what}还没实现");

    /// <summary>The liking or affinity in the first tribe whose consort or hero it is.</summary>
    static long? LikingInTribe(EDialogueNpcEnum actorType, long actorId) => actorType.IsConsort
        ? PlayerTribeComponent.instance.getTribeInfo(tribe => tribe.tribeRef.consort_id == actorId)?.consortLiking
        : PlayerTribeComponent.instance.getTribeInfo(tribe => tribe.tribeRef.hero_id == actorId)?.heroAfinity;

    sealed class Followed
    {
        public EDialogueNpcEnum Type;
        public long Id;
        public Action<float, float>? Changed;
    }
}
