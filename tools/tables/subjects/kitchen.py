"""dic_cookbook: what can be cooked; dic_cook_lv and dic_cookbook_lv: levels of the cook and of a dish."""

from links import Link, part_of_each
from texts.farm_and_kitchen import COOKS, INCREASE_DISHES, RECOVER_DISHES

KEYS = {"dic_cookbook": ("a",), "dic_cook_lv": ("a",), "dic_cookbook_lv": ("a",)}
LINKS = [
    Link("dic_cookbook.c", "item_define.id"),
    Link("dic_cookbook.g", "item_define.id", part_of_each(1)),
    Link("dic_cookbook.i", "dic_cookbook.a", part_of_each(2), lambda row: row["h"] == AFTER_DISH),
]
NEEDED = {"dic_cookbook.a": [101]}  # the guide's first supper

RECOVER, INCREASE = 1, 2
ALWAYS, AT_COOK_LEVEL, AFTER_DISH = 0, 1, 2
DISH_LEVELS = 8


def tables():
    groups = {RECOVER: RECOVER_DISHES, INCREASE: INCREASE_DISHES}
    ids = {dish[0]: 100 * kind + number for kind, group in groups.items() for number, dish in enumerate(group, 1)}
    dishes = [row(ids, kind, *dish) for kind, group in groups.items() for dish in group]
    return {
        "dic_cookbook": dishes,
        "dic_cook_lv": [{"a": level, "b": title, "c": 100 * level * level, "d": 2 + level, "e": 1 + level // 2}
                        for level, title in enumerate(COOKS, 1)],
        "dic_cookbook_lv": [{"a": level, "b": 50 * level * level} for level in range(1, DISH_LEVELS + 1)],
    }


def row(ids, kind, food_id, name, stars, description, minutes, ingredients, opens):
    unlock, condition = unlocking(ids, *opens)
    return {
        "a": ids[food_id], "b": name, "c": food_id, "d": kind, "e": 10 * stars * stars, "f": minutes,
        "g": ",".join(f"{one}_{count}" for one, count in ingredients), "h": unlock, "i": condition, "j": description,
        "n": ",".join(str(50 * stars * level * level) for level in range(1, DISH_LEVELS + 1)),
    }


def unlocking(ids, what, *needed):
    if what == "level":
        return AT_COOK_LEVEL, f"A_{needed[0]}"
    if what == "dish":
        food_id, times = needed
        return AFTER_DISH, f"B_{ids[food_id]}_{times}"
    return ALWAYS, ""
