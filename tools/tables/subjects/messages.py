"""system_message: the texts of server messages."""

from texts import messages as texts

KEYS = {"system_message": ("id",)}
NEEDED = {"system_message.id": [*range(1029, 1045), 1065, 6001, 9008, 9009, *range(9100, 9105)]}

PLAIN_GROUPS = [texts.NEWS, texts.MARRIAGE, texts.COUPLES, texts.TRICKS, texts.FAMILY, texts.MAILS, texts.FARM,
                texts.POWERS, texts.SERVANTS, texts.SHARES]


def tables():
    rows = [row(number, texts.PLAIN, content) for group in PLAIN_GROUPS for number, content in group]
    rows += [row(*one) for one in texts.BOARD]
    return {"system_message": sorted(rows, key=lambda one: one["id"])}


def row(number, kind, content):
    return {"id": number, "stype": kind, "content": content}
