"""The league_ tables: what a family is, owns, learns and does together; wishTree, unionLottery and judianTpl beside them."""

from effects import in_words
from families import HIGHEST_LEVEL, building_buffs
from links import Awards, Link, part
from texts import families as texts

KEYS = {
    "league_level": ("lv",), "league_building": ("bid",), "league_building_level": ("bid", "lv"),
    "league_practicelevel": ("sid", "lv"), "league_role": ("nrole",), "league_assignment": ("a",), "wishTree": ("nlv",),
    "unionLottery": ("nrefresh", "nid"), "judianTpl": ("nsid",),
}
LINKS = [
    Link("league_building_level.bid", "league_building.bid"),
    Link("league_building_level.nbuff", "buffModel.nbid"),
    Link("league_assignment.b", "card_define.cid", part(3), lambda row: row["b"].startswith("k_1_")),
    Link("league_assignment.b", "card_equipment_define.cid", part(3),
         lambda row: row["b"].startswith("k_") and not row["b"].startswith("k_1_")),
    Awards("unionLottery.sreward"),
]
NEEDED = {"league_role.nrole": [1, 2, 3, 4, 9], "judianTpl.nsid": [1, 2, 3]}

SKILL_LEVELS = 10
TREE_LEVELS = 20


def tables():
    return {
        "league_level": [level(number) for number in range(1, HIGHEST_LEVEL + 1)],
        "league_building": [{"bid": building, "name": f"{east}#{west}", "icon": icon, "desc": text, "vc": 2000 * building}
                            for building, east, west, _, icon, text in texts.BUILDINGS],
        "league_building_level": [building_level(*one) for one in building_buffs()],
        "league_practicelevel": [skill(*one, number) for one in texts.SKILLS for number in range(1, SKILL_LEVELS + 1)],
        "league_role": [{"nrole": post, "sname": name, "spower": ",".join(map(str, powers))}
                        for post, name, powers in texts.POSTS],
        "league_assignment": [task(number, *one) for number, one in enumerate(texts.TASKS, 1)],
        "wishTree": [tree(number) for number in range(1, TREE_LEVELS + 1)],
        "unionLottery": [{"nrefresh": cycle, "nid": slot, "sreward": prize}
                         for cycle, prizes in texts.WHEEL.items() for slot, prize in enumerate(prizes, 1)],
        "judianTpl": [{"nsid": number, "sname": name, "nrobacc": price}
                      for number, (name, price) in enumerate(texts.STRONGHOLDS, 1)],
    }


def level(number):
    size = number * number if number < HIGHEST_LEVEL else 0  # nothing is missing for a level that there is not
    return {"lv": number, "member": 20 + 5 * number, "nupgradeinfluence": 500 * size, "nupgradeforage": 20000 * size}


def building_level(buff_id, building, number, letter, percentage):
    return {"bid": building, "lv": number, "nbuff": buff_id, "buff": f"{letter}{percentage}", "time": 3600,
            "active": 1 + number // 4, "vc": 1000 * building + 500 * number}


def skill(skill_id, name, letter, number):
    gain = (20 if letter == "A" else 5) * number
    return {"sid": skill_id, "lv": number, "sname": name, "sdesc": in_words(letter, gain).capitalize(),
            "nunionlv": number if skill_id == 10 else (number + 1) // 2, "consume": 40 * number * number}


def task(number, symbol, requirement, text, goal, contribution, icon):
    return {"a": number, "b": requirement, "c": f"{text}#{goal}", "d": contribution, "e": symbol, "f": icon}


def tree(number):
    """A day's sun, water, fertiliser and wishes."""
    limits = (3 + number // 5, 3 + number // 5, 1 + number // 10, 1)
    return {"nlv": number, "nexp": 100 * number * number, "slvup": ",".join(f"{limit}#1" for limit in limits)}
