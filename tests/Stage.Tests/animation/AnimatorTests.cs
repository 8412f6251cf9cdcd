using Mirelune.Stage;

public sealed class AnimatorTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly Loop loop;
    readonly Node chest;
    readonly Node lid;
    readonly Animator animator;
    readonly Ear ear;

    sealed class Ear : Behaviour, IAnimationListener
    {
        public List<string> Heard { get; } = [];
        public void OnAnimation(string call, string text) => Heard.Add($"{call} {text}");
    }

    public AnimatorTests()
    {
        File.WriteAllText(Path.Combine(folder, "Chest.xml"), """
            <animation>
              <clip name="Idle" length="1" loop="yes">
                <angle part="Lid" keys="0 0; .5 10; 1 0"/>
                <call at=".5" name="PlaySound" text="creak"/>
              </clip>
              <clip name="Jump" trigger="Jump" from="Idle" then="Idle">
                <move part="Lid" keys="0 0 0; .2 0 40 out; .4 0 0 in"/>
              </clip>
              <clip name="Breathe" length="1" loop="yes" pace="4">
                <angle part="Lid" keys="0 0; 1 16"/>
                <call at=".5" name="PlaySound" text="sigh"/>
              </clip>
              <clip name="Open" trigger="Open" from="Jump" waits="yes">
                <scale part="Lid" keys="0 1; .5 2 back"/>
              </clip>
            </animation>
            """);
        loop = Loop.Start(new() { Headless = true, Content = folder });
        chest = new("Chest", App.Scene.Root);
        lid = new("Lid", chest);
        ear = chest.Add<Ear>();
        animator = chest.Add(new Animator { Clips = "Chest" });
        lid.LocalPosition = new(5, 100, 0);
        loop.Frame(1 / 32f);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    // in steps that binary fractions hold exactly
    void Run(double seconds)
    {
        for (var i = 0; i < seconds * 32; i++) loop.Frame(1 / 32f);
    }

    [Fact]
    public void The_first_clip_plays_by_itself_and_calls_at_its_time_in_every_round()
    {
        Run(.25);
        Assert.Equal(5, lid.LocalAngle, 3);
        Assert.Empty(ear.Heard);
        Run(2);
        Assert.Equal(5, lid.LocalAngle, 3);
        Assert.Equal(["PlaySound creak", "PlaySound creak"], ear.Heard);
    }

    [Fact]
    public void A_trigger_stays_set_until_its_clip_may_begin()
    {
        animator.SetTrigger("Open");
        Run(.25);
        Assert.Equal("Idle", animator.Playing);

        animator.SetTrigger("Jump");
        Run(.25);
        Assert.Equal("Jump", animator.Playing);
        Assert.Equal(0, lid.LocalAngle);
        Assert.True(lid.LocalPosition.Y > 120);

        Run(1);
        Assert.Equal("Open", animator.Playing);
        Assert.Equal((5f, 100f, 2f), (lid.LocalPosition.X, lid.LocalPosition.Y, lid.LocalScale.X));

        // consumed: the next jump ends in rest
        animator.Play("Jump", at: .5f);
        Run(.5);
        Assert.Equal("Idle", animator.Playing);
    }

    [Fact]
    public void A_paced_clip_moves_in_steps_and_calls_in_time()
    {
        animator.Play("Breathe");
        HashSet<float> angles = [];
        for (var frame = 0; frame < 64; frame++)
        {
            loop.Frame(1 / 32f);
            angles.Add(MathF.Round(lid.LocalAngle));
        }
        Assert.Equal([0, 4, 8, 12], angles.Order());
        Assert.Equal(2, ear.Heard.Count(static call => call == "PlaySound sigh"));
    }

    [Fact]
    public void A_trigger_that_is_reset_in_time_does_nothing()
    {
        animator.SetTrigger("Jump");
        animator.ResetTrigger("Jump");
        Run(.25);
        Assert.Equal("Idle", animator.Playing);
    }
}
