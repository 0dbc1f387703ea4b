/*
 * Replays an ended story from the tables alone. reviewStageDialogue says the first line,
 * ReviewAfter chooses what follows a line, and ReviewFrom goes on at the step a chosen answer
 * leads to. They share _thingStep, the step now being replayed, which has to be set before
 * ReviewAfter can look up answers.
 */
namespace Client.Features.Dialogues;

// A story that has ended is played from the tables, and nothing is sent.
partial class PlayerStageDialogueComponent
{
    StageThingStepRefObj? _thingStep;

    bool reviewStageDialogue(StageDialogueInfo story)
    {
        var stage = Tables.stageThingRefCore.getRef(StageThingRefObj.KeyOf(story.npcEnum, story.objId, story.thing));
        _thingStep = Tables.stageThingStepRefCore.getRef(stage?.stage_thing_step_id ?? 0);
        // A missing stage or step, or a dlg_show of 0, leaves no first line, so the replay doesn't
        // begin.
        if (_thingStep is not { dlg_show: > 0 and var first })
            return false;
        Debug.Trace($"得到回顾阶段对话id ： {first}");
        return Say(new(EDialogueItemEnum.SHOW, first));
    }

    bool ReviewAfter(DialogShowObj row)
    {
        if (_thingStep == null)
            return false;
        // The lines of a step are chained; answers are due only where the chain stops.
        if (row.rollNextShowId() is not DialogShowObj.NoShow and var next)
        {
            Debug.Trace($"对话show未结束，继续展示下一个id：{next}");
            return Say(new(EDialogueItemEnum.SHOW, next));
        }
        var hasAnswers = _thingStep.dlg_respond_list.Count > 0;
        Debug.Trace($"{(hasAnswers ? "对话show展示结束，展示对话选项" : "对话show展示结束，没有对话选项，此时结束阶段对话")}");
        return hasAnswers ? OfferAnswers() : EndReview();
    }

    bool ReviewFrom(long step)
    {
        _thingStep = Tables.stageThingStepRefCore.getRef(step);
        if (_thingStep is not { dlg_show: > 0 and var first })
        {
            Debug.Trace($"点击选项后 没有下一句对话show 结束对话");
            return EndReview();
        }
        Debug.Trace($"点击选项后阶段对话还未结束，继续展示show ：{first}");
        return Say(new(EDialogueItemEnum.SHOW, first));
    }

    bool EndReview()
    {
        _loop?.End();
        isShow = false;
        // Null stands for no rewards, as a replay earns nothing.
        onStageDialogueConfirmEnd?.Invoke(null);
        return onStageDialogueConfirmEnd != null;
    }
}
