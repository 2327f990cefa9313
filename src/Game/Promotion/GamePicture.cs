/*
 * Loads textures away from the caller and puts them on the raw image of its own node. The public
 * methods differ in where a picture comes from and end in the overload that takes a loader. The
 * component owns the texture on view, and disposes of it when another replaces it or when it is
 * destroyed itself.
 */
namespace Pexlor;

/// <summary>Beside a raw image: a picture of another game, decoded on a worker. While it is missing, the last one stays.</summary>
public sealed class GamePicture : Component
{
    private int requests;

    public int MaxSide { get; set; } = 512;

    public void Show(SpotAdDetails game, SpotAdArt kind) => Show(() => StoredPicture.Load(kind.PathOf(game), MaxSide));

    public void ShowIcon(SpotAdDetails game, bool isPackaged)
    {
        if (!isPackaged)
        {
            Show(game, SpotAdArt.Icon);
        }
        else if (SpotAdController.Instance.PackagedIconOf(game) is { } file)
        {
            Show(() => Texture.FromFile(file, MaxSide));
        }
    }

    public void ShowResource(string path) => Show(() => Texture.FromResource(path, MaxSide));

    public void Show(Func<Texture?> load)
    {
        // Numbers the request, so that a slow load cannot replace a newer one: if request 1 ends
        // after request 2 was made, 1 differs from 2 and its texture is disposed of unseen.
        var request = ++requests;
        MainQueue.Run(load, texture =>
        {
            if (texture is null || IsDestroyed || request != requests)
            {
                texture?.Dispose();
                return;
            }

            var view = Node.Get<RawImage>()!;
            view.Texture?.Dispose();
            view.Texture = texture;
        });
    }

    protected override void Destroyed() => Node.Get<RawImage>()?.Texture?.Dispose();
}
