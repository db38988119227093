"""Family levels, and the buffs that the family's buildings give at each of them."""

from texts.families import BUILDINGS

HIGHEST_LEVEL = 10


def building_buff_id(building, level):
    return 100 * building + level


def building_buffs():
    """(buff id, building id, family level, letter, percentage)"""
    for building, _, _, letter, *_ in BUILDINGS:
        for level in range(1, HIGHEST_LEVEL + 1):
            yield building_buff_id(building, level), building, level, letter, 2 + level
