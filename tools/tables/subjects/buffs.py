"""buffModel: everything that lasts for a while, for better or worse."""

from effects import WORDS, code
from families import building_buffs
from links import Link
from texts.buffs import GAINS, PENALTIES
from texts.families import BUILDINGS

KEYS = {"buffModel": ("nbid",)}
LINKS = [Link("buffModel.sicon", "item_define.icon")]
GAIN, PENALTY = 1, 2
PICTURE_OF_BUILDINGS = 1118


def tables():
    rows = [row(GAIN, *one) for one in GAINS] + [row(PENALTY, *one) for one in PENALTIES]
    names = {building: east for building, east, *_ in BUILDINGS}
    rows += [row(GAIN, buff_id, letter, 10 * percentage, PICTURE_OF_BUILDINGS, names[building],
                 f"{WORDS[letter].capitalize()} +#%")
             for buff_id, building, _, letter, percentage in building_buffs()]
    return {"buffModel": rows}


def row(page, buff_id, letter, number, picture, name, text):
    return {"nbid": buff_id, "npage": page, "sname": name, "sdesc": text, "sicon": str(picture),
            "seffect": code(letter, number)}
