using Client.Features.Chapters;

namespace Client.Actors;

partial class BattleUtils
{
    public static void enterBattle(ChapterPointInfo? pointInfo, bool needCloudBridge, bool openCloudInstantly = false) =>
        ZRGUIQueueMgr.instance.AddNode(new GQueueMainNodeBattle(pointInfo, needCloudBridge, openCloudInstantly));
}
