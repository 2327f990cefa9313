namespace Pexlor.BackEnd;

/// <summary>Something that a friend has sent or asks for; <paramref name="Data"/> says what.</summary>
public sealed record AppRequest(string Id, string SenderId, string SenderName, string Data);
