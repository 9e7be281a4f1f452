namespace Billable.Firm.Ui.Kit.Lists;

/// <summary>What a <see cref="PaginationScroll"/> does after a drag that ends nearest to the card it began on.</summary>
public enum ePaginationMode
{
    /// <summary>It snaps back.</summary>
    CenterNearElement,

    /// <summary>It moves one card on, if the drag was long enough.</summary>
    Slide,
}
