namespace Client.UI;

/// <summary>The advice of one window. It marks the best of what would help now, and puts that first.</summary>
public sealed class GGUIRecommendJumpListDealer
{
    List<GGUIRecommendJumpDealer> _dealers = [];

    /// <summary>Gives a place of the template to whoever declares that advice; an empty place gets none.</summary>
    public void addJumpDealer(ERecommend kind, GGUIRecommendJumpData? data, Action? onBeforeJump = null)
    {
        if (data != null)
            addJumpDealer(Declared.Registry.Find<Maker<GGUIRecommendJumpDealer>>((long)kind)!.Make(), data, onBeforeJump);
    }

    public void addJumpDealer(GGUIRecommendJumpDealer dealer, GGUIRecommendJumpData? data, Action? onBeforeJump = null)
    {
        dealer.setOnBeforeJumpAction(onBeforeJump);
        dealer.Attach(data);
        _dealers.Add(dealer);
    }

    public void refresh()
    {
        var helpful = _dealers.FindAll(static dealer => dealer.Helps);
        var best = helpful.Max(static dealer => (int?)dealer.recommondWeight);
        foreach (var dealer in _dealers)
            dealer.refresh(helpful.Contains(dealer) && dealer.recommondWeight == best, helpful.Contains(dealer));
        _dealers = [.. _dealers.Order()];
        for (var i = 0; i < _dealers.Count; i++)
            _dealers[i].setSort(i);
    }

    public void discard()
    {
        _dealers.ForEach(static dealer => dealer.discard());
        _dealers.Clear();
    }
}
