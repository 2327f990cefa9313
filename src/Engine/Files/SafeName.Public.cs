namespace Pexlor.Engine;

/// <summary>The one door through which a name from outside (a link, a table row, a typed title) enters a path.</summary>
public static partial class SafeName;
