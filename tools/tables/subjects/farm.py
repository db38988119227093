"""The mansion's farm: plots, earth, seeds, secret records, and the goods of the trade market."""

from awards import item
from links import Awards, Link, part
from texts.farm_and_kitchen import FLOWERS, FRUIT, GREENS, MONEY, SECRETS, TRADE

KEYS = {"mansion_field": ("a",), "mansion_fieldv": ("a", "b"), "mansion_seed": ("a",), "mansion_secret": ("a",),
        "mansionMall": ("id",)}
LINKS = [
    Link("mansion_seed.a", "item_define.id"),
    Link("mansion_seed.d", "item_define.id", part(1)),
    Awards("mansion_field.c"), Awards("mansion_fieldv.c"), Awards("mansionMall.reward"),
]
NEEDED = {"mansion_field.a": range(1, 13), "mansion_seed.a": [9100, 9101, 9102]}

RED_EARTH, BLACK_EARTH, GOLDEN_EARTH = 1, 2, 3
EARTH_LEVELS = 5
# What opens a plot: a role level (A) or a VIP level (B).
PLOTS = ["A1", "A1", "A5", "A10", "A15", "A20", "A30", "A40", "A50", "A60", "B3", "B6"]
GROWTH = {1: 600, 2: 3600, 3: 14400, 4: 28800, 5: 43200}
# Plants of these stars like an earth of their own and bear more on it.
FAVOURITE_EARTH = {3: RED_EARTH, 4: BLACK_EARTH, 5: GOLDEN_EARTH}


def tables():
    plants = [(seed, crop, stars, 12 - 2 * stars) for seed, crop, _, stars in GREENS + FLOWERS + FRUIT]
    plants += [(seed, crop, stars, 1) for seed, crop, _, stars in MONEY]
    return {
        "mansion_field": [plot(number, opens) for number, opens in enumerate(PLOTS, 1)],
        "mansion_fieldv": [earth(kind, level) for kind in (RED_EARTH, BLACK_EARTH, GOLDEN_EARTH)
                           for level in range(1, EARTH_LEVELS + 1)],
        "mansion_seed": [seed(*plant) for plant in plants],
        "mansion_secret": [secret(*one) for one in SECRETS],
        "mansionMall": [{"id": number, "reward": item(goods), "num": limit, "type": kind}
                        for number, (goods, limit, kind) in enumerate(TRADE, 1)],
    }


def plot(number, opens):
    price = "" if number <= 2 else f"A_{2000 * number * number}" if number <= 8 else f"E_{50 * (number - 8)}"
    return {"a": number, "b": (number - 1) // 4 + 1, "c": price, "d": opens}


def earth(kind, level):
    return {"a": kind, "b": level, "c": f"E_{30 * level}" if kind == GOLDEN_EARTH else f"A_{5000 * kind * level}"}


def seed(seed_id, crop_id, stars, count):
    """The last part of the yield is its percentage on the favourite earth."""
    favourite = FAVOURITE_EARTH.get(stars, 0)
    return {"a": seed_id, "b": favourite, "c": GROWTH[stars], "d": f"{crop_id}_{count}_{120 if favourite else 100}"}


def secret(number, kind, target, name, unlocks, picture, description):
    return {"a": number, "b": kind, "c": str(target), "d": name, "e": unlocks, "g": f"p_{picture}", "h": f"p_{picture}",
            "i": description}
