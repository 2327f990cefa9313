/*
 * Holds ready-made sets of six colours for birds, given by position, so a swapped pair still
 * compiles.
 */
namespace Pexlor.Studio.Illustration;

/// <summary>The colours of a small bird.</summary>
internal sealed record Plumage(Rgb Back, Rgb Breast, Rgb Cap, Rgb Cheek, Rgb Wing, Rgb Bar)
{
    /// <summary>
    /// The cap repeats the back colour and the cheek repeats the breast, so a change to one usually
    /// needs the same change to the other.
    /// </summary>
    public static readonly Plumage Robin = new(0x8C6C48, 0xF0702A, 0x8C6C48, 0xF0702A, 0x77583A, 0xC9A978);
    public static readonly Plumage BlueTit = new(0x86A456, 0xF7D43C, 0x3486D9, 0xFAF7EE, 0x3478C4, 0xFFFFFF);
    public static readonly Plumage Goldfinch = new(0xBE9462, 0xE8CFA6, 0xD9302A, 0xFAF7EE, 0x2E2A32, 0xFAD228);
    public static readonly Plumage Bullfinch = new(0x7F8A9C, 0xEC5A4E, 0x24222E, 0xEC5A4E, 0x2C2E44, 0xEFEFEF);
    public static readonly Plumage Bluebird = new(0x2F7FD9, 0xEE8F45, 0x2F7FD9, 0x58A2EA, 0x2560B8, 0x8FD0F7);
    public static readonly Plumage Greenfinch = new(0x6F9A3A, 0xC4D245, 0x6F9A3A, 0xDDDD66, 0x4E6248, 0xFAE038);
}
