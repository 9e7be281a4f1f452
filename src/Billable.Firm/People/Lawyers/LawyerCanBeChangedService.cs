namespace Billable.Firm.People.Lawyers;

/// <summary>Whether a lawyer may be changed for another.</summary>
public interface ILawyerCanBeChangedService
{
    bool CanLawyerBeChanged();
}

/// <summary>Never: the firm frees an office and assigns it anew. The game does not use it.</summary>
public sealed class LawyerCanBeChangedService : ILawyerCanBeChangedService
{
    public bool CanLawyerBeChanged() => false;
}
