namespace Pexlor;

/// <summary>Shows a row's background or its flag; without one its object is hidden.</summary>
public sealed class DisSpecialBg : Component
{
    private RowArt? shown;

    public void Show(RowArt? art)
    {
        if (art != shown)
        {
            shown = art;
            Replace(null);
            Node.ActiveSelf = art is not null;
            art?.Load(picture => SetDataOfBg(art, picture));
        }
    }

    protected override void Destroyed() => Replace(null);

    private void SetDataOfBg(RowArt art, Texture? picture)
    {
        if (IsDestroyed || art != shown)
        {
            picture?.Dispose();
            return;
        }

        Replace(picture);
        Node.ActiveSelf = picture is not null;
    }

    private void Replace(Texture? picture)
    {
        var view = Node.Get<RawImage>();
        view?.Texture?.Dispose();
        view?.Texture = picture;
    }
}
