namespace Pexlor;

// Nothing in the game calls these. The requests to any table describe it by lists of fields; pages come one by one, the last with true, and a failure is (null, true).
public sealed partial class DataBaseManager
{
    public string exceptionFromDateDiff { get => ClockWarning.LastFailure; set => ClockWarning.LastFailure = value; }

    public bool exceptionPopupManage { get => ClockWarning.IsToldAtHome; set => ClockWarning.IsToldAtHome = value; }

    public bool isExceptionGenerateOnetime { get => ClockWarning.IsToldOfDownload; set => ClockWarning.IsToldOfDownload = value; }

    public bool isDateTimeInAccurateClose { get => ClockWarning.IsClosed; set => ClockWarning.IsClosed = value; }

    public void UpdateNickNameData() => UpdateFields("UserNickName");

    public void UpdateCompletedAchievementData() => UpdateFields("CompletedAchievementIds");

    public void UpdatePlayerPlayData() => UpdateFields(ProfileRow.MatchCounters);

    public void tutorial_completion_AWS() => SetUsage("Tutorial_Completed", 1, () => Prefs.SetInt(LastTutorialSentKey, 1));

    /// <summary>Fetches a file of the cross-promotion: 1 with its bytes, 0 after a failure, -1 offline.</summary>
    public void DownSpotAdLoadDataFromS3(string BucketName, string FolderInBucket, string FileName, Action<int, byte[]?> status)
    {
        var failure = IsInternetAvailable() ? 0 : -1;
        Download($"{BucketName}/{FolderInBucket}", FileName, bytes => bytes, bytes => status(1, bytes), _ => status(failure, null));
    }

    public void ScanDataFromAWS(string TableName, IReadOnlyList<QueryConditions>? queryConditions, Row? lastKeyEvaluated, Action<IReadOnlyList<Row>?, bool>? OnScanDataFatched)
    {
        QueryConditions[] conditions = [.. queryConditions ?? []];
        ReadPages((backEnd, start) => backEnd.Scan(TableName, Typed(conditions), start), lastKeyEvaluated, OnScanDataFatched);
    }

    /// <summary><paramref name="Limit"/> is the size of a page, or -1; <paramref name="ProjectionExpression"/> lists attributes between commas.</summary>
    public void QueryDataFromAWS(
        string TableName,
        IReadOnlyList<QueryConditions> queryConditions,
        string? ProjectionExpression,
        string? IndexName,
        bool ScanIndexForward,
        int Limit,
        Row? lastKeyEvaluated,
        Action<IReadOnlyList<Row>?, bool>? OnQueryDataFatched)
    {
        QueryConditions[] conditions = [.. queryConditions];
        var query = new RowQuery(TableName)
        {
            Index = IndexName,
            Descending = !ScanIndexForward,
            Limit = Limit == -1 ? null : Limit,
            Only = ProjectionExpression?.Split(',', StringSplitOptions.TrimEntries),
        };
        ReadPages((backEnd, start) => backEnd.Query(query with { Conditions = Typed(conditions), Start = start }), lastKeyEvaluated, OnQueryDataFatched);
    }

    /// <summary>Sets or adds to attributes of the row with the key <paramref name="afList"/>, and makes the row if need be.</summary>
    public void UpdateDataInAWS(string TableName, IReadOnlyList<AttributeField> afList, IReadOnlyList<AttributeField> expressionAttributeValues, UpdateExpressionType UET, Action<bool>? OnUpdateDataStatus)
    {
        AttributeField[] key = [.. afList], values = [.. expressionAttributeValues];
        RequestAsPlayer(
            (backEnd, _) => backEnd.Update(UET == UpdateExpressionType.ADD ? new(TableName, Typed(key)) { Add = Typed(values) } : new(TableName, Typed(key)) { Set = Typed(values) }),
            _ => OnUpdateDataStatus?.Invoke(true),
            _ => OnUpdateDataStatus?.Invoke(false));
    }

    /// <summary>Puts a whole row in place of any with its key.</summary>
    public void InsertDataInAWS(string TableName, IReadOnlyList<AttributeField> expressionAttributeValues, Action<bool>? OnInsertDataStatus)
    {
        AttributeField[] values = [.. expressionAttributeValues];
        FirebaseController.Instance?.LogCrashlyticsLogs("insert_data_in_aws_start");
        RequestAsPlayer((backEnd, _) => backEnd.Put(TableName, Typed(values)), _ => End(true), _ => End(false));

        void End(bool stands)
        {
            OnInsertDataStatus?.Invoke(stands);
            FirebaseController.Instance?.LogCrashlyticsLogs(stands ? "insert_data_in_aws_end" : "insert_data_in_aws_error");
        }
    }

    private static RowCondition[] Typed(QueryConditions[] conditions) =>
        [.. conditions.Select(it => new RowCondition(it.fieldName, RowValue.Parse(it.fieldValue, it.fieldDataType), it.condition))];

    private static Row Typed(AttributeField[] fields) => new(fields.Select(it => KeyValuePair.Create(it.fieldKey, RowValue.Parse(it.fieldValue, it.fieldDataType))));

    private void ReadPages(Func<IBackEnd, Row?, Task<RowPage>> read, Row? start, Action<IReadOnlyList<Row>?, bool>? take) => RequestAsPlayer(
        (backEnd, _) => read(backEnd, start),
        page =>
        {
            take?.Invoke(page.Rows, page.Next is null);
            if (page.Next is not null)
            {
                ReadPages(read, page.Next, take);
            }
        },
        _ => take?.Invoke(null, true));
}
