"""What officials may do to each other: id, group (1 favours, 2 mischief), lowest rank, name, effect, description, uses ("B" waits when they are spent), price of buying them back, price of forcing.

A power's id may not be found inside the id of a power that comes before it on
the ladder, because ranks list their powers in one text that is searched.
"""

POWERS = [
    (1, 1, 1, "Commend", "A kind word in the records", "You praise somebody before the whole court. It costs nothing.", "A_5", 20, 50),
    (2, 2, 2, "Summon at Dawn", "An early morning", "Somebody must appear at the first drum, washed and cheerful.", "A_3", 20, 50),
    (3, 1, 4, "Send the Physician", "Defence +", "A visit, a pulse, a bitter cup: the guest feels stronger.", "A_3", 30, 60),
    (4, 2, 6, "Extra Copywork", "Attack -", "A hundred pages by tomorrow. The wrist will remember.", "A_3", 30, 60),
    (5, 1, 8, "Open the Granary", "Silver won +", "Somebody's purse fills a little faster.", "B_2", 40, 80),
    (6, 2, 10, "Close the Side Gate", "Silver won -", "Everything has to go the long way round.", "B_2", 40, 80),
    (7, 1, 11, "Lend the Library Key", "Experience won +", "One night alone with all the books.", "B_2", 50, 100),
    (8, 2, 12, "Change of the Guard", "Defence -", "The new guards do not know anyone yet.", "B_2", 50, 100),
    (13, 1, 13, "Confer a Title", "A title of two words", "You choose the words, and the whole palace will use them.", "B_1", 100, 200),
    (14, 1, 14, "Hold a Banquet", "Gifts for all guests", "The longest table in the palace, and every chair taken.", "B_1", 0, 0),
]
CONFERMENT, BANQUET = 13, 14
CANNOT_BE_BOUGHT_BACK = {BANQUET}
WITHOUT_SUFFIX = {1, 2, CONFERMENT, BANQUET}

# What a banquet costs by its grade: the smallest is paid in silver (A), the others in yuanbao (E).
BANQUETS = {1: "A_50000", 2: "E_300", 3: "E_800"}
