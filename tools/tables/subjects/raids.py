"""copy_define, copy_level, copy_dialog: the raid's chapters, their five gates and what is said there."""

from drops import drop_id
from links import Link
from texts.drops import RAID
from texts.raids import CHAPTERS

KEYS = {"copy_define": ("cid",), "copy_level": ("id",), "copy_dialog": ("dialogId",)}
LINKS = [
    Link("copy_level.drop", "drop.lid"),
    Link("copy_level.icon", "card_define.cid"),
    Link("copy_dialog.lid", "copy_level.id"),
    Link("copy_dialog.iconId", "card_define.cid"),
]
FIRST_CHAPTER = 1001
BOSS_GATE = 5


def tables():
    chapters, gates, lines = [], [], []
    for number, (name, its_gates) in enumerate(CHAPTERS, 1):
        chapter_id = FIRST_CHAPTER + number - 1
        chapters.append({"cid": chapter_id, "name": name, "icon": str(number), "money": 25 + 5 * number})
        for place, one in enumerate(its_gates, 1):
            gate_id = 100 * chapter_id + place
            gates.append(gate(gate_id, number, place, *one))
            lines += dialogue(gate_id, *one[1:])
    return {"copy_define": chapters, "copy_level": gates, "copy_dialog": lines}


def gate(gate_id, chapter, place, name, card_id, seen, _):
    worth = 5 * (chapter - 1) + place
    return {"id": gate_id, "name": name, "icon": str(card_id), "f": int(place == BOSS_GATE),
            "vc": 300 * worth, "exp": 40 * worth, "desc": seen, "drop": drop_id(RAID, min(2 + chapter // 2, 6))}


def dialogue(gate_id, card_id, seen, says):
    narration = {"type": "2", "content": seen, "pos": "", "face": "", "iconId": "", "time": "2000"}
    speech = {"type": "1", "content": says, "pos": "2", "face": "", "iconId": str(card_id), "time": ""}
    for number, line in enumerate((narration, speech), 1):
        yield {"dialogId": str(10 * gate_id + number), "lid": str(gate_id)} | line
