namespace Pexlor;

/// <summary>Why a video could not be loaded.</summary>
public sealed record AdLoadError(int Code, string Message, string Domain);
