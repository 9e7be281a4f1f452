/*
 * Checks what the analytics providers write for each kind of event, and which provider hears it.
 * Start builds a stage with the analytics installer and then a test's own registrations, which can
 * so replace defaults; StartTracking adds the tracking services and a fixed consent status. Events
 * go in through IAnalyticsProvider and are read back by Written, which turns the analytics file
 * into one string, with "|" between lines.
 */
using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Storage;
using Billable.Engine.Tree;
using Billable.Framework.Core.Diagnostics;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Services.Consent;
using Billable.Framework.Services.Tracking;
using Billable.Testing;

namespace Billable.Framework.Tests.Services;

public sealed class AnalyticsTests
{
    /// <summary>
    /// The expected texts show the conversions: 4.99 becomes 499, "Big &amp; Bold" becomes
    /// BigAndBold, gems_2 loses its suffix, and a subtraction becomes a sink. Severity 9 is outside
    /// the named values and is written as Error, and a message of 8193 characters is cut to 8191.
    /// Saw gives two lines, a design line and an ad line, where MaxVideos gives one without network
    /// or placement. A login event writes nothing, and the receipt and signature do not appear.
    /// </summary>
    public static TheoryData<IEvent, string> Reports =>
        new()
        {
            { new DesignEvent("Show", categories: ["Offer", "A1"], value: 1.5f), "design Offer:A1:Show 1.5" },
            {
                new BusinessEvent("Gems", "Big & Bold", 4.99f, "4.99", "EUR", "Shop", "receipt", "sign"),
                "business EUR 499 Gems BigAndBold Shop"
            },
            { new ResourceEvent(ResourceEvent.EType.Substraction, "Room", "R1", 7, "gems_2"), "resource sink gems 7 Room R1" },
            { new ErrorEvent("E", (ErrorEvent.ESeverity)9, new string('x', 8193)), $"error Error {new string('x', 8191)}" },
            { new VideoAdEvent(VIDEO_AD_EVENT_ACTION.MaxVideos, "Vip", "net"), "design MaxVideos:Statistics:VIDEO" },
            {
                new VideoAdEvent(VIDEO_AD_EVENT_ACTION.Saw, "Vip", "net"),
                "design Saw:net:Vip:VIDEO|ad reward received rewarded video net Vip"
            },
            { new LoginEvent(), "" },
        };

    [Theory]
    [MemberData(nameof(Reports))]
    public void EachEventBecomesItsLines(IEvent report, string expected)
    {
        using var game = Start();

        game.Get<IAnalyticsProvider>().SendEvent(report);

        Assert.Equal(expected, Written(game));
    }

    [Fact]
    public void ADevelopmentBuildSendsNothingByDefault()
    {
        using var game = Start(builder => builder.Instance(new Application(new ApplicationInfo { IsDevelopmentBuild = true })));

        // The event counts as sent although nothing is written, so callers see no failure in a
        // development build.
        Assert.True(game.Get<IAnalyticsProvider>().SendEvent(new DesignEvent("SESSION")));
        Assert.Empty(Written(game));
    }

    [Fact]
    public void DesignEventsStopShortOfTheSocialProviderWhoseRefusalCounts()
    {
        // Registered under the social provider's key, so the controller finds a provider there
        // that refuses whatever reaches it. The design event returns true because it is not passed
        // on to it; the login event is, and its refusal becomes the overall result.
        using var game = Start(builder => builder.Single<IAnalyticsProvider, Refusing>(AnalyticsController.SocialAnalytics));

        Assert.True(game.Get<IAnalyticsProvider>().SendEvent(new DesignEvent("SESSION")));
        Assert.False(game.Get<IAnalyticsProvider>().SendEvent(new LoginEvent()));
    }

    [Fact]
    public void TheFilesStayWithinTheirLimit()
    {
        using var game = Start();
        for (var i = 0; i < 400; i++)
        {
            // The loop writes 3.2 million characters in all, with a tick after each so that the
            // text goes out frame by frame.
            game.Get<AnalyticsFile>().Write(new string('x', 8000));
            game.Tick();
        }

        var files = new DirectoryInfo(game.Get<DataFolder>().Root).GetFiles("analytics*");
        // The sum covers each file whose name starts with "analytics". The lower bound shows that
        // enough was written to reach the limit and that older text was not all thrown away; the
        // upper one leaves room for about two full files.
        Assert.InRange(files.Sum(file => file.Length), AnalyticsFile.SizeLimit, 2.1 * AnalyticsFile.SizeLimit);
    }

    [Fact]
    public void AnAssertionIsReportedOnlyOnTheOutcomeItsModeNames()
    {
        using var game = Start(new DiAssertionSystemInstaller().Install);
        var assert = game.Get<IAssertionSystem>();

        // The floats differ by less than the tolerance and leave no line, as the pattern below
        // begins with "code". By default a failed check is reported; with OnTrue the passing one
        // is, and its expectation is then worded "Not 0".
        Assert.True(assert.IsEqual(1f, 1.0000005f, "close"));
        Assert.False(assert.IsEqual(0, 5, "code"));
        Assert.True(assert.IsEqual(0, 0, "same", EErrorMode.OnTrue));

        Assert.Matches(
            "^error Debug code Expected: 0 Received: 5 Stack: .+error Debug same Expected: Not 0 Received: 0 ",
            Written(game)
        );
    }

