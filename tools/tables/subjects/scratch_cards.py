"""ploy_ggk: the cells of the scratch card, a face and an amount each."""

from links import Awards, Link
from texts.role_cards import CARDS

KEYS = {"ploy_ggk": ("id",)}
LINKS = [Link("ploy_ggk.icon", "card_define.icon"), Awards("ploy_ggk.conf")]
YUANBAO = [2, 5, 8, 10, 18, 28, 58, 88, 188, 888]


def tables():
    faces = [card[0] for card in CARDS if 4000 < card[0] < 6000]
    return {"ploy_ggk": [{"id": number, "conf": f"E_{amount}", "icon": str(face)}
                         for number, (amount, face) in enumerate(zip(YUANBAO, faces), 1)]}
