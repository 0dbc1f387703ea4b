namespace Client.Scenes;

/// <summary>Shows on the ground whether something can be built there.</summary>
[TemplateComponent]
public sealed class ZRBuildingAreaView : Behaviour
{
    [Field] public List<ZRBuildingAreaViewItemInfo> chgColorSpriteList = [];

    /// <param name="inRange">Within what the player may build on.</param>
    public void changeViewColor(bool walkable, bool inRange) => chgColorSpriteList.ForEach(item => item.changeViewColor(walkable, inRange));

    public void setLayer(int layer)
    {
        foreach (var item in chgColorSpriteList)
            if (item.chgColorSprite.Exists())
                item.chgColorSprite.Object.Layer = layer;
    }
}

public sealed class ZRBuildingAreaViewItemInfo
{
    public Billboard? chgColorSprite;
    public Color canBuildColor, canNotBuildColor, canBuildNotTrueAreaColor;

    /// <summary>How clear the picture is stays as it was.</summary>
    public void changeViewColor(bool walkable, bool inRange)
    {
        var freeColor = inRange ? canBuildColor : canBuildNotTrueAreaColor;
        var color = walkable ? freeColor : canNotBuildColor;
        if (chgColorSprite.Exists())
            chgColorSprite.Tint = color with { A = chgColorSprite.Tint.A };
    }
}
