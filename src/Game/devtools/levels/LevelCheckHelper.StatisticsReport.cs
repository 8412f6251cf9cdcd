// The report of the statistics run. Some of its columns are left for a designer to fill in.
public sealed partial class LevelCheckHelper
{
    /// <summary>
    /// Must equal the number of names in ShapeColumns, or the total columns behind them shift
    /// against their header.
    /// </summary>
    const int HandFilledColumns = 17;

    /// <summary>
    /// Ends with a comma because the header appends the total labels directly.
    /// </summary>
    const string ShapeColumns =
        "блоки,форма,колода,прямоуг,линия,веер,симметричный веер,пирамида,обратная пирамида,ромб,корона,дуга,змейка,овал,снежинка,хаос,шахматы,";

    /// <summary>
    /// Sorts both arrays in place, so the caller's arrays change too. This has to come before the
    /// header and rows are built, since both walk the same arrays to keep their columns aligned.
    /// </summary>
    public void SaveUldaReportToCsv(List<UldaReportInfo> pool, int maxMehCount, string[] blocks, string[] totalLabels)
    {
        Array.Sort(blocks, StringComparer.Ordinal);
        Array.Sort(totalLabels, StringComparer.Ordinal);
        SaveReport(GetUldaReportPath(), pool.Select(Row).Prepend(Header()));
        App.Log.Trace($"save bot result to [{GetUldaReportPath()}], count:{pool.Count}");

        string Header()
        {
            // Follows the same condition as the block in Row. A maximum of 2 gives five columns on
            // both sides: plus, index, two mechanics and the total.
            var mechanics = maxMehCount < 1 ? "" : "'+'  plus,индекс мех,"
                + string.Concat(Enumerable.Range(1, maxMehCount).Select(n => $"мех {n},")) + "всего мех,";
            return "Level,Количество групп,кол-во карт отдельно от группы (одиночные карты),Открытых карт,Всего карт на поле,Карт в доп колоде,"
                + "Карт в блоке (2-й слой),последние карты каждой группы (>2 слоев),"
                + "последние карты группы с макс слоем (если разное количество слоев на уровне),слои,"
                + mechanics + "тип индекс,форма," + string.Join(',', blocks) + "," + ShapeColumns + string.Join(',', totalLabels) + ",";
        }

        string Row(UldaReportInfo info)
        {
            // A single-card count of 0 is left blank, and the depths are quoted because they
            // contain commas.
            List<object> cells =
            [
                info.level_name, info.group_count, info.group_single_count == 0 ? "" : info.group_single_count, info.open_card_count,
                info.field_card_count, info.deck_card_count, Found(info.open_second_card_count), Found(info.before_end_depth_card_count),
                Found(info.max_depth_card_count), $"\"{info.group_depth}\"",
            ];
            if (maxMehCount >= 1)
            {
                cells.AddRange([info.plus_card_count, info.mechanics]);
                // Pads with blanks up to the widest level: one mechanic with a maximum of 3 gives
                // its name and two empty cells.
                cells.AddRange(Enumerable.Range(0, maxMehCount).Select(i => i < info.mechanics_count ? info.meh_list[i] : ""));
                cells.Add(info.mechanics_count);
            }

            // The empty cell is the "форма" column, which the report leaves blank.
            cells.AddRange([string.Join('_', info.index_blocks), ""]);
            cells.AddRange(blocks.Select(b => (object)HasBlock(info, b)));
            cells.AddRange(Enumerable.Repeat("", HandFilledColumns));
            // A label that the level lacks gives 0, not a blank.
            cells.AddRange(totalLabels.Select(t => (object)info.blocks_total.GetValueOrDefault(t)));
            return string.Join(',', cells);
        }
    }

    /// <summary>
    /// Gives 1 or 0 for a block column. Each miss is logged, and misses are ordinary, since the
    /// columns come from all levels together.
    /// </summary>
    static int HasBlock(UldaReportInfo info, string block)
    {
        if (Array.IndexOf(info.blocks, block) >= 0) return 1;

        CDebug.LogFormat("level report: level={0} cant find block=[{1}], blocks=[{2}]", info.level_name, block, string.Join(',', info.blocks));
        return 0;
    }

    /// <summary>
    /// Blanks only negative counts, the mark for not found; a real 0 stays visible.
    /// </summary>
    static object Found(int count) => count < 0 ? "" : count;
}
