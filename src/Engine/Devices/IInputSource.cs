namespace Engine;

/// <summary>Writes a frame's input as a device does.</summary>
public interface IInputSource
{
    void Play(Input input);
}
