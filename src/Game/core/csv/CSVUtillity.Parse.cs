using System.Text;

namespace Korva.Utilites;

partial class CSVUtillity
{
    /// <summary>
    /// Splits a table into rows of trimmed cells. Quotes keep commas and line ends as text, a doubled quote inside them
    /// stands for one. The dialect is its own: <c>""</c> is not an empty cell but a quote, and a cell with an odd number
    /// of doubled quotes runs on into the next. Rows without any text are left out.
    /// </summary>
    public static string[][] Parse(string text)
    {
        var rows = new List<string[]>();
        var row = new List<string>();
        var cell = new StringBuilder();
        bool quoted = false, pair = false, secondQuote = false, rowHasText = false;

        for (var i = 0; i < text.Length; i++)
        {
            switch (text[i])
            {
                case '"' when IsNextQuote(i) && IsNextQuote(i + 1):
                    quoted = !quoted;
                    break;
                case '"' when IsNextQuote(i):
                    pair = !pair;
                    secondQuote = true;
                    break;
                case '"' when secondQuote:
                    cell.Append('"');
                    secondQuote = false;
                    break;
                case '"':
                    quoted = !quoted;
                    break;
                case ',' when !quoted && !pair:
                    EndCell();
                    break;
                case '\n' when !quoted && !pair:
                    EndRow();
                    quoted = pair = false;
                    break;
                case '\r':
                    break;
                case '\n':
                    cell.Append("\r\n");
                    break;
                default:
                    cell.Append(text[i]);
                    break;
            }
        }
        EndRow();
        return [.. rows];

        bool IsNextQuote(int i) => i < text.Length - 1 && text[i + 1] == '"';

        void EndCell()
        {
            rowHasText |= cell.Length > 0;
            row.Add(cell.ToString().Trim());
            cell.Clear();
        }

        void EndRow()
        {
            EndCell();
            if (rowHasText) rows.Add([.. row]);
            row.Clear();
            rowHasText = false;
        }
    }
}
