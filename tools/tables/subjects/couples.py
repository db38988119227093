"""marriage_interact: what couples do together; marriage_intimacy: how close they are and what it brings."""

from awards import join
from effects import code
from links import Awards
from texts.couples import CLOSENESS, MOMENTS

KEYS = {"marriage_interact": ("id",), "marriage_intimacy": ("intimacy",)}
LINKS = [Awards("marriage_interact.award")]
NEEDED = {"marriage_interact.id": range(1, 7)}


def tables():
    moments = [{"id": number, "name": name, "money": yuanbao, "vc": silver,
                "award": join(f"I_{favour}", f"B_{experience}")}
               for number, (name, yuanbao, silver, favour, experience) in enumerate(MOMENTS, 1)]
    levels = [{"intimacy": 100 * level ** 3, "name": name,
               "buff": f"{code('M', 10 + 10 * level)},{code('N', 10 + 10 * level)}"}
              for level, name in enumerate(CLOSENESS)]
    return {"marriage_interact": moments, "marriage_intimacy": levels}
