using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Pexlor.Server.Tests;

/// <summary>Reads an access policy as the table service does, as far as ours goes.</summary>
internal sealed class PolicyCheck(string policy)
{
    private readonly JsonArray statements = JsonNode.Parse(policy)!["Statement"]!.AsArray();

    public bool Allows(string action, JsonNode request, string playerId)
    {
        var parts = request["RequestItems"] is JsonObject batch
            ? batch.Select(table => (Table: table.Key, Rows: table.Value!.AsArray().Select(item => (item!["PutRequest"]?["Item"] ?? item["DeleteRequest"]!["Key"])!.AsObject()).ToList()))
            : [((string)request["TableName"]!, new[] { request["Key"], request["Item"] }.OfType<JsonObject>().ToList())];
        return parts.All(part =>
        {
            var index = (string?)request["IndexName"];
            var table = Tables.Named(part.Table);
            var hash = (index is null ? table.Keys : table.Indexes.Single(found => found.IndexName == index)).Hash.Name;
            var facts = new Dictionary<string, List<string>>
            {
                ["dynamodb:LeadingKeys"] = [.. part.Rows.Select(row => $"{row[hash]!.AsObject().Single().Value}"), .. Asked(request, hash)],
                ["dynamodb:Attributes"] = [.. part.Rows.SelectMany(row => row.Select(value => value.Key)), .. Names(request).Select(name => $"{name.Value}")],
            };
            var resource = $"table/{part.Table}{(index is null ? "" : $"/index/{index}")}";
            var effects = statements.Where(statement => Lists(statement!["Action"], $"dynamodb:{action}") && Lists(statement["Resource"], $"arn:aws:dynamodb:us-west-2:1:{resource}")
                && Holds(statement["Condition"] as JsonObject, facts, playerId)).Select(statement => (string)statement!["Effect"]!).ToList();
            return effects.Contains("Allow") && !effects.Contains("Deny");
        });
    }

    private static JsonObject Names(JsonNode request) => request["ExpressionAttributeNames"] as JsonObject ?? [];

    /// <summary>The value that a query names for the key.</summary>
    private static IEnumerable<string> Asked(JsonNode request, string hash) => Regex.Matches($"{request["KeyConditionExpression"]}", "(#n[0-9]+) = (:v[0-9]+)")
        .Where(match => $"{Names(request)[match.Groups[1].Value]}" == hash)
        .Select(match => $"{request["ExpressionAttributeValues"]![match.Groups[2].Value]!.AsObject().Single().Value}");

    private static bool Lists(JsonNode? patterns, string text) =>
        patterns!.AsArray().Any(pattern => Regex.IsMatch(text, $"^{Regex.Escape((string)pattern!).Replace(@"\*", ".*")}$"));

    private static bool Holds(JsonObject? condition, Dictionary<string, List<string>> facts, string playerId) => condition is null || condition.All(comparison =>
        comparison.Value!.AsObject().All(fact =>
        {
            var named = fact.Value!.AsArray().Select(value => ((string)value!).Replace("${cognito-identity.amazonaws.com:sub}", playerId));
            return comparison.Key switch
            {
                "ForAllValues:StringEquals" => facts[fact.Key].All(named.Contains),
                "ForAnyValue:StringEquals" => facts[fact.Key].Any(named.Contains),
                var unknown => throw new NotSupportedException(unknown),
            };
        }));
}
