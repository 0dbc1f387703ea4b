/*
 * Lets a special effect move the dialogue chain on like a tap.
 */
using Client.Features.Dialogues;

namespace Client.UI;

partial class SpecialEffects
{
    static partial void C_PLAY_DLG_NEXT() => GGUIWndDialogue.instance.playDlgNext();
}
