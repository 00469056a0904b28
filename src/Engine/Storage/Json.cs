/*
 * Turns JSON text into plain tables, lists and values, and back. Parse opens a JsonDocument and
 * Convert copies it recursively; Write walks a value recursively into a byte buffer, then decodes
 * that into the returned string. A round trip keeps values but not number types: an int 5 comes
 * back as the double 5.
 */
using System.Buffers;
using System.Collections;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Vornhale.Engine;

/// <summary>JSON as tables: objects become <c>Dictionary&lt;string, object?&gt;</c>, arrays <c>List&lt;object?&gt;</c>, every number a double.</summary>
public static class Json
{
    /// <summary>
    /// Leaves letters such as "ü" and signs such as "&lt;" unescaped, so the result must not go
    /// into HTML as it is.
    /// </summary>
    static readonly JsonWriterOptions s_options = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>Throws <see cref="FormatException"/> for broken text.</summary>
    public static object? Parse(string text)
    {
        try
        {
            // Disposal takes back the memory behind the elements, so Convert has to copy
            // everything before this returns.
            using var document = JsonDocument.Parse(text);
            return Convert(document.RootElement);
        }
        // Half a surrogate pair, written as an escape, can be parsed, but throws an InvalidOperationException when it is read.
        catch (Exception e) when (e is JsonException or InvalidOperationException) { throw new FormatException("This is not JSON. " + e.Message, e); }
    }

    static object? Convert(JsonElement element)
    {
        switch (element.ValueKind)
        {
            case JsonValueKind.Object:
                var table = new Dictionary<string, object?>();
                // The indexer lets the last of several equal names win: {"a":1,"a":2} gives 2. Add
                // would throw an ArgumentException, which Parse does not turn into a
                // FormatException.
                foreach (var property in element.EnumerateObject()) table[property.Name] = Convert(property.Value);
                return table;
            case JsonValueKind.Array:
                var list = new List<object?>(element.GetArrayLength());
                foreach (var item in element.EnumerateArray()) list.Add(Convert(item));
                return list;
            case JsonValueKind.String: return element.GetString();
            // Whole numbers beyond 2^53 lose digits: 9007199254740993 becomes 9007199254740992.
            case JsonValueKind.Number: return element.GetDouble();
            case JsonValueKind.True: return true;
            case JsonValueKind.False: return false;
            default: return null;
        }
    }

    /// <summary>Writes tables, lists, texts, numbers and booleans. Numbers that are infinite or NaN become null.</summary>
    public static string Write(object? value)
    {
        var buffer = new ArrayBufferWriter<byte>(1024);
        // Disposing the writer flushes it into the buffer, so this must end before the buffer is
        // read.
        using (var writer = new Utf8JsonWriter(buffer, s_options)) Write(writer, value);
        return Encoding.UTF8.GetString(buffer.WrittenSpan);
    }

    static void Write(Utf8JsonWriter writer, object? value)
    {
        // Order matters: strings and dictionaries are enumerable too, and would be written as
        // arrays if the IEnumerable case came first.
        switch (value)
        {
            case null: writer.WriteNullValue(); break;
            case string text: writer.WriteStringValue(text); break;
            case bool flag: writer.WriteBooleanValue(flag); break;
            case int number: writer.WriteNumberValue(number); break;
            case long number: writer.WriteNumberValue(number); break;
            case float number when float.IsFinite(number): writer.WriteNumberValue(number); break;
            case double number when double.IsFinite(number): writer.WriteNumberValue(number); break;
            case float or double: writer.WriteNullValue(); break;
            case IDictionary table:
                writer.WriteStartObject();
                foreach (DictionaryEntry entry in table)
                {
                    // Keys must be strings; any other key throws an InvalidCastException.
                    writer.WritePropertyName((string)entry.Key);
                    Write(writer, entry.Value);
                }
                writer.WriteEndObject();
                break;
            case IEnumerable list:
                writer.WriteStartArray();
                foreach (var item in list) Write(writer, item);
                writer.WriteEndArray();
                break;
            default: throw new ArgumentException($"JSON has no place for a {value.GetType().Name}.", nameof(value));
        }
    }
}
