using System.Numerics;

namespace Client.Features.Hunting;

/// <summary>Arrows of one kind. Each is back in it when it has landed, or its scope has ended.</summary>
sealed class Quiver(GameObject_CacheMgr pool, GActorIndex kind)
{
    const long Twang = 3002;

    /// <summary>Both ends may move while it flies.</summary>
    /// <param name="arc">How far it rises over the straight line, in m.</param>
    public void Shoot(Scope flight, Func<Vector3> from, Func<Vector3> to, float seconds, float arc) => pool.popItem(kind, (_, arrow) =>
    {
        if (arrow == null)
            return;
        arrow.Transform.PutOn(null);
        Fly(0);
        arrow.Active = true;
        PlayerAudioMgr.instance.playClip(Twang);
        Tween.Value(0, 1, seconds, Fly, arrow).With(Ease.Linear).OnKill(() => pool.pushBackItem(kind, arrow)).In(flight);

        void Fly(float part)
        {
            arrow.Transform.Position = At(part);
            arrow.Transform.LookAt(At(part + 0.02f));
        }

        Vector3 At(float part) => Vector3.Lerp(from(), to(), part) + Vector3.UnitY * (4 * arc * part * (1 - part));
    });
}
