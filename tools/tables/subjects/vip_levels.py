"""vip_config: the privileges of each VIP level."""

from texts.boxes import VIP_RANKS

KEYS = {"vip_config": ("a",)}
NEEDED = {"vip_config.a": range(1, 14)}

# Letter, what it gives by VIP level, and how the VIP page says it. Everybody has 5 challenges a day.
PRIVILEGES = [
    ("A", lambda vip: vip, "Every limited good: +{}"),
    ("B", lambda vip: vip // 5, "Places in a team: +{}"),
    ("D", lambda vip: (vip + 1) // 2, "Free visits to the garden door a day: +{}"),
    ("G", lambda vip: 2 * vip, "Palace energy: +{}"),
    ("H", lambda vip: vip // 3, "Moments with your partner a day: +{}"),
    ("L", lambda vip: 5 * min(vip // 3, 2), "Challenges of examiners a day: {in_all}"),
    ("M", lambda vip: vip // 2, "Fights in the arena a day: +{}"),
    ("P", lambda vip: int(vip >= 4), "Raids can be swept"),
]


def tables():
    return {"vip_config": [row(vip) for vip in range(1, len(VIP_RANKS))]}


def row(vip):
    granted = [(letter, gives(vip), text) for letter, gives, text in PRIVILEGES if gives(vip)]
    lines = [f"The Pack of the {VIP_RANKS[vip]} Lantern",
             *(text.format(number, in_all=5 + number) for _, number, text in granted)]
    return {"a": vip, "b": 100 * vip * vip, "c": "", "d": "",
            "e": ",".join(f"{letter}_{number}" for letter, number, _ in granted), "f": "&".join(lines)}
