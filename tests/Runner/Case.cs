namespace Runner;

/// <summary>A test, or a row of a theory.</summary>
/// <param name="Code">What a worker needs to run it.</param>
sealed record Case(string Class, string Name, string Code);

/// <summary>Of a case; a theory whose rows can't be told apart beforehand is several tests in one.</summary>
sealed record Outcome(int Passed, int Skipped, List<string> Failures, double Seconds);
