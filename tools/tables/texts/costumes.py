"""Costumes of the player: id, sex (0 female, 1 male, 2 both), role level, suit, stars, name, description, yuanbao for 30 days (0: not sold).

Costumes of one suit replace each other in the wardrobe.
"""

COSTUMES = [
    (1400, 1, 1, 1400, 1, "Plain Blue Robe", "What everyone wears on the first day.", 0),
    (1401, 0, 1, 1401, 1, "Plain Peach Dress", "What everyone wears on the first day.", 0),
    (1402, 0, 5, 1402, 2, "Dress of the Spring Fair", "Smells faintly of sugared plums.", 60),
    (1403, 1, 5, 1402, 2, "Coat of the Spring Fair", "Three pockets full of sugared plums.", 60),
    (1404, 0, 10, 1404, 3, "Rain Song Dress", "Looks best with one wet sleeve.", 120),
    (1405, 1, 10, 1404, 3, "Rain Song Robe", "The umbrella is part of it.", 120),
    (1406, 0, 20, 1406, 3, "Archery Jacket", "For ladies who do not wait for the bow to be carried.", 180),
    (1407, 1, 20, 1406, 3, "Hunting Jacket", "Has never met a hare. Hopes to.", 180),
    (1408, 0, 30, 1408, 4, "Gown of Nine Lotuses", "Nine on the train, one in the hair.", 300),
    (1409, 1, 30, 1408, 4, "Robe of Nine Lotuses", "Made to stand beside the gown.", 300),
    (1410, 2, 40, 1410, 4, "Snow Fox Cloak", "The fox has seen it and approves.", 360),
    (1411, 0, 50, 1411, 5, "Phoenix Court Dress", "Takes two maids and one deep breath.", 600),
    (1412, 1, 50, 1411, 5, "Dragon Court Robe", "Four claws. The fifth is not for sale.", 600),
    (1431, 2, 60, 1431, 5, "Hunter of the Northern Woods", "Worn by those who follow the princes to the hunt.", 680),
]

UPGRADE = [(1801, "Cloud Thread", 3, "Makes a costume one level finer.")]
SKILL_WASH = [
    (1811, "Lotus Soap", 3, "Washes the old skill out of a costume."),
    (1812, "Silver Needle", 3, "Raises the skill of a costume."),
    (1813, "Thimble of Patience", 4, "Helps the needle not to slip."),
    (1814, "Golden Needle", 5, "Never slips: the skill rises for certain."),
]
