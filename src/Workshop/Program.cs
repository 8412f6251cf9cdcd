using Mirelune.Workshop;
using Mirelune.Workshop.Levels;

// A new command is a new line here. Its function gets the words after the name and returns the exit code; it throws a UsageException for words that
// it doesn't know.
return Command.Run(
[
    new("bake", "[pictures|sounds]", "draws pictures and lettering and renders sounds, into baked/", Bake.Run),
    new("sheet", "FILE [NAME]", "draws all pictures with NAME in their name side by side", ContactSheet.Run),
    new("sound-check", "[NAME]", "measures sounds and tells what is wrong with them", SoundStudio.Check),
    new("sound-read", "[NAME]", "prints the scores bar by bar", SoundStudio.Read),
    new("sound-draw", "FILE [NAME]", "draws waves and spectra", SoundStudio.Draw),
    new("drive", Drive.Options, "runs the game without a window, by commands from standard input; --won 20 begins on the map after 20 won levels, --level 21 in the next one", Drive.Run),
    new("wander", Wander.Options, "random players look for ways to be stuck or to lose something", Wander.Run),
    new("window", "[PROGRAM]", "plays the real game on a virtual screen, by mouse; of a packed game, whether it starts", WindowTrial.Run),
    new("gallery", "[NAME] [--size WxH] [--lang ru] [--place N] [--to FOLDER] [--film SECONDS [--play TRIGGER]]", "draws windows, cards and effects with sample data", Gallery.Run),
    new("bundles", "", "packs the places that are downloaded, as the content host hands them out", Bundles.Run),
    new("tables", "[unpack FOLDER]", "packs the tables into the one that the game reads", Tables.Run),
    new("tables levels", "", "writes LevelsTotal, the level types and EndPlacement", LevelTools.Tables),
    new("check", "[numbers|tables|levels|cards|texts|story|deeds|economy|settings|templates|sources|docs]", "reads all content and names what the game would stumble over", Check.Run),
    new("economy", "", "writes the tables of prices, gifts and offers from their one curve", Economy.Run),
    new("economy lives", "[FILE]", "200 players of each habit up to level 400: their purses and how often they win, also as a picture", LivesReport.Run),
    new("economy slots", "", "100,000 spins of the slot machine at each bet: what a chip brings", SlotTrial.Report),
    new("saves", "[KILLS]", "kills the game while it saves, 200 times, and looks what is left", SaveTrial.Run),
    new("purchases", "[KILLS]", "kills the game around its purchases, 300 times: what was paid for must arrive, and once", PurchaseTrial.Run),
    new("bench stage", "", "measures what drawing costs", StageBench.Run),
    new("bench play", "", "measures what the frames of a level cost", PlayBench.Run),
    new("bench rest", "", "measures what the game takes of the processor while it just stands there", RestBench.Run),
    new("bench evening", "[MINUTES]", "plays for ten minutes, or more, and counts the frames that a player sees hitch", EveningBench.Run),
    new("bench pauses", "[en|ru] [EVENINGS]", "plays fifteen levels on each of twenty evenings, and measures what comes between them", PausesBench.Run),
    new("bench data", "", "measures what tables, texts and saves cost", DataBench.Run),
    new("bench cardfield", "[ROUNDS]", "games a second over all levels", CardFieldBench.Run),
    new("levels draw", "", "draws all levels and writes their files and tables", LevelForge.Draw),
    new("levels sheet", "FOLDER", "pictures of all levels, many on a sheet", LevelForge.Sheet),
    new("bot act", "[GAMES [LEVEL…]]", "the bot plays levels and reports the cards it needs", BotTools.Act),
    new("bot chain", "[GAMES [LEVEL…]]", "… and reports runs and opened cards", BotTools.Chain),
    new("bot statistics", "", "reports what the layouts are made of", BotTools.Statistics),
    new("bot wins", "[GAMES [LEVEL…]]", "how often each level is won without boosters", Difficulty.Run),
    new("bot dials", "PLACE STOP [DIAL…]", "how often a stop would be won with each dial, or with those named", Difficulty.Dials),
    new("bot locations", "[GAMES]", "one player's way over the whole map: what he earns and spends", BotTools.Locations),
    new("bot placements", "[GAMES]", "every place of every location with its extra cards", BotTools.Placements),
], args);
