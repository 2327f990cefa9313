namespace Pexlor;

/// <summary>What a tile of the catalogue stands for.</summary>
public enum PictureKind
{
    Picture,

    /// <summary>A picture that lies in a pack.</summary>
    OfPack,

    /// <summary>A whole pack.</summary>
    Pack,
}
