namespace Client.Scenes;

/// <summary>The mouse, whose wheel stands for two fingers that move apart.</summary>
public sealed class KVPCInputListener : _AKVInputListener
{
    float _scale;

    public override void frameCheck()
    {
        var input = World.Current.Input;
        var mouse = input.Pointer;
        // A tap between two frames lasts for one, and one that ends another press is a press of its own.
        Follow(Op, mouse, mouse.IsDown || mouse.WentDown, mouse is { WentUp: true, WentDown: true });
        Follow(Assist, mouse, input.IsRightDown, isNew: false);
        _scale = ReadWheel(input);
    }

    public override float getScaleChg() => _scale;

    void Follow(OpPointer at, PointerState mouse, bool isDown, bool isNew)
    {
        var previous = at.Position;
        if (isDown && (!at.IsDown || isNew))
            Press(at, mouse.Position);
        else if (!isDown && at.IsDown)
            Release(at);
        at.Previous = previous;
        at.Position = mouse.Position;
    }
}
