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

    /// <summary>In a narrower window the top bar takes two lines.</summary>
    public const float OneLineTopBar = (2 * Column) + Price;
}
