using System.Buffers;
using System.Text;
using System.Text.Json;

namespace Pexlor.BackEnd;

/// <summary>A row as one flat JSON object.</summary>
internal static class RowJson
{
    public static string Write(Row row)
    {
        var bytes = new ArrayBufferWriter<byte>();
        using (var json = new Utf8JsonWriter(bytes))
        {
            json.WriteStartObject();
            foreach (var (name, value) in row)
            {
                json.WritePropertyName(name);
                switch (value.Type)
                {
                    case DataType.Number:
                        json.WriteNumberValue(value.Number);
                        break;
                    case DataType.Boolean:
                        json.WriteBooleanValue(value.Flag);
                        break;
                    default:
                        json.WriteStringValue(value.Text);
                        break;
                }
            }

            json.WriteEndObject();
        }

        return Encoding.UTF8.GetString(bytes.WrittenSpan);
    }

    public static Row Read(string text)
    {
        var json = new Utf8JsonReader(Encoding.UTF8.GetBytes(text));
        Row row = [];
        json.Read();
        while (json.Read() && json.TokenType == JsonTokenType.PropertyName)
        {
            var name = json.GetString()!;
            json.Read();
            row[name] = json.TokenType switch
            {
                JsonTokenType.String => json.GetString(),
                JsonTokenType.Number => json.GetDecimal(),
                JsonTokenType.True or JsonTokenType.False => json.GetBoolean(),
                _ => throw new JsonException($"{name} is no text, number or flag."),
            };
        }

        return row;
    }
}
