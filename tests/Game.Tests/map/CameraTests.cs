/// <summary>How much of the world a window of any shape sees.</summary>
public sealed class CameraTests
{
    [Theory]
    [InlineData(1920, 1080, 834, 1024)]
    [InlineData(1000, 1000, 834, 1024)]
    [InlineData(1536, 2048, 834, 1011)]
    [InlineData(1080, 1920, 834, 917)]
    [InlineData(1080, 2400, 1036.5, 1146.25)]
    public void Cards_and_map_fit_the_shape_of_the_window(int width, int height, float cards, float map)
    {
        // From 1080 by 1920 to 1080 by 2400 the map's size grows from 917 to 1146.25, 1.25 times
        // like the height, so the same width stays in view.
        var (camera2d, camera3d) = CameraScrollProcessing.GetCameraSizes(width, height);
        Assert.Equal(cards, camera2d, .01f);
        Assert.Equal(map, camera3d, .01f);
    }
}
