/*
 * Tests the small components that change how the world looks: doors, tints, bubbles, backdrops,
 * carried props and shadows. Each test builds a few nodes under the stage's root, adds the
 * component, and then ticks, moves a node or plays a state. Areas and people are created at the
 * same spot, so they overlap from the start, and moving an area or a person to FarAway ends the
 * overlap. Props are checked through Active, since the animator behaviours switch nodes on and
 * off.
 */
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Animation;
using Billable.Engine.Collision;
using Billable.Engine.Graphics;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit.Backgrounds;
using Billable.Firm.World.Visuals;
using Billable.Modules.Animators;
using Billable.Modules.People;
using Billable.Testing;
using static Billable.Modules.Animators.AnimatorNodeData;

namespace Billable.Firm.Tests.World;

public sealed class WorldVisualsTests : IDisposable
{
    private static readonly Vector3 FarAway = new(50);

    private readonly TestStage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void ADoorOpensOnceForTheFirstPersonAndClosesAfterTheLast()
    {
        var door = AddArea();
        var played = new List<string>();
        // Listening begins before the door's view and sensor are added, so that the first "close"
        // is recorded too.
        door.Add(new Animator(new AnimatorController("door").State("close").State("open"))).StateEntered += state =>
            played.Add(state.Name);
        door.Add<DoorView>();
        door.Add<DoorSensor>();
        var first = AddPerson();
        var second = AddPerson();

        _stage.Tick();
        // One of two people leaves. The door must stay open, so the list does not grow.
        first.Transform.Position = FarAway;
        _stage.Tick();
        Assert.Equal(["close", "open"], played);

        // Switching a person off counts as leaving, and the door closes at once, with no tick in
        // between.
        second.Active = false;
        Assert.Equal(["close", "open", "close"], played);
    }

    [Fact]
    public void AFigureIsTintedUntilItHasLeftEveryInteriorExceptForExcludedParts()
    {
        // Both areas cover the person. Moving only the hall away must leave the tint on, because
        // the office still holds them.
        var hall = AddArea().Add<InteriorArea>().Node;
        var office = AddArea().Add<InteriorArea>().Node;
        var person = AddPerson();
        var mesh = new MeshBuilder().Build();
        var body = person.AddChild("Body").Add(new MeshView(mesh));
        var glasses = person.AddChild("SunGlasses").Add(new MeshView(mesh));
        // The word matches part of a name: "Glass" is found in "SunGlasses", so that mesh keeps
        // its white tint.
        person.Add(new InteriorMaterialChanger { InsideMaterial = Rgba.Black, MaterialExcludeWords = ["Glass"] }).Initialize();

        _stage.Tick();
        hall.Transform.Position = FarAway;
        _stage.Tick();
        Assert.Equal(Rgba.Black, body.Tint);
        Assert.Equal(Rgba.White, glasses.Tint);

        office.Transform.Position = FarAway;
        _stage.Tick();
        Assert.Equal(Rgba.White, body.Tint);
    }

    [Fact]
    public void ABubbleDropsAHideAskedForWhileItIsStillShowing()
    {
        var bubble = _stage.Root.AddChild("Bubble").Add<BubbleView>();
        bubble.Initialize();

        bubble.Show();
        // Asked for before the bubble has finished appearing, this hide is dropped and not kept
        // for later: half a second on, the bubble stands at full size. The second Hide, made once
        // it is fully shown, does work.
        bubble.Hide();
        _stage.Run(0.5);
        Assert.True(bubble.Visible);
        Assert.Equal(Vector3.One, bubble.Transform.LocalScale);

        bubble.Hide();
        _stage.Run(0.5);
        Assert.False(bubble.Node.Active);
    }

    [Fact]
    public void APatternKeepsItsTilesSquareAndWrapsBothWays()
    {
        var pattern = _stage
            .Root.AddChild("Backdrop")
            .Add<Canvas>()
            .Node.Add(
                new BackgroundParallax
                {
                    Sprite = "tile",
                    BaseTile = new Vector2(2),
                    BaseResolution = new Vector2(400),
                    OffsetSpeed = new(1, -1),
                }
            );
        pattern.Initialize();

        pattern.Tick(1.25f);

        // Two tiles fit the height, and 2 x 1.6 = 3.2 fit the width, which keeps them square on a
        // canvas 1.6 times as wide as it is high.
        Assert.Equal(new Vector2(3.2f, 2), pattern.Tiling);
        // Offsets wrap into 0 to 1: 1.25 x 1 gives 0.25, and 1.25 x -1 = -1.25 gives 0.75.
        Assert.Equal(new Vector2(0.25f, 0.75f), pattern.Offset);
    }

    [Fact]
    public void ABackdropOfFixedTilesShowsMoreOfThemOnALargerScreenAndCanCoverItsLongerSide()
    {
        var screen = _stage.Get<Screen>().Size;
        var backdrop = _stage.Root.AddChild("Backdrop");
        // A base of half the screen means that two tiles fit each way. Tiles keep their size here,
        // and a larger screen shows more of them.
        var pattern = backdrop.Add(new TileableRawImage { Sprite = "tile", BaseResolution = screen / 2 });

        pattern.Initialize();
        backdrop.Add<ZodUIBackgroundCameraAdapter>().AdjustBackgroundToCamera();

        Assert.Equal(new Vector2(2), pattern.Tiling);
        // The backdrop becomes a square whose side is the screen's width.
        Assert.Equal(new Vector2(screen.X), backdrop.Rect().Size);
    }

