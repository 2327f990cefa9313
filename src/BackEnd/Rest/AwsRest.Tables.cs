/*
 * Carries out table reads and writes as DynamoDB calls. Each method first resolves the table,
 * through RequestCheck or by name alone for a scan, then fills a TableRequest and passes it to
 * Call, which posts it signed. Both reads share ReadPage, which adds filter and start and turns
 * the answer into a RowPage.
 */
using System.Text.Json.Nodes;

namespace Pexlor.BackEnd;

// The five table operations, on the same request records and behind the same check as the stores'.
public sealed partial class AwsRest
{
    public async Task InsertReq(string table, Row row) =>
        await Call("PutItem", new(RequestCheck.Rows(table, [row])) { ["Item"] = TableRequest.ItemOf(row) });

    public async Task DeleteReq(string table, Row key) =>
        await Call("DeleteItem", new(RequestCheck.Key(table, key)) { ["Key"] = TableRequest.ItemOf(key) });

    /// <summary>Sets and adds; an update with conditions is refused.</summary>
    public async Task UpdateReq(RowUpdate update)
    {
        // Refusing here keeps a condition from being dropped silently, which would turn a guarded
        // write into an unconditional one.
        if (update.IfPresent || update.Conditions.Any())
        {
            throw BackEndException.Refusal("This transport knows no conditional update.");
        }

        var request = new TableRequest(RequestCheck.Update(update)) { ["Key"] = TableRequest.ItemOf(update.Key) };
        request["UpdateExpression"] = $"{request.Clause("SET", " = ", update.Set)} {request.Clause("ADD", " ", update.Add)}".Trim();
        await Call("UpdateItem", request);
    }

    public async Task<RowPage> QuaryReq(RowQuery query)
    {
        var plan = RequestCheck.Query(query);
        var request = new TableRequest(plan.Table) { ["IndexName"] = query.Index, ["Limit"] = query.Limit, ["ScanIndexForward"] = !query.Descending };
        request["KeyConditionExpression"] = request.All(plan.OnKeys);
        var page = await ReadPage("Query", request, plan.Filters, query.Start);
        // The wanted attributes are picked only after the rows arrive. Next is left whole, so
        // paging goes on even when Only omits the keys.
        return query.Only is { } wanted ? page with { Rows = [.. page.Rows.Select(row => row.Only(wanted))] } : page;
    }

    public async Task<RowPage> ScanReq(string table, IReadOnlyList<RowCondition>? conditions = null, Row? start = null) =>
        await ReadPage("Scan", new(Tables.Named(table)), conditions ?? [], start);

    private async Task<RowPage> ReadPage(string operation, TableRequest request, IEnumerable<RowCondition> filters, Row? start)
    {
        // The service filters after it has read a page, so a page can come back short or empty and
        // still have a Next.
        request["FilterExpression"] = request.All(filters);
        request["ExclusiveStartKey"] = start is null ? null : TableRequest.ItemOf(start);
        var answer = await Call(operation, request);
        // An answer without LastEvaluatedKey gives a null Next, which ends the paging; one without
        // Items is refused rather than taken for an empty page.
        return answer["Items"] is JsonArray items
            ? new([.. items.OfType<JsonObject>().Select(TableRequest.RowOf)], answer["LastEvaluatedKey"] is JsonObject next ? TableRequest.RowOf(next) : null)
            : throw BackEndException.Refusal("The service's answer has no rows.");
    }

    private Task<JsonObject> Call(string operation, TableRequest request) => Post("dynamodb", settings.TablesUrl, $"DynamoDB_20120810.{operation}", request.Json);
}
