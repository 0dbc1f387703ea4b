using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>Writes the codec of each message and record from the parameters of its class.</summary>
[Generator]
public sealed class MessageGenerator : IIncrementalGenerator
{
    sealed record Message(string What, string Namespace, string Type, string Route, byte Main, byte Sub, EquatableArray<Field> Fields)
        : Declaration(What, Type);

    /// <summary>The messages of one route and main order.</summary>
    sealed record Group(string Route, byte Main, EquatableArray<(byte Sub, string Type)> Messages) : Declaration($"{Route} {Main}", "");

    /// <param name="Type">Of the value, or of each element of a list.</param>
    sealed record Field(string Name, WireType Type, bool IsList, bool IsSecret)
    {
        public string TypeName => IsList ? $"List<{Type.Name}>" : Type.Name;
        public string Default => IsList ? "[]" : Type.Default;
        public string Accessor => char.ToUpperInvariant(Name[0]) + Name.Substring(1);
        public int Least => IsList ? 2 : Type.Size;
        public bool HasPlace => Type.IsFixed && !IsList;
    }

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var messages = context.Declarations("Protocol.MessageAttribute", static (node, mistakes) => Read(node, mistakes, Route(node)));
        var records = context.Declarations("Protocol.RecordAttribute", static (node, mistakes) => Read(node, mistakes, ""));
        context.RegisterSourceOutput(messages, static (output, one) => output.AddSource($"{one.Type}.g.cs", Write(one, true)));
        context.RegisterSourceOutput(records, static (output, one) => output.AddSource($"{one.Type}.g.cs", Write(one, false)));
        context.Registered(messages.Collect().SelectMany(static (all, _) => Groups(all)), "Messages", Registration);
    }

    /// <summary>The first word of the name says who sends the message to whom.</summary>
    static string Route(GeneratorAttributeSyntaxContext node) => node.TargetSymbol.Name.Split('_')[0];

    static Message? Read(GeneratorAttributeSyntaxContext node, List<Mistake> mistakes, string route)
    {
        var type = (INamedTypeSymbol)node.TargetSymbol;
        var orders = node.Attributes[0].ConstructorArguments;
        var fields = new List<Field>();
        foreach (var parameter in type.InstanceConstructors.OrderByDescending(static one => one.Parameters.Length).First().Parameters)
        {
            var element = parameter.Type is INamedTypeSymbol { Name: "List" } list ? list.TypeArguments[0] : null;
            if (WireType.Of(element ?? parameter.Type) is { } wire)
                fields.Add(new Field(parameter.Name, wire, element != null, parameter.Has("Protocol.SecretAttribute")));
            else
                mistakes.Add(Rule.NoWireForm.At(Place.Of(parameter), parameter.Name, parameter.Type.ToDisplayString()));
        }
        if (mistakes.Count > 0)
            return null;
        var (main, sub) = ((byte)orders[0].Value!, (byte)orders[1].Value!);
        var what = route == "" ? $"the record {type.Name}" : $"the message {route} {main}/{sub}";
        return new Message(what, type.ContainingNamespace.ToDisplayString(), type.Name, route, main, sub, new(fields));
    }

    static IEnumerable<Group> Groups(IEnumerable<Message> messages) =>
        from message in messages
        orderby message.Sub
        group message by message.What into twins
        let one = twins.First()
        group (one.Sub, $"global::{one.Namespace}.{one.Type}") by (one.Route, one.Main) into all
        select new Group(all.Key.Route, all.Key.Main, new(all));

    static string Registration(Group group)
    {
        var cases = string.Concat(group.Messages.Select(static one => $"{one.Sub} => new {one.Type}(), "));
        return $"registry.Add((int)global::Protocol.Route.{group.Route} << 8 | {group.Main}, new global::Protocol.MessageGroup(static sub => sub switch {{ {cases}_ => null }}));";
    }

    static string Write(Message message, bool isMessage)
    {
        var source = new SourceText("using Protocol;").Line($"namespace {message.Namespace};").Line();
        using (source.Block($"public sealed partial class {message.Type} : _IKVProtocolStructure"))
        {
            foreach (var field in message.Fields)
                source.Line($"public {field.TypeName} {field.Name} = {field.Name};");
            source.Line();
            if (isMessage)
                source.Line($"public const int Number = (int)Route.{message.Route} << 16 | {message.Main} << 8 | {message.Sub};").Line();
            if (message.Fields.Count > 0)
                source.Line($"public {message.Type}() : this({string.Join(", ", message.Fields.Select(static field => field.Default))}) {{ }}").Line();
            source.Line($"public byte getMainOrder() => {message.Main};");
            source.Line($"public byte getSubOrder() => {message.Sub};");
            foreach (var field in message.Fields)
                Accessors(source, field);
            source.Line().Line($"public int GetBufSize() => {Size(message.Fields)};").Line();
            using (source.Block("public void PutUnzipBuf(KVProtocolBuf buf)"))
                foreach (var run in Runs(message.Fields))
                    Put(source, run);
            source.Line();
            using (source.Block("public void ReadUnzipBuf(KVProtocolBuf buf)"))
            {
                if (isMessage && message.Fields.Count > 0)
                    source.Line($"buf.needFirst({message.Fields[0].Least});");
                foreach (var run in Runs(message.Fields))
                    Get(source, run);
            }
            source.Line().Line($"public override string ToString() => $\"{{{{{string.Concat(message.Fields.Select(Text))}}}}}\";");
        }
        return source.ToString();
    }

    static void Accessors(SourceText source, Field field)
    {
        source.Line($"public {field.TypeName} get{field.Accessor}() => {field.Name};");
        source.Line(field.IsList
            ? $"public void add{field.Accessor}({field.Type.Name} value) => this.{field.Name}.Add(value);"
            : $"public void set{field.Accessor}({field.Type.Name} value) => this.{field.Name} = value;");
    }

    static string Size(IEnumerable<Field> fields)
    {
        var total = 0;
        var terms = new List<string>();
        foreach (var field in fields)
            if (!field.Type.IsFixed)
                terms.Add($"WireSize.Of({field.Name})");
            else if (field.IsList)
                terms.Add($"2 + {field.Name}.Count * {field.Type.Size}");
            else
                total += field.Type.Size;
        return string.Join(" + ", terms.Prepend($"{total}"));
    }

    /// <summary>Fields of fixed size that follow each other travel together; every other one is a run of its own.</summary>
    static List<List<Field>> Runs(IEnumerable<Field> fields)
    {
        var runs = new List<List<Field>>();
        foreach (var field in fields)
            if (field.HasPlace && runs.LastOrDefault() is { } last && last[0].HasPlace)
                last.Add(field);
            else
                runs.Add([field]);
        return runs;
    }

    static void Put(SourceText source, List<Field> run)
    {
        var first = run[0];
        if (run.Count > 1)
        {
            source.Line($"var {first.Name}Run = buf.putRun({run.Sum(static field => field.Type.Size)});");
            var at = 0;
            foreach (var field in run)
            {
                source.Line($"{first.Name}Run.put{field.Type.Method}({at}, {Plain(field.Type, field.Name)});");
                at += field.Type.Size;
            }
        }
        else if (first.IsList)
        {
            source.Line($"buf.putCount({first.Name}.Count);");
            using (source.Block($"foreach (var one in {first.Name})"))
                PutOne(source, first.Type, "one");
        }
        else
            PutOne(source, first.Type, first.Name);
    }

    static void PutOne(SourceText source, WireType type, string value)
    {
        if (!type.IsRecord)
        {
            source.Line($"buf.put{type.Method}({Plain(type, value)});");
            return;
        }
        source.Line($"var {value}Start = buf.beginSize();");
        source.Line($"{value}.PutUnzipBuf(buf);");
        source.Line($"buf.endSize({value}Start);");
    }

    static string Plain(WireType type, string value) => type.IsEnum ? $"(int){value}" : value;

    static void Get(SourceText source, List<Field> run)
    {
        var first = run[0];
        if (run.Count > 1)
        {
            var sizes = string.Join(", ", run.Select(static field => field.Type.Size));
            source.Line($"var {first.Name}Run = buf.getRun({run.Sum(static field => field.Type.Size)}, [{sizes}]);");
            var at = 0;
            foreach (var field in run)
            {
                source.Line($"{field.Name} = {string.Format(field.Type.Read, $"{first.Name}Run.get{field.Type.Method}({at})")};");
                at += field.Type.Size;
            }
        }
        else if (!first.IsList)
            GetOne(source, first.Type, first.Name);
        else
            using (source.Block($"for (var count = buf.getCount({first.Name}, {first.Type.Size}); count > 0; count--)"))
                if (first.Type.IsRecord)
                {
                    source.Line($"var one = new {first.Type.Name}();");
                    GetOne(source, first.Type, "one");
                    source.Line($"{first.Name}.Add(one);");
                }
                else
                    source.Line($"{first.Name}.Add({string.Format(first.Type.Read, $"buf.get{first.Type.Method}()")});");
    }

    static void GetOne(SourceText source, WireType type, string value)
    {
        if (!type.IsRecord)
        {
            source.Line($"{value} = {string.Format(type.Read, $"buf.get{type.Method}()")};");
            return;
        }
        source.Line($"var {value}Outer = buf.beginRecord();");
        source.Line($"{value}.ReadUnzipBuf(buf);");
        source.Line($"buf.endRecord({value}Outer);");
    }

    /// <summary>Lists and byte arrays show their type only, secrets nothing.</summary>
    static string Text(Field field)
    {
        var value = field switch
        {
            { IsSecret: true } => "***",
            { IsList: true } => field.TypeName,
            { Type.Name: "byte[]" or "byte[]?" } => "byte[]",
            _ => $"{{{field.Name}}}"
        };
        return $"{field.Name}:{value}, ";
    }
}
