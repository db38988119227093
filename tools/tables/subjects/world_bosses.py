"""bossModel and bossTimer: the beasts that the whole palace fights, and when they come."""

from links import Link
from monsters import BOSS, BOSSES

KEYS = {"bossModel": ("nbossid",), "bossTimer": ("nbossid", "stime")}
LINKS = [Link("bossModel.nmid", "monster.mid"), Link("bossTimer.nbossid", "bossModel.nbossid")]
WINDOWS = {1: ["12:00-12:30", "20:00-20:30"], 2: ["21:00-21:30"], 3: ["15:00-15:30"], 4: ["18:00-18:30"]}


def tables():
    bosses = [{"nbossid": number, "nmid": BOSS + number, "njoinlv": 10 + 10 * number, "nvc": 5000 * number,
               "nmoney": 10 * number, "ncdcoefficient": 5 * number, "nfightcd": 30} for number in range(1, BOSSES + 1)]
    windows = [{"nbossid": number, "stime": window, "sextend": 80} for number, times in WINDOWS.items() for window in times]
    return {"bossModel": bosses, "bossTimer": windows}
