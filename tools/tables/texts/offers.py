"""Offers of the exchange shops: what is given, its price, and a condition."""

from awards import card, item

# Family shop, three pages: gain, contribution, family level.
FAMILY = {
    1: [(item(1041, 5), 50, 1), (item(1044, 5), 50, 1), (item(1004, 5), 120, 2), (item(1112, 5), 120, 2),
        (item(1201, 2), 100, 3), (item(1315, 1), 80, 3)],
    2: [(card(3001, 1), 600, 2), (card(3005, 1), 600, 2), (card(4012, 1), 2400, 5), (card(23001, 2), 500, 3),
        (card(33001, 3), 500, 3), (card(44001, 4), 2000, 6)],
    3: [(item(21011), 150, 1), (item(21021), 150, 1), (item(21013), 450, 4), (item(22011), 150, 1),
        (item(22013), 450, 4), (item(6201, 1), 1500, 7)],
}

# Arena shop: gain, arena tokens.
ARENA = [
    (item(1004, 10), 60), (item(1112, 10), 60), (item(1105), 120), (item(21114), 200), (item(22014), 200),
    (card(4007, 1), 900), (card(24002, 2), 700), (card(5003, 1), 4000),
]

# Selection hall: gain, tokens.
FOUR_STARS = [(card(one, 1), 10) for one in (4003, 4005, 4007, 4009, 4012, 4017)] + [
    (card(24001, 2), 8), (card(34001, 3), 8), (card(44001, 4), 8)]
FIVE_STARS = [(card(one, 1), 10) for one in (5001, 5002, 5003, 5004, 5005, 5006)] + [
    (card(25001, 2), 8), (card(35001, 3), 8), (card(45001, 4), 8)]

# Prince hunt: gain, honour, how often.
HUNT = [
    (item(4203, 5), 30, 10), (item(4213, 5), 30, 10), (item(4223, 5), 30, 10), (item(4304, 2), 60, 5),
    (item(4306, 1), 300, 1), (item(4401, 1), 200, 2), (item(4402, 1), 400, 1), (item(1004, 5), 80, 0),
]

# Family war, one page for each stronghold: gain, war value.
WAR = {
    1: [(item(1042, 2), 40), (item(1004, 10), 150), (card(4007, 1), 1200)],
    2: [(item(1045, 2), 40), (item(1112, 10), 150), (card(34003, 3), 1000)],
    3: [(item(1048, 2), 40), (item(6200, 2), 300), (card(45001, 4), 2500)],
}
