namespace Client.Scenes;

/// <summary>Sorts renderers among what the canvas around them shows.</summary>
[TemplateComponent]
public sealed class RAF_SFX_AutoSetOrderInLayer : Behaviour
{
    /// <summary>Lower orders count from that of the canvas.</summary>
    const int FirstFixed = 10;

    [Field] public List<SFX_LayerData> layerDatasList = [];

    /// <summary>Waits for the start: when the effect is made, it stands in its pool and under no canvas.</summary>
    protected override void OnStart()
    {
        if (Object.GetInParents<Canvas>() == null)
            return;
        var around = MaterialProperties.CanvasOrderAt(Object);
        layerDatasList.ForEach(data => data.sfxRenderer?.SetOrder(data.orderInLayer + (data.orderInLayer < FirstFixed ? around : 0)));
    }

    public sealed class SFX_LayerData
    {
        public Renderer? sfxRenderer;
        public int orderInLayer;
    }
}

/// <summary>Gives renderers their orders; without a list, its own is drawn over the usual ones.</summary>
[TemplateComponent]
public sealed class RAF_SFX_MeshSortingOrder : Behaviour
{
    const int OwnOrder = 21;

    [Field] public List<MeshSort> meshSortList = [];

    protected override void OnEnable()
    {
        if (meshSortList.Count == 0)
            Object.Get<Renderer>()?.SetOrder(OwnOrder);
        meshSortList.ForEach(static sort => sort.mesh?.SetOrder(sort.sortingOrder));
    }

    public sealed class MeshSort
    {
        public Renderer? mesh;
        public int sortingOrder;
    }
}
