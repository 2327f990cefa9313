namespace Pexlor;

/// <summary>The pictures of a pack, to be taken one by one.</summary>
public sealed class SubCatagaryPreminum : PictureListScreen;
