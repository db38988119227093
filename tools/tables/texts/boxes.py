"""Boxes and packs: id, name, stars, description."""

# The three doors of the selection hall; the cards that they may add are counted before the purchase.
DRAWS = [
    (2022, "Selection at the Garden Door", 3, "One new companion of two to four stars."),
    (2015, "Selection at the Silver Door", 4, "One new companion of three to five stars."),
    (2023, "Selection at the Golden Door", 5, "One new companion of four to six stars."),
]

# What strengthens cards, with the number of cards inside.
STRENGTHENING = [
    (3001, "Basket of Small Advice", 2, "5 Books of Small Advice for your companions.", 5),
    (3002, "Chest of Good Counsel", 3, "5 Books of Good Counsel for your companions.", 5),
    (3011, "Library Cart", 4, "20 Books of Good Counsel for your companions.", 20),
    (3009, "Bag of Copper Trinkets", 2, "5 trinkets to melt into your jewels, dresses and pets.", 5),
    (3010, "Bag of Silver Trinkets", 3, "5 silver trinkets to melt into your jewels, dresses and pets.", 5),
    (3012, "Trunk of Old Finery", 4, "20 fine old pieces to melt into your jewels, dresses and pets.", 20),
]

SURPRISES = [
    (3101, "Lacquer Box", 2, "Silver, or something that somebody forgot in it."),
    (3102, "Scholar's Box", 3, "One skill book of level 1 to 3."),
    (3103, "Tailor's Box", 3, "Threads and needles for your costumes."),
    (3104, "Gardener's Box", 3, "A handful of seeds and a good word."),
    (3105, "Envoy's Box", 4, "From far away, and still a little sandy."),
    (3106, "Box with Nine Locks", 5, "The ninth lock is for show."),
]

# The player chooses one of the things inside: reward group, contents as (kind of card or 0 for an item, id).
CHOICES = [
    (6401, "Visitor's Choice", 4, "Choose one of the six companions inside.", 1,
     [(1, 4003), (1, 4005), (1, 4007), (1, 4009), (1, 4012), (1, 4017)]),
    (6402, "Jeweller's Choice", 5, "Choose one of the pieces inside.", 2,
     [(2, 25001), (2, 25002), (2, 25003), (3, 35001), (3, 35002), (3, 35003)]),
    (6403, "Great Choice", 6, "Choose one of the wonders inside.", 3,
     [(1, 6001), (1, 6003), (1, 6005), (4, 46001), (5, 56001), (0, 6201)]),
]

LOGIN_DAYS = [
    (9000, "First Day: Welcome Tea", 3, "20000 silver and 2 Steamed Buns."),
    (9001, "Second Day: New Shoes", 3, "10 Books of Small Advice."),
    (9002, "Third Day: A Key of Your Own", 4, "One Selection at the Garden Door."),
    (9003, "Fourth Day: Seat by the Window", 4, "100 yuanbao and 3 Green Teas."),
    (9004, "Fifth Day: First Poem", 4, "3 skill books."),
    (9005, "Sixth Day: Best Coat", 4, "A dress of four stars."),
    (9006, "Seventh Day: Friend of the House", 5, "A companion of five stars."),
]

VIP_PACK = "Pack of the {rank} Lantern"
VIP_PACK_DESCRIPTION = "From VIP {level}: silver, books and selections far above their price."
VIP_RANKS = ["Paper", "Bamboo", "Copper", "Bronze", "Silver", "Amber", "Jade", "Pearl", "Coral",
             "Gold", "Sapphire", "Ruby", "Phoenix", "Dragon", "Moon", "Sun"]
