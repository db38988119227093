"""The journey tables: maps, levels, gates, what is said, and when the festival map is open."""

from drops import drop_id
from item_ids import RED_ROSE
from links import Link, part_of_each
from monsters import TRAVEL, TRAVEL_MONSTERS
from texts.drops import TRAVEL as TRAVEL_DROPS
from texts.travels import FESTIVAL, FESTIVAL_DAYS, FESTIVAL_HOURS, MAPS

KEYS = {"journeyMap": ("cid",), "journeyLevel": ("lid",), "journeyGate": ("gid",), "journeyDialog": ("gid", "idx"),
        "journeyMapTime": ("nmid",)}
LINKS = [
    Link("journeyMap.pid", "journeyMap.cid"), Link("journeyMapTime.nmid", "journeyMap.cid"),
    Link("journeyLevel.cid", "journeyMap.cid"), Link("journeyLevel.pid", "journeyLevel.lid"),
    Link("journeyLevel.drop", "drop.lid"),
    Link("journeyGate.lid", "journeyLevel.lid"), Link("journeyGate.pid", "journeyGate.gid"),
    Link("journeyGate.bid", "monster.mid"), Link("journeyGate.drop", "item_define.id", part_of_each(1)),
    Link("journeyDialog.gid", "journeyGate.gid"),
]
ALWAYS_OPEN, ON_SOME_DAYS = 1, 2
GATES = 4
# Where the levels lie in the drawing of each map, "image/travel/map_bg/<map>.jpg", from the first to the last.
PLACES = [
    ["120,668", "430,606", "170,486", "470,384", "230,256"],
    ["470,672", "170,598", "450,490", "170,378", "420,250"],
    ["130,664", "430,622", "500,474", "200,414", "400,262"],
    ["150,672", "470,606", "190,494", "480,392", "270,250"],
    ["150,650", "220,344", "460,508"],
]
FOUND_ON_THE_WAY = [1041, 1044, 1047, 1004, 1112]
FOR_THE_KITCHEN = [7601, 7602, 7603, 7604, 7605]


def tables():
    maps, levels, gates, lines = [], [], [], []
    for number, names in enumerate([*MAPS, FESTIVAL], 1):
        festival = names is FESTIVAL
        maps.append({"cid": number, "pid": 0 if festival else number - 1, "ntype": ON_SOME_DAYS if festival else ALWAYS_OPEN,
                     "icon": str(number)})
        for place, (name, question, answer) in enumerate(names, 1):
            level_id = 100 * number + place
            levels.append({"cid": number, "lid": level_id, "pid": level_id - 1 if place > 1 else 0, "lname": name,
                           "loc": PLACES[number - 1][place - 1], "drop": drop_id(TRAVEL_DROPS, min(number + 1, 6))})
            level_gates = [gate(level_id, step, number, place) for step in range(1, GATES + 1)]
            gates += level_gates
            lines += talk(level_gates[0]["gid"], question, answer)
    return {"journeyMap": maps, "journeyLevel": levels, "journeyGate": gates, "journeyDialog": lines,
            "journeyMapTime": [{"nmid": len(maps), "sploydate": FESTIVAL_DAYS, "sploytime": FESTIVAL_HOURS}]}


def gate(level_id, step, map_number, place):
    gate_id = 10 * level_id + step
    strength = (6 * (map_number - 1) + place + step - 2) % TRAVEL_MONSTERS + 1
    found = FOUND_ON_THE_WAY[(level_id + step) % len(FOUND_ON_THE_WAY)]
    ingredient = FOR_THE_KITCHEN[(level_id + map_number + step) % len(FOR_THE_KITCHEN)]
    return {"gid": gate_id, "lid": level_id, "pid": gate_id - 1 if step > 1 else 0, "bid": TRAVEL + strength,
            "drop": f"{RED_ROSE}_1,{found}_1,{ingredient}_1"}


def talk(gate_id, question, answer):
    yield {"gid": gate_id, "idx": 1, "pos": 0, "cont": question, "t": 2}
    yield {"gid": gate_id, "idx": 2, "pos": 1, "cont": answer, "t": 3}
