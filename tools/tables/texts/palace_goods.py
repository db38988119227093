"""Goods of the palace: id, name, stars, description."""

# Material and papers that other screens ask for by their ids.
MATERIAL = [
    (1004, "Lotus Dew", 4, "Gathered before sunrise. People need it to begin again."),
    (1112, "Moon Silver", 4, "Old jewels and dresses need it to be made anew."),
    (1120, "Letter from a Friend", 3, "Stands in for a companion of three stars at an advance."),
    (1121, "Letter from a Minister", 4, "Stands in for a companion of four stars at an advance."),
    (1122, "Letter from the Throne", 5, "Stands in for a companion of five stars at an advance."),
]

# The number is the level that the card has after its rebirth.
NEW_LEVELS = [
    (1105, "Early Swallow", 3, "A reborn person starts at level 10.", 10),
    (1106, "Return of the Cranes", 4, "A reborn person starts at level 20.", 20),
    (1113, "Goldsmith's Trick", 3, "A remade piece starts at level 10.", 10),
    (1114, "Master Tailor's Secret", 4, "A remade piece starts at level 20.", 20),
]

SERVICES = [
    (1006, "Notice Pass", 3, "Calls suitors to a friendly contest for your hand."),
    (1007, "Seeking Notice", 3, "Your wish to marry, pinned to the board by the pond."),
    (1008, "Letter of Parting", 2, "Two people end their marriage, and part as friends."),
    (1098, "Sky Full of Petals", 5, "The whole palace sees the petals fall, and your name among them."),
    (1100, "Proposal with Sweets", 3, "A proposal with a box of sweets. Hard to refuse.", 20),
    (1101, "Proposal with Lanterns", 5, "A hundred lanterns ask the question for you.", 100),
    (1107, "Other Mirror", 5, "You look into it as one and leave as the other: changes your gender."),
    (1108, "New Name Plate", 4, "Gives you another name. Friends will need a day or two."),
    (1109, "Clean Slate", 3, "Wipes every penalty off your record."),
    (1117, "Move Across the Pond", 4, "Takes you from the east palace to the west, or back."),
    (1118, "New Family Banner", 4, "Gives your family another name."),
    (1315, "Good Reputation", 3, "A kind word in the right ears: 100 renown."),
    (4112, "Midwife's Quiet Tea", 3, "Ends the wait for a child."),
    (4113, "Stork's Second Thought", 4, "Boy or girl? It turns the answer round."),
]

KEPT = [
    (1010, "Old Family Key", 2, "Opens nothing any more. Keep it anyway."),
    (1115, "Box of Jewels", 3, "Give it to the treasury of your family."),
    (1116, "Antique Vase", 4, "Give it to the treasury of your family. Carefully."),
    (1200, "Master's Lesson", 4, "Four hours with the best teacher in the palace."),
    (1201, "Tutor's Lesson", 3, "Two hours with a patient teacher."),
    (6159, "Hunt Honour", 3, "Princes bring it home from the hunt."),
    (6200, "Four-star Token", 4, "Ten of these open a door in the selection hall."),
    (6201, "Five-star Token", 5, "Ten of these open the best door in the selection hall."),
]

# What fills a meter again: the kind of meter, then the goods with the points that each gives.
STRENGTH, ENERGY, TRUCE, JOURNEY = 1, 2, 7, 27
REFILLS = {
    STRENGTH: [
        (1041, "Steamed Bun", 2, "Restores 12 strength. Best while it is warm.", 12),
        (1042, "Chicken Broth", 3, "Restores 30 strength.", 30),
        (1043, "Eight Treasure Feast", 4, "Restores 100 strength. Loosen your belt.", 100),
    ],
    ENERGY: [
        (1044, "Green Tea", 2, "Restores 5 energy.", 5),
        (1045, "Ginseng Tea", 3, "Restores 15 energy.", 15),
        (1046, "Tea of the Cloud Peak", 4, "Restores 50 energy. Sleep can wait.", 50),
    ],
    JOURNEY: [
        (1047, "Straw Sandals", 2, "Restores 10 journey energy.", 10),
        (1048, "Travelling Cloak", 3, "Restores 30 journey energy.", 30),
        (1049, "Patient Donkey", 4, "Restores 100 journey energy. He knows the way.", 100),
    ],
    TRUCE: [
        (1005, "White Flag", 3, "Nobody may fight you for 8 hours.", 28800),
        (1050, "Imperial Safe-conduct", 4, "Nobody may fight you for 24 hours.", 86400),
    ],
}
