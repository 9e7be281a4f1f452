/*
 * Works the example menus as a player would, by clicking named controls and pressing a key, and
 * then looks at the component tree, the render world and the open menu. Click lets time pass after
 * each name, so a menu has settled before the next click or assertion.
 */
using Billable.Engine.Graphics;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Engine.Ui.Inspection;
using Billable.Firm.World.Figures;
using Billable.Framework.Ui;
using Billable.Templates.Example;
using Billable.Templates.Gacha;
using Billable.Templates.Menus;
using Billable.Templates.Sales;

namespace Billable.Templates.Tests;

public sealed class ExampleMenuTests : ExampleTest
{
    [Theory]
    [InlineData("Sales", typeof(SaleButton), 2)]
    [InlineData("Gacha", typeof(GachaPrizeView), 4)]
    public void AMenuOpenedTwiceShowsItsEntriesOnce(string menu, Type entry, int count)
    {
        // Opens, closes and opens again. Entries left over from the first opening would double the
        // count, giving 4 sale buttons in place of 2.
        Click($"ExampleNavigationMenu_{menu}", $"Example{menu}Menu_Close", $"ExampleNavigationMenu_{menu}");
        Assert.Equal(count, Stage.Root.FindAll<Component>().Count(entry.IsInstanceOfType));
    }

    [Fact]
    public void ACharacterPrizeStandsBeforeACameraOfItsOwnUntilTheMenuCloses()
    {
        var world = Get<RenderWorld>();
        var screenCamera = world.Camera;
        Click("ExampleNavigationMenu_Gacha");

        var preview = Assert.Single(world.OffscreenCameras);
        // The figure's position is projected through the preview camera: X near 0.5 is the middle
        // of the picture, and Y up to 0.3 is its lower part.
        var feet = preview.WorldToViewport(Stage.Root.Find<Figure>()!.Transform.Position);
        Assert.Same(screenCamera, world.Camera);
        Assert.Same(preview.Target, Stage.Root.Find<PictureView>()!.Picture);
        Assert.Equal(0.5f, feet.X, tolerance: 0.01f);
        Assert.InRange(feet.Y, 0, 0.3f);

        Click("ExampleGachaMenu_Close");
        Assert.Empty(world.OffscreenCameras);
        Assert.Empty(world.Meshes);
    }

    [Fact]
    public void ABoughtSaleKeepsItsOneButton()
    {
        Click("ExampleNavigationMenu_Sales", "Welcome");
        // The bought sale keeps its button but can no longer be pressed, while the other sale
        // stays open to buying.
        Assert.Equal([false, true], Stage.Root.FindAll<SaleButton>().Select(button => button.Interactable));
    }

    [Fact]
    public void TheLevelListReachesItsEndWithAFewRows()
    {
        Click("ExampleNavigationMenu_Levels");
        Stage.Root.Find<ScrollView>()!.Progress = 1;
        Stage.Tick(2);
        Assert.Contains("Level 999", UiProbe.Texts(Stage.Stage));
        // The list runs to Level 999, yet 8 or 9 cells exist at its end, so rows out of view must
        // not have cells of their own.
        Assert.InRange(Stage.Root.FindAll<TextCell>().Count(), 8, 9);
    }

    [Fact]
    public void TheFirstKeyBringsTheNavigationMenuBack()
    {
        Click("ExampleNavigationMenu_Close");
        Assert.Null(Get<UISystem>().TopMostMenu);

        Get<InputState>().PushKey(Key.Digit1);
        Stage.Run(0.6);

        Assert.IsType<ExampleNavigationMenu>(Get<UISystem>().TopMostMenu);
    }
}
