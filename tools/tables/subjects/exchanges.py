"""exchange: the offers of the family, arena, fragment, selection, hunt and war shops."""

import awards
from drops import TREASURE_FRAGMENT, name_of, of_fragments
from item_ids import FIVE_STAR_TOKEN, FOUR_STAR_TOKEN, HUNT_HONOUR
from links import Awards
from texts import offers
from things import Thing, of_award

KEYS = {"exchange": ("id",)}
LINKS = [Awards("exchange.material"), Awards("exchange.output")]

FAMILY, ARENA, FRAGMENTS, FOUR_STARS, FIVE_STARS, HUNT, WAR = 1, 3, 4, 5, 6, 7, 8
FRAGMENTS_BY_STARS = {2: 10, 3: 20, 4: 40, 5: 80, 6: 120}


def tables():
    return {"exchange": [*family(), *arena(), *fragments(), *selection(), *hunt(), *war()]}


def offer(shop, number, gain, price, page=0, limit="", thing: Thing = None):
    thing = thing or of_award(gain)
    count = int(gain.split("_")[-1])
    return {
        "id": 1000 * shop + 100 * page + number, "type": shop, "nstype": page, "material": price, "output": gain,
        "name": thing.name if count == 1 else f"{thing.name} x{count}", "desc": thing.description,
        "icon": thing.icon, "quality": thing.stars,
        "order": number, "limit": limit,
    }


def family():
    for page, shelf in offers.FAMILY.items():
        for number, (gain, contribution, level) in enumerate(shelf, 1):
            yield offer(FAMILY, number, gain, f"K_{contribution}", page, f"Family level {level}")


def arena():
    for number, (gain, tokens) in enumerate(offers.ARENA, 1):
        yield offer(ARENA, number, gain, f"M_{tokens}")


def fragments():
    for number, (fragment_id, drop_id, kind, stars) in enumerate(of_fragments(), 1):
        count = 1 if kind == TREASURE_FRAGMENT else FRAGMENTS_BY_STARS[stars]
        fragment = of_award(awards.item(fragment_id))
        name = name_of(kind, stars)
        gain = Thing(name, fragment.icon, stars, f"{count} of them bring back a {name.lower()}." if count > 1
                     else "One of the parts from which a treasure is composed.")
        yield offer(FRAGMENTS, number, f"Y_{drop_id}_1", awards.item(fragment_id, count), thing=gain)


def selection():
    for shop, shelf, token in ((FOUR_STARS, offers.FOUR_STARS, FOUR_STAR_TOKEN),
                               (FIVE_STARS, offers.FIVE_STARS, FIVE_STAR_TOKEN)):
        for number, (gain, count) in enumerate(shelf, 1):
            yield offer(shop, number, gain, awards.item(token, count))


def hunt():
    for number, (gain, honour, times) in enumerate(offers.HUNT, 1):
        yield offer(HUNT, number, gain, awards.item(HUNT_HONOUR, honour), limit=f"A{times}" if times else "")


def war():
    for page, shelf in offers.WAR.items():
        for number, (gain, price) in enumerate(shelf, 1):
            yield offer(WAR, number, gain, f"e_{price}", page)
