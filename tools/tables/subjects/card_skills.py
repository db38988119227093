"""card_skill: every level of the skills of cards and costumes."""

import awards
from effects import code
from item_ids import skill_book
from links import Awards
from skills import HIGHEST_LEVEL, gains, skill_id
from texts import skills as texts

KEYS = {"card_skill": ("id",)}
LINKS = [Awards("card_skill.sneed")]

# The kinds that a skill book can teach are 1 and 2; costumes wash their skills instead.
ROLE_CARD, EQUIPMENT, COSTUME = 1, 2, 3


def tables():
    rows = []
    for kind, lines, by_books in ((ROLE_CARD, texts.OF_ROLE_CARDS, True), (EQUIPMENT, texts.OF_EQUIPMENT, True),
                                  (COSTUME, texts.OF_COSTUMES, False)):
        rows += [row(kind, *line, level, by_books and level < HIGHEST_LEVEL, 60)
                 for line in lines for level in range(1, HIGHEST_LEVEL + 1)]
    rows += [row(ROLE_CARD, *line, 1, False, 800) for line in texts.AWAKENED]
    return {"card_skill": rows}


def row(kind, line, letters, target, name, picture, level, next_by_books, flat_gain):
    numbers, words = gains(letters, target, level, flat_gain)
    return {
        "id": skill_id(line, level), "ext": line, "level": level, "btype": kind, "type": line % 100, "target": target,
        "effect": ",".join(code(*one) for one in numbers),
        "sneed": awards.item(skill_book(skill_id(line, level + 1)), level + 1) if next_by_books else "",
        "name": name, "desc": f"{picture}: {words}.", "nquality": level,
    }
