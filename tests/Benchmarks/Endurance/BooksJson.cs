using System.Text.Json.Serialization;

namespace Pexlor.Benchmarks;

/// <summary>How books are written and read. It is made by the build, since a native program cannot make it later.</summary>
[JsonSerializable(typeof(Books))]
internal sealed partial class BooksJson : JsonSerializerContext;
