"""Award codes: items joined by ",", each a letter and fields joined by "_"."""

AMOUNTS = set("ABEFGHIJKLMNPQRTe")
CARD_TABLES = {"1": "card_define.cid"}
CARD_TABLE_OF_EQUIPMENT = "card_equipment_define.cid"
NAMED_BY_SECOND_FIELD = {
    "D": "item_define.id",
    "O": "item_define.id",
    "S": "ployTitle.ntid",
    "Y": "drop.lid",
    "c": "tzarevichFashion.ncid",
}


def silver(amount):
    return f"A_{amount}"


def card(card_id, card_type, count=1):
    return f"C_{card_id}_{card_type}_{count}"


def card_of_level(card_id, card_type, level, count=1):
    """A card to hand in: any form of it that has reached the level."""
    return f"b_{card_id}_{card_id}_{card_type}_{level}_{count}"


def item(item_id, count=1):
    return f"D_{item_id}_{count}"


def join(*codes):
    return ",".join(codes)


def named_rows(code):
    """The row that one award code names, as (table.key, id); nothing for an amount."""
    letter, *fields = code.split("_")
    if not fields or not all(field.isdigit() for field in fields):
        raise ValueError(f'"{code}" is no award code')
    if letter in AMOUNTS:
        return []
    if letter == "C" and len(fields) == 3:
        return [(CARD_TABLES.get(fields[1], CARD_TABLE_OF_EQUIPMENT), fields[0])]
    if letter == "b" and len(fields) == 5:
        return [(CARD_TABLES.get(fields[2], CARD_TABLE_OF_EQUIPMENT), one) for one in fields[:2]]
    if letter == "d":
        return [("reward_template.btype_stype", f"61_{fields[0]}")]
    if letter in NAMED_BY_SECOND_FIELD:
        return [(NAMED_BY_SECOND_FIELD[letter], fields[0])]
    raise ValueError(f'"{code}" is no award code')
