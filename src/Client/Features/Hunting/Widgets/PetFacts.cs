/*
 * Two panels that write a pet's values into their labels. Both work from what they are given on
 * each call and keep nothing between calls, though the second also reads the current boss from
 * Siege.
 */
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

/// <summary>A pet's name and level, and how far it is from the next.</summary>
public sealed class GGUIMonoPetGrowth : _A_GGUI_BasicUIWndMono
{
    /// <summary>In every language.</summary>
    public const string Max = "MAX";

    public Slider sldExp;
    public Label texExp, texLevel, texName;

    public void Show(HuntingPetInfo pet)
    {
        texName.ShowName(pet.Name);
        texLevel.Say("#1_level", pet.Level);
        var isTop = pet.NextLevel == null;
        // The top level is told apart first, because it has no next level to measure against.
        // Below it, 30 of 120 gives 0.25; the cast keeps the division from dropping to 0.
        sldExp.Value = isTop ? 1 : (float)pet.CurExp / pet.MaxExp;
        texExp.Text = isTop ? Max : Text("#1_exp{0}/{1}", pet.CurExp, pet.MaxExp);
    }
}

/// <summary>What a pet does against the world boss.</summary>
public sealed class GGUIMonoPetHelp : _A_GGUI_BasicUIWndMono
{
    public Label texNameLevel, texLevelEffect, texRestrainEffect;
    public SceneObject goRestrainAddition, goRestrainReduce;

    public void Show(HuntingPetInfo pet, string? bossName)
    {
        var rate = pet.HuntingPetRef.RelationTo(Siege.BossId)?.rate;
        // Without a relation the rate is null and both comparisons are false, so the pet counts as
        // neutral, just as when the rate equals hunting_pet_restrain.
        var isGain = rate > General.hunting_pet_restrain;
        var isLoss = rate < General.hunting_pet_restrain;
        goRestrainAddition.Active = isGain;
        goRestrainReduce.Active = isLoss;
        texNameLevel.Say(pet.IsHave ? "#1_hunting_world_boss_pet_name_level" : "#1_hunting_world_boss_pet_dont_have", pet.Name, pet.Level);
        texLevelEffect.Say("#1_hunting_world_boss_pet_level_effect", pet.CurHeroAttackPromote / 100);
        var effect = "#1_hunting_world_boss_pet_restraint_none";
        if (isGain)
            effect = "#1_hunting_world_boss_pet_restraint_add";
        else if (isLoss)
            effect = "#1_hunting_world_boss_pet_restraint_reduce";
        texRestrainEffect.Say(effect, bossName, rate / 100);
    }
}
