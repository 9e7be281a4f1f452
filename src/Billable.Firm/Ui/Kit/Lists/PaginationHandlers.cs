namespace Billable.Firm.Ui.Kit.Lists;

/// <summary>The owner of a <see cref="PaginationScroll"/>.</summary>
public interface IPaginationScrollHandler
{
    void OnScroll();

    void OnSelect(int index);
}

/// <summary>A card of a <see cref="PaginationScroll"/>.</summary>
public interface IPaginationScrollElementHandler
{
    void OnScroll();

    void OnSelect();
}
