"""reward_template: the rewards of many features, by big type (the feature) and small type (its step, rank or day)."""

from awards import card, item, join, silver
from links import Awards
from texts import rewards as texts
from texts.boxes import CHOICES
from things import of_award

KEYS = {"reward_template": ("btype", "stype")}
LINKS = [Awards("reward_template.reward")]

FIRST_RECHARGE, ACHIEVEMENTS, SIGN_IN_MONTH, ARENA, LEVEL_UP, SHARES = 1, 2, 6, 8, 11, 13
PALACE_FIGHT_RANKS, PALACE_FIGHT_POINTS, SECOND_PALACE_FIGHT_RANKS = 16, 17, 18
FIRST_SIGN_IN_DAY, CHOICE_BOXES, ACTIVITY_PRIZES, QUIZ = 20, 50, 61, 110
# Personal places, places of families, share of the boss's health left in percent; for the first bosses and the others.
BOSSES = {(101, 102, 103): 1, (104, 105, 106): 2}
# Taps at a banquet of each grade; dearer when host and guest are of one palace.
BANQUETS = {120: 2, 121: 4, 122: 6, 123: 1, 124: 2, 125: 3}

SIGN_IN_VIP_LEVELS = (0, 1, 4, 7)
PLACES = ["1", "2", "3", "4_10", "11_50", "51_200", "201_1000"]


def tables():
    return {"reward_template": [*first_recharge(), *achievements(), *sign_in(), *level_ups(), *shares(), *by_places(),
                                *palace_fight_points(), *choice_boxes(), *activity_prizes(), *bosses(), *banquets()]}


def row(feature, step, reward, order, name="", description="", icon=""):
    return {"btype": feature, "stype": str(step), "reward": reward, "b": order, "name": name, "desc": description,
            "icon": icon or (of_award(reward.split(",")[0]).icon if reward else "")}


def first_recharge():
    lines, reward = texts.FIRST_RECHARGE
    yield row(FIRST_RECHARGE, 1, reward, 1, "First Gift", lines)


def achievements():
    for number, points in enumerate((50, 100, 200, 350, 550, 800, 1100, 1500, 2000), 1):
        yield row(ACHIEVEMENTS, points, join(silver(10000 * number), f"E_{20 * number}"), number,
                  f"{points} points", f"the gift for {points} achievement points")


def sign_in():
    for day in range(1, 31):
        reward = item(3001 if day % 7 else 2022) if day % 3 == 0 or day % 7 == 0 else silver(2000 + 500 * day)
        yield row(SIGN_IN_MONTH, day, reward, day, f"Day {day}", f"Your gift on day {day}.")
    for day, gifts in enumerate(texts.SIGN_IN):
        for order, (vip, (reward, description)) in enumerate(zip(SIGN_IN_VIP_LEVELS, gifts), 1):
            yield row(FIRST_SIGN_IN_DAY + day, vip, reward, order, f"Day {day + 1}", description)


def level_ups():
    for order, level in enumerate([5, 8, *range(10, 101, 5)], 1):
        gifts = [silver(1000 * level), item(1041, 1 + level // 10), item(1004, 1 + level // 5)]
        if level % 20 == 0:
            gifts.append(item(6200, level // 20))
        yield row(LEVEL_UP, level, join(*gifts), order, f"Level {level}", f"Your gift for reaching level {level}.")


def shares():
    for order, (count, reward, name) in enumerate(texts.SHARES, 1):
        yield row(SHARES, count, reward, order, name, f"For {count} {'share' if count == 1 else 'shares'}.")


def by_places():
    ladders = {
        ARENA: lambda share: join(f"H_{100 * share}", silver(5000 * share)),
        PALACE_FIGHT_RANKS: lambda share: join(f"G_{30 * share}", f"E_{10 * share}"),
        SECOND_PALACE_FIGHT_RANKS: lambda share: join(item(1004, 2 * share), f"G_{20 * share}"),
        QUIZ: lambda share: join(silver(3000 * share), item(1315, 1 + share // 3)),
    }
    for feature, gift in ladders.items():
        yield from places(feature, gift)


def places(feature, gift):
    for order, place in enumerate(PLACES, 1):
        name = place_name(place)
        yield row(feature, place, gift(len(PLACES) + 1 - order), order, name, in_words(gift(len(PLACES) + 1 - order)))


def in_words(reward):
    """ "700 honour, 35000 silver": what is counted comes first, an item before its count."""
    words = []
    for code in reward.split(","):
        name, count = of_award(code).name, code.split("_")[-1]
        words.append(f"{name} x{count}" if code.startswith("D") else f"{count} {name.lower()}")
    return ", ".join(words)


def place_name(place):
    return f"Places {place.replace('_', ' to ')}" if "_" in place else f"Place {place}"


def palace_fight_points():
    for order, points in enumerate((10, 30, 60, 100, 200, 400), 1):
        yield row(PALACE_FIGHT_POINTS, points, item(1044, order), order, f"{points} points", f"For {points} points.")


def choice_boxes():
    for *_, group, contents in CHOICES:
        reward = join(*(card(one, kind) if kind else item(one) for kind, one in contents))
        yield row(CHOICE_BOXES, group, reward, group)


def activity_prizes():
    for number, name, icon, description in texts.ACTIVITY_PRIZES:
        yield row(ACTIVITY_PRIZES, number, "", number, name, description, icon)


def bosses():
    for (personal, families, health), worth in BOSSES.items():
        yield from bands(places(personal, lambda share: join(silver(8000 * share * worth), item(1004, share * worth))))
        yield from bands(places(families, lambda share: join(f"K_{50 * share * worth}", silver(4000 * share * worth))))
        for order, (left, share) in enumerate({"0": 5, "1_10": 4, "11_30": 3, "31_60": 2, "61_100": 1}.items(), 1):
            name = "Boss beaten" if left == "0" else f"{left.replace('_', '% to ')}% health left"
            yield row(health, left, join(silver(6000 * share * worth), item(1041, share * worth)), order, name)


def bands(rewards):
    """In the lists of a boss a single number would stand for all places from it on."""
    for reward in rewards:
        place = reward["stype"]
        yield reward if "_" in place else reward | {"stype": f"{place}_{place}"}


def banquets():
    for feature, worth in BANQUETS.items():
        for order, taps in enumerate(("0_20", "21_50", "51_80", "81_120", "121_9999"), 1):
            low, high = taps.split("_")
            name = f"{low} to {high} taps" if order < 5 else f"{low} taps and more"
            yield row(feature, taps, join(silver(1000 * order * worth), item(1041, order)), order, name)
