"""The items that other tables name, so that no number stands in two places."""

ROLE_MATERIAL = 1004
LETTERS_OF_RECOMMENDATION = {3: 1120, 4: 1121, 5: 1122}  # by the stars of the card that they stand in for

RED_ROSE = 1025
SKY_FULL_OF_PETALS = 1098
COSTUME_THREAD = 1801
COSTUME_WASH, COSTUME_NEEDLE, COSTUME_CHARM, COSTUME_GOLDEN_NEEDLE = 1811, 1812, 1813, 1814

FOUR_STAR_TOKEN, FIVE_STAR_TOKEN = 6200, 6201
HUNT_HONOUR = 6159


def vip_pack(level):
    """The pack of a VIP level; 0 is for players who have none yet."""
    if level == 0:
        return 1312
    return 1299 + level if level <= 12 else 1304 + level


def skill_book(skill_id):
    return 20000 + skill_id
