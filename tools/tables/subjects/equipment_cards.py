"""card_equipment_define: jewels, dresses, pets and treasures with their reborn forms."""

from effects import FLAT, code
from equipment import DRESS, JEWEL, all_equipment
from links import Link, each
from rebirth import FEWEST_STARS, REBIRTHS_OF_EQUIPMENT, form_id, mark, stars_of

KEYS = {"card_equipment_define": ("cid",)}
LINKS = [
    Link("card_equipment_define.tid", "card_equipment_define.cid"),
    Link("card_equipment_define.tdid", "card_equipment_define.cid"),
    Link("card_equipment_define.b", "card_define.cid", each("#")),
    Link("card_equipment_define.material", "item_define.id", each(",")),
    Link("card_equipment_define.material", "mall_item_define.id", each(",")),
]


def tables():
    return {"card_equipment_define": [row(one, rebirths) for one in all_equipment()
                                      for rebirths in range(last_rebirth(one) + 1)]}


def last_rebirth(equipment):
    reborn = equipment.card_type in (JEWEL, DRESS) and stars_of(equipment.card_id) >= FEWEST_STARS
    return REBIRTHS_OF_EQUIPMENT if reborn else 0


def row(equipment, rebirths):
    stars = stars_of(equipment.card_id)
    last = last_rebirth(equipment)
    # The last form may be reborn into itself, which gives it another skill.
    can_be_reborn = last > 0
    unit = 4 * stars if equipment.letter in FLAT else stars
    return {
        "cid": form_id(equipment.card_id, rebirths), "tid": equipment.card_id, "type": equipment.card_type,
        "cname": equipment.name, "icon": str(equipment.card_id), "desc": equipment.description,
        "quality": stars, "lvshow": mark(rebirths), "maxlevel": 10 + 10 * stars + 5 * rebirths,
        "iexp": 15 * stars, "gexp": 10 * stars + 5 * rebirths, "sexp": 40 * stars * stars, "svc": 80 * stars * stars,
        "base": code(equipment.letter, unit * (10 + 3 * rebirths)), "grow": code(equipment.letter, unit),
        "tdid": form_id(equipment.card_id, rebirths + 1) if rebirths < last else 0, "maxturn": int(can_be_reborn),
        "tprops": 4 * stars * (rebirths + 1) if can_be_reborn else 0,
        "tcards": rebirths + 1 if can_be_reborn else 0,
        "replacePropList": "", "b": "#".join(map(str, equipment.owners)),
        "material": ",".join(map(str, equipment.fragments)),
    }
