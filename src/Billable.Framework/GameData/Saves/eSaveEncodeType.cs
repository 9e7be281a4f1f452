/*
 * Selects how a save is encoded; SaveSettings defaults to AESEncryption.
 */
namespace Billable.Framework.GameData.Saves;

public enum eSaveEncodeType
{
    PLAIN,
    AESEncryption,
}
