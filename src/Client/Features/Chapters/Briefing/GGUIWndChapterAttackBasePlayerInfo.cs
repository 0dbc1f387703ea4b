/*
 * Fills the briefing's block on the enemy from a chapter point, taking strength and morale from
 * the table row and the number of soldiers from the point itself.
 */
namespace Client.Features.Chapters;

public enum GGUIChapterAttackBasePlayerInfoState { NONE, ENEMY_ARMY_BATTLE, ENEMY_BOSS_BATTLE }

public sealed class GGUIMonoChapterAttackBasePlayerInfo : GGUIMonoChapterBloodInfo
{
    public Label txtSoldierCount, txtMorale;
    public Image imgMorale;
    public List<StateShow<GGUIChapterAttackBasePlayerInfoState>> listShowData = [];
}

/// <summary>The enemy, as the briefing tells of him.</summary>
[Window]
public sealed partial class GGUIWndChapterAttackBasePlayerInfo : _A_GGUI_SubWnd<GGUIMonoChapterAttackBasePlayerInfo>
{
    public void setShowEnemyInfo(ChapterPointInfo point)
    {
        wnd.ShowEnemy(point);
        wnd.txtPower.Text = $"{point.refObj.army_str}";
        wnd.txtSoldierCount.Text = $"{point.enemyArmyNum}";
        point.refObj.Morale.ShowIn(wnd.txtMorale, wnd.imgMorale);
        // The state decides which objects of listShowData are seen; NONE isn't chosen here, since
        // a point counts either as a boss or as an army.
        wnd.listShowData.Show(
            point.refObj.IsBoss
                ? GGUIChapterAttackBasePlayerInfoState.ENEMY_BOSS_BATTLE
                : GGUIChapterAttackBasePlayerInfoState.ENEMY_ARMY_BATTLE);
    }
}
