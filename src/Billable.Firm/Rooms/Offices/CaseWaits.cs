namespace Billable.Firm.Rooms.Offices;

/// <summary>How long an office's clients sit there before the lawyer can begin, in seconds.</summary>
internal sealed class CaseWaits
{
    private const int CasesRemembered = 10;

    private int _cases;
    private float _current;
    private float _currentDelay;
    private float _averageDelay;

    /// <summary>Over the last cases, without the one under way.</summary>
    public float Average { get; private set; }

    /// <summary>In an office that is stuck no case ever ends, so the one under way counts once it has waited longer.</summary>
    public float Usual => Math.Max(Average, _current);

    /// <summary>The part of <see cref="Usual"/> that need not be.</summary>
    public float UsualDelay => Math.Max(_averageDelay, _currentDelay);

    public void Resume(float average)
    {
        Average = average;
        _cases = average > 0 ? CasesRemembered : 0;
    }

    public void Add(float seconds, bool isDelay)
    {
        _current += seconds;
        if (isDelay)
            _currentDelay += seconds;
    }

    public void EndCase()
    {
        _cases = Math.Min(_cases + 1, CasesRemembered);
        Average += (_current - Average) / _cases;
        _averageDelay += (_currentDelay - _averageDelay) / _cases;
        _current = 0;
        _currentDelay = 0;
    }
}
