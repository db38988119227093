"""new_user_guide: the steps that lead new players, and those that introduce what opens later."""

from texts.guide import SEQUENCES
from texts.story_cast import CAST

KEYS = {"new_user_guide": ("id",)}
COMPLETE = 9999

# The kinds of steps by what they do, and the seconds until the player is offered a way out.
KINDS = {"tap": (1, 12), "say": (2, 20), "say_high": (2, 20), "watch": (3, 45), "picture": (4, 20), "tap_cell": (5, 12),
         "tap_unmarked": (6, 12), "tap_tab": (7, 12), "open_tab": (8, 5), "tap_one": (9, 12), "battle": (10, 60),
         "scroll": (11, 5), "jump": (12, 5)}


def tables():
    return {"new_user_guide": [row for first, steps in SEQUENCES.items() for row in rows_of(first, steps)]}


def rows_of(first, steps):
    """Steps with numbers that follow each other. One that names no other place is taken up again where it was."""
    for number, (kind, *values) in enumerate(steps, first):
        resume = values.pop() if values and isinstance(values[-1], int) else number
        content = values.pop() if kind in ("say", "say_high", "picture") else ""
        if kind in ("say", "say_high"):
            values = [str(CAST[values[0]]), values[0]] + ["high"] * (kind == "say_high")
        guide_type, patience = KINDS[kind]
        yield {"id": number, "guide_type": guide_type, "ext": "&".join(values), "content": content,
               "ndelay": patience, "rollback": COMPLETE if number == first + len(steps) - 1 else resume}


def problems():
    """A line must fit into its box, and a break must never lead into the middle of nowhere."""
    rows = tables()["new_user_guide"]
    numbers = {row["id"] for row in rows}
    for row in rows:
        if row["guide_type"] == KINDS["say"][0] and len(row["content"]) > 120:
            yield f"new_user_guide: step {row['id']} says too much: {len(row['content'])} letters"
        if row["rollback"] not in numbers | {COMPLETE}:
            yield f"new_user_guide: step {row['id']} resumes at {row['rollback']}, which is not there"