    [Fact]
    public void StateDataSwitchesEveryNodeOfANameAndAStateBehaviourOnlyTheFirst()
    {
        var controller = new AnimatorController("clerk").State("idle").State("carry");
        var animator = _stage.Root.AddChild("Clerk").Add(new Animator(controller));
        var props = Array.ConvertAll(
            ["Box", "Box", "Pen", "Pen"],
            name => animator.Node.AddChild(new Node(name) { Active = false })
        );
        // ShowChildObjects turns on just the first Pen, while the ChildSetup below names Box and
        // reaches both: on when "carry" begins and off when it ends. That gives true, true, true,
        // false.
        animator.Node.Add(new ShowChildObjects("Pen") { State = "carry" });
        animator.Node.Add<AnimationStateInformer>();
        animator.Node.Add<AnimationChildManagement>();
        var data = new AnimatorData(
            controller,
            [new("idle"), new("carry", new ChildSetup("Box", eAction.Enable, eAction.Disable))]
        );
        // Another controller comes first in the library, so the lookup has to match the data and
        // cannot just take the first entry.
        var library = new AnimatorsLibrary([new("judge"), controller], [data]);
        animator.Node.Add(new AnimatorChanger(library)).ChangeAnimator(library.FindAnimatorForData(data)!);

        animator.Play("carry");
        Assert.Equal([true, true, true, false], props.Select(prop => prop.Active));
        animator.Play("idle");
        Assert.DoesNotContain(props, prop => prop.Active);
    }

    [Fact]
    public void OverridesBuildOnTheOriginalControllerAndTheLastClipWins()
    {
        var animator = _stage.Root.AddChild("Clerk").Add(new Animator(new AnimatorController("clerk").State("walk", 1)));
        var changer = animator.Node.Add<AnimationsChanger>();
        var run = new AnimationClip("run", 3);

        changer.ChangeNodeAnimation("walk", new AnimationClip("limp", 2));
        // Replaces "walk" a second time. The name carries "(Override)" once, so the new override
        // is built on the first controller and not on top of the previous override; the length
        // goes from 1 to 3.
        changer.ChangeNodeAnimation("walk", run);
        Assert.Equal("clerk (Override)", animator.Controller.Name);
        Assert.Equal(3f, animator.Controller.States[0].Length);

        // A changer that arrives later takes over what is already replaced.
        animator.Node.Add<AnimationsChanger>().RemoveOverride(run);
        Assert.Equal(1f, animator.Controller.States[0].Length);
    }

    /// <summary>
    /// By the data below, 1 stands for the RX plate, 2 for the SURGERY mask and 7 for the
    /// CONSULTATION chart.
    /// </summary>
    [Theory]
    [InlineData(1, "Plate")]
    [InlineData(2, "Mask")]
    [InlineData(7, "Chart")]
    public void APatientCarriesOnlyWhatGoesWithTheirIllness(int illness, string carried)
    {
        var controller = new AnimatorController("patient").Parameter("illness").State("idle").State("treated");
        var animator = _stage.Root.AddChild("Patient").Add(new Animator(controller));
        var hand = animator.Node.AddChild("Hand");
        foreach (var name in new[] { "Chart", "Plate", "Mask" })
            hand.AddChild(name);

        // Both behaviours act on "treated". This one empties the hand and is added ahead of the
        // one that turns a single object back on.
        animator.Node.Add(new DisableChildObjects("Hand") { State = "treated" });
        animator.Node.Add(
            new ShowPatientChildObjects(
                new ObjectData(eMedicalRoom.CONSULTATION, "Chart"),
                new ObjectData(eMedicalRoom.RX, "Plate"),
                new ObjectData(eMedicalRoom.SURGERY, "Mask")
            )
            {
                State = "treated",
            }
        );

        // The illness must be set before the state is played, because entering the state is what
        // picks the object.
        animator.SetInteger("illness", illness);
        animator.Play("treated");

        // Single with a condition also fails when two objects are left on.
        Assert.Equal(carried, Assert.Single(hand.Children, prop => prop.Active).Name);
    }

    [Fact]
    public void APersonHasNoShadowInTheShadeAndHearsThatAStateHasBeenLeft()
    {
        var shade = AddArea().Add<ShadowActivator>();
        var view = AddPerson().Add<PeopleDefaultView>();
        var figure = view.Node.AddChild("Figure");
        var shadow = figure.Add<BlobShadow>();
        var animator = figure.Add(new Animator(new AnimatorController("figure").State("wave", 1).State("idle")));
        var ends = new AnimationEnds();
        figure.Add(new PeopleAnimationFinishedInformer { State = "wave" });
        view.ListenToAnimationEvents(ends);

        _stage.Tick();
        Assert.False(shadow.Enabled);

        shade.Transform.Position = FarAway;
        // Playing another state leaves "wave" early. The informer reports that the state was left,
        // so the count becomes 1 although the wave was cut short.
        animator.Play("idle");
        _stage.Tick();
        Assert.True(shadow.Enabled);
        Assert.Equal(1, ends.Count);
    }

    /// <summary>
    /// Neither helper sets a position, which is what makes areas and people overlap.
    /// </summary>
    private Node AddArea() => _stage.Root.AddChild("Area").Add(new BoxCollider { IsTrigger = true }).Node;

    private Node AddPerson() => _stage.Root.AddChild("Person").Add<TriggerProbe>().Node;

    private sealed class AnimationEnds : IPeopleAnimationEventsListener
    {
        public int Count { get; private set; }

        public void OnAnimationFinished() => Count++;
    }
}
