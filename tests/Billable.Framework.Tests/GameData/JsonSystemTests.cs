/*
 * Checks which values JsonSystem can write and read back, and which it refuses in either
 * direction. Holder gathers members that need a special form, such as tagged subclasses, dates,
 * vectors, mixed arrays and an interface, while Shape and TaggedSquare supply a base class and a
 * subclass to tag. The same JsonSystem, built with the clan member converter, does both reading
 * and writing.
 */
using System.Numerics;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Items;
using Billable.Framework.GameData.Json;
using Billable.Framework.GameData.Saves;
using Billable.Framework.GameData.Social;
using Newtonsoft.Json;

namespace Billable.Framework.Tests.GameData;

public sealed class JsonSystemTests
{
    private readonly JsonSystem _json = new(new ClanMemberJsonCreationConverter());

    [Fact]
    public void EverySpecialKindOfMemberHasItsFormAndReadsBack()
    {
        // The last assertion compares whole strings, so this text must keep Holder's member order
        // and the written forms: floats with a decimal point, and nulls and zeros spelled out.
        const string Text =
            """{"shapes":{"a":{"$type":"TaggedSquare","side":2}},"any":null,"date":86400,"flat":{"x":1.0,"y":2.0},"""
            + """
                "point":{"x":1.0,"y":2.0,"z":3.0},"mixed":[1,"two",true,null],"member":{"id":"m","nick":null,"elo":5,"level":0}}
                """;

        var read = _json.DeserializeObject<Holder>(Text)!;

        Assert.Equal(2, Assert.IsType<TaggedSquare>(read.Shapes!["a"]).Side);
        // Dates are seconds since the Unix epoch, so 86400 is exactly one day later.
        Assert.Equal(new DateTime(1970, 1, 2), read.Date);
        Assert.Equal(new Vector3(1, 2, 3), read.Point);
        Assert.Equal(Text, _json.SerializeObject(read));
    }

    /// <summary>
    /// The first four tags sit in a member of type object, where the declared type rules nothing
    /// out. The fifth names a class that is no Shape, and the last date is not a whole number of
    /// seconds.
    /// </summary>
    [Theory]
    [InlineData("""{"any":{"$type":"System.IO.FileInfo, System.Private.CoreLib","fileName":"x"}}""")]
    [InlineData("""{"any":{"$type":"System.Collections.Generic.List`1[[System.Int32]]","$values":[]}}""")]
    [InlineData("""{"any":{"$type":"DataFolder","root":"x"}}""")]
    [InlineData("""{"any":{"$type":"CallEcho"}}""")]
    [InlineData("""{"shapes":{"a":{"$type":"ItemDynamicModel"}}}""")]
    [InlineData("""{"date":1.5}""")]
    public void ForeignOrUnfittingTagsAndOddDatesAreReadingErrors(string text) =>
        Assert.Throws<JsonSerializationException>(() => _json.DeserializeObject<Holder>(text));

    /// <summary>
    /// The refusal comes when writing, so no text is produced that would only fail at a later load.
    /// </summary>
    [Fact]
    public void WhatCouldNotBeReadBackIsNotWritten() =>
        Assert.Throws<JsonSerializationException>(() => _json.SerializeObject(new Holder { Any = new SaveSettings() }));

    [Fact]
    public void RecordsReadTheirHiddenMembers()
    {
        // The price is the first element of the array, 40. The tokens below are JSON inside a JSON
        // string and so have to be parsed a second time.
        var item = _json.DeserializeObject<ItemStaticModel>("""{"sell_price":[40,10],"categories":["HEAD"]}""")!;
        var config = _json.DeserializeObject<ZodConfigurationStaticModel>("""{"fire_teacher_tokens":"{\"rare\":5}"}""")!;

        Assert.Equal(40, item.SellPrice);
        Assert.Equal("HEAD", item.Categories.Single());
        Assert.Equal(5, config.FireLawyerTokens["rare"]);
    }

    private abstract class Shape;

    private sealed class TaggedSquare : Shape
    {
        [JsonProperty("side")]
        public int Side { get; set; }
    }

    private sealed class Holder
    {
        [JsonProperty("shapes")]
        public IReadOnlyDictionary<string, Shape>? Shapes { get; set; }

        [JsonProperty("any")]
        public object? Any { get; set; }

        /// <summary>
        /// DateTime.MinValue cannot be written, so without this start value the test that writes
        /// SaveSettings could pass because of the date instead of the type.
        /// </summary>
        [JsonProperty("date")]
        public DateTime Date { get; set; } = DateTime.UnixEpoch;

        [JsonProperty("flat")]
        public Vector2 Flat { get; set; }

        [JsonProperty("point")]
        public Vector3 Point { get; set; }

        [JsonProperty("mixed")]
        public DynamicArray? Mixed { get; set; }

        [JsonProperty("member")]
        public IClanMember? Member { get; set; }
    }
}
