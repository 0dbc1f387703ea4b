/*
 * Lets nine agents move through one RVOMoveManager: numbers 0 to 7 are the deer, number 8 is the
 * wolf. The constructor adds them all before it gives the follow order and the first targets.
 * After that Update drives the manager, the Beasts carry positions and directions over to their
 * models, and arrivals set off the next round.
 */
using System.Numerics;

namespace Client.Devtools;

/// <summary>Eight deer that cross a glade through each other, again and again, and a wolf that follows the first.</summary>
public sealed class Herd : IDisposable
{
    const int Deer = 8;
    const float Radius = 3.6f;

    readonly RVOMoveManager _moves = new();
    readonly List<Beast> _beasts = [];
    readonly Vector3 _middle;

    public Herd(Vector3 middle)
    {
        _middle = middle;
        _moves.init(neighborDist: 4, maxNeighbors: 8, timeHorizon: 1, timeHorizonObst: 1, radius: 0.5f, maxSpeed: 3, velocity: default);
        for (var i = 0; i <= Deer; i++)
        {
            _beasts.Add(new Beast(i, new GActorIndex(1002, i < Deer ? 1 : 2), i < Deer ? PlaceOf(i) : middle + Vector3.UnitZ * 2 * Radius));
            _moves.addAgent(_beasts[i], radius: 0.5f);
        }
        _moves.followTarget(Deer, 0, followDistance: 3);
        Cross();
    }

    public int Arrivals { get; private set; }

    public void Update(float deltaTime) => _moves.update(deltaTime);

    public void Dispose()
    {
        _moves.discard();
        Actor3DMonoCacheMgr.instance.discard();
    }

    Vector3 PlaceOf(int number) =>
        _middle + Vector3.Transform(Vector3.UnitZ * Radius, Angles.FromEuler(Vector3.UnitY * 360 * number / Deer));

    void Cross()
    {
        // Arrivals / Deer counts the finished rounds, so each round sends a deer three places on:
        // deer 0 goes to place 3, then 6, then 9, which is place 1 again.
        for (var i = 0; i < Deer; i++)
            _moves.moveAgentTo(i, PlaceOf(i + 3 * (Arrivals / Deer + 1)), () =>
            {
                // The eighth arrival of a round starts the next, so early deer wait for the last.
                if (++Arrivals % Deer == 0)
                    Cross();
            });
    }

    sealed class Beast : _IRVOMoveAgent
    {
        Actor3DMono? _model;
        Vector3 _place;

        public Beast(long id, GActorIndex index, Vector3 place)
        {
            uId = id;
            _place = place;
            // The model comes through a callback and may be null, so _place keeps the position on
            // its own.
            Actor3DMonoCacheMgr.instance.load3DModel(index, (_, model) =>
            {
                _model = model;
                model?.Transform.LocalScale = Vector3.One;
                model?.Object.Active = true;
            });
        }

        public long uId { get; }

        public float getSpeed() => 2 + 0.1f * uId;
        public Vector3 getLoomPos() => _place;

        public void onLoomPosChg(Vector3 pos)
        {
            var gait = pos.IsNear(_place) ? "Idle" : "Run";
            if (_model?.animator is { IsInTransition: false } animator && !animator.Current.Is(gait))
                animator.SetTrigger(gait);
            _model?.Transform.Position = BattleUtils.getGroundPoint(pos);
            // Replaced last, because the gait is judged by the distance from the former place.
            _place = pos;
        }

        /// <summary>
        /// The share of the turn grows with the frame time up to 1: 0.05 seconds turn it 40% of the
        /// way.
        /// </summary>
        public void onDirectionChg(Vector3 direction) =>
            _model?.Transform.Rotation = Quaternion.Lerp(
                _model.Transform.Rotation, Angles.Look(direction, Vector3.UnitY), MathF.Min(1, 8 * (float)Time.Delta));
    }
}
