/*
 * Checks how DesignTables turns YAML files in a scratch folder into JSON tables. One test loads
 * valid files and compares the expanded rows and the origin of a value; the other breaks one line
 * and compares the whole error message.
 */
using Billable.Engine.Content;
using Billable.LocalServer.Design;
using Billable.Testing;
using Newtonsoft.Json;

namespace Billable.LocalServer.Tests.Design;

public sealed class DesignTablesTests : IDisposable
{
    private readonly ScratchFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void RowsRepeatInheritAndUseFormulasFromOtherFiles()
    {
        _folder.WithFile("design/economy.yaml", "let: { price: = nice(base * 1.5 ^ (level - 1)) }");
        var content = _folder.WithFile(
            "design/rooms.yaml",
            """
            zones:
              - each: { kind: [{ id: A, bases: [100, 1234] }, { id: B }], n: = 1..2 }
                when: = n > 1
                type: Office
                open: true
                rows:
                  - let: { levels: 3, base: 1234 }
                    id: $(kind.id)_0$(n)
                    type: "7"
                    cost: { perLevel: = price }
            """
        );

        var zones = DesignTables.Load(content)["zones"]!;

        // Only n = 2 passes the condition, leaving one row per kind. The row's own type replaces
        // the inherited one, and perLevel yields one price per level: 1234, 1851 and 2776.5 become
        // 1200, 1900 and 2800.
        Assert.Equal(
            """{"A_02":{"open":true,"id":"A_02","type":"7","cost":[1200,1900,2800]}"""
                + ""","B_02":{"open":true,"id":"B_02","type":"7","cost":[1200,1900,2800]}}""",
            zones.ToString(Formatting.None)
        );
        // The origin is the line that uses the formula, not the one in economy.yaml that defines
        // it.
        Assert.Equal(new ContentOrigin("design/rooms.yaml", 10), DesignTables.OriginOf(zones["B_02"]!["cost"]![0]!));
    }

    [Theory]
    [InlineData("cost: = prise", "3: unknown name 'prise'")]
    [InlineData("cost: = (1 + 2", "3: expected ')'")]
    [InlineData("each: { n: = 1..2 }", "2: the id 'A' is used twice")]
    [InlineData("let: { a: = a + 1 }\n    cost: = a", "3: 'a' is defined by itself")]
    public void AMistakeIsReportedWithFileAndLine(string line, string expected)
    {
        var content = _folder.WithFile("design/rooms.yaml", $"zones:\n  - id: A\n    {line}");

        Assert.Equal(
            $"content/design/rooms.yaml:{expected}",
            Assert.Throws<ContentException>(() => DesignTables.Load(content)).Message
        );
    }
}
