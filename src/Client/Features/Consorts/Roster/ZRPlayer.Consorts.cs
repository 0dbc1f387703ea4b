/*
 * Answers from the roster: null for a consort the player lacks, and everyone counted for NONE,
 * whatever the range.
 */
namespace Client.Player;

partial class ZRPlayer
{
    public long intimacy => consortComp.calcConsortTotalIntimacy();

    long? IPlayerState.Consort(long id, EConsortValueType type) => consortComp.getConsortInfo(id)?.getValue(type);

    long IPlayerState.Consorts(EConsortValueType type, PTBLongRange range) =>
        consortComp.countConsort(one => type == EConsortValueType.NONE || range.inRange(one.getValue(type)));
}
