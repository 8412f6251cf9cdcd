/// <summary>
/// Checks the array helpers, which leave their input alone: a real change gives a new array, no
/// change gives the same one back, and null stays null.
/// </summary>
public class ArrayToolTests
{
    /// <summary>
    /// Shared by the tests, so a helper that wrote into it would upset the others too.
    /// </summary>
    static readonly int[] numbers = [1, 2, 3, 2];

    [Fact]
    public void Changes_give_a_new_array_of_the_exact_length()
    {
        Assert.Equal([1, 2, 3, 2, 9], ArrayTool.AddToArray(numbers, 9));
        // Only the first 2 goes; the one at the end stays.
        Assert.Equal([1, 3, 2], ArrayTool.RemoveFromArray(numbers, 2));
        Assert.Equal([1, 2, 3], ArrayTool.RemoveFromArrayByIndex(numbers, 3));
        // An index equal to the length, 4, appends, while 5 is out of range and changes nothing.
        Assert.Equal([1, 2, 3, 2, 9], ArrayTool.InsertToArray(numbers, 9, 4));
        Assert.Equal([8, 9, 1, 2, 3, 2], ArrayTool.InsertToArray(numbers, [8, 9], 0));
        Assert.Equal([1, 2, 3, 2, 0], ArrayTool.ResizeArray(numbers, 5));
        Assert.Equal([7], ArrayTool.CopyArray(numbers, [7]));
        Assert.Equal([5], ArrayTool.InsertToArray([], 5, 0));
        Assert.Equal([1, 2, 3, 2], numbers);
    }

    [Fact]
    public void Where_nothing_changes_the_same_array_comes_back()
    {
        Assert.Same(numbers, ArrayTool.AddToArray(numbers, []));
        Assert.Same(numbers, ArrayTool.RemoveFromArray(numbers, 77));
        Assert.Same(numbers, ArrayTool.InsertToArray(numbers, 9, 5));
        Assert.Same(numbers, ArrayTool.InsertToArray(numbers, 9, -1));
        Assert.Same(numbers, ArrayTool.ResizeArray(numbers, 4));
        Assert.Same(numbers, ArrayTool.CopyArray(numbers, null));
    }

    [Fact]
    public void A_missing_list_stays_missing()
    {
        // The typed variable lets the compiler infer the element type, which a bare null would
        // not.
        int[]? missing = null;

        Assert.Null(ArrayTool.AddToArray(missing, 1));
        Assert.Null(ArrayTool.RemoveFromArray(missing, 1));
        Assert.Null(ArrayTool.ResizeArray(missing, 3));
        // There is no result to check: the test passes if this does not throw.
        ArrayTool.SortArray(missing);
    }
}
