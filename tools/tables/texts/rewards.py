"""Rewards that are written out one by one; the ladders stand in subjects/rewards.py."""

from awards import card, item, join

FIRST_RECHARGE = ("A companion of five stars，100 Books of Good Counsel，200000 silver for new shoes",
                  join(card(5001, 1), item(3011, 5), "A_200000"))

# Seven days of signing in: what every guest gets, then what VIP 1, 4 and 7 get on top.
SIGN_IN = [
    [("A_5000", "Pocket money"), (item(1041, 1), "A bun for the way"), ("E_20", "Tea money"), (item(1004, 2), "A little dew")],
    [("B_500", "A fireside story"), (item(1044, 1), "Green tea"), (item(3001, 1), "Small advice"), ("E_50", "A golden shoe")],
    [(item(1201, 1), "A lesson"), ("A_20000", "Heavy purse"), (item(1112, 2), "Moon silver"), (item(6200, 1), "A token")],
    [(item(1025, 9), "Nine roses"), (item(1047, 1), "New sandals"), ("E_50", "A golden shoe"), (item(3002, 2), "Good counsel")],
    [("A_10000", "Pocket money"), (item(3009, 1), "A bag of trinkets"), (item(1045, 1), "Ginseng tea"), (item(6200, 1), "A token")],
    [("B_2000", "A long walk"), (item(1315, 1), "A kind word"), (item(1004, 5), "Lotus dew"), ("E_100", "Two golden shoes")],
    [(item(2022, 1), "The garden door"), ("A_50000", "Very heavy purse"), (item(6200, 2), "Two tokens"), (item(6201, 1), "The best token")],
]

# What the wheels and slots of an activity name with the letter d.
ACTIVITY_PRIZES = [
    (1, "Phone Credit", "n_phone", "Call your mother."),
    (2, "Painted Fan", "n_fan", "Sent to your door."),
    (3, "Moon Cakes", "n_mooncake", "Sent to your door, if the post does not get hungry."),
]

SHARES = [(1, "A_5000", "First word out"), (3, item(1041, 2), "Word of mouth"),
          (6, item(1004, 3), "Talk of the town"), (10, "E_100", "Town crier")]
