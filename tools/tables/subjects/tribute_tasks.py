"""dailyTask: the tasks of the palace tribute."""

from texts.tribute_tasks import TASKS

KEYS = {"dailyTask": ("tid",)}
RESET_PRICE = 2000


def tables():
    return {"dailyTask": [{"tid": number, "tip": text, "condition": place, "vc": RESET_PRICE}
                          for number, (text, place) in enumerate(TASKS, 1)]}
