/// <summary>Moves its node's water: slowly across, faster towards the viewer.</summary>
public sealed class WaterExtTime : Behaviour, IUpdate
{
    const float Across = .05f;
    const int Pace = 15; // steps a second; none is as wide as a pixel

    // set in the template: waves a second
    public float mainScrollX = 1f, mainScrollY = .12f, distortionScrollX = 1f, distortionScrollY = .2f;

    public void Update()
    {
        var t = Math.Floor(App.Clock.Time * Pace) / Pace;
        Get<Water>()?.Phase = new(Turn(Across * mainScrollX), Turn(mainScrollY), Turn(Across * distortionScrollX), Turn(distortionScrollY));

        float Turn(float speed) => (float)(t * speed % 1);
    }
}
