/*
 * Opens a new battle page for the given point, passing the cloud settings on.
 */
using Client.Features.Chapters;

namespace Client.Actors;

partial class BattleUtils
{
    public static void enterBattle(ChapterPointInfo? pointInfo, bool needCloudBridge, bool openCloudInstantly = false) =>
        new GQueueMainNodeBattle(pointInfo, needCloudBridge, openCloudInstantly).Open();
}
