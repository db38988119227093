"""Name, picture, stars and description of what an award code gives, for the tables that repeat them."""

from functools import cache
from typing import NamedTuple

from subjects import equipment_cards, items, role_cards


class Thing(NamedTuple):
    name: str
    icon: str
    stars: int
    description: str


AMOUNTS = {
    "A": Thing("Silver", "n_silver", 3, "Pays for nearly everything."),
    "B": Thing("Experience", "n_exp", 3, "Every day teaches something."),
    "E": Thing("Yuanbao", "n_yuanbao", 5, "Little golden shoes, worth a long walk."),
    "G": Thing("Renown", "n_renown", 4, "What the palace says when you have left the room."),
    "H": Thing("Honour", "n_honour", 4, "Won in fair fights."),
    "K": Thing("Contribution", "n_gongxian", 3, "What your family owes you."),
}


@cache
def rows_by_id(module, table, key):
    return {str(row[key]): row for row in module.tables()[table]}


def of_award(code):
    letter, *fields = code.split("_")
    if letter in ("D", "O"):
        row = rows_by_id(items, "item_define", "id")[fields[0]]
        return Thing(row["name"], f"p_{row['icon']}", row["quality"], row["desc"])
    if letter == "C" and fields[1] == "1":
        row = rows_by_id(role_cards, "card_define", "cid")[fields[0]]
        return Thing(row["cname"], f"r_{row['icon']}", row["quality"], row["desc"])
    if letter == "C":
        row = rows_by_id(equipment_cards, "card_equipment_define", "cid")[fields[0]]
        return Thing(row["cname"], f"e_{row['icon']}", row["quality"], row["desc"])
    return AMOUNTS[letter]
