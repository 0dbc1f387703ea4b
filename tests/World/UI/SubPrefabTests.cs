using Client.UI;
using Engine;
using Tables;

namespace Tests;

public sealed class SubPrefabTests : PumpTest
{
    static PlayerConditionGroupObj Condition(bool holds) => PlayerConditionGroupObj.readConditionGroupList(holds ? "()" : "!()", "");

    [Fact]
    public void A_slot_shows_the_first_templates_whose_conditions_hold()
    {
        var slot = new SceneObject("slot", UIRoot.Current.Object).Add<GGUICustomMonoConditionPrefab>();
        slot.Object.Active = false;
        slot.maxLoadCount = 2;
        foreach (var name in new[] { "a", "b", "c", "d" })
            slot.loadInfoList.Add(new() { assetPath = "gui/test.qpk", wndObjName = name, parentObj = slot.Object, conditionStr = Condition(name != "a") });
        slot.Object.Active = true;
        Assert.Equal("b c", Shown());

        slot.loadInfoList[0].conditionStr = Condition(true);
        WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
        Assert.Equal("b a", Shown());

        slot.Object.Active = false;
        Assert.Equal("", Shown());

        string Shown()
        {
            Frames(2);
            return string.Join(' ', slot.Transform.Children.Where(static one => one.Object.Active).Select(static one => one.Object.Name));
        }
    }
}
