/*
 * Declares three extra-builder item types as shared static instances, each named after its own
 * field through nameof, so renaming a field also renames the item.
 */
using Billable.Framework.GameData.Items;

namespace Billable.Firm.LiveOps.Shop;

/// <summary>The firm's own kinds of item.</summary>
public sealed class VendrelItemType(string name) : ItemType(name)
{
    public static readonly VendrelItemType EXTRA_BUILDER_1 = new(nameof(EXTRA_BUILDER_1));
    public static readonly VendrelItemType EXTRA_BUILDER_4 = new(nameof(EXTRA_BUILDER_4));
    public static readonly VendrelItemType EXTRA_BUILDER_12 = new(nameof(EXTRA_BUILDER_12));
}
