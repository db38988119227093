"""taskdefine: the one goal that is always there beside the story."""

from links import Awards
from texts.main_tasks import TASKS

KEYS = {"taskdefine": ("id",)}
LINKS = [Awards("taskdefine.award")]
NEEDED = {"taskdefine.id": [1001, 1002, 1015, 1017, 1020, 1030, 5035]}


def tables():
    columns = ("id", "name", "desc", "award", "jump", "donecondition")
    return {"taskdefine": [dict(zip(columns, map(str, task))) for task in TASKS]}
