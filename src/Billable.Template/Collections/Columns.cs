namespace Billable.Templates.Collections;

/// <summary>Reads the parallel arrays of design rows, which need not be as long as each other.</summary>
internal static class Columns
{
    public static T At<T>(this IReadOnlyList<T>? column, int index, T otherwise) =>
        column is not null && index >= 0 && index < column.Count ? column[index] : otherwise;

    /// <summary>The nearest entry. The column must not be empty.</summary>
    public static T Nearest<T>(this IReadOnlyList<T> column, int index) => column[Math.Clamp(index, 0, column.Count - 1)];
}
