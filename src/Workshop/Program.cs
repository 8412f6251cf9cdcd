using Mirelune.Workshop;
using Mirelune.Workshop.Levels;

// A new command is a new line here. Its function gets the words after the name and returns the exit code; it throws a UsageException for words that
// it doesn't know.
return Command.Run(
[
    new("bake", "[pictures|sounds]", "draws pictures and lettering and renders sounds, into baked/", Bake.Run),
    new("sheet", "FILE [NAME]", "draws all pictures with NAME in their name side by side", ContactSheet.Run),
    new("sound-check", "[NAME]", "measures sounds and lists their faults", SoundStudio.Check),
    new("sound-read", "[NAME]", "prints the scores bar by bar", SoundStudio.Read),
    new("sound-draw", "FILE [NAME]", "draws waves and spectra", SoundStudio.Draw),
    new("drive", Drive.Options, "runs the game without a window, by commands from standard input; --won 20 begins on the map after 20 won levels, --level 21 in level 21", Drive.Run),
    new("wander", Wander.Options, "random players look for ways to get stuck or to lose something", Wander.Run),
    new("window", "[PROGRAM]", "plays the real game by mouse on a virtual screen; with PROGRAM, only checks that a packed game starts", WindowTrial.Run),
    new("gallery", "[NAME] [--size WxH] [--lang ru] [--place N] [--to FOLDER] [--film SECONDS [--play TRIGGER]]", "draws windows, cards and effects with sample data", Gallery.Run),
    new("bundles", "", "packs the places that the game downloads from the content host", Bundles.Run),
    new("tables", "[unpack FOLDER]", "packs the tables into the one that the game reads", Tables.Run),
    new("tables levels", "", "writes LevelsTotal, the level types and EndPlacement", LevelTools.Tables),
    new("check", "[numbers|tables|levels|cards|texts|story|deeds|economy|settings|templates|sources|docs]", "checks all content and names each fault by file, row and column", Check.Run),
    new("economy", "", "writes the tables of prices, gifts and offers, all from one curve", Economy.Run),
    new("economy lives", "[FILE]", "simulates 200 players of each habit up to level 400: what they own and how often they win; with FILE also as a picture", LivesReport.Run),
    new("economy slots", "", "100,000 spins of the slot machine at each bet: what a chip brings", SlotTrial.Report),
    new("saves", "[KILLS]", "kills the game 200 times while it saves, and checks what is left", SaveTrial.Run),
    new("purchases", "[KILLS]", "kills the game 300 times around purchases, and checks that everything paid for arrives exactly once", PurchaseTrial.Run),
    new("bench stage", "", "measures what drawing costs", StageBench.Run),
    new("bench play", "", "measures what the frames of a level cost", PlayBench.Run),
    new("bench rest", "", "measures how much of the processor an idle game takes", RestBench.Run),
    new("bench evening", "[MINUTES]", "plays for ten minutes, or for as many as given, and counts the frames that hitch", EveningBench.Run),
    new("bench pauses", "[en|ru] [EVENINGS]", "plays fifteen levels on each of twenty evenings, and measures the pauses between them", PausesBench.Run),
    new("bench data", "", "measures what tables, texts and saves cost", DataBench.Run),
    new("bench cardfield", "[ROUNDS]", "games a second over all levels", CardFieldBench.Run),
    new("levels draw", "", "draws all levels and writes their files and tables", LevelForge.Draw),
    new("levels sheet", "FOLDER", "draws all levels, many on a sheet", LevelForge.Sheet),
    new("bot act", "[GAMES [LEVEL…]]", "the bot plays levels and reports the cards it needs", BotTools.Act),
    new("bot chain", "[GAMES [LEVEL…]]", "the bot plays levels and reports runs and opened cards", BotTools.Chain),
    new("bot statistics", "", "reports what the layouts are made of", BotTools.Statistics),
    new("bot wins", "[GAMES [LEVEL…]]", "how often each level is won without boosters", Difficulty.Run),
    new("bot dials", "PLACE STOP [DIAL…]", "how often a stop would be won with each dial, or with those named", Difficulty.Dials),
    new("bot locations", "[GAMES]", "the bot plays the whole map as one player, and reports what he earns and spends", BotTools.Locations),
    new("bot placements", "[GAMES]", "the bot plays every stop of every place, with the extra cards of the Extra table", BotTools.Placements),
], args);
