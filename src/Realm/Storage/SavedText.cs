/*
 * Sets up the JSON form in which the store writes, reads and undoes values. Former names of fields
 * become extra properties that can only be read, while dictionaries with enum keys go through a
 * converter that maps former member names to present ones.
 */
using System.Collections;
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
        Converters = { new KeyedByMembers() },
    };

    static void KnowFormerNames(JsonTypeInfo type)
    {
        // The list is a copy, because the loop adds to the properties it would otherwise be
        // walking.
        foreach (var property in type.Properties.ToList())
            foreach (var former in property.AttributeProvider?.GetCustomAttributes(typeof(FormerlyAttribute), inherit: false) ?? [])
            {
                var alias = type.CreateJsonPropertyInfo(property.PropertyType, ((FormerlyAttribute)former).Name);
                // With a setter but no getter, the alias is read and never written.
                alias.Set = property.Set;
                type.Properties.Add(alias);
            }
    }

    sealed class KeyedByMembers : JsonConverterFactory
    {
        /// <summary>
        /// Needs exactly two type arguments, the first an enum, as in SortedDictionary&lt;EUsParam,
        /// long&gt;. Dictionaries with other keys stay with the serializer.
        /// </summary>
        public override bool CanConvert(Type type) =>
            type.IsAssignableTo(typeof(IDictionary)) && type.GetGenericArguments() is [{ IsEnum: true }, _];

        public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
            (JsonConverter)Activator.CreateInstance(
                typeof(DictionaryConverter<,,>).MakeGenericType([type, .. type.GetGenericArguments()]))!;
    }

    /// <summary>Members are stored by their names. One that is gone takes its own value along, not all the others.</summary>
    sealed class DictionaryConverter<TAll, TKey, TValue> : JsonConverter<TAll>
        where TAll : IDictionary<TKey, TValue>, new()
        where TKey : struct, Enum
    {
        /// <summary>
        /// From former name to present one. Two members that claim the same former name make this
        /// throw.
        /// </summary>
        readonly Dictionary<string, string> _names = typeof(TKey).GetFields()
            .SelectMany(static member => member.GetCustomAttributes<FormerlyAttribute>(), static (member, former) => (former, member))
            .ToDictionary(static one => one.former.Name, static one => one.member.Name);

        public override TAll Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            // The store catches a JsonException and counts the value as unreadable, so that a copy
            // can replace it.
            if (reader.TokenType != JsonTokenType.StartObject)
                throw new JsonException($"{type} can't be read from {reader.TokenType}");
            var all = new TAll();
            while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
            {
                var name = reader.GetString()!;
                reader.Read();
                // TryParse takes digits as well, so a key without a member, written as 7, comes
                // back as 7. For an unknown name, Skip passes the whole value, nested or not, and
                // the loop goes on at the next name.
                if (Enum.TryParse<TKey>(_names.GetValueOrDefault(name, name), out var key))
                    all[key] = JsonSerializer.Deserialize<TValue>(ref reader, options)!;
                else
                    reader.Skip();
            }
            return all;
        }

        public override void Write(Utf8JsonWriter writer, TAll all, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            foreach (var (key, value) in all)
            {
                writer.WritePropertyName(key.ToString());
                JsonSerializer.Serialize(writer, value, options);
            }
            writer.WriteEndObject();
        }
    }
}
