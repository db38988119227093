"""The ids of the card skills: line number and level."""

from effects import FLAT, in_words
from texts.skills import OF_EQUIPMENT, OF_ROLE_CARDS

HIGHEST_LEVEL = 5


def skill_id(line, level):
    return line * 10 + level


def gains(letters, target, level, flat_gain=60):
    """What a skill of that level does, as (letter, number) pairs and in words."""
    numbers = [(letter, (flat_gain if letter in FLAT else 20) * level) for letter in letters]
    words = " and ".join(in_words(*one) for one in numbers)
    return numbers, words.replace("+", "-") if target == 2 else words


def taught_by_books():
    """(skill id, level, line name, what it does) of every skill that a rebirth can give; each has its book."""
    for line, letters, target, name, _ in OF_ROLE_CARDS + OF_EQUIPMENT:
        for level in range(1, HIGHEST_LEVEL + 1):
            yield skill_id(line, level), level, name, gains(letters, target, level)[1]
