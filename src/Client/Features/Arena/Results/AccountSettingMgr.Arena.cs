using Client.Features.Arena;

namespace Client.Login;

partial class AccountSettingMgr
{
    public ArenaBattleResultSaver arenaBattleResult => Open(static id => new ArenaBattleResultSaver(id));
    public ArenaMultiBattleResultSaver arenaMultiBattleResult => Open(static id => new ArenaMultiBattleResultSaver(id));
}
