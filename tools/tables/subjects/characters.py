"""npc_info: people of the story and their liking for the player, level by level."""

from links import Link, part_of_each
from texts.characters import CHARACTERS, SIGN_PICTURE, THANKS
from texts.role_cards import CARDS

KEYS = {"npc_info": ("nnid", "nlv")}
LINKS = [
    Link("npc_info.sicon", "card_define.cid"),
    Link("npc_info.slike", "item_define.id", part_of_each(1)),
]


def tables():
    return {"npc_info": [row(number, level, *one) for number, one in enumerate(CHARACTERS, 1)
                         for level in range(1, len(THANKS) + 1)]}


def row(number, level, card_id, palace, rank, sign, liked, description):
    return {
        "nnid": number, "nlv": level, "sname": next(card[3] for card in CARDS if card[0] == card_id),
        "sicon": str(card_id), "sdesc": description, "nneed": 50 * (max(level, 2) - 1) ** 2, "ntwelve": SIGN_PICTURE.format(sign=sign),
        "nrank": rank, "ngroup": palace, "slike": ",".join(f"{flower}_1_1" for flower in liked),
        "nsendlimit": 99, "srewarddesc": THANKS[level - 1],
    }
