namespace Client.Features.Bag;

public class GGUIMonoItemGift : GGUIMonoNormalItemUse
{
    public GGUIMonoHeadSelectGrid monoHeadSelectGrid;
}

/// <summary>Base of the bars from which an item is given to a hero, a consort or a tribe.</summary>
public abstract class GGUIWndItemGift<TBinding, TTaker>(SceneObject parent) : GGUIWndNormalItemUse<TBinding>(parent)
    where TBinding : GGUIMonoItemGift where TTaker : class, _IGGUIWndHeadSelectGridItemShowable
{
    GGUIWndHeadSelectGrid _heads = null!;

    /// <summary>The first is picked until the player taps another.</summary>
    protected abstract IReadOnlyList<TTaker> Takers { get; }
    protected TTaker? Picked { get; set; }

    protected abstract void Give(TTaker taker, BagItem item, int count);

    /// <summary>Writes what is told of the picked one.</summary>
    protected abstract void Describe();

    protected override void BindParts()
    {
        base.BindParts();
        _heads = new(wnd.monoHeadSelectGrid);
        _heads.onSelectIdChg += id =>
        {
            Picked = Takers.FirstOrDefault(one => one.id == id);
            Describe();
        };
    }

    protected override void _onHideWnd() => Picked = null;

    protected override void _refreshView(BagItemRefObj row)
    {
        var takers = Takers;
        wnd.monoHeadSelectGrid.Object.Active = takers.Count > 0;
        _heads.addShowData(takers, (Picked ?? takers.FirstOrDefault())?.id ?? 0);
        base._refreshView(row);
    }

    protected override void _onUseBtnClick(BagItem item, int count)
    {
        if (Picked != null)
            Give(Picked, item, count);
    }
}
