/*
 * Draws a hero's cell for the training pages, which tell it through Mark whether he is chosen or
 * training.
 */
namespace Client.Features.Heroes;

public sealed class GGUIMonoTrainHeroItem : GGUIMonoHeroSimpleItem
{
    public List<SceneObject> trainingShowList = [];
}

[Window]
public sealed partial class GGUIWndTrainHeroItem : HeroCell<GGUIMonoTrainHeroItem>
{
    public void Mark(bool isSelected, bool isTraining)
    {
        wnd.goSelect.Active = isSelected;
        wnd.goRedTip.Active = false;
        wnd.trainingShowList.ShowIf(isTraining);
    }
}
