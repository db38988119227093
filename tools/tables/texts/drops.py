"""What a battle or an offer may give without saying it exactly.

Kinds: 1 any person, 2 jewel, 3 dress, 4 pet, 5 treasure, 6 to 11 a person of
that camp, 31 a treasure fragment.
"""

KIND_NAMES = {
    1: "Companion", 2: "Jewel", 3: "Dress", 4: "Pet", 5: "Treasure", 6: "Lady of the Inner Court", 7: "Scholar",
    8: "Guard", 9: "Friend of the Household", 10: "Player of the Lotus Stage", 11: "Traveller", 31: "Treasure Part",
}
STARS = {1: "One-star", 2: "Two-star", 3: "Three-star", 4: "Four-star", 5: "Five-star", 6: "Six-star"}

# Drops of the story: id, kind, stars.
STORY = [
    (9999, 1, 1),
    (21001, 1, 2), (21002, 9, 2), (21003, 6, 3), (21005, 7, 3), (21006, 8, 3), (21007, 10, 3), (21008, 11, 3),
    (21009, 6, 4), (21010, 7, 4), (21011, 8, 4), (21012, 9, 4), (21014, 10, 4), (21015, 11, 4), (21016, 1, 4),
    (21017, 6, 5), (21018, 7, 5), (21019, 8, 5),
    (21101, 2, 3), (21102, 2, 4), (21104, 3, 3), (21105, 3, 4), (21107, 4, 3), (21108, 4, 4), (21110, 2, 2),
    (21111, 3, 2), (21112, 3, 3), (21113, 4, 5), (21115, 2, 4), (21119, 2, 1), (21121, 3, 1), (21150, 4, 2),
    (21201, 31, 2), (21202, 31, 3), (21204, 31, 3), (21205, 31, 5), (21221, 31, 4),
]

# Drops of raids, travels and examiners: the first id of a row of five, one for each star from 2 to 6.
RAID, TRAVEL, EXAMINER = 23001, 24001, 25001
