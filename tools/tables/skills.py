"""The ids of the card skills: line number and level."""

from texts.skills import OF_EQUIPMENT, OF_ROLE_CARDS

HIGHEST_LEVEL = 5


def skill_id(line, level):
    return line * 10 + level


def taught_by_books():
    """(skill id, level, line name) of every skill that a rebirth can give; each has its book."""
    for line, _, _, name, _ in OF_ROLE_CARDS + OF_EQUIPMENT:
        for level in range(1, HIGHEST_LEVEL + 1):
            yield skill_id(line, level), level, name
