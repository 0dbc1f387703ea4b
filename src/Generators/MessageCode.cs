/*
 * Writes the partial class that gives a message or record its fields, accessors, size, reading and
 * writing. Write goes through the model from top to bottom, and the helpers append to the same
 * SourceText. Put and Get both work on the lists that Runs returns, so the two directions share
 * one field order and the same offsets. A change to how one of them treats a field therefore needs
 * the same change in the other, and in Size.
 */
using System.Collections.Generic;
using System.Linq;

namespace Generators;

/// <summary>The generated half of a message's class.</summary>
static class MessageCode
{
    public static string Write(MessageModel message)
    {
        var source = new SourceText("using Protocol;").Line($"namespace {message.Namespace};").Line();
        using (source.Block($"public sealed partial class {message.Type} : _IKVProtocolStructure"))
        {
            // The name on the right is the parameter of the class's primary constructor, which the
            // handwritten half declares.
            foreach (var field in message.Fields)
                source.Line($"public {field.TypeName} {field.Name} = {field.Name};");
            source.Line();
            // For main 3 and sub 5 the low 16 bits are 3 * 256 + 5 = 773, with the route above
            // them. Records have no route and get no number.
            if (message.Route != "")
                source.Line($"public const int Number = (int)Route.{message.Route} << 16 | {message.Main} << 8 | {message.Sub};").Line();
            var defaults = string.Join(", ", message.Fields.Select(static field => field.Default));
            // Reading needs an empty instance, made with new and no arguments. Without fields the
            // primary constructor already has no parameters, and a second one would not compile.
            if (message.Fields.Count > 0)
                source.Line($"public {message.Type}() : this({defaults}) {{ }}").Line();
            source.Line($"public byte getMainOrder() => {message.Main};");
            source.Line($"public byte getSubOrder() => {message.Sub};");
            // Only the first int field with one of these names is used; without one, the class
            // leaves Error to the interface.
            var error = message.Fields
                .FirstOrDefault(static field => field is { Name: "errCode" or "err" or "errorCode", TypeName: "int" });
            if (error != null)
                source.Line($"int _IKVProtocolStructure.Error => {error.Name};");
            foreach (var field in message.Fields)
                Accessors(source, field);
            source.Line().Line($"public int GetBufSize() => {Size(message.Fields)};").Line();
            using (source.Block("public void PutUnzipBuf(KVProtocolBuf buf)"))
                foreach (var run in Runs(message.Fields))
                    Put(source, run);
            source.Line();
            using (source.Block("public void ReadUnzipBuf(KVProtocolBuf buf)"))
            {
                // Only messages ask this, not records. The amount is the size of the first field,
                // or 2 for a list, whose count is there even when it is empty.
                if (message.Route != "" && message.Fields.Count > 0)
                    source.Line($"buf.needFirst({message.Fields[0].Least});");
                foreach (var run in Runs(message.Fields))
                    Get(source, run);
            }
            // Four braces here are two in the generated code and one in the printed text, so a
            // field a with value 1 shows as "{a:1, }".
            source.Line().Line($"public override string ToString() => $\"{{{{{string.Concat(message.Fields.Select(Text))}}}}}\";");
        }
        return source.ToString();
    }

    static void Accessors(SourceText source, MessageField field)
    {
        // A list gets an add method for single elements in place of a setter.
        source.Line($"public {field.TypeName} get{field.Accessor}() => {field.Name};");
        source.Line(field.IsList
            ? $"public void add{field.Accessor}({field.Type.Name} value) => this.{field.Name}.Add(value);"
            : $"public void set{field.Accessor}({field.Type.Name} value) => this.{field.Name} = value;");
    }

    static string Size(IEnumerable<MessageField> fields)
    {
        // Plain fields of fixed size are summed now, the rest is left to run time. With sizes 4
        // and 2 and a list ids of 4-byte elements, the result is "6 + 2 + ids.Count * 4", where
        // the 2 is the list's count.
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
    static List<List<MessageField>> Runs(IEnumerable<MessageField> fields)
    {
        // Looking at the first field of the last run is enough, because a run that starts with a
        // list or a field of varying size never grows. Fixed, fixed, list, fixed gives runs of 2,
        // 1 and 1 fields.
        var runs = new List<List<MessageField>>();
        foreach (var field in fields)
            if (field.HasPlace && runs.LastOrDefault() is { } last && last[0].HasPlace)
                last.Add(field);
            else
                runs.Add([field]);
        return runs;
    }

    static void Put(SourceText source, List<MessageField> run)
    {
        var first = run[0];
        if (run.Count > 1)
        {
            // Fields of sizes 4 and 2 ask for one run of 6 and are put at offsets 0 and 4. The
            // variable takes the first field's name, so several runs in one method don't clash.
            source.Line($"var {first.Name}Run = buf.putRun({run.Sum(static field => field.Type.Size)});");
            var at = 0;
            foreach (var field in run)
            {
                source.Line($"{first.Name}Run.put{field.Type.Method}({at}, {string.Format(field.Type.Write, field.Name)});");
                at += field.Type.Size;
            }
        }
        else if (first.IsList)
        {
            // The count goes ahead of the elements, where Get expects it.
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
            source.Line($"buf.put{type.Method}({string.Format(type.Write, value)});");
            return;
        }
        // A record is enclosed by its size: the start is kept in a variable and handed to endSize
        // once the content is written. Naming it after the value keeps the variables of several
        // records apart.
        source.Line($"var {value}Start = buf.beginSize();");
        source.Line($"{value}.PutUnzipBuf(buf);");
        source.Line($"buf.endSize({value}Start);");
    }

    static void Get(SourceText source, List<MessageField> run)
    {
        var first = run[0];
        if (run.Count > 1)
        {
            // The same offsets as in Put, built from the same sizes; getRun is also told the size
            // of each field.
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
                    // GetOne fills an instance that exists already, so each element is created
                    // before it is read and added after.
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
        // What beginRecord returns must go back to endRecord after the content, so the two calls
        // always come as a pair.
        source.Line($"var {value}Outer = buf.beginRecord();");
        source.Line($"{value}.ReadUnzipBuf(buf);");
        source.Line($"buf.endRecord({value}Outer);");
    }

    /// <summary>Lists and byte arrays show their type only, secrets nothing.</summary>
    static string Text(MessageField field)
    {
        // Secrecy is tested first, so that a secret list or byte array doesn't even show its type.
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
