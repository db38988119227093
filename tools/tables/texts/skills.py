"""Skill lines: number, effect letters, target (2: the other side), name, what it looks like.

All levels of a line share its name; the numbers grow with the level.
"""

OF_ROLE_CARDS = [
    (101, "M", 1, "Kind Word", "A word at the right moment"),
    (102, "N", 1, "Closed Fan", "A fan that snaps shut"),
    (103, "MN", 1, "Shared Umbrella", "Two under one umbrella"),
    (104, "D", 1, "Sudden Verse", "A line that nobody expected"),
    (105, "F", 1, "Deep Bow", "A bow that lasts a little too long"),
    (106, "C", 1, "Steady Hand", "No tremble, no doubt"),
    (107, "E", 1, "Warm Hearth", "Nobody argues by a fire"),
    (108, "M", 2, "Cold Tea", "Served with a smile; the other side loses heart"),
    (109, "N", 2, "Loose Carpet", "The other side forgets to look down"),
    (110, "MN", 2, "Palace Rumour", "By evening the other side believes it too"),
    (111, "A", 1, "Open Hand", "A quick and honest strike"),
    (112, "B", 1, "Stone Lion", "Stands where it stands"),
]

OF_EQUIPMENT = [
    (201, "M", 1, "Keen Edge", "Catches the light and the eye"),
    (202, "N", 1, "Hidden Seam", "Holds when everything else gives"),
    (203, "A", 1, "Silver Thread", "One bright stitch"),
    (204, "B", 1, "Double Lining", "Warm, and hard to get through"),
    (205, "D", 1, "Lucky Charm", "Works best on lucky days"),
    (206, "F", 1, "Old Blessing", "Whispered over it long ago"),
    (207, "MN", 1, "Perfect Fit", "Made for nobody else"),
    (208, "M", 2, "Blinding Gloss", "The other side blinks first"),
]

OF_COSTUMES = [
    (301, "M", 1, "Grand Entrance", "Heads turn"),
    (302, "N", 1, "Quiet Elegance", "Nothing can ruffle it"),
    (303, "A", 1, "Rolled-up Sleeves", "Ready for work"),
    (304, "B", 1, "Padded Shoulders", "Fashionable and sensible"),
    (305, "MN", 1, "Head to Toe", "Everything matches"),
    (306, "K", 1, "Deep Pockets", "A little more stays in them"),
]

# What an advanced card wakes up to; one for each camp.
AWAKENED = [
    (401, "AB", 1, "Grace of the Inner Court", "The whole gallery grows quiet"),
    (402, "AB", 1, "Wisdom of a Thousand Scrolls", "The right page opens by itself"),
    (403, "AB", 1, "Thunder at the Gate", "Nine drums answer at once"),
    (404, "AB", 1, "Heart of the Household", "Every door opens"),
    (405, "AB", 1, "Last Dance of the Season", "The lanterns sway in time"),
    (406, "AB", 1, "Song of the Far Roads", "The wind changes sides"),
]
