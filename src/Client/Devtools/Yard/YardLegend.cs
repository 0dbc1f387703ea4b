/*
 * Shows a swordsman's cell and state in two labels. The yard registers it under Tag and calls Show
 * each frame; onInit finds the labels and onDiscard lets go of them, and between those times Show
 * writes nothing.
 */
namespace Client.Devtools;

/// <summary>Writes into the yard's legend what the swordsman does, and where.</summary>
public sealed class YardLegend : _AMonoSkin
{
    public const string Tag = "yard";

    Label? _state, _cell;

    public void Show(Swordsman swordsman)
    {
        _cell?.Text = $"{swordsman.Cell}";
        // The first match wins, so the order matters. A dash also runs as a Deed, which is an
        // _AKVBaseActionState, so the dashing movement must be asked before striking. Striking
        // stands before going because one can walk during a Deed.
        _state?.Text = Text(
            (swordsman.Creature.getActionStateMachine()?.getCurState(), swordsman.Creature.getMoveStateMachine()?.getCurState()) switch
            {
                (KVDeadActionState, _) => "#gallery_yard_dead",
                (KVInterruptActionState, _) => "#gallery_yard_stunned",
                (_, KVMovementCharacterMoveState) => "#gallery_yard_dashing",
                (_AKVBaseActionState, _) => "#gallery_yard_striking",
                (_, FlightState) => "#gallery_yard_flying",
                (_, KVMoveCharacterMoveState) => "#gallery_yard_going",
                _ => "#gallery_yard_standing",
            });
    }

    protected override void onInit()
    {
        _state = mono!.GetSingleProperty("state")?.Get<Label>();
        _cell = mono.GetSingleProperty("cell")?.Get<Label>();
    }
    protected override void onDiscard()
    {
        _state = null;
        _cell = null;
    }
}
