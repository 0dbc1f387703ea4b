using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Realm.Storage;

/// <summary>How values are written. Names that a <see cref="FormerlyAttribute"/> tells are read, too.</summary>
public static class SavedText
{
    public static JsonSerializerOptions Json { get; } = new()
    {
        IncludeFields = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KnowFormerNames } },
        Converters = { new RenamedMembers() },
    };

    static void KnowFormerNames(JsonTypeInfo type)
    {
        foreach (var property in type.Properties.ToList())
            foreach (var former in property.AttributeProvider?.GetCustomAttributes(typeof(FormerlyAttribute), inherit: false) ?? [])
            {
                var alias = type.CreateJsonPropertyInfo(property.PropertyType, ((FormerlyAttribute)former).Name);
                alias.Set = property.Set;
                type.Properties.Add(alias);
            }
    }

    sealed class RenamedMembers : JsonConverterFactory
    {
        public override bool CanConvert(Type type) =>
            type.IsEnum && type.GetFields().Any(static member => member.IsDefined(typeof(FormerlyAttribute)));

        public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
            (JsonConverter)Activator.CreateInstance(typeof(MemberConverter<>).MakeGenericType(type))!;
    }

    /// <summary>As values they are numbers, as keys their names.</summary>
    sealed class MemberConverter<T> : JsonConverter<T> where T : struct, Enum
    {
        readonly Dictionary<string, string> _names = typeof(T).GetFields()
            .SelectMany(static member => member.GetCustomAttributes<FormerlyAttribute>(), static (member, former) => (former, member))
            .ToDictionary(static one => one.former.Name, static one => one.member.Name);

        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            (T)Enum.ToObject(type, reader.GetInt64());

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            writer.WriteNumberValue(Convert.ToInt64(value));

        public override T ReadAsPropertyName(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.GetString() is { } name && Enum.TryParse<T>(_names.GetValueOrDefault(name, name), out var value)
                ? value
                : throw new JsonException($"{type} has no {reader.GetString()}");

        public override void WriteAsPropertyName(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            writer.WritePropertyName($"{value}");
    }
}
