"""The equipment cards as they are before any rebirth: their kinds, ids and fragments."""

from typing import NamedTuple

from texts.equipment_cards import DRESSES, JEWELS, PETS, TREASURES

ROLE, JEWEL, DRESS, PET, TREASURE = 1, 2, 3, 4, 5
FIRST_FRAGMENT = 6301


class Equipment(NamedTuple):
    card_type: int
    card_id: int
    letter: str
    name: str
    description: str
    owners: list
    fragments: dict  # item id to name; treasures alone have them


def all_equipment():
    next_fragment = FIRST_FRAGMENT
    for card_type, rows in ((JEWEL, JEWELS), (DRESS, DRESSES), (PET, PETS), (TREASURE, TREASURES)):
        for number, letter, name, description, owners, *pieces in rows:
            fragments = dict(enumerate(pieces[0] if pieces else [], next_fragment))
            next_fragment += len(fragments)
            yield Equipment(card_type, card_type * 10000 + number, letter, name, description, owners, fragments)


def treasures():
    return [one for one in all_equipment() if one.card_type == TREASURE]
