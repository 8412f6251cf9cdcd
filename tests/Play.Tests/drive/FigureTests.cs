using Mirelune.Drive;

public sealed class FigureTests
{
    [Fact]
    public void The_cat_cheers_once_and_then_idles()
    {
        using var session = new Session(new() { Seed = 3 }, static () => new DemoTable());
        var cat = Parts.Find("Cat")!.Get<Figure>()!;
        var length = cat.SetAnimation(0, "Cheer", loop: false);
        Assert.InRange(length, .5f, 3f);
        cat.AddAnimation(0, "Idle", loop: true, delay: length + .06f);
        Assert.Equal(0f, cat.SetAnimation(0, "Somersault", loop: false));

        session.Frames((int)(length * 60));
        Assert.Equal("Cheer", cat.Playing);
        session.Frames(10);
        Assert.Equal("Idle", cat.Playing);
    }
}
