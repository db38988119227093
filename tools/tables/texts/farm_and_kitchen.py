"""What grows, what is cooked and what helps: id, name, stars, description."""

# Seed id, crop id, crop, stars. A seed carries the name of what grows from it.
GREENS = [
    (7101, 7001, "Pak Choi", 1), (7102, 7002, "Radish", 1), (7103, 7003, "Spring Onion", 2),
    (7104, 7004, "Aubergine", 2), (7105, 7005, "Winter Melon", 3), (7106, 7006, "Ginseng Root", 4),
]
FLOWERS = [
    (7201, 7007, "Marigold", 1), (7202, 7008, "Jasmine", 2), (7203, 7009, "Osmanthus", 2),
    (7204, 7010, "Rose", 3), (7205, 7011, "Lotus", 3), (7206, 7012, "Snow Orchid", 4),
]
FRUIT = [
    (7301, 7013, "Jujube", 1), (7302, 7014, "Plum", 2), (7303, 7015, "Mandarin", 2),
    (7304, 7016, "Lychee", 3), (7305, 7017, "Peach", 3), (7306, 7018, "Peach of Long Life", 5),
]
MONEY = [
    (9100, 7020, "Copper Coins", 2), (9101, 7021, "Silver Coins", 3), (9102, 7022, "Gold Coins", 4),
]

# The number is the time in seconds that a fertiliser saves.
FERTILISERS = [
    (7401, "Leaf Mould", 1, "Saves the plant 15 minutes.", 900),
    (7402, "Fish Meal", 2, "Saves the plant 1 hour. Keep the cat away.", 3600),
    (7403, "Gardener's Mix", 3, "Saves the plant 3 hours. He will not say what is in it.", 10800),
    (7404, "Dragon Manure", 4, "Saves the plant 8 hours. Rare, for good reasons.", 28800),
    (7501, "Box of Beetles", 2, "Saves the plant 30 minutes. They eat only its guests.", 1800),
    (7502, "Scarecrow in Brocade", 3, "Saves the plant 5 hours. The birds bow and fly on.", 18000),
]

PANTRY = [
    (7601, "Rice", 1, "Where every good supper starts."),
    (7602, "Flour", 1, "For buns, noodles and accidents."),
    (7603, "Pond Carp", 2, "Caught this morning. Still surprised."),
    (7604, "Free Eggs", 2, "The gate geese do not know yet."),
    (7605, "Mountain Honey", 3, "The bees asked to stay unnamed."),
]

# What cooking makes: id, name, stars, description, cooking minutes, what goes in, what must come first.
# The last part: ("",) always open, ("level", cook level), ("dish", dish id, times).
RECOVER_DISHES = [
    (7701, "Plain Congee", 1, "Gives back 5 strength.", 5, [(7601, 2)], ("",)),
    (7702, "Radish Soup", 1, "Gives back 10 strength.", 10, [(7002, 2), (7601, 1)], ("",)),
    (7703, "Spring Onion Pancake", 2, "Gives back 15 strength.", 20, [(7003, 2), (7602, 2)], ("level", 2)),
    (7704, "Carp with Mandarin", 3, "Gives back 30 strength.", 45, [(7603, 1), (7015, 2), (7003, 1)], ("level", 4)),
    (7705, "Winter Melon Pot", 3, "Gives back 40 strength.", 60, [(7005, 2), (7604, 2), (7601, 2)], ("dish", 7702, 10)),
    (7706, "Ginseng Chicken", 4, "Gives back 80 strength.", 120, [(7006, 1), (7604, 3), (7601, 3), (7605, 1)], ("dish", 7705, 20)),
]
INCREASE_DISHES = [
    (7801, "Jujube Cake", 1, "Attack +2% for an hour.", 10, [(7013, 2), (7602, 1)], ("",)),
    (7802, "Jasmine Rice", 2, "Defence +2% for an hour.", 15, [(7008, 2), (7601, 2)], ("",)),
    (7803, "Osmanthus Jelly", 2, "Silver won +5% for an hour.", 30, [(7009, 3), (7605, 1)], ("level", 3)),
    (7804, "Lychee Dumplings", 3, "Attack +5% for an hour.", 45, [(7016, 2), (7602, 2), (7604, 1)], ("level", 5)),
    (7805, "Rose Pastry", 3, "Defence +5% for an hour.", 60, [(7010, 3), (7602, 2), (7605, 1)], ("dish", 7801, 10)),
    (7806, "Banquet of Long Life", 5, "Attack and defence +8% for an hour.", 180,
     [(7018, 1), (7012, 1), (7605, 2), (7603, 2)], ("dish", 7804, 20)),
]

# Secret records of the farm: id, kind (1 planting, 2 neighbours, 3 curiosities), target, name, what unlocks with it, picture, description.
SECRETS = [
    (101, 1, 10, "First Harvest", "a nod from the gardener", 7001, "Harvest 10 pak choi."),
    (102, 1, 30, "Radish Friend", "a nod from the gardener", 7002, "Harvest 30 radishes."),
    (103, 1, 50, "Onion Tears", "a handkerchief", 7003, "Harvest 50 spring onions."),
    (104, 1, 100, "Root Whisperer", "Ginseng Root Seeds", 7006, "Harvest 100 vegetables of any kind."),
    (105, 1, 30, "Golden Border", "a nod from the gardener", 7007, "Harvest 30 marigolds."),
    (106, 1, 50, "Evening Scent", "a nod from the gardener", 7008, "Harvest 50 jasmines."),
    (108, 1, 100, "Flower Reader", "Snow Orchid Seeds", 7012, "Harvest 100 flowers of any kind."),
    (109, 1, 30, "Sweet Basket", "a nod from the gardener", 7013, "Harvest 30 jujubes."),
    (112, 1, 100, "Orchard Keeper", "Peach of Long Life Seeds", 7018, "Harvest 100 fruits of any kind."),
    (201, 2, 10, "Good Neighbour", "a wave over the fence", 7501, "Help 10 times on a friend's farm."),
    (202, 2, 50, "Friend of All Beetles", "a wave over the fence", 7501, "Help 50 times on a friend's farm."),
    (203, 2, 100, "Trusted with the Key", "Dragon Manure", 7404, "Help 100 times on a friend's farm."),
    (204, 2, 20, "Light Fingers", "a raised eyebrow", 7014, "Help yourself 20 times on a friend's farm."),
    (301, 3, 1, "It Does Grow on Trees", "a golden leaf", 7020, "Shake a money tree."),
    (302, 3, 12, "Not a Free Corner", "a new gate", 7502, "Open all 12 plots."),
    (303, 3, 3, "Black Earth", "a better spade", 7401, "Improve 3 plots to the best earth."),
]

COOKS = ["Pot Washer", "Onion Cutter", "Kitchen Helper", "Second Cook", "Soup Cook", "First Cook",
         "Master of the Wok", "Master of the Table", "Cook of the Inner Court", "Cook of Heaven's Kitchen"]

# Goods of the keeper: item, trade limit, kind (1 he sells, 2 he buys, 3 both).
TRADE = [
    (7001, 99, 3), (7002, 99, 3), (7008, 60, 3), (7010, 60, 3), (7014, 60, 3), (7016, 40, 3),
    (7006, 10, 2), (7012, 10, 2), (7018, 5, 2), (1004, 10, 1), (1112, 10, 1), (6200, 1, 1),
    (7007, 99, 3), (7004, 60, 3), (7011, 40, 3), (7017, 40, 3), (7020, 10, 2), (7021, 10, 2), (7022, 10, 2),
]
