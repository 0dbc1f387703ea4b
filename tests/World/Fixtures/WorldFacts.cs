/*
 * Replaces the thread context under which xunit calls a test method. The two attributes hide the
 * library's in this namespace and name the discoverers, which make a CaseInWorld for each fact or
 * data row. When it runs, the case goes through a runner for the case, one for the test and an
 * invoker; each is there to create the next, and the invoker at last sets the context.
 */
using System.Reflection;
using Engine;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Tests;

/// <summary>
/// A test as of the library, but on the world's own thread context: the library would wait for ever for what a test has
/// begun in a world whose time no longer passes.
/// </summary>
[XunitTestCaseDiscoverer("Tests.FactInWorld", "World.Tests")]
public sealed class FactAttribute : Xunit.FactAttribute;

/// <inheritdoc cref="FactAttribute"/>
[XunitTestCaseDiscoverer("Tests.TheoryInWorld", "World.Tests")]
public sealed class TheoryAttribute : Xunit.TheoryAttribute;

/// <summary>
/// FactAttribute names this class and its assembly in text, so renaming either has to be done there
/// too; the compiler won't notice.
/// </summary>
sealed class FactInWorld(IMessageSink sink) : FactDiscoverer(sink)
{
    protected override IXunitTestCase CreateTestCase(ITestFrameworkDiscoveryOptions options, ITestMethod method, IAttributeInfo fact) =>
        new CaseInWorld(DiagnosticMessageSink, options.MethodDisplayOrDefault(), options.MethodDisplayOptionsOrDefault(), method);
}

sealed class TheoryInWorld(IMessageSink sink) : TheoryDiscoverer(sink)
{
    /// <summary>
    /// The row travels in the case as the method's arguments, so each row runs and is reported as a
    /// test of its own.
    /// </summary>
    protected override IEnumerable<IXunitTestCase> CreateTestCasesForDataRow(
        ITestFrameworkDiscoveryOptions options, ITestMethod method, IAttributeInfo theory, object[] row) =>
        [new CaseInWorld(DiagnosticMessageSink, options.MethodDisplayOrDefault(), options.MethodDisplayOptionsOrDefault(), method, row)];
}

sealed class CaseInWorld : XunitTestCase
{
    /// <summary>
    /// Has to stay public and without parameters: xunit creates the case through it and fills in
    /// the values afterwards.
    /// </summary>
    [Obsolete("For the library, which reads cases from text.")]
    public CaseInWorld() { }

    public CaseInWorld(
        IMessageSink sink, TestMethodDisplay display, TestMethodDisplayOptions options, ITestMethod method, object[]? row = null)
        : base(sink, display, options, method, row) { }

    public override Task<RunSummary> RunAsync(
        IMessageSink sink, IMessageBus bus, object[] arguments, ExceptionAggregator faults, CancellationTokenSource cancel) =>
        new CaseRunner(this, arguments, bus, faults, cancel).RunAsync();

    /// <summary>
    /// Two sets of arguments meet here: those passed in are for the test class's constructor, while
    /// those of the method come from the case.
    /// </summary>
    sealed class CaseRunner(
        CaseInWorld test, object[] arguments, IMessageBus bus, ExceptionAggregator faults, CancellationTokenSource cancel)
        : XunitTestCaseRunner(test, test.DisplayName, test.SkipReason, arguments, test.TestMethodArguments, bus, faults, cancel)
    {
        protected override XunitTestRunner CreateTestRunner(
            ITest test, IMessageBus bus, Type type, object[] arguments, MethodInfo method, object[] row, string skip,
            IReadOnlyList<BeforeAfterTestAttribute> around, ExceptionAggregator faults, CancellationTokenSource cancel) =>
            new Runner(test, bus, type, arguments, method, row, skip, around, faults, cancel);
    }

    sealed class Runner(
        ITest test, IMessageBus bus, Type type, object[] arguments, MethodInfo method, object[] row, string skip,
        IReadOnlyList<BeforeAfterTestAttribute> around, ExceptionAggregator faults, CancellationTokenSource cancel)
        : XunitTestRunner(test, bus, type, arguments, method, row, skip, around, faults, cancel)
    {
        /// <summary>
        /// The faults are the parameter, not the constructor's of the same name: the library
        /// collects here what this one call throws. The rest comes from the base's properties,
        /// which hold the constructor's values.
        /// </summary>
        protected override Task<decimal> InvokeTestMethodAsync(ExceptionAggregator faults) => new Invoker(
            Test,
            MessageBus,
            TestClass,
            ConstructorArguments,
            TestMethod,
            TestMethodArguments,
            BeforeAfterAttributes,
            faults,
            CancellationTokenSource).RunAsync();
    }

    sealed class Invoker(
        ITest test, IMessageBus bus, Type type, object[] arguments, MethodInfo method, object[] row,
        IReadOnlyList<BeforeAfterTestAttribute> around, ExceptionAggregator faults, CancellationTokenSource cancel)
        : XunitTestInvoker(test, bus, type, arguments, method, row, around, faults, cancel)
    {
        /// <summary>
        /// The latest point before the test's own code. The instance exists, so its constructor has
        /// already made the new world, and the library has just set its own context, which would
        /// have overwritten one set earlier. Tests on other base classes keep the library's
        /// context.
        /// </summary>
        protected override object CallTestMethod(object instance)
        {
            if (instance is WorldTest)
                SynchronizationContext.SetSynchronizationContext(World.Current.Main);
            return base.CallTestMethod(instance);
        }
    }
}
