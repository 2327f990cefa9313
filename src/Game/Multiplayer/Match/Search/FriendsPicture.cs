using Pexlor.Rooms;

namespace Pexlor;

/// <summary>The picture of a match between friends: whoever leads the room sends it, and the other plays what can be read.</summary>
public sealed class FriendsPicture(MatchFriend friend) : Component
{
    /// <summary>None until it is on its way.</summary>
    public Task<Texture?>? Loading { get; private set; }

    /// <summary>On the master, once the friend is there.</summary>
    public void Send()
    {
        if (!NetworkManager.Client.IsMaster)
        {
            return;
        }

        var (own, id) = (friend.Picture, UserProfile.Instance.PuzzleImageName);
        Loading = own is null ? MatchPictures.GetGamePuzzleImage(id) : Task.FromResult<Texture?>(own.Copy());
        if (own is null && id.StartsWith(MatchPictures.PackagedPrefix, StringComparison.Ordinal))
        {
            GameController.Instance.SendImageID(id[MatchPictures.PackagedPrefix.Length..].TryParseInt());
            return;
        }

        MainQueue.When(Loading.ContinueWith(loaded => loaded.Result is { } picture ? EncodeToFit(picture) : null, TaskScheduler.Default), bytes =>
        {
            if (bytes is not null && IsLive)
            {
                GameController.Instance.SendImageMessage(bytes);
            }
        });
    }

    protected override void Enable()
    {
        GameController.OnImageIDReceived += OnImageIDReceived;
        GameController.OnImageMessageReceived += OnImageMessageReceived;
    }

    protected override void Disable()
    {
        GameController.OnImageIDReceived -= OnImageIDReceived;
        GameController.OnImageMessageReceived -= OnImageMessageReceived;
    }

    /// <summary>A JPEG small enough for one message.</summary>
    private static byte[] EncodeToFit(Texture picture)
    {
        for (var (width, quality) = (Math.Min(picture.Width, Constants.totalWidth), 88); ; (width, quality) = (width * 9 / 10, Math.Max(50, quality - 10)))
        {
            using var scaled = picture.Scaled(width, width * Constants.totalHeight / Constants.totalWidth);
            if (scaled.EncodeJpeg(quality) is { Length: < RoomLimits.PictureBytes - 1024 } bytes)
            {
                return bytes;
            }
        }
    }

    private static Texture? DecodeFriendsPicture(byte[] bytes)
    {
        // A small file can claim a size that would take all memory.
        using var data = SKData.CreateCopy(bytes);
        using var codec = SKCodec.Create(data);
        const int LongestSide = 2 * Constants.totalWidth;
        return codec is { EncodedFormat: SKEncodedImageFormat.Jpeg, Info: { Width: <= LongestSide, Height: <= LongestSide } } ? Texture.FromBytes(bytes) : null;
    }

    private void OnImageIDReceived(int number) => Loading ??= MatchPictures.GetGamePuzzleImage($"{MatchPictures.PackagedPrefix}{number}");

    private void OnImageMessageReceived(byte[] bytes) => Loading ??= Task.Run(() => DecodeFriendsPicture(bytes));
}
