"""dic_practice: kinds of timed practice; ExpCopyLevel: the experience trial; posconfig: extra places in a team."""

from links import Link
from monsters import TRIAL, TRIALS

KEYS = {"dic_practice": ("a",), "ExpCopyLevel": ("ncopylevel",), "posconfig": ("a",)}
LINKS = [Link("ExpCopyLevel.nmid", "monster.mid"), Link("ExpCopyLevel.nsuffcopylv", "ExpCopyLevel.ncopylevel"),
         Link("posconfig.rank", "official_rank.rank")]

# Name, minutes, times a day.
PRACTICES = [("On Your Own", 60, 0), ("With a Tutor", 120, 5), ("With a Master", 240, 3)]
FIRST_TRIAL_AT_LEVEL = 100
# Role level and palace rank that the locked places name.
EXTRA_PLACES = [(30, 5), (50, 10), (70, 15)]


def tables():
    return {
        "dic_practice": [{"a": kind, "e": minutes, "f": times, "g": name, "h": f"practice_{kind}"}
                         for kind, (name, minutes, times) in enumerate(PRACTICES, 1)],
        "ExpCopyLevel": [trial(number) for number in range(1, TRIALS + 1)],
        "posconfig": [{"a": count, "lv": level, "rank": rank} for count, (level, rank) in enumerate(EXTRA_PLACES, 1)],
    }


def trial(number):
    return {"ncopylevel": number, "nrolelv": FIRST_TRIAL_AT_LEVEL + 5 * (number - 1), "nautomoney": 10 * number,
            "nsuffcopylv": number + 1 if number < TRIALS else 0, "nchallengenum": 3, "nmid": TRIAL + number,
            "sbackgroundicon": f"trial_{(number - 1) // 5 + 1}"}
