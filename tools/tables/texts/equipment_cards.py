"""What the people of the palace wear, keep and treasure.

Each entry: number (its thousands are the stars), effect letter, name,
description, and the role cards it is destined for. Effects: A and M attack,
B and N defence, C, D, E, F one end of a range, K silver and L experience.
"""

JEWELS = [
    (1001, "A", "Copper Hairpin", "Bent twice, straightened three times, still loved.", [1001]),
    (1002, "B", "Glass Bead Bracelet", "Bought at the spring fair for a song. It was a long song.", [1005]),
    (2001, "M", "Silver Bell Earrings", "They ring a little before their wearer speaks.", [2002, 2007]),
    (2002, "N", "Pearl Comb", "Twelve teeth, one missing. The pond knows where.", [2001]),
    (2003, "A", "Fish Bone Needle", "Mends nets, sleeves and, once, a friendship.", [2012]),
    (3001, "M", "Plum Blossom Pin", "Opens its petals when the first snow falls.", [3001]),
    (3002, "N", "Jade Ink Weight", "Keeps a poem from running away.", [3003, 2004]),
    (3003, "C", "Amber Tear", "A bee sleeps inside. Please speak softly.", [3002]),
    (4001, "M", "Phoenix Tail Crown", "Only worn standing up straight.", [4003, 4009]),
    (4002, "N", "Nine Ring Belt Clasp", "Nine rings for nine gates. It has never let anyone through.", [4007]),
    (4003, "D", "Seal of the Green Mountain", "Stamps the truth a little deeper than ink.", [4005]),
    (5001, "M", "Lantern Fire Ruby", "Warm to the touch on cold nights.", [5001, 6001]),
    (5002, "N", "Censor's Iron Ring", "Plain, heavy, and feared at breakfast.", [5002]),
    (5003, "M", "Steppe Star Sapphire", "Points north, whatever the ministers say.", [5006]),
    (6001, "M", "Crown of a Thousand Cranes", "Every crane was folded in silver by a different hand.", [6001, 6005]),
    (6002, "N", "Heart of the Dragon Pool", "The pool has been calm ever since it was lent.", [6002, 6004]),
]

DRESSES = [
    (1001, "B", "Patched Cotton Coat", "More patch than coat, and warmer for it.", [1004]),
    (1002, "A", "Errand Runner's Jacket", "Eleven pockets. The twelfth is a secret.", [1006]),
    (2001, "N", "Rain Cloak of Palm Leaves", "Rustles like a garden in a hurry.", [2011]),
    (2002, "M", "Red Tassel Tunic", "Cut for marching, kept for dancing.", [2006]),
    (2003, "N", "Archivist's Grey Robe", "The dust is part of the colour.", [2004]),
    (3001, "N", "Night Watch Mantle", "Black outside, and a very bright lining.", [3005]),
    (3002, "M", "Oriole Silk Skirt", "Sewn in the key of spring.", [3009]),
    (3003, "F", "Physician's White Sleeves", "Spotless. Nobody dares to ask how.", [3011]),
    (4001, "N", "Academy Court Robe", "Deep sleeves for deep thoughts and small snacks.", [4005, 5002]),
    (4002, "M", "Flying Sleeve Gown", "Twelve feet of silk on each arm.", [4009]),
    (4003, "E", "Border General's Armour", "Every dent has a name and a story.", [4007, 5003]),
    (5001, "N", "Robe of the West Gallery", "Embroidered by lantern light, one wish a stitch.", [5001]),
    (5002, "M", "White Tiger Cuirass", "It growls when polished against the grain.", [5003]),
    (5003, "N", "Still Water Robe", "Makes no sound, even on gravel.", [5005]),
    (6001, "N", "Robe of the Nine Heavens", "Blue at noon, and full of stars by evening.", [6002, 6006]),
    (6002, "M", "Marshal's Sun Armour", "Seen from three provinces on a clear day.", [6003]),
]

PETS = [
    (1001, "B", "Kitchen Cat", "Paid in fish heads, promoted in cream.", [1004]),
    (1002, "A", "Gate Goose", "Nobody has ever got past it twice.", [1003]),
    (2001, "N", "Garden Tortoise", "Older than the garden. It was asked before the pond was dug.", [2008]),
    (2002, "L", "Ink Monkey", "Grinds the ink and corrects the spelling.", [2003, 1002]),
    (2003, "A", "Racing Cricket", "Eleven wins and a lacquered box of its own.", [2009]),
    (3001, "M", "Snow Fox", "Seen only by those who were not looking.", [3001]),
    (3002, "K", "Lucky Toad", "Sits on the purse. The purse grows.", [3012]),
    (3003, "N", "Temple Dog", "Guards dreams and the last dumpling.", [3006]),
    (4001, "M", "Steppe Falcon", "Comes back when called, and calls when bored.", [4017, 5006]),
    (4002, "N", "White Deer", "Walks through the palace as if it were still a forest.", [4012]),
    (5001, "M", "Cloud Leopard", "Sleeps on the roof of the treasury. Nobody minds.", [5003]),
    (5002, "N", "Lantern Carp", "Glows when a guest tells the truth.", [5001]),
    (6001, "M", "Young Phoenix", "Will only land on wood that has heard music.", [6001, 6005]),
    (6002, "N", "Pond Dragon", "No longer than an arm, and very proud of its whiskers.", [6004]),
]

# A treasure also names its fragments, 3 to 6; the player gathers one of each.
TREASURES = [
    (2001, "N", "Everlasting Tea Bowl", "Never quite empty, never quite full.", [2007],
     ["Rim", "Wall", "Foot"]),
    (3001, "M", "Rainy Day Map", "New doors appear on it after rain.", [3008],
     ["North Sheet", "South Sheet", "Legend"]),
    (3002, "N", "Bronze Water Clock", "Drips a little slower for happy people.", [3005],
     ["Dragon Spout", "Basin", "Float", "Scale"]),
    (4001, "M", "Sword of the First Snow", "Drawn once a year, to cut the new year's cake.", [4007],
     ["Blade", "Guard", "Grip", "Sheath"]),
    (4002, "N", "Mirror of Honest Faces", "Kind, but it does not lie.", [4003],
     ["Glass", "Frame", "Handle", "Silk Cord"]),
    (5001, "M", "Zither of the Lost Valley", "The valley can be heard in its lowest string.", [5005],
     ["Body", "Bridge", "Seven Strings", "Tuning Pegs", "Lacquer"]),
    (5002, "N", "Scroll of All Names", "Everyone who ever helped the palace is in it.", [5002],
     ["First Roll", "Second Roll", "Third Roll", "Jade Ends", "Ribbon"]),
    (6001, "M", "Lamp That Remembers", "Lights the way that you came, as well as the way ahead.", [6001, 6006],
     ["Oil", "Wick", "Bronze Bird", "Shade", "Chain", "Flame"]),
]
