"""Chat bubbles and official emoji with what unlocks them ("A_n" a palace rank, "B_n" a VIP level)."""

# Id, sex (0 female, 1 male, 2 both), condition.
BUBBLES = [(1001, 1, ""), (1002, 0, ""), (1003, 2, "A_3"), (1004, 2, "A_8"), (1005, 2, "A_14"),
           (1006, 2, "B_1"), (1007, 2, "B_5"), (1008, 2, "B_10")]

# Name as it stands in one-line previews, and the rank needed (0 none).
EMOJI = [("[Bow]", 0), ("[Tea]", 0), ("[Giggle]", 0), ("[Fan]", 0), ("[Pout]", 1), ("[Applause]", 2), ("[Faint]", 3),
         ("[Goose]", 4), ("[Dumpling]", 5), ("[Silence!]", 7), ("[Approved]", 9), ("[Denied]", 9), ("[Off to Bed]", 11),
         ("[Your Head!]", 13), ("[Imperial Yawn]", 16), ("[Ten Thousand Years]", 19)]
