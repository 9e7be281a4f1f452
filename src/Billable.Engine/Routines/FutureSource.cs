namespace Billable.Engine.Routines;

/// <summary>Turns a callback into something to await. Only the first outcome counts.</summary>
public sealed class FutureSource
{
    public Future Future { get; } = new();

    public void Complete() => Future.Settle(null);

    public void Fail(Exception error) => Future.Settle(error);
}

/// <inheritdoc cref="FutureSource"/>
public sealed class FutureSource<T>
{
    public Future<T> Future { get; } = new();

    public void Complete(T result) => Future.Complete(result);

    public void Fail(Exception error) => Future.Settle(error);
}
