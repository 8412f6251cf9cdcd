/// <summary>A dialogue of the story.</summary>
public sealed partial class Baloon : BaseWindow
{
    public DialogWrapData? dialog_data;

    public override void Init(bool fistTime)
    {
        if (dialog_data?.dst == (int)DialogStartTrigger.level_start)
            WorldModelLocator.Need<MatchMgr>().SetShowGameState(ShowGameState.waitgamepanel);
        CloseWindow();
    }
}
