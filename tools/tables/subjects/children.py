"""Princes and princesses: their levels, attires, courses and hunt."""

from effects import code
from links import Link
from monsters import HUNT, HUNT_STAGES
from texts.children import ATTIRES, COURSES

KEYS = {"TzarevichLvExp": ("nlv",), "tzarevichFashion": ("ncid", "ngender"), "TzarevichCourse": ("ncid", "nlv"),
        "TzarevichCopyMap": ("nlid",)}
LINKS = [Link("TzarevichCopyMap.nmid", "monster.mid")]

HIGHEST_LEVEL = 60
COURSE_LEVELS = 10
GIRL, BOY = 0, 1
STAGES_ON_A_MAP = 10
MAPS = (6, 7, 8, 9, 10)  # the others belong to journeys, whose roads run elsewhere


def tables():
    return {
        "TzarevichLvExp": [level_row(level) for level in range(1, HIGHEST_LEVEL + 1)],
        "tzarevichFashion": [attire(place, number, sex, *one) for place, shelf in ATTIRES.items()
                             for number, one in enumerate(shelf, 1) for sex in (GIRL, BOY)],
        "TzarevichCourse": [course(number, level, *one) for number, one in enumerate(COURSES, 1)
                            for level in range(1, COURSE_LEVELS + 1)],
        "TzarevichCopyMap": [stage(number) for number in range(1, HUNT_STAGES + 1)],
    }


def level_row(level):
    ceiling = str(100 + 10 * level)
    return {"nlv": str(level), "nexp": str(50 * level + 5 * level * level),
            "nfullmax": ceiling, "nclearmax": ceiling, "nhealthmax": ceiling}


def attire(place, number, sex, for_girls, for_boys, stars, letters):
    attire_id = 100 * place + number
    paid_in_silver = stars <= 2
    price = 3000 * stars if paid_in_silver else 10 * stars * stars
    return {
        "ncid": attire_id, "ngender": sex, "ntype": place, "nquality": stars, "sname": (for_girls, for_boys)[sex],
        "sicon": str(attire_id), "svalue": ",".join(code(letter, 15 * stars) for letter in letters),
        "sprice": f"7#{price},30#{3 * price},90#{7 * price}", "npricetype": 2 if paid_in_silver else 1,
        "sfree": "5" if stars == 3 else "-1",
    }


def course(number, level, room, name, picture, trains, costs):
    return {
        "ncid": str(number), "nlv": str(level), "ntype": str(room), "sname": name, "sicon": picture,
        "nnum": str(3 + 2 * level), "ncd": str(600 * level),
        "sgain": ",".join(code(letter, 2 + level) for letter in trains),
        "sneed": ",".join(code(letter, 5 + level) for letter in costs),
    }


def stage(number):
    """The stages of one map stand where its path turns, as the maps are drawn. The first ones stand high enough for
    the signs that circle below a beast."""
    step = (number - 1) % STAGES_ON_A_MAP
    x, y = (140, 320, 500, 320)[step % 4], 224 + 55 * step
    return {"nlid": number, "nmid": HUNT + number, "smap": str(MAPS[(number - 1) // STAGES_ON_A_MAP % len(MAPS)]),
            "slocation": f"{x},{y}", "ndifficulty": step % 5 + 1}
