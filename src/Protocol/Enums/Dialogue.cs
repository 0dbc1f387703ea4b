namespace Protocol;

// Messages and tables carry the values: a new member goes last.

public enum EDialogueEndActionEnum
{
    NONE, END_OPEN_TOPIC, END_REQ_TOPIC, END_OPEN_STAGE_THING_STEP, END_OPEN_DLG_SHOW,
}

public enum EDialogueItemEnum { NONE, SHOW, RESPOND }

public enum EDialogueNpcEnum { NONE, NPC, CONSORT, CONSORT_NO_HAVE, HERO, HERO_NO_HAVE, CONSORT_THING }

public enum EDialoguePhraseEnum { NONE, NPC, CALL, THING, ASK_FOR, COST, TOPIC_DESC, RIGHT_ANSWER, RIGHT_TO_DO }

public enum EDialogueSenderEnum { NONE, SYS, SELF, NPC }
