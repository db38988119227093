"""The people of the palace: id, camp, kind (1 attack, 2 defence, 3 balance), name, description.

The thousands of an id are its stars. Camps: 6 Inner Court, 7 Scholars' Hall,
8 Gate Guard, 9 Household, 10 Lotus Stage, 11 Far Roads.
"""

CARDS = [
    (1001, 6, 2, "Maid Linnet", "Fourteen, quick with a needle, and sure that every closed door hides a cake."),
    (2001, 6, 3, "Lady Orchid Rain", "Came to court with one trunk and three umbrellas. She lends all three."),
    (2002, 6, 1, "Lady Amber", "Says what she thinks before the tea is poured, and twice as much after it."),
    (3001, 6, 2, "Lady Snow Plum", "Wears white in winter and is only found by the trail of her perfume."),
    (3002, 6, 1, "Beauty Vermilion", "Her fans carry messages. The angry ones are folded very neatly."),
    (4003, 6, 3, "Noble Lady Evening Jade", "Reads the court like a chessboard, and lets others win."),
    (5001, 6, 1, "Consort Jade Lantern", "Keeps a light burning on the west gallery for anyone who comes home late."),
    (6001, 6, 3, "Dowager of Quiet Hall", "Has outlived four ministers of finance and most of their budgets."),

    (1002, 7, 3, "Copyist Ink Sparrow", "Copies forty pages a day and remembers the funny ones."),
    (2003, 7, 1, "Student Pine Candle", "Failed the examination twice, on purpose the second time."),
    (2004, 7, 2, "Archivist Moth", "Knows where every scroll lies, and which ones would rather not be found."),
    (3003, 7, 1, "Scholar Clear Brook", "Argues in verse. The kitchen has asked him to order lunch in prose."),
    (3004, 7, 2, "Tutor Grey Heron", "Taught two princes to read and one of them to listen."),
    (4005, 7, 2, "Academician Slow Ink", "Writes the edicts that everyone quotes and nobody finishes."),
    (5002, 7, 1, "Censor Iron Brush", "His reports are short. The people in them usually travel soon after."),
    (6002, 7, 2, "Grand Tutor Thousand Leaves", "Forgets his shoes, never a promise."),

    (1003, 8, 1, "Gatekeeper Oak", "Opens the east gate at dawn and greets the geese by name."),
    (2005, 8, 2, "Archer Willow Eye", "Can split a falling leaf, and apologises to the tree."),
    (2006, 8, 1, "Spearman Red Tassel", "Polishes his spear with the good silk. Nobody has told the ladies yet."),
    (3005, 8, 1, "Captain Night Drum", "Walks the walls at the third watch so that others may sleep."),
    (3006, 8, 2, "Shieldmaiden Bronze", "Stood in a doorway for two days once. The door is still grateful."),
    (4007, 8, 1, "General Paper Kite", "Won his first battle with one kite and a very loud goat."),
    (5003, 8, 2, "General White Tiger Gate", "Has never raised her voice. It has never been needed."),
    (6003, 8, 1, "Marshal of the Nine Banners", "Carries nine banners to war and brings ten home."),

    (1004, 9, 2, "Water Boy Pip", "Carries two buckets and all the news from one courtyard to the next."),
    (2007, 9, 3, "Eunuch Teacup", "Pours without looking. Listens without seeming to."),
    (2008, 9, 2, "Nurse Warm Hands", "Has tucked in three generations, some of them quite recently."),
    (3007, 9, 3, "Cook Five Spices", "Believes that most quarrels are only late suppers."),
    (3008, 9, 1, "Eunuch Soft Step", "Seen in two places at once. He says that it is good shoes."),
    (4012, 9, 2, "Steward Small Notebook", "Runs nine hundred rooms and has never raised his pencil."),
    (5004, 9, 3, "Chief Eunuch Silver Bell", "When his bell is quiet, the palace holds its breath."),
    (6004, 9, 2, "Keeper of the Seals", "Every great decision waits while he warms the wax."),

    (1005, 10, 3, "Drummer Little Thunder", "Plays louder when it rains, to be fair to the sky."),
    (2009, 10, 1, "Acrobat Swallow", "Came in by the roof and was hired before she landed."),
    (2010, 10, 3, "Flautist Reed", "One tune for sorrow, one for joy, and one for hiccups."),
    (3009, 10, 1, "Singer Evening Oriole", "Garden birds come to her lessons. They pay in feathers."),
    (3010, 10, 2, "Puppeteer Hundred Faces", "His puppets have opinions. He is known to ask for them."),
    (4009, 10, 1, "Dancer Flying Sleeves", "Crossed the lotus pond on its leaves and left all of them dry."),
    (5005, 10, 2, "Zither Master Still Water", "Plays so softly that the emperor once stopped a war to hear."),
    (6005, 10, 1, "The Moon Mask", "Nobody has seen the face behind it. Everyone has their favourite guess."),

    (1006, 11, 1, "Caravan Boy Dune", "Traded a camel for a map, and the map for a better camel."),
    (2011, 11, 2, "Herbalist Bitter Root", "Her medicine tastes dreadful. Her patients are alive to complain."),
    (2012, 11, 1, "Fisher Blue Net", "Brings the river's best to the kitchen and its gossip to the maids."),
    (3011, 11, 2, "Physician Cold Spring", "Listens to the pulse first and the patient second."),
    (3012, 11, 3, "Tea Merchant Cloud Peak", "Sells three leaves at the price of ten, and they are worth twelve."),
    (4017, 11, 3, "Envoy Seven Tongues", "Speaks seven languages, and keeps an eighth for secrets."),
    (5006, 11, 1, "Princess of the Steppe", "Arrived as a hostage and now gives riding lessons to the guards."),
    (6006, 11, 3, "Wanderer of the Four Seas", "Leaves every spring for good and is back before the plums are ripe."),
]

