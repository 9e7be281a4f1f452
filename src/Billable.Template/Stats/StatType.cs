using Billable.Framework.Core.Utilities;

namespace Billable.Templates.Stats;

/// <summary>What a stat measures. A game derives from it to add its own.</summary>
public class StatType(string name) : EnumBaseType(name)
{
    public static readonly StatType NONE = new(nameof(NONE));
    public static readonly StatType HP = new(nameof(HP));
    public static readonly StatType MAX_HP = new(nameof(MAX_HP));

    public override EnumBaseType GetDefaultValue() => NONE;
}

/// <summary>The layers of a stat, each worked out from the one before.</summary>
public enum EStatValueType
{
    Character,
    Equipped,
    Modified,
}
