namespace Billable.Firm.Ui.Kit;

/// <summary>Gaps and paddings, in steps of 12 units.</summary>
public static class Space
{
    public const float None = 0;
    public const float Tight = 12;
    public const float Normal = 24;
    public const float Wide = 36;
    public const float Loose = 48;
}

/// <summary>The sides of icons, portraits and round buttons.</summary>
public static class IconSize
{
    public const float Tiny = 48;
    public const float Small = 60;
    public const float Normal = 84;
    public const float Large = 132;
    public const float Huge = 216;
    public const float Hero = 336;
}

/// <summary>The few widths that things are given outright.</summary>
public static class Widths
{
    public const float Price = 312;
    public const float Button = 420;
    public const float Bubble = 600;
    public const float Popup = 960;

    /// <summary>The centred column that every menu stays in.</summary>
    public const float Column = 1080;

    /// <summary>A card with a long list, in a wide window.</summary>
    public const float WideCard = 2 * (Column - Space.Normal);

    /// <summary>What a speaker and their words take of a wide window's left side.</summary>
    public const float Speaker = Column;

    /// <summary>From this width, about 4:3, a window is wide: the top bar takes one line, and sheets dock.</summary>
    public const float WideWindow = (2 * Column) + Price;
}
