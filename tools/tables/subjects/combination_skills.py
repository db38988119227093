"""comb_skill: what a team gains when cards that belong together stand in it."""

from combinations import keepsakes, pairs
from effects import code, in_words
from equipment import DRESS, JEWEL, PET, TREASURE
from links import Link, each
from rebirth import stars_of
from texts.role_cards import CARDS

OF_ROLE_CARDS, OF_EQUIPMENT = 1, 2
KEYS = {"comb_skill": ("id",)}
LINKS = [
    Link("comb_skill.conf", "card_define.cid", each(","), lambda row: row["type"] == OF_ROLE_CARDS),
    Link("comb_skill.conf", "card_equipment_define.cid", each(","), lambda row: row["type"] == OF_EQUIPMENT),
]

WITH_THING = {JEWEL: "While wearing the {}", DRESS: "While wearing the {}", PET: "With the {} at the side",
              TREASURE: "While keeping the {}"}


def tables():
    names = {card_id: name for card_id, _, _, name, _ in CARDS}
    rows = [skill(skill_id, OF_ROLE_CARDS, partner, "MN"[skill_id % 2], 15 * stars_of(partner), name,
                  f"With {names[partner]} in the team")
            for skill_id, _, partner, name in pairs()]
    rows += [skill(skill_id, OF_EQUIPMENT, thing.card_id, "NM"[skill_id % 2], 10 * stars_of(thing.card_id),
                   thing.name, WITH_THING[thing.card_type].format(thing.name))
             for skill_id, _, thing in keepsakes()]
    return {"comb_skill": rows}


def skill(skill_id, kind, needed, letter, number, name, when):
    return {"id": skill_id, "type": kind, "conf": str(needed), "effect": code(letter, number),
            "name": name, "desc": f"{when}: {in_words(letter, number)}."}