# Strengthening material: made to be given away, never strengthened itself.
NOTES = [
    (1999, 9, 3, "Book of Small Advice", "A page of it helps anyone to grow. Give it to a companion."),
    (2999, 9, 3, "Book of Good Counsel", "Three wise aunts wrote it together. Give it to a companion."),
]

# Two people who do better side by side: their ids and what the palace calls the pair.
PAIRS = [
    (1001, 1004, "Kitchen Door Friends"),
    (1002, 2004, "Dust and Paper"),
    (1003, 1006, "Dawn at the East Gate"),
    (1005, 2010, "Rain Concert"),
    (2001, 2011, "Umbrella and Remedy"),
    (2002, 2007, "Strong Tea"),
    (2003, 3004, "A Patient Lesson"),
    (2005, 2009, "Light Feet, Sharp Eyes"),
    (2006, 3006, "Spear and Shield"),
    (2008, 3007, "Soup at Midnight"),
    (2012, 3012, "River and Mountain"),
    (3001, 3011, "Winter Cure"),
    (3002, 3010, "Fans and Puppets"),
    (3003, 3009, "Words for a Song"),
    (3005, 3008, "Third Watch"),
    (4003, 4005, "The Unsigned Edict"),
    (4003, 4012, "Nine Hundred Rooms"),
    (4005, 4017, "Letters Abroad"),
    (4007, 4003, "The Kite and the Chessboard"),
    (4007, 4017, "Road to the Border"),
    (4009, 4012, "Dance on the Long Table"),
    (4009, 5005, "Still Water, Flying Sleeves"),
    (5001, 5004, "Lantern and Bell"),
    (5002, 5003, "Law at the Gate"),
    (5003, 5006, "Two Riders"),
    (6001, 6004, "Wax and Patience"),
    (6002, 6001, "Old Promises"),
    (6003, 6006, "The Tenth Banner"),
    (6005, 5001, "Moon over the West Gallery"),
]
