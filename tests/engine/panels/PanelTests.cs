/*
 * Builds panels from XML files written into a temporary folder and checks the nodes, the wiring of
 * behaviours and the messages about mistakes. Write puts down the shared parts and one panel,
 * Panels.Instantiate builds it below a root, and Note collects the log, which must stay empty for
 * a good file. Resources.Root and Log.Written are static, so the constructor redirects them and
 * Dispose puts them back.
 */
using Ink;

namespace 青砚山.检查;

/// <summary>Named in the panel file below.</summary>
public sealed class PanelSample : Behaviour
{
    public int Count { get; set; }
    public Node? Target { get; set; }
    public Skin? Button { get; set; }
}

/// <summary>Wired by the names of its properties.</summary>
public sealed class NamedSample : Behaviour
{
    /// <summary>
    /// A property that cannot be null has to find its node, or a message is logged. Extra may be
    /// null and is left so in silence.
    /// </summary>
    public Skin Frame { get; set; } = null!;
    public Node? Extra { get; set; }
}

public sealed class PanelTests : IDisposable
{
    // Browsers leave folders with such names.
    readonly string folder = Directory.CreateTempSubdirectory("%E9%9D%92").FullName;
    /// <summary>
    /// Read before the constructor changes the root, so Dispose can restore it.
    /// </summary>
    readonly string usual = Resources.Root;
    readonly List<string> log = [];

    public PanelTests()
    {
        Resources.Root = folder;
        Log.Written += Note;
        Scene.Define("test", static () => { });
        App.Start(typeof(PanelTests).Assembly, "test");
    }

    public void Dispose()
    {
        Log.Written -= Note;
        Resources.Root = usual;
        Directory.Delete(folder, recursive: true);
    }

    void Note(LogLevel level, string text) => log.Add(text);

    void Write(string path, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder, path))!);
        File.WriteAllText(Path.Combine(folder, path), text);
    }

    /// <summary>
    /// Push is a template: its attribute gives a default for {look}, {gold} comes from the colours,
    /// and the children written at the place of use go where the slot stands, before the node
    /// called last. A size given there wins over 300,100.
    /// </summary>
    const string Parts = """
        <parts>
          <colours gold="#FF0000"/>
          <Push look="plain"><Skin look="{look}" size="300,100" color="{gold}"><slot/><Node name="last"/></Skin></Push>
        </parts>
        """;

    [Fact]
    public void A_panel_is_built_wired_and_copied()
    {
        Write("预制体/部件.xml", Parts);
        // Paths start at the node that carries the behaviour. A dot means that node itself, and a
        // leading slash starts at the top of the panel.
        Write("预制体/a.xml", """
            <Node do="PanelSample" count="7" target="list/row (1)" button="list/ok" rect="10,20,400,600">
              <Node name="list" fill="5,6,7,8">
                <Push name="ok" look="main" size="200,80"><Node name="first"/></Push>
                <Node name="row (1)" do="PanelSample" target="." button="/list/ok" active="false"/>
              </Node>
            </Node>
            """);
        Node root = Scene.Add(new Node("root") { Size = new(1000, 2000) });
        Node panel = Panels.Instantiate("预制体/a", root)!;

        PanelSample sample = panel.Get<PanelSample>()!;
        Assert.Equal((7, panel.Find("list/row (1)"), "main"), (sample.Count, sample.Target, sample.Button!.Look));
        Assert.Equal(["first", "last"], sample.Button.Node.Children.Select(static child => child.Name));
        Assert.Equal(new(200, 80), sample.Button.Node.Size);
        Assert.Equal((0, 1f), (sample.Button.Color.Green, sample.Button.Color.Red));
        // The rectangle gives left, top, width and height; fill gives the distances left, top,
        // right and bottom. The root's origin is its centre with y upwards, so the list's lower
        // left corner lies at -500 + 10 + 5 = -485 and 1000 - 20 - 600 + 8 = 388.
        Assert.Equal(new(-500 + 10 + 5, 1000 - 20 - 600 + 8), root.ToLocal(panel.Find("list")!.ToWorld(panel.Find("list")!.Corner)));

        // A reference to the copied node itself must point to the copy, while one to a node
        // outside it keeps its target. The copy is active although the row it came from is not.
        Node copy = sample.Target!.Copy(panel, "row");
        Assert.True(copy.Active);
        Assert.Equal((copy, sample.Button), (copy.Get<PanelSample>()!.Target, copy.Get<PanelSample>()!.Button));
        Assert.Empty(log);
    }

    [Fact]
    public void A_property_takes_the_nearest_node_of_its_name()
    {
        Write("预制体/部件.xml", Parts);
        // The first Frame in the file lies one level deeper, and the second has the name but no
        // Skin. The third wins because it is the nearest that has both the name and the type.
        Write("预制体/a.xml", """
            <Node do="NamedSample">
              <Node><Skin name="Frame" look="far"/></Node>
              <Node name="Frame"/>
              <Skin name="Frame" look="near"/>
            </Node>
            """);
        NamedSample sample = Panels.Instantiate("预制体/a", Scene.Add(new Node("root")))!.Get<NamedSample>()!;
        Assert.Equal(("near", null), (sample.Frame.Look, sample.Extra));
        Assert.Empty(log);
    }

    /// <summary>
    /// A mistake is logged in exactly one line and does not throw. A node without a name is called
    /// by its tag, as in Node/x. The last case has two unfilled properties, but only the one that
    /// cannot be null is told.
    /// </summary>
    [Theory]
    [InlineData("<Node><Node", "预制体/a")]
    [InlineData("<Node><Nobody name='x'/></Node>", "Node/x: nothing is named Nobody")]
    [InlineData("<Node rect='1,2'/>", "should hold 4 numbers")]
    [InlineData("<Skin frob='1'/>", "no such attribute")]
    [InlineData("<Node do='PanelSample' target='gone'/>", "no Node at gone")]
    [InlineData("<Node name='x'><Node name='y' do='NamedSample'/></Node>", "预制体/a: x/y NamedSample.Frame: no Skin of this name below")]
    public void What_is_wrong_in_a_file_is_told_with_its_place(string text, string told)
    {
        Write("预制体/部件.xml", Parts);
        Write("预制体/a.xml", text);
        Panels.Instantiate("预制体/a", Scene.Add(new Node("root")));
        // Single also fails when one mistake brings further messages after it.
        Assert.Contains(told, Assert.Single(log));
    }
}
