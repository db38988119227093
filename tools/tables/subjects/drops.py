"""drop: what a battle or an exchange may bring."""

from drops import all_drops, name_of
from texts.role_cards import CARDS

KEYS = {"drop": ("lid",)}
NEEDED = {
    "drop.lid": [9999, 21001, 21002, 21003, *range(21005, 21013), *range(21014, 21020), 21101, 21102, 21104, 21105,
                 21107, 21108, *range(21110, 21114), 21115, 21119, 21121, 21150, 21201, 21202, 21204, 21205, 21221],
}
ICONS = {2: "e_21001", 3: "e_31001", 4: "e_41001", 5: "e_52001", 31: "e_52001"}


def tables():
    return {"drop": [row(*one) for one in all_drops()]}


def row(drop_id, kind, stars):
    name = name_of(kind, stars)
    return {"lid": drop_id, "sname": name, "desc": f"May bring a {name.lower()}.", "icon": ICONS.get(kind) or face(kind),
            "quality": stars, "drop": f"{kind}_{stars}"}


def face(camp):
    return next(f"r_{card_id}" for card_id, its_camp, *_ in CARDS if camp in (1, its_camp))
