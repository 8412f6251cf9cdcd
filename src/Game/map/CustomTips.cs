/// <summary>A lesson over everything.</summary>
public sealed class CustomTips : BaseWindow
{
    public void SetTipsData(int id) { }
}
