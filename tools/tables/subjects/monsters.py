"""monster: what waits on the road, at the gate, in the trial and in the woods."""

from monsters import BOSS, BOSSES, HUNT, HUNT_STAGES, TRAVEL, TRAVEL_MONSTERS, TRIAL, TRIALS

KEYS = {"monster": ("mid",)}
DEFENDS, ATTACKS = 0, 1
# Pictures by place, taken in turn.
PICTURES = {TRAVEL: 10, BOSS: BOSSES, TRIAL: 5, HUNT: 10}


def tables():
    counts = {TRAVEL: TRAVEL_MONSTERS, BOSS: BOSSES, TRIAL: TRIALS, HUNT: HUNT_STAGES}
    return {"monster": [row(place, number) for place, count in counts.items() for number in range(1, count + 1)]}


def row(place, number):
    picture = str(place + (number - 1) % PICTURES[place] + 1)
    strength = 100 * number + 10 * number * number
    return {"mid": place + number, "icon": picture, "fashion": picture, "type": ATTACKS if number % 2 else DEFENDS,
            "attack": strength, "defense": strength * 4 // 5}
