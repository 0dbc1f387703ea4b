/*
 * Serve loads the tests inside a process of its own, then reads one question per line and writes
 * one JSON answer to each until its input ends. The text "list" goes to Find; other text is taken
 * for a serialized case and goes to Run. Both hand a new Sink to xunit, which may report from
 * other threads, and read its messages up to the one that closes the work.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Runner;

/// <summary>Has an assembly of tests loaded and answers each line of its input: with all cases, or with the outcome of one.</summary>
static class Worker
{
    public const string Option = "--serve", List = "list", Answer = "answer: ";

    public static int Serve(string name)
    {
        var assembly = Assembly.Load(name);
        var framework = new XunitTestFramework(new NullMessageSink());
        var finder = framework.GetDiscoverer(Reflector.Wrap(assembly));
        var executor = framework.GetExecutor(assembly.GetName());
        // Tests may take the console for themselves.
        var (questions, answers) = (Console.In, Console.Out);
        Console.SetIn(TextReader.Null);
        // The line break in front ends what a test has printed without one, so that the prefix
        // stands at the start of a line. Serializing as object takes the runtime type, a list or
        // an outcome.
        while (questions.ReadLine() is { } question)
            answers.WriteLine("\n" + Answer + JsonSerializer.Serialize<object>(question == List ? Find(finder) : Run(executor, question)));
        // Not even a thread that a test has left behind keeps the process.
        Environment.Exit(0);
        return 0;
    }

    static List<Case> Find(ITestFrameworkDiscoverer finder)
    {
        var sink = new Sink();
        finder.Find(includeSourceInformation: false, sink, new Defaults());
        return [.. sink.Until<IDiscoveryCompleteMessage>().OfType<ITestCaseDiscoveryMessage>()
            .Select(found => new Case(found.TestClass.Class.Name, found.TestCase.DisplayName, finder.Serialize(found.TestCase)))];
    }

    static Outcome Run(ITestFrameworkExecutor executor, string code)
    {
        var sink = new Sink();
        var one = executor.Deserialize(code);
        executor.RunTests([one], sink, new Defaults());
        var told = sink.Until<ITestAssemblyFinished>().ToList();
        // A failure outside a single test, as in the cleanup of a class, isn't an ITestFailed and
        // gets the name of the case.
        return new Outcome(
            told.OfType<ITestPassed>().Count(),
            told.OfType<ITestSkipped>().Count(),
            [
                .. told.OfType<IFailureInformation>()
                    .Select(failure => Describe((failure as ITestFailed)?.Test.DisplayName ?? one.DisplayName, failure)),
            ],
            (double)told.OfType<ITestFinished>().Sum(static test => test.ExecutionTime));
    }

    /// <summary>
    /// Of the stack only the lines with a source position are kept.
    /// </summary>
    static string Describe(string name, IFailureInformation failure) =>
        string.Join('\n', [name, ExceptionUtility.CombineMessages(failure),
            .. ExceptionUtility.CombineStackTraces(failure).Split('\n').Where(static line => line.Contains(":line "))]);

    sealed class Sink : Xunit.LongLivedMarshalByRefObject, IMessageSink
    {
        readonly BlockingCollection<IMessageSinkMessage> _messages = [];

        public bool OnMessage(IMessageSinkMessage message) => _messages.TryAdd(message);

        /// <summary>
        /// Blocks until a message comes and ends at the first TLast, which is taken but not
        /// returned.
        /// </summary>
        public IEnumerable<IMessageSinkMessage> Until<TLast>() =>
            _messages.GetConsumingEnumerable().TakeWhile(static message => message is not TLast);
    }

    sealed class Defaults : ITestFrameworkDiscoveryOptions, ITestFrameworkExecutionOptions
    {
        /// <summary>
        /// The default, null for a nullable option, leaves the choice to xunit.
        /// </summary>
        public TValue GetValue<TValue>(string name) => default!;

        public void SetValue<TValue>(string name, TValue value) { }
    }
}
