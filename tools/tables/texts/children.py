"""What princes and princesses need, wear and learn. Goods: id, name, stars, description, points."""

FEEDING = [
    (4201, "Rice Milk", 1, "Fullness +20. Mostly ends up inside.", 20),
    (4202, "Egg Custard", 2, "Fullness +50.", 50),
    (4203, "Dragon Beard Candy", 3, "Fullness +100 and sticky sleeves.", 100),
]
WASHING = [
    (4211, "Wash Bowl", 1, "Cleanliness +20, with singing.", 20),
    (4212, "Camellia Soap", 2, "Cleanliness +50.", 50),
    (4213, "Hot Spring Visit", 3, "Cleanliness +100. Getting out takes longer.", 100),
]
CURING = [
    (4221, "Ginger Drops", 1, "Health +20.", 20),
    (4222, "Herbal Syrup", 2, "Health +50. Hold the nose.", 50),
    (4223, "Physician's Visit", 3, "Health +100 and a story about frogs.", 100),
]
GIFTS = [
    (4301, "Paper Windmill", 1, "Good feeling +10. Needs only a little wind.", 10),
    (4302, "Wooden Sword", 2, "Good feeling +30. The vases have been moved.", 30),
    (4303, "Singing Cricket", 2, "Good feeling +40 and no sleep.", 40),
    (4304, "Silk Kite", 3, "Good feeling +100.", 100),
    (4305, "Little Drum", 3, "Good feeling +150. The neighbours send their thanks.", 150),
    (4306, "Pony Named Thunder", 5, "Good feeling +500. He is afraid of thunder.", 500),
]

# A box with an attire for one child: the attire, and for how many days.
ATTIRE_BOXES = [
    (4401, "Box with a Tiger Hat", 3, "A hat with ears, for 30 days.", 101, 30),
    (4402, "Box with a Festival Coat", 4, "Red, gold and very proud, for 30 days.", 203, 30),
]

# Attires by place worn (1 hat, 2 coat, 3 belt, 4 shoes, 5 hand, 6 neck, 7 cape, 8 friend):
# the one for girls, the one for boys, stars, effects (A and B attack, C and D defence).
ATTIRES = {
    1: [("Tiger Hat", "Tiger Hat", 2, "A"), ("Flower Crown", "Scholar's Cap", 3, "AC"), ("Little Phoenix Crown", "Little Dragon Crown", 5, "ACD")],
    2: [("Padded Jacket", "Padded Jacket", 1, "C"), ("Apricot Dress", "Pine Green Robe", 3, "AC"), ("Festival Coat", "Festival Coat", 4, "CD")],
    3: [("Ribbon Sash", "Rope Belt", 1, "C"), ("Silver Sash", "Silver Buckle", 3, "BD")],
    4: [("Rabbit Slippers", "Tiger Slippers", 2, "A"), ("Rain Boots", "Rain Boots", 2, "C"), ("Cloud Shoes", "Cloud Boots", 4, "AB")],
    5: [("Paper Windmill", "Wooden Sword", 2, "A"), ("Silk Fan", "Little Bow", 4, "AB")],
    6: [("Lucky Lock", "Lucky Lock", 3, "CD"), ("Pearl Necklace", "Jade Pendant", 4, "BD")],
    7: [("Red Cape", "Blue Cape", 3, "AC"), ("Cape of Little Stars", "Cape of Little Suns", 5, "ABCD")],
    8: [("White Rabbit", "Brown Puppy", 3, "AC"), ("Baby Panda", "Baby Panda", 6, "ABCD")],
}

# Courses by study room (1 to 3): name, picture, what a lesson trains, what it costs.
# Trains: I martial arts, J riding, K archery, L martial skill, M warcraft, N chess, O zither, P calligraphy, Q painting.
# Costs: A fullness, B cleanliness, C health.
COURSES = [
    (1, "Wooden Sword Drill", "sword", "I", "AB"), (1, "Pony Hour", "pony", "J", "AB"), (1, "Straw Targets", "archery", "K", "A"),
    (2, "Wrestling in the Hay", "wrestling", "LI", "ABC"), (2, "Tin Soldiers", "soldiers", "M", "A"), (2, "Chess with the Tutor", "chess", "N", "C"),
    (3, "First Strings", "zither", "O", "C"), (3, "A Hundred Brush Strokes", "brush", "P", "B"), (3, "Painting the Goose", "painting", "Q", "B"),
]
