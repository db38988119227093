"""Flowers: id, name, stars, description, and what the palace sees when they are given."""

FOR_PLAYERS = [
    (1025, "Red Rose", 1, "One rose, one point of charm."),
    (1026, "White Lily", 2, "Says sorry without a word. 2 charm."),
    (1027, "Morning Glory", 2, "Only opens for early friends. 3 charm."),
    (1028, "Peony", 3, "The queen of the garden. 10 charm."),
    (1029, "Lotus", 3, "Rises clean out of any trouble. 15 charm."),
    (1030, "Potted Orchid", 4, "Comes with instructions and a little worry. 40 charm."),
    (1031, "Basket of Camellias", 4, "As many as two arms can hold. 66 charm."),
    (1032, "Bunch of 99 Roses", 5, "The hundredth is the one who gets them. 99 charm."),
    (1033, "Cherry Tree in Bloom", 5, "It took six gardeners to carry it. 520 charm."),
    (1034, "Rain of Plum Blossom", 6, "The whole palace stops to look up. 999 charm."),
]

# The last entry is the liking.
FOR_CHARACTERS = [
    (1051, "Field Daisies", 1, "Picked on the way. 1 liking.", 1),
    (1052, "Sprig of Jasmine", 2, "For a teacup or a sleeve. 5 liking.", 5),
    (1053, "Golden Aster", 3, "For those who like autumn best. 10 liking.", 10),
    (1054, "Bonsai Pine", 4, "A hundred years old and one hand high. 30 liking.", 30),
    (1055, "Golden Narcissus", 5, "Smells of New Year. 100 liking.", 100),
]

# File, place on the stage; the last entry is the time in seconds.
SMALL_SHOW = "petals.plist#320_960,t#5"
GREAT_SHOW = "petals.plist#320_960,bouquet.swf#320_480,t#14"
