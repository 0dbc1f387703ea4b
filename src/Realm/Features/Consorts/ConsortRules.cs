namespace Realm.Features.Consorts;

/// <summary>The consorts and their courtyard.</summary>
static class ConsortRules
{
    internal sealed class ConsortFile
    {
        public List<Common_ConsortInfo> Consorts = [];
        public List<Common_ConsortLiking> Likings = [];
        public int YardLevel = 1;
        public List<Common_ConsortYardPlace> Places = [];
        public List<Common_ConsortEventDialog> Dialogues = [];
    }

    [Handles]
    internal static GS2GC_002_009_RetConsortList Consorts(GC2GS_002_009_ReqConsortList request, Player player) =>
        new(player.Get<ConsortFile>().Consorts, player.Get<ConsortFile>().Likings);

    [Handles]
    internal static GS2GC_002_043_RetConsortYard Yard(GC2GS_002_043_ReqConsortYard request, Player player)
    {
        var file = player.Get<ConsortFile>();
        return new(file.YardLevel, file.Places, 0, file.Dialogues);
    }
}
