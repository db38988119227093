"""dic_cloth: the player's costumes; dic_fashion: their upgrade levels; dic_cloth_skill: washing and raising their skills."""

from awards import item
from effects import code
from item_ids import COSTUME_CHARM, COSTUME_GOLDEN_NEEDLE, COSTUME_NEEDLE, COSTUME_THREAD, COSTUME_WASH
from links import Awards, Link
from skills import HIGHEST_LEVEL
from texts.costumes import COSTUMES

KEYS = {"dic_cloth": ("a",), "dic_fashion": ("nfashionlv",), "dic_cloth_skill": ("nquenchinglv",)}
LINKS = [
    Link("dic_cloth.a", "item_define.id"),
    Link("dic_cloth.a", "mall_item_define.id"),
    Awards("dic_fashion.sintensifyneed"),
    Awards("dic_cloth_skill.sresetneed"), Awards("dic_cloth_skill.squenchingneed"),
    Awards("dic_cloth_skill.sleastneed"), Awards("dic_cloth_skill.sabsoluteneed"),
]
NEEDED = {"dic_cloth.a": [1400, 1401, 1431], "dic_fashion.nfashionlv": range(0, 51)}

# Without a row beyond it the last level costs nothing more.
LAST_ROW = 50


def tables():
    return {
        "dic_cloth": [costume(*one) for one in COSTUMES],
        "dic_fashion": [upgrade(level) for level in range(LAST_ROW + 1)],
        "dic_cloth_skill": [skill_level(level) for level in range(1, HIGHEST_LEVEL + 1)],
    }


def costume(costume_id, sex, level, suit, stars, name, description, price):
    offers = [(7, price // 3), (30, price), (90, price * 5 // 2)] if price else []
    return {
        "a": costume_id, "b": name, "c": str(costume_id),
        "e": f"{code('A', 40 * stars * stars)},{code('B', 30 * stars * stars)}",
        "f": description, "g": sex, "h": level,
        "i": ",".join(f"{days}#{full}#{full * 4 // 5}" for days, full in offers), "nsuit": suit,
    }


def upgrade(level):
    return {"nfashionlv": level, "sproperty": f"{code('A', 15 * level)},{code('B', 12 * level)}",
            "sintensifyneed": item(COSTUME_THREAD, max(1, level)), "nmaxsucceed": 10 + 2 * level}


def skill_level(level):
    """Chances in tenths of a percent."""
    return {
        "nquenchinglv": level,
        "sresetneed": item(COSTUME_WASH, level), "nresetskill": 1000 - 100 * (level - 1),
        "squenchingneed": item(COSTUME_NEEDLE, 2 * level), "nlvup": 1000 - 180 * (level - 1),
        "sleastneed": item(COSTUME_CHARM, level), "natleast": 20,
        "sabsoluteneed": item(COSTUME_GOLDEN_NEEDLE, level),
    }
