"""The ids of the drops and what they are."""

from equipment import treasures
from rebirth import stars_of
from texts.drops import EXAMINER, KIND_NAMES, RAID, STARS, STORY, TRAVEL
from texts.fragments import FRAGMENTS

TREASURE_FRAGMENT = 31
FIRST_OF_FRAGMENTS = 22001
KINDS_BY_PLACE = {RAID: 2, TRAVEL: 4, EXAMINER: 1}


def drop_id(place, stars):
    return place + stars - 2


def of_places():
    """Raids give jewels, travels pets, examiners people; each for two to six stars."""
    for place, kind in KINDS_BY_PLACE.items():
        yield from ((drop_id(place, stars), kind, stars) for stars in range(2, 7))


def of_fragments():
    """What a full set of fragments brings back: (fragment's item id, drop id, kind, stars)."""
    wanted = [(fragment_id, kind, stars) for fragment_id, _, stars, kind in FRAGMENTS]
    wanted += [(fragment_id, TREASURE_FRAGMENT, stars_of(treasure.card_id))
               for treasure in treasures() for fragment_id in treasure.fragments]
    kinds = sorted({one[1:] for one in wanted})
    for fragment_id, *kind in wanted:
        yield fragment_id, FIRST_OF_FRAGMENTS + kinds.index(tuple(kind)), *kind


def all_drops():
    """(drop id, kind, stars), each once, in the order of the ids."""
    return sorted({*STORY, *of_places(), *(one[1:] for one in of_fragments())})


def name_of(kind, stars):
    return f"{STARS[stars]} {KIND_NAMES[kind]}"
