using Mirelune.Stage;

public sealed class ParticlesTests
{
    readonly Table table = new();

    [Fact]
    public void A_stopped_stream_lets_its_particles_finish()
    {
        var stream = new Node("Sparks", table.Canvas).Add(new Particles { Rate = 60, Life = new(.5f) });
        table.Frames(20);
        Assert.InRange(stream.Count, 19, 20);
        stream.Stop();
        table.Frames(15);
        Assert.InRange(stream.Count, 1, 19);
        Assert.True(stream.IsAlive);
        table.Frames(20);
        Assert.False(stream.IsAlive);
    }

    [Fact]
    public void Free_particles_stay_where_they_were_when_their_source_moves()
    {
        var node = new Node("Comet", table.Canvas);
        node.Add(new Particles { Burst = 30, Speed = default, Size = new(20), Free = true });
        table.Frames(2);
        node.LocalPosition = new(300, 0, 0);
        table.Frames(2);
        Assert.Equal(Color.White, table.Shoot(0, 0));
        Assert.Equal(Color.Black, table.Shoot(300, 0));
    }

    [Fact]
    public void A_steady_scene_allocates_nothing()
    {
        new Node("Sparks", table.Canvas).Add(new Particles { Rate = 100, Life = new(.2f, .5f), Sizes = [1, 0], Colors = [Color.White, Color.Clear] });
        table.Plate("Play", table.Canvas, 0, 0, 100, 100).Add<Button>();
        App.Input.FeedMouse(Table.Pixel(0, 0));
        table.Frames(200);
        var before = GC.GetAllocatedBytesForCurrentThread();
        table.Frames(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
