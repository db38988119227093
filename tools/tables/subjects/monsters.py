"""monster: what waits on the road, at the gate, in the trial and in the woods, and who fights in the story."""

from monsters import BOSS, BOSSES, HUNT, HUNT_STAGES, STORY, TRAVEL, TRAVEL_MONSTERS, TRIAL, TRIALS
from texts.story_cast import CAST, PROLOGUE_CAST

KEYS = {"monster": ("mid",)}
DEFENDS, ATTACKS = 0, 1
# Pictures by place, taken in turn.
PICTURES = {TRAVEL: 10, BOSS: BOSSES, TRIAL: 5, HUNT: 10}


def tables():
    counts = {TRAVEL: TRAVEL_MONSTERS, BOSS: BOSSES, TRIAL: TRIALS, HUNT: HUNT_STAGES}
    rows = [row(place, number) for place, count in counts.items() for number in range(1, count + 1)]
    fighters = {*CAST.values(), *PROLOGUE_CAST.values()} - {CAST["You"], PROLOGUE_CAST["You"]}
    return {"monster": rows + [story_row(portrait) for portrait in sorted(fighters)]}


def story_row(portrait):
    """The server gives them their strength."""
    return {"mid": STORY + portrait, "icon": str(portrait), "fashion": f"../role/whole/{portrait}_a", "type": ATTACKS,
            "attack": 0, "defense": 0}


def row(place, number):
    picture = str(place + (number - 1) % PICTURES[place] + 1)
    strength = 100 * number + 10 * number * number
    return {"mid": place + number, "icon": picture, "fashion": picture, "type": ATTACKS if number % 2 else DEFENDS,
            "attack": strength, "defense": strength * 4 // 5}
