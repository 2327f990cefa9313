/*
 * Brings two friends into a room of their own and lets both play the same picture. SearchForFriend
 * connects and starts KnockUntilAdmitted, which keeps asking for the room, while a delayed
 * opponentNotFound limits the wait. With the guest in, the master's SendFriendsPicture sends a
 * packaged picture's number or a JPEG. Both sides keep the loading picture in friendsPicture,
 * which LoadGamePlay tries before the picture named by the room.
 */
using System.Collections;
using Pexlor.Rooms;
using static Pexlor.NetworkManager;

namespace Pexlor;

// Meeting a friend: the host opens a room for the two, and sends the picture when the guest is in.
public sealed partial class opponentFindScreen
{
    private const float RetrySeconds = 5;

    private Task<Texture?>? friendsPicture;

    /// <summary>A JPEG small enough for one message.</summary>
    private static byte[] EncodeToFit(Texture picture)
    {
        // Shrinks until the picture fits, with no other way out of the loop. A width of 1000 is
        // tried as 1000 at quality 88, then 900 at 78, 810 at 68, 729 at 58 and 656 at 50, where
        // the quality stays.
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
        // Reads the format and size from the header, before any pixels are decoded. Bytes that are
        // no image give a null codec, which fails the pattern below and so returns null.
        using var codec = SKCodec.Create(data);
        const int LongestSide = 2 * Constants.totalWidth;
        return codec is { EncodedFormat: SKEncodedImageFormat.Jpeg, Info: { Width: <= LongestSide, Height: <= LongestSide } } ? Texture.FromBytes(bytes) : null;
    }

    private void SearchForFriend()
    {
        needsService = true;
        Connect();
        if (plan.Friend!.IsHost)
        {
            Profile.SetGamePuzzleImage();
        }

        StartRoutine(KnockUntilAdmitted());
        Invoke(nameof(opponentNotFound), Settings.FBFriends_opponentNotFoundTimeout);
    }

    private IEnumerator KnockUntilAdmitted()
    {
        yield return Wait.Until(() => Client.IsReady);
        // Asks again every five seconds, because a guest may knock before the host has opened the
        // room.
        while (Client.Room is null)
        {
            if (plan.Friend!.IsHost)
            {
                NetworkManager.Instance.CreateRoomWithFriend(Client.UserId, plan.Friend.Id);
            }
            else
            {
                NetworkManager.Instance.JoinFriendRoom(RoomNames.OfFriends(plan.Friend.Id, Client.UserId));
            }

            yield return Wait.Seconds(RetrySeconds);
        }
    }

    private void SendFriendsPicture()
    {
        if (plan.Friend is null || !Client.IsMaster)
        {
            return;
        }

        var (own, id) = (plan.Friend.Picture, Profile.PuzzleImageName);
        friendsPicture = own is null ? MatchPictures.GetGamePuzzleImage(id) : Task.FromResult<Texture?>(own.Copy());
        // The other side can load a packaged picture itself, so its number is enough and nothing
        // is encoded.
        if (own is null && id.StartsWith(MatchPictures.PackagedPrefix, StringComparison.Ordinal))
        {
            Game.SendImageID(id[MatchPictures.PackagedPrefix.Length..].TryParseInt());
            return;
        }

        // Scaling and encoding run on the thread pool. The screen may be gone when they finish,
        // hence the check of IsLive before sending.
        MainQueue.When(friendsPicture.ContinueWith(loaded => loaded.Result is { } picture ? EncodeToFit(picture) : null, TaskScheduler.Default), bytes =>
        {
            if (bytes is not null && IsLive)
            {
                Game.SendImageMessage(bytes);
            }
        });
    }

    /// <summary>
    /// The first picture stays: a later message finds friendsPicture set and changes nothing.
    /// </summary>
    private void OnImageIDReceived(int number) => friendsPicture ??= MatchPictures.GetGamePuzzleImage($"{MatchPictures.PackagedPrefix}{number}");

    private void OnImageMessageReceived(byte[] bytes) => friendsPicture ??= Task.Run(() => DecodeFriendsPicture(bytes));
}
