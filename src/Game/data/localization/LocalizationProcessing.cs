/*
 * Each run goes through the pending language requests, loads the table where the wanted language
 * isn't already in use, and removes the request whatever came of it.
 */
namespace Korva.Utilites;

/// <summary>Loads the texts of a language that was asked for and tells everybody, also when that failed.</summary>
public sealed class LocalizationProcessing(EcsWorld world) : IEcsSystem
{
    readonly EcsFilter<LocalizationActComponent> requests = world.Filter<LocalizationActComponent>();

    public void Run()
    {
        foreach (var (entity, request) in requests.Backwards)
        {
            // SetLocalizationDirty clears the ready flag, so after it even a request for the
            // current language loads the table again. A request with an empty language is dropped
            // without loading.
            var isThere = LocalizationUtility.IsLocalizationReady() && LocalizationUtility.curLang == request.selLang;
            if (request.selLang.Length > 0 && !isThere) Load(request.selLang);
            world.RemoveEntity(entity);
        }
    }

    static void Load(string lang)
    {
        var text = App.Resources.Text(LocalizationUtility.GetLoadPath());
        // With no text the dictionary held so far stays in place.
        if (string.IsNullOrEmpty(text)) App.Log.Error($"can't load lang dic from path=[{LocalizationUtility.GetLoadPath()}] loadtype={LoadType.AsyncResorces} objtype={ObjectType.Text}");
        else localizationMgr.PrepareLanguageDic(text, lang);
        eventMgr.AddSender(null, EventMsgType.NewLocalizationReady);
    }
}
