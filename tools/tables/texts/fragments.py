"""Fragments of cards: id, name, stars of the card, kind of the card (1 any person, 6 to 11 a camp, 2 jewel, 3 dress, 4 pet)."""

FRAGMENTS = [
    (6001, "Torn Portrait", 4, 1),
    (6002, "Portrait of the Inner Court", 4, 6),
    (6003, "Portrait of the Scholars' Hall", 4, 7),
    (6004, "Portrait of the Gate Guard", 4, 8),
    (6005, "Portrait of the Household", 4, 9),
    (6006, "Portrait of the Lotus Stage", 4, 10),
    (6007, "Portrait of the Far Roads", 4, 11),
    (6008, "Gilded Portrait", 5, 1),
    (6011, "Jewel Splinter", 4, 2),
    (6012, "Bright Jewel Splinter", 5, 2),
    (6021, "Scrap of Brocade", 4, 3),
    (6022, "Scrap of Cloud Silk", 5, 3),
    (6031, "Paw Print", 4, 4),
    (6032, "Golden Feather", 5, 4),
]
