/*
 * Turns purchase events into transaction records for four services, and is the last stop for kinds
 * that no earlier step of Send has claimed. The event's type picks a case, and its guard Has must
 * find the needed values before anything is sent. When the guard fails, no other case matches, so
 * the event ends there with one logged error. A type without a case ends silently.
 */
using static Korva.Utilites.AnalyticEventType;
using static Korva.Utilites.AnalyticParam;

namespace Korva.Utilites;

// One purchase is told to several services, to each in its own words. Receipts and signatures are worth money, so only their length is written down.
partial class AnalyticReports
{
    /// <summary>
    /// The gsp case sends the price as a whole number of millionths: 1.99 becomes 1990000.
    /// Math.Round removes the tiny remainder that a double may leave after the multiplication.
    /// </summary>
    const double Micros = 1_000_000;

    void SendPurchase(SenderAnalyticComponent act)
    {
        var values = act.param;
        switch (act.type)
        {
            // Guards run only after the type has matched, so Has logs nothing for other kinds of
            // event.
            case in_app_purcahse when Has(values, purchase_value, purchase_currency, purchase_product_id, purchase_transaction_id):
                services.Send(AnalyticType.appsflyer, "af_purchase",
                    ("af_content_id", values[purchase_product_id]), ("af_content_type", "purchase"),
                    ("af_revenue", $"{values[purchase_value]:F2}"), ("af_currency", values[purchase_currency]));
                break;
            case in_app_purchase_tenjin when Has(values, purchase_product_id, purchase_currency, purchase_quantity, purchase_value, purchase_receipt, purchase_signature):
                services.Send(AnalyticType.tenjin, "transaction",
                    ("product", values[purchase_product_id]), ("currency", values[purchase_currency]), ("quantity", values[purchase_quantity]),
                    ("price", values[purchase_value]), ("receipt", Length(values[purchase_receipt])), ("signature", Length(values[purchase_signature])));
                break;
            case gsp_purchase when Has(values, item_value, item1_value, item2_value):
                services.Send(AnalyticType.gsp, "purchase",
                    ("productId", Value(values, 0)), ("type", "inapp"), ("title", ""), ("description", Value(values, 0)), ("price", Value(values, 2)),
                    ("price_amount_micros", $"{Math.Round(Convert.ToDouble(Value(values, 1)) * Micros)}"), ("price_currency_code", Value(values, 3)),
                    ("data", Length(Value(values, 4))), ("signature", Length(Value(values, 5))));
                break;
            case d2d_real_payment when Has(values, item_value, item1_value, item2_value, item3_value):
                services.Send(AnalyticType.dev2dev, "real_payment",
                    ("order", Value(values, 0)), ("price", Convert.ToDouble(Value(values, 1))), ("product", Value(values, 2)), ("currency", Value(values, 3)));
                break;
            case d2d_hard_buy when Has(values, item_value, item1_value, item2_value, item3_value, item4_value):
                services.Send(AnalyticType.dev2dev, "virtual_payment",
                    ("id", Value(values, 0)), ("type", Value(values, 1)), ("amount", Value(values, 2)), ("price", Value(values, 3)), ("currency", Value(values, 4)));
                break;
        }
    }

    /// <summary>Whether all values are there; the first missing one is logged.</summary>
    static bool Has(AnalyticMap values, params ReadOnlySpan<AnalyticParam> needed)
    {
        // Only the key is checked: a value that is there but null passes. The search stops at the
        // first gap, so one event logs at most one error here.
        foreach (var param in needed)
            if (!values.ContainsKey(param))
            {
                App.Log.Error($"[analytic] InAppPurchase no parameter [{param}]");
                return false;
            }
        return true;
    }

    /// <summary>
    /// The inner interpolation turns null into an empty text, so null gives "0 characters" and
    /// "abc" gives "3 characters".
    /// </summary>
    static string Length(object? secret) => $"{$"{secret}".Length} characters";
}
