namespace Pexlor.Engine;

/// <summary>A file was refused as a photo.</summary>
public sealed class PhotoException(PhotoFault fault) : Exception($"The photo was refused: {fault}.")
{
    public PhotoFault Fault => fault;
}
