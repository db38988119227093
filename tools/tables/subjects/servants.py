"""FriendEnslaveInteract: the jobs of servants; friendTradeLv: the levels of their masters."""

from texts.servants import JOBS, MASTERS

KEYS = {"FriendEnslaveInteract": ("nid",), "friendTradeLv": ("ntradelv",)}
NEEDED = {"FriendEnslaveInteract.nid": range(1, 9)}


def tables():
    return {
        "FriendEnslaveInteract": [{"nid": number, "sname": name, "ninteractcd": 3600 * hours}
                                  for number, (name, hours) in enumerate(JOBS, 1)],
        "friendTradeLv": [{"ntradelv": level, "sname": name, "sconditiondesc": condition}
                          for level, (name, condition) in enumerate(MASTERS, 1)],
    }
