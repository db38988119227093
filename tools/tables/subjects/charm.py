"""dic_flower: charm titles by flowers received, and how fond a child is of a parent."""

from effects import code
from texts.charm import CHARM, FEELING

# Rows are taken in their order, by kind; a threshold may stand in both kinds.
KEYS = {"dic_flower": ("ntype", "a")}
OF_PLAYERS, OF_CHILDREN = 1, 2


def tables():
    charm = [row(OF_PLAYERS, 10 * 4 ** level, level + 1, name, f"m_{level + 1},f_{level + 1}")
             for level, name in enumerate(CHARM)]
    feeling = [row(OF_CHILDREN, 50 * level * (level + 1), level + 1, f"{name}_{level + 1}", "")
               for level, name in enumerate(FEELING)]
    return {"dic_flower": charm + feeling}


def row(kind, threshold, level, name, pictures):
    bonus = f"{code('A', 30 * level)},{code('B', 20 * level)}"
    return {"ntype": kind, "a": threshold, "b": bonus, "c": name, "d": level, "e": pictures}