    [Fact]
    public void EachTrackingServiceHearsOnlyItsOwnEventsInItsOwnWords()
    {
        using var game = StartTracking(ConsentStatus.NotRequired);
        var analytics = game.Get<IAnalyticsProvider>();

        Assert.True(analytics.SendEvent(new BusinessEvent("Pack", "Gems & Co", 4.5f, "", "EUR", "Shop", "receipt", "signature")));
        Assert.True(analytics.SendEvent(new VideoAdEvent(VIDEO_AD_EVENT_ACTION.NoVideos, "Welcome", "Local")));
        Assert.True(
            analytics.SendEvent(new ImpressionDataAdEvent("ad_watch", "USD", 0.000012345, "exact", "Local", "ND", "", ""))
        );
        // The overall result is false, yet the tutorial line for the social service is still
        // written: one refusal does not keep the event from the others.
        Assert.False(analytics.SendEvent(new TutorialCompletionEvent("Intro")));

        // A closing "|" pins the end of a line, so no further parameter may follow there. The
        // revenue 0.000012345 is written with five decimals as 0.00001, and the double space after
        // ad_watch is an empty column.
        string[] expected =
        [
            "event BUSSINESS_Pack_GemsAndCo|",
            "social purchase 4.5 fb_num_items=1",
            "af_quantity=1 af_revenue=4.5|",
            "event V_NoVideos_Stat_VIDEO|",
            "attribution ad_watch  af_currency=USD af_revenue=0.00001 ",
            "fb_success=1 fb_content_id=Intro",
        ];
        Assert.All(expected, line => Assert.Contains(line, Written(game)));
        // Neither the purchase's receipt nor any text containing that word may reach a service's
        // output.
        Assert.DoesNotContain("receipt", Written(game));
    }

    [Theory]
    [InlineData(ConsentStatus.Obtained, true)]
    [InlineData(ConsentStatus.Required, false)]
    public void TheEventServiceIsToldOfConsentOnlyOnceItIsObtained(ConsentStatus status, bool isGranted)
    {
        using var game = StartTracking(status);

        game.Get<IAnalyticsProvider>().Initialize();

        // The flag is formatted by C#, so the line ends in "True" or "False".
        Assert.Contains($"event setting ad_personalization {isGranted}", Written(game));
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void OnlyADevelopmentBuildTakesTheScenesOwnSettings(bool isDevelopmentBuild, bool isTaken)
    {
        // The scene node carries its own settings object, and the installer is given that node.
        // Start is not used here because it installs the analytics without a scene.
        var hack = new Node("Scene").Add(new SettingsHack(new AnalyticsSettings()));
        using var game = new TestStage(builder =>
        {
            builder.Instance(new Application(new ApplicationInfo { IsDevelopmentBuild = isDevelopmentBuild }));
            builder.Install(new DIAnalyticsControllerInstaller { Scene = hack.Node });
        });

        Assert.Equal(isTaken, game.Get<AnalyticsSettings>() == hack.AnalyticsSettings);
    }

    [Fact]
    public void ADesignEventIsDescribedWithTheParametersThatNoServiceGets()
    {
        var report = new DesignEvent("Show", new Dictionary<string, string> { ["by"] = "tap" }, ["Offer", "A1"], 1.5f);

        // Categories are joined with "/" before the name, then come the parameters as key:value,
        // then the value, each on a new line.
        Assert.Equal("#Analytics# [Design -> Offer/A1/Show]\nby:tap\n1.5", EditorAnalyticsProvider.Describe(report));
        Assert.False(new EditorAnalyticsProvider().SendEvent(new LoginEvent()));
    }

    /// <summary>
    /// The consent provider is registered after the tracking installer, so the fixed status is the
    /// one in force.
    /// </summary>
    private static TestStage StartTracking(ConsentStatus consent) =>
        Start(builder =>
        {
            builder.Install(new TrackingInstaller());
            builder.Instance<IConsentProvider>(new Consent(consent));
        });

    private static TestStage Start(Action<Autofac.ContainerBuilder>? install = null) =>
        new(builder =>
        {
            builder.Install(new DIAnalyticsControllerInstaller());
            install?.Invoke(builder);
        });

    /// <summary>
    /// Ticks once so that waiting lines reach the file, and treats a missing file as no lines,
    /// giving "". Each line loses its first tab-separated column and has the rest joined by spaces,
    /// so "t, design, Show" in columns becomes "design Show". Empty columns at the end are trimmed
    /// away, but those in the middle remain as double spaces.
    /// </summary>
    private static string Written(TestStage game)
    {
        game.Tick();
        var path = game.Get<DataFolder>().PathOf(AnalyticsFile.Name);
        var lines = File.Exists(path) ? File.ReadAllLines(path) : [];
        return string.Join('|', lines.Select(line => string.Join(' ', line.Split('\t')[1..]).TrimEnd()));
    }

    private sealed class Refusing : IAnalyticsProvider
    {
        public bool SendEvent(IEvent? analyticsEvent) => false;
    }

    /// <summary>
    /// The status stays as given: both methods report completion at once, without an error, and
    /// change nothing.
    /// </summary>
    private sealed record Consent(ConsentStatus Status) : IConsentProvider
    {
        public void UpdateConsentInformation(bool isUnderAgeOfConsent, Action<FormError?> onDone) => onDone(null);

        public void LoadAndShowFormIfRequired(Action<FormError?> onDone) => onDone(null);
    }
}
