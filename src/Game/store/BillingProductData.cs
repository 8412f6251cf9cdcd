namespace Korva.Utilites;

/// <summary>A product as the store reported it: its id, currency code, price text and price.</summary>
public sealed class BillingProductData(string inapp, string currensy, string lable, double realCount)
{
    public string Inapp { get; } = inapp;
    public string Currensy { get; } = currensy; // sic
    public string Lable { get; } = lable; // sic
    public double Real_count { get; } = realCount;
}
