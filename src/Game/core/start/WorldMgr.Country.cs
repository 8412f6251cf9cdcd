using System.Collections;

// Where the player is, as his network address tells. The store chooses its payment service by it.
partial class WorldMgr
{
    const string OtherPaymentCountry = "RU";

    /// <summary>Two capital letters; empty until a server has told.</summary>
    string current_country = "";

    public void StartCountryQuery() => App.Routines.Start(this, AskCountry(palvenor_server: false));

    public void CheckCountry()
    {
        if (current_country.Length == 0) StartCountryQuery();
    }

    public string GetCountryName() => current_country;

    public void SetENCountryName() => current_country = "EN";

    public void SetRUCountryName() => current_country = "RU";

    /// <summary>The player pays through the other service, which sends its bills by mail.</summary>
    public bool IsYMCountry()
    {
        if (current_country != OtherPaymentCountry) return false;
        dataMgr.SetXsolla();
        dataMgr.SetEmailShow();
        dataMgr.SaveSettings();
        return true;
    }

    /// <param name="palvenor_server">false asks the public service first.</param>
    IEnumerator AskCountry(bool palvenor_server)
    {
        using var request = App.Web.Get(palvenor_server
            ? ServiceHosts.CountryOwn + "/game/api/common/country_code_by_ip/"
            : ServiceHosts.Country + "/line/?fields=countryCode");
        yield return request;

        // an error page is no country either
        var answer = request.Text.Trim();
        if (request.Error.Length == 0 && answer.Length == 2 && answer.All(char.IsAsciiLetter))
        {
            current_country = answer.ToUpperInvariant();
            CDebug.Log($"Country request successful: country=[{current_country}]");
            yield break;
        }
        CDebug.Log(request.Error.Length > 0 ? $"Country request error: [{request.Error}]" : "Country request returned an invalid result.");
        if (palvenor_server) yield break;
        CDebug.Log("Retrying with palvenor_server set to true.");
        App.Routines.Start(this, AskCountry(palvenor_server: true));
    }
}
