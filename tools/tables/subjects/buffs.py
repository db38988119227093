"""buffModel: everything that lasts for a while, for better or worse."""

import pathlib

from effects import WORDS, code
from families import building_buffs
from texts.buffs import GAINS, PENALTIES
from texts.families import BUILDINGS

KEYS = {"buffModel": ("nbid",)}
GAIN, PENALTY = 1, 2
PICTURE_OF_BUILDINGS = 1118
PICTURES = pathlib.Path(__file__).resolve().parents[3] / "resources/MIRELOT_M_RES/image/card/prop/head"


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


def problems():
    return [f"buffModel: {buff['sname']} has no picture {buff['sicon']}" for buff in tables()["buffModel"]
            if not (PICTURES / f"{buff['sicon']}_h.svg").exists()]
