"""Raid chapters: name, then five gates, the last one the boss: name, who stands there, what the player sees, what he says."""

CHAPTERS = [
    ("The Stolen Teapot", [
        ("Kitchen Yard", 1004, "A water boy walks very fast and very carefully.", "Teapot? What teapot? This is a hat."),
        ("Laundry Lines", 1001, "Forty wet sheets, and somebody giggling behind one of them.", "You will never find me. I am a pillowcase."),
        ("Woodshed", 1003, "The door is locked from the inside. It smells of jasmine tea.", "Nobody is in here! Also, we are out of sugar."),
        ("Back Stairs", 2007, "Footsteps go up. Nobody comes down.", "I only poured. I never asked whose pot it was."),
        ("The Attic", 3007, "Twelve teapots stand in a row, all warm.", "I was going to give them back. After supper."),
    ]),
    ("Ghosts in the Archive", [
        ("Dusty Door", 1002, "The dust on the floor has footprints. Small ones.", "Boo! Did it work? It never works."),
        ("Shelf of Old Wars", 2003, "Somebody is fighting the battle of the Long Bridge with ink pots.", "Retreat? In my version we win!"),
        ("Shelf of Old Loves", 2004, "Dried petals fall from every second book.", "Please do not read aloud. They are shy."),
        ("Sealed Room", 3004, "The seal is broken, and mended with jam.", "A wise man locks his door. A wiser man hides the jam."),
        ("The Last Scroll", 5002, "One lamp burns. The shadows have taken off their hats.", "Every ghost is only a page that nobody turned."),
    ]),
    ("The Goose Rebellion", [
        ("East Gate", 1003, "Eleven geese hold the gate. They have a plan.", "I am on their side. They have better arguments."),
        ("Carp Pond", 2012, "The carp have been asked for support.", "Neutral waters! Keep your boots out of them."),
        ("Barracks", 2006, "The guards are standing on the tables.", "They took the breakfast. What would you have done?"),
        ("Drum Tower", 3005, "Somebody drums a march. It honks.", "An order is an order, whoever quacks it."),
        ("The Goose Queen", 3006, "She sits on the commander's helmet and hatches something.", "Bow first. Then we may talk about bread."),
    ]),
    ("A Song before Dawn", [
        ("Empty Stage", 1005, "A drum stands alone and still hums.", "We play until the sun comes up. It is a bet."),
        ("Under the Stage", 3010, "Hundreds of eyes, all painted.", "Pull this string. No, not that one!"),
        ("Mirror Hall", 2009, "Six acrobats. Five of them are reflections.", "Guess right and I will come down."),
        ("Lotus Bridge", 4009, "The bridge sways in three-four time.", "Whoever crosses it must lead."),
        ("The Moon Mask", 6005, "The song stops one note before its end.", "Bring me the last note, and I will show you my face. Perhaps."),
    ]),
    ("The Sand Market", [
        ("First Tent", 1006, "A camel chews on a price list.", "For you, my friend, only double."),
        ("Spice Row", 2011, "The air is red, yellow and sneezing.", "A pinch for courage, two for regret."),
        ("Carpet Hall", 3012, "One of the carpets is snoring.", "He flies better after a nap. Please wait outside."),
        ("The Counting House", 4017, "Seven people count the same coin in seven languages.", "It is still one coin. We are checking."),
        ("Princess of the Steppe", 5006, "Hoofbeats. Then silence. Then hoofbeats behind you.", "Ride with me or race me. Standing still is rude."),
    ]),
    ("Snow on the Ninth Gate", [
        ("Frozen Stairs", 2005, "An arrow sticks in every step, to hold on to.", "Careful, the fourth one is only for show."),
        ("Ice Kitchen", 3008, "The soup has to be chopped today.", "I slipped in quietly. I slipped out loudly."),
        ("Signal Fire", 3011, "A small fire, a large pot and a patient who does not want to be one.", "Say aah. Then draw your sword."),
        ("White Courtyard", 4007, "Not one footprint, and still somebody laughs.", "The kite was a diversion. So was the snow."),
        ("Marshal of the Nine Banners", 6003, "Nine banners stand stiff in the frost.", "Nine gates, nine banners, one visitor. I like those odds for you."),
    ]),
]
