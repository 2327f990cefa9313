namespace Pexlor;

/// <summary>A desktop has no advertising id; rows that ask for one get this.</summary>
public static class AdvertIdController
{
    public const string AdvertisingId = "NA";
}
