using System.Collections;

// Where the player is, as his network address tells. The store chooses its payment service by it.
partial class WorldMgr
{
    const string OtherPaymentCountry = "RU";

    /// <summary>Two capital letters; empty until a server has told.</summary>
    string currentCountry = "";

    public void StartCountryQuery() => App.Routines.Start(this, AskCountry(palvenorServer: false));

    public void CheckCountry()
    {
        if (currentCountry.Length == 0) StartCountryQuery();
    }

    public string GetCountryName() => currentCountry;

    public void SetENCountryName() => currentCountry = "EN";

    public void SetRUCountryName() => currentCountry = "RU";

    /// <summary>The player pays through the other service, which sends its bills by mail.</summary>
    public bool IsYMCountry()
    {
        if (currentCountry != OtherPaymentCountry) return false;
        dataMgr.SetXsolla();
        dataMgr.SetEmailShow();
        dataMgr.SaveSettings();
        return true;
    }

    /// <param name="palvenorServer">false asks the public service first.</param>
    IEnumerator AskCountry(bool palvenorServer)
    {
        using var request = App.Web.Get(palvenorServer
            ? ServiceHosts.CountryOwn + "/game/api/common/country_code_by_ip/"
            : ServiceHosts.Country + "/line/?fields=countryCode");
        yield return request;

        // an error page is no country either
        var answer = request.Text.Trim();
        if (request.Error.Length == 0 && answer.Length == 2 && answer.All(char.IsAsciiLetter))
        {
            currentCountry = answer.ToUpperInvariant();
            CDebug.Log($"Country request successful: country=[{currentCountry}]");
            yield break;
        }
        CDebug.Log(request.Error.Length > 0 ? $"Country request error: [{request.Error}]" : "Country request returned an invalid result.");
        if (palvenorServer) yield break;
        CDebug.Log("Retrying with palvenor_server set to true.");
        App.Routines.Start(this, AskCountry(palvenorServer: true));
    }
}
