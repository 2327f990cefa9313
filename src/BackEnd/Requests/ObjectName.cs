using System.Diagnostics.CodeAnalysis;
using Pexlor.Engine;

namespace Pexlor.BackEnd;

/// <summary>A bare bucket and the whole key in it, of which every step is a safe name.</summary>
internal sealed record ObjectName(string Bucket, string Key)
{
    public static ObjectName Of(string bucket, string key)
    {
        var halves = $"{Safe(bucket)}/{Safe(key)}".Split('/', 2);
        return new(halves[0], halves[1]);
    }

    public static bool IsSafe([NotNullWhen(true)] string? path) => path is not null && path.Split('/').All(SafeName.IsValid);

    public static string Safe(string? path) =>
        IsSafe(path) ? path : throw BackEndException.Refusal("The name of an object or file is not a safe one.");

    public override string ToString() => $"{Bucket}/{Key}";
}
