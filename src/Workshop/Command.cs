namespace Mirelune.Workshop;

/// <summary>One thing the workshop can do.</summary>
/// <param name="Name">One word or two; "bot act" goes before "bot".</param>
/// <param name="Arguments">What may follow the name, as the usage shows it.</param>
sealed record Command(string Name, string Arguments, string Help, Func<string[], int> Do)
{
    const int Column = 44; // where the help begins

    int Words => Name.Count(c => c == ' ') + 1;

    /// <summary>Runs the command that the first word names. Arguments that it doesn't know show how it is used, and end with 2.</summary>
    public static int Run(IReadOnlyList<Command> commands, string[] words)
    {
        if (words.Contains("--help"))
        {
            ShowUsage(commands, words, Console.Out);
            return 0;
        }
        try
        {
            if (words.Length == 0) throw new UsageException("Name a command.");
            var command = commands.Where(c => words.Take(c.Words).SequenceEqual(c.Name.Split(' '))).MaxBy(c => c.Words)
                ?? throw new UsageException($"There is no command '{words[0]}'.");
            return command.Do(words[command.Words..]);
        }
        catch (UsageException slip)
        {
            Console.Error.WriteLine(slip.Message);
            ShowUsage(commands, words, Console.Error);
            return 2;
        }
        catch (Exception failure) when (failure.GetBaseException() is PlanException fault)
        {
            Console.Error.WriteLine(fault.Message);
            return 1;
        }
    }

    /// <summary>All commands that begin with the first word, or simply all when none does.</summary>
    static void ShowUsage(IReadOnlyList<Command> commands, string[] words, TextWriter to)
    {
        var meant = commands.Where(c => c.Name.Split(' ')[0] == words.FirstOrDefault()).ToList();
        foreach (var c in meant.Count > 0 ? meant : commands)
        {
            var call = $"{c.Name} {c.Arguments}";
            if (call.Length > Column)
            {
                to.WriteLine($"  {call}");
                call = "";
            }
            to.WriteLine($"  {call,-Column} {c.Help}");
        }
    }
}

/// <summary>The plan of the levels has a mistake; the message says where.</summary>
sealed class PlanException(string message) : Exception(message);

/// <summary>Thrown by a command that was called with arguments that it doesn't know.</summary>
sealed class UsageException(string message) : Exception(message);
