/*
 * Turns a table cell into city levels with their steps: the level reader cuts at "|" and hands
 * what follows the level number to the step reader, which cuts at ";". The lookup then takes the
 * step with the greatest percentage strictly below the given one. With steps at 50 and 90, a value
 * of 90 still gives the step of 50, and 50 gives null.
 */
namespace Tables;

/// <summary>How the reward falls as a city of that level fills, as in "3:50:80:LIGHT;90:40:HEAVY"; levels stand between "|".</summary>
public sealed class ZRCityLevelPopulationStep
{
    public int city_level;
    public List<ZRPopulationStep> population_step_list = [];

    public static List<ZRCityLevelPopulationStep> MakeListFromString(ReadOnlySpan<char> text) => readPTBCityPopulationStep(text);

    public static List<ZRCityLevelPopulationStep> readPTBCityPopulationStep(ReadOnlySpan<char> text)
    {
        var list = new List<ZRCityLevelPopulationStep>();
        foreach (var part in text.Split('|'))
        {
            var level = text[part];
            // Only the first colon parts the level from its steps. A piece without one, as in an
            // empty cell, is skipped without a report.
            if (level.IndexOf(':') is >= 0 and var colon)
                list.Add(
                    new ZRCityLevelPopulationStep
                    {
                        city_level = Cell.Int32(level[..colon]),
                        population_step_list = ZRPopulationStep.readPopulationStepList(level[(colon + 1)..]),
                    });
        }
        return list;
    }

    /// <summary>The highest step that the percentage has passed.</summary>
    public ZRPopulationStep? getPTBPopulationResRewardPer(float populationPer) =>
        populationPer == 0
            ? null
            : population_step_list.Where(step => step.populationPer < populationPer).MaxBy(static step => step.populationPer);
}

public sealed class ZRPopulationStep
{
    public int populationPer;
    public int resRewardPer;
    public EPTBPopulationStepType stepType;

    public static List<ZRPopulationStep> readPopulationStepList(ReadOnlySpan<char> text)
    {
        var list = new List<ZRPopulationStep>();
        // The fourth range takes whatever follows a third colon. With only three, "50:80:LIGHT:1"
        // would give "LIGHT:1" as the type.
        Span<Range> parts = stackalloc Range[4];
        foreach (var part in text.Split(';'))
        {
            var step = text[part];
            var count = step.Split(parts, ':');
            if (count >= 2)
                list.Add(new ZRPopulationStep
                {
                    populationPer = Cell.Int32(step[parts[0]]), resRewardPer = Cell.Int32(step[parts[1]]),
                    stepType = count > 2 ? Cell.Member<EPTBPopulationStepType>(step[parts[2]]) : default,
                });
        }
        return list;
    }
}
