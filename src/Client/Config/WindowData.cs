namespace Client.Config;

// What windows are told beside the rows of tables.

/// <summary>A box on the slider of a reward.</summary>
/// <param name="id">Of the row that it stands for.</param>
/// <param name="pointValue">The progress at which it is reached.</param>
public sealed record RewardBoxData(long id, long pointValue, GSpriteIndex? icon = null);

/// <summary>The answer to a gift code.</summary>
public sealed record CDKeyReceiveData(int code, string? msg, long time);

public enum EActiveGoodState { NONE, LOCK, UNLOCK, SELL_OUT, IN_STOCK }

/// <summary>How the goods of an activity look in one of their states.</summary>
public sealed class ActiveGoodStateGoList
{
    public EActiveGoodState goodState;
    public List<SceneObject> showGoList = [];
    public List<SceneObject> hideGoList = [];
    public List<Graphic> grayList = [];
    public List<Graphic> disGrayList = [];

    public void Apply()
    {
        showGoList.ForEach(static one => one.Active = true);
        hideGoList.ForEach(static one => one.Active = false);
        grayList.ForEach(static one => one.Material = Material.Grey);
        disGrayList.ForEach(static one => one.Material = null);
    }
}
