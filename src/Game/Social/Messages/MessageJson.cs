using System.Text.Json.Serialization;

namespace Pexlor;

/// <summary>How push messages are written and read. It is made by the build, since a native build cannot make it later.</summary>
[JsonSerializable(typeof(ChallengeNotificationData))]
[JsonSerializable(typeof(GiftNotificationData))]
internal sealed partial class MessageJson : JsonSerializerContext;
