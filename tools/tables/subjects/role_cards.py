"""card_define: the role cards with their reborn and advanced forms; TuJianCard: what advancing costs."""

import awards
from combinations import skills_of
from equipment import ROLE
from item_ids import LETTERS_OF_RECOMMENDATION, ROLE_MATERIAL
from links import Awards, Link, each
from rebirth import FEWEST_STARS, REBIRTHS_OF_ROLE_CARDS, form_id, mark, stars_of
from texts.role_cards import CARDS, NOTES

KEYS = {"card_define": ("cid",), "TuJianCard": ("ncardid",)}
LINKS = [
    Link("card_define.comb", "comb_skill.id", each(",")),
    Link("card_define.tid", "card_define.cid"),
    Link("card_define.turnid", "card_define.cid"),
    Link("card_define.replacePropList", "item_define.id", each(",")),
    Link("TuJianCard.ncardid", "card_define.cid"),
    Awards("TuJianCard.sneedcard"),
]
NEEDED = {"card_define.cid": [1999, 2999, 4003, 4005, 4007, 4012, 4017]}

ADVANCED = 7  # the mark of an advanced form; from here on nothing can be reborn
FEWEST_STARS_TO_ADVANCE = 4
MOST_STARS = 6
SHARE = {1: (12, 8), 2: (8, 12), 3: (10, 10)}  # of attack and defence, in tenths, by kind


def tables():
    cards, costs = [], []
    for base in CARDS:
        cards += forms(*base)
        if stars_of(base[0]) >= FEWEST_STARS_TO_ADVANCE:
            costs.append(advance_cost(base[0]))
    cards += [note(*one) for one in NOTES]
    return {"card_define": cards, "TuJianCard": costs}


def forms(base_id, camp, kind, name, description):
    stars = stars_of(base_id)
    last = REBIRTHS_OF_ROLE_CARDS if stars >= FEWEST_STARS else 0
    for rebirths in range(last + 1):
        advances = rebirths == last and stars >= FEWEST_STARS_TO_ADVANCE
        next_id = form_id(base_id, rebirths + 1) if rebirths < last or advances else 0
        yield row(base_id, camp, kind, name, description, stars, rebirths, next_id, mark(rebirths))
    if stars >= FEWEST_STARS_TO_ADVANCE:
        yield row(base_id, camp, kind, name, description, min(stars + 1, MOST_STARS), last + 1, 0, str(ADVANCED))


def row(base_id, camp, kind, name, description, stars, rebirths, next_id, badge):
    can_be_reborn = next_id != 0 and rebirths < REBIRTHS_OF_ROLE_CARDS
    strength = 40 * stars * stars + 60 * rebirths * stars
    growth = 4 * stars + 3 * rebirths
    attack, defence = SHARE[kind]
    return {
        "cid": form_id(base_id, rebirths), "tid": base_id, "type": ROLE, "cname": name, "icon": str(base_id),
        "desc": description, "group": camp, "quality": stars, "adType": kind, "lvshow": badge,
        "maxlevel": 10 + 10 * stars + 10 * rebirths,
        "iexp": 20 * stars, "gexp": 12 * stars + 6 * rebirths, "sexp": 50 * stars * stars, "svc": 100 * stars * stars,
        "minatk": strength * attack // 10, "maxatk": strength * attack // 8,
        "mindfs": strength * defence // 10, "maxdfs": strength * defence // 8,
        "minatkgrow": growth * attack // 10, "maxatkgrow": growth * attack // 8,
        "mindfsgrow": growth * defence // 10, "maxdfsgrow": growth * defence // 8,
        "comb": ",".join(map(str, skills_of(base_id))),
        "turnid": next_id, "maxturn": int(can_be_reborn),
        "tprops": 5 * stars * (rebirths + 1) if can_be_reborn else 0,
        "tcards": rebirths + 1 if can_be_reborn else 0,
        "replacePropList": str(LETTERS_OF_RECOMMENDATION.get(stars, "")),
    }


def advance_cost(base_id):
    """The card's own double, a companion of its camp who has seen something, material and silver, in this order."""
    stars = stars_of(base_id)
    camp = next(one[1] for one in CARDS if one[0] == base_id)
    companion = next(one[0] for one in CARDS if one[1] == camp and stars_of(one[0]) == stars - 1)
    return {
        "ncardid": form_id(base_id, REBIRTHS_OF_ROLE_CARDS), "sicon": f"r_{base_id}",
        "sneedcard": awards.join(awards.card_of_level(base_id, ROLE, 1), awards.card_of_level(companion, ROLE, 20),
                                 awards.item(ROLE_MATERIAL, 20 * stars), awards.silver(50000 * stars)),
    }


def note(card_id, camp, kind, name, description):
    """No base form of its own, so that the star catalogue does not list it among the people."""
    made = row(card_id, camp, kind, name, description, stars_of(card_id), 0, 0, "")
    return made | {"tid": 0, "sexp": 400 * stars_of(card_id) ** 2, "maxlevel": 1}
