namespace Pexlor.BackEnd;

/// <summary>Keys from the web API. Not a record, so that they never print themselves into a log.</summary>
public sealed class TemporaryKeys(string accessKey, string secretKey, string token)
{
    public string AWSAccessKey => accessKey;

    public string AWSSecretKey => secretKey;

    public string sessionToken => token;
}
