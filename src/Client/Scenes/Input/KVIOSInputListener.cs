/*
 * Follows two touches by their index in input.Pointers and turns the change of their distance into
 * the scale that getScaleChg returns until the next frameCheck.
 */
using System.Numerics;

namespace Client.Scenes;

/// <summary>Two fingers, the first to touch being the one that operates. A further one counts once another has left.</summary>
public sealed class KVIOSInputListener : _AKVInputListener
{
    float _distance, _scale;

    public override void frameCheck()
    {
        var input = World.Current.Input;
        Follow(Op, input.Pointers, other: -1);
        // Op goes first, so a finger it has just taken is skipped here.
        Follow(Assist, input.Pointers, Op.Finger);
        _scale = ReadWheel(input);
        if (!Op.IsDown || !Assist.IsDown)
        {
            _distance = 0;
            return;
        }
        var distance = Vector2.Distance(Op.Position, Assist.Position);
        // Replaces the wheel: from 200 to 220 pixels gives 0.1. The first look with both down
        // finds _distance 0 and only measures.
        if (_distance > 1)
            _scale = distance / _distance - 1;
        _distance = distance;
    }

    public override float getScaleChg() => _scale;

    /// <param name="other">The finger that is taken already.</param>
    void Follow(OpPointer at, IReadOnlyList<PointerState> fingers, int other)
    {
        if (at.IsDown)
        {
            var finger = fingers[at.Finger];
            at.Previous = at.Position;
            if (finger is { IsDown: true, WentDown: false })
                at.Position = finger.Position;
            else
                Release(at);
            return;
        }
        at.Previous = at.Position;
        // Only a finger that went down in this look starts a press; one already resting is passed
        // over.
        for (var i = 0; i < fingers.Count; i++)
            if (i != other && fingers[i].WentDown)
            {
                Press(at, fingers[i].Position, i);
                return;
            }
    }
}
