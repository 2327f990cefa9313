using System.Net;
using Amazon.DynamoDBv2;
using Amazon.DynamoDBv2.Model;
using Amazon.S3;

namespace Pexlor.BackEnd;

public sealed partial class HostedStore
{
    /// <summary>Makes the tables and buckets that are not there yet, and waits until all can be used.</summary>
    public Task SetUp() => Task.WhenAll(
    [
        .. Tables.All.Select(table => Call(tableRoom, () => MakeTable(table))),
        .. new[] { Buckets.Content, Buckets.Promotion }.Select(bucket => Call(storageRoom, () => MakeBucket(settings.BucketFor(bucket)))),
    ]);

    private static List<KeySchemaElement> SchemaOf(TableKeys keys) => [.. keys.Attributes.Select(key => new KeySchemaElement(key.Name, key == keys.Hash ? KeyType.HASH : KeyType.RANGE))];

    private static CreateTableRequest DefinitionOf(TableSchema table) => new()
    {
        TableName = table.Name,
        BillingMode = BillingMode.PAY_PER_REQUEST,
        AttributeDefinitions = [.. table.AllKeys.Select(key => new AttributeDefinition(key.Name, key.Type == DataType.Number ? ScalarAttributeType.N : ScalarAttributeType.S))],
        KeySchema = SchemaOf(table.Keys),
        GlobalSecondaryIndexes = table.Indexes.Length == 0 ? null :
        [
            .. table.Indexes.Select(index => new GlobalSecondaryIndex
            {
                IndexName = index.IndexName,
                KeySchema = SchemaOf(index),
                Projection = new() { ProjectionType = ProjectionType.ALL },
            }),
        ],
    };

    private async Task<bool> MakeTable(TableSchema table)
    {
        try
        {
            await tables.CreateTableAsync(DefinitionOf(table));
        }
        catch (ResourceInUseException)
        {
            // It is there from an earlier set-up.
        }

        while ((await tables.DescribeTableAsync(table.Name)).Table.TableStatus == TableStatus.CREATING)
        {
            await Task.Delay(250);
        }

        return true;
    }

    private async Task<bool> MakeBucket(string bucket)
    {
        try
        {
            await storage.HeadBucketAsync(new() { BucketName = bucket });
        }
        catch (AmazonS3Exception error) when (IsMissing(error))
        {
            try
            {
                await storage.PutBucketAsync(bucket);
            }
            catch (AmazonS3Exception conflict) when (conflict.StatusCode == HttpStatusCode.Conflict)
            {
                // Another set-up was faster. If it was not one of ours, this is refused.
                await storage.HeadBucketAsync(new() { BucketName = bucket });
            }
        }

        return true;
    }
}
