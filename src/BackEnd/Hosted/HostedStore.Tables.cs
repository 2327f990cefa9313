using Amazon.DynamoDBv2;
using Amazon.DynamoDBv2.Model;
using static Pexlor.BackEnd.Expressions;

namespace Pexlor.BackEnd;

public sealed partial class HostedStore
{
    private const int LargestBatch = 25;
    private const int MostBatchAttempts = 6;

    private readonly RowTurns turns = new();

    private protected override Task<Row?> GetRow(TableSchema table, Row key) =>
        InTurn(table, [key], async () => ToRow((await tables.GetItemAsync(table.Name, ToItem(key), consistentRead: true)).Item));

    private protected override Task<bool> PutRow(TableSchema table, Row row, bool ifAbsent) => InTurn(table, [row], async () =>
    {
        var words = new Expressions();
        await tables.PutItemAsync(new()
        {
            TableName = table.Name,
            Item = ToItem(row),
            ConditionExpression = ifAbsent ? $"attribute_not_exists({words.Name(table.Keys.Hash.Name)})" : null,
            ExpressionAttributeNames = words.Names,
        });
        return true;
    });

    private protected override Task<bool> PutRows(TableSchema table, Row[] rows) => InTurn(table, rows, async () =>
    {
        foreach (var batch in rows.Chunk(LargestBatch))
        {
            await PutBatch(new() { [table.Name] = [.. batch.Select(row => new WriteRequest(new PutRequest(ToItem(row))))] });
        }

        return true;
    });

    private protected override Task<Row?> UpdateRow(TableSchema table, RowUpdate update) => InTurn(table, [update.Key], async () =>
    {
        var words = new Expressions();
        var present = update.IfPresent ? $"attribute_exists({words.Name(table.Keys.Hash.Name)})" : null;
        var answer = await tables.UpdateItemAsync(new()
        {
            TableName = table.Name,
            Key = ToItem(update.Key),
            UpdateExpression = words.Changes(update),
            ConditionExpression = Join(" AND ", [present, words.All(update.Conditions)]),
            ExpressionAttributeNames = words.Names,
            ExpressionAttributeValues = words.Values,
            ReturnValues = ReturnValue.ALL_NEW,
        });
        return ToRow(answer.Attributes);
    });

    private protected override Task<bool> DeleteRow(TableSchema table, Row key) => InTurn(table, [key], async () =>
    {
        await tables.DeleteItemAsync(table.Name, ToItem(key));
        return true;
    });

    private protected override Task<RowPage> QueryRows(QueryPlan plan) => Call(tableRoom, async () =>
    {
        var (query, words) = (plan.Query, new Expressions());
        var answer = await tables.QueryAsync(new()
        {
            TableName = query.Table,
            IndexName = query.Index,
            KeyConditionExpression = words.All(plan.OnKeys),
            FilterExpression = words.All(plan.Filters),
            ProjectionExpression = Join(", ", query.Only?.Distinct().Select(words.Name) ?? []),
            ExpressionAttributeNames = words.Names,
            ExpressionAttributeValues = words.Values,
            ScanIndexForward = !query.Descending,
            Limit = query.Limit,
            ExclusiveStartKey = query.Start is null ? null : ToItem(query.Start),
        });
        return PageOf(answer.Items, answer.LastEvaluatedKey);
    });

    private protected override Task<RowPage> ScanRows(TableSchema table, RowCondition[] conditions, Row? start) => Call(tableRoom, async () =>
    {
        var words = new Expressions();
        var answer = await tables.ScanAsync(new ScanRequest
        {
            TableName = table.Name,
            FilterExpression = words.All(conditions),
            ExpressionAttributeNames = words.Names,
            ExpressionAttributeValues = words.Values,
            ExclusiveStartKey = start is null ? null : ToItem(start),
        });
        return PageOf(answer.Items, answer.LastEvaluatedKey);
    });

    // The operator has to see whatever a stranger may have put in a counter's place.
    private RowPage PageOf(List<Dictionary<string, AttributeValue>>? items, Dictionary<string, AttributeValue>? lastKey) =>
        new([.. (items ?? []).Select(item => ToRow(item, keepsUnknown: isOperator) ?? [])], ToRow(lastKey));

    /// <summary>Sends a request when those before it about the same rows have ended. An unmet condition answers false or null.</summary>
    private Task<T> InTurn<T>(TableSchema table, Row[] rows, Func<Task<T>> request) => turns.Take([.. rows.Select(table.Identity)], () => Call(tableRoom, async () =>
    {
        try
        {
            return await request();
        }
        catch (ConditionalCheckFailedException)
        {
            return default!;
        }
    }));

    private async Task PutBatch(Dictionary<string, List<WriteRequest>> batch)
    {
        for (var attempt = 1; (await tables.BatchWriteItemAsync(batch)).UnprocessedItems is { Count: > 0 } rest; attempt++)
        {
            batch = attempt < MostBatchAttempts ? rest : throw BackEndException.Refusal("The tables are too busy to take all rows.");
            await Task.Delay(25 << attempt);
        }
    }
}
