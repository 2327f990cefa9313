namespace Pexlor.Engine;

/// <summary>Why a file cannot serve as a photo.</summary>
public enum PhotoFault
{
    Unreadable,
    NoPicture,
    TooSmall,
    TooLarge,
    CutOff,
}
