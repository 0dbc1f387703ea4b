/*
 * Declares the tutorial effects that steer what the player sees and may do: operation locks,
 * screen drags, camera scale and focus, music, and the showing of windows. Each class is tied by
 * its Rule attribute to one member of EPTBTutorialEffectType, and its constructor parameters are
 * the values the effect carries. Effects without parameters are complete with their keyword. The
 * four window drag effects share one shape, a drag type followed by a target id. The two focus
 * effects differ from the rest in that they bring their own Parse, because their value is a
 * Vector3 built from the text.
 */
using System.Numerics;
using static Client.Rules.EPTBTutorialEffectType;

namespace Client.Rules;

// The camera, the music, gestures and locks.

[Rule(LOCK_PLAYER_OPERATION)] partial class PTBTutorialEffectLockPlayerOperation;
[Rule(UNLOCK_PLAYER_OPERATION)] partial class PTBTutorialEffectUnLockPlayerOperation;
[Rule(BEGIN_DRAG_SCREEN)] partial class PTBTutorialEffectBeginDragScreen;
[Rule(DRAG_SCREEN)] partial class PTBTutorialEffectDragScreen;
[Rule(DEAG_SCREEN_END)] partial class PTBTutorialEffectDragScreenEnd;
[Rule(SCALE_CAMERA)] partial class PTBTutorialEffectSetScaleCamera(float Scale);
[Rule(SPECIAL)] partial class PTBTutorialEffectSpecial(EPTBTutorialEffectSpecialType EffectSpecialType);

[Rule(MOVE_FOCUS, "Error Format for PTBTutorialEffectMoveFocus -  example: long.... Error Str: ", Keeps = true)]
partial class PTBTutorialEffectMoveFocus(Vector3 TargetVector)
{
    /// <summary>
    /// Returns the target vector itself, not an effect, so its result has the type of the
    /// constructor's TargetVector. The format of the text is settled wholly by RuleParts.Vector,
    /// and a failure there reaches the caller unchanged.
    /// </summary>
    public static Vector3 Parse(string text) => RuleParts.Vector(text);
}

[Rule(SWITCH_FOCUS_IMMEDIATELY, "Error Format for PTBTutorialEffectMoveFocusImmediately -  example: long.... Error Str: ", Keeps = true)]
partial class PTBTutorialEffectMoveFocusImmediately(Vector3 TargetVector)
{
    /// <summary>
    /// Goes through the same RuleParts.Vector as PTBTutorialEffectMoveFocus, so the moving and the
    /// immediate focus accept the same texts. Giving one of them a different parser would make the
    /// same coordinates mean different things in the two effects.
    /// </summary>
    public static Vector3 Parse(string text) => RuleParts.Vector(text);
}

[Rule(PLAY_MUSIC, "Error Format for PTBTutorialEffectPlayMusic -  example: long.... Error Str: ", Keeps = true)]
partial class PTBTutorialEffectPlayMusic(long TargetMusicIndex);

[Rule(STOP_MUSIC, "Error Format for PTBTutorialEffectStopMusic -  example: long.... Error Str: ", Keeps = true, NeedsText = true)]
partial class PTBTutorialEffectStopMusic(List<long> TargetMusicIndex);

[Rule(BEGIN_DRAG, TooFew = "教程窗口BeginDrag配置错误 - TutorialBeginDrag example: enum:TargetID Error Str: ")]
partial class PTBTutorialEffectBeginDrag(EPTBTutorialEffectDragWndType EffectDragType, int TargetID);

[Rule(ON_DRAG, TooFew = "教程窗口OnDrag配置错误 - TutorialOnDrag example: enum:TargetID Error Str: ")]
partial class PTBTutorialEffectOnDrag(EPTBTutorialEffectDragWndType EffectDragType, int TargetID);

[Rule(DRAG_FAILURE, TooFew = "教程窗口DragFailure配置错误 - TutorialDragFailure example: enum:TargetID Error Str: ")]
partial class PTBTutorialEffectDragFailure(EPTBTutorialEffectDragWndType EffectDragType, int TargetID);

[Rule(DRAG_SUCCESS, TooFew = "教程窗口DragSuccess配置错误 - TutorialDragSuccess example: enum:TargetID Error Str: ")]
partial class PTBTutorialEffectDragSuccess(EPTBTutorialEffectDragWndType EffectDragType, int TargetID);

[Rule(CHG_UI_EXPLICIT, TooFew = "教程窗口ChgWndViewWithType配置错误 - TutorialChgWndViewWithType example: enum:EPTBWndType:bool Error Str: ")]
partial class PTBTutorialEffectChgWndViewWithType(EPTBWndType WndType, bool Show);
