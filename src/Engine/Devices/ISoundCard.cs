namespace Engine;

/// <summary>Belongs to the thread that has opened it.</summary>
interface ISoundCard : IDisposable
{
    /// <summary>Asks for sound as soon as there is room for it.</summary>
    /// <returns>False once the card is gone, as when it is unplugged.</returns>
    bool Play(AudioFill fill, Span<float> frames);
}
