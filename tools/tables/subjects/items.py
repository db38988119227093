"""item_define: everything that a bag, a shop or an award can hold. dict_define: what their big types are called."""

from equipment import treasures
from item_ids import RED_ROSE, SKY_FULL_OF_PETALS, skill_book, vip_pack
from links import Link
from rebirth import stars_of
from skills import taught_by_books
from texts import (boxes, children, costumes, farm_and_kitchen as farm, flowers, fragments, palace_goods as goods)

KEYS = {"item_define": ("id",), "dict_define": ("typeid",)}
LINKS = [
    Link("item_define.id", "mall_item_define.id", only=lambda row: row["stype"] == GIFT),
    Link("item_define.base", "card_skill.id", only=lambda row: row["stype"] == SKILL_BOOK),
    Link("item_define.base", "reward_template.btype_stype", lambda group: [f"50_{group}"],
         lambda row: row["atype"] == CHOOSE_ONE),
    Link("item_define.base", "tzarevichFashion.ncid", only=lambda row: row["atype"] == ATTIRE_BOX),
]
NEEDED = {
    "item_define.id": [1004, 1005, 1006, 1007, 1008, 1010, *range(1025, 1035), 1098, 1100, 1101, 1105, 1106, 1107,
                       1108, 1109, *range(1112, 1119), 1200, 1201, *range(1300, 1313), 1315, 1317, 1318, 1319, 4112,
                       4113, 6001, 6011, 6021, 6031, 6159, 6200, 6201, 7020, 7021, 7022, *range(9000, 9007),
                       9100, 9101, 9102],
    "dict_define.typeid": ["8"],
}

# Big types, with their names on the item tip.
BOX, PALACE_GOODS, MATERIAL, TREASURE_FRAGMENT, CARD_FRAGMENT = 1, 2, 3, 4, 5
FARM, KITCHEN, COSTUME, FOR_CHILDREN, FLOWER, BOOK, TOKEN = 6, 7, 8, 9, 10, 11, 12
BIG_TYPE_NAMES = {
    BOX: "Box", PALACE_GOODS: "Palace goods", MATERIAL: "Material", TREASURE_FRAGMENT: "Treasure fragment",
    CARD_FRAGMENT: "Card fragment", FARM: "Farm", KITCHEN: "Kitchen", COSTUME: "Costume",
    FOR_CHILDREN: "For children", FLOWER: "Flower", BOOK: "Skill book", TOKEN: "Token",
}

# Small types and effect types that the program looks for.
CHOICE_BOX, GIVEN_TO_PLAYERS, FLOWER_SEED, MATERIAL_FIRST_IN_BAG, FRUIT_SEED, GREENS_SEED = 1, 5, 9, 10, 11, 12
FERTILISER, RECOVER_FOOD, INCREASE_FOOD, INGREDIENT, COSTUME_UPGRADE = 13, 14, 15, 16, 18
FEEDING, WASHING, CURING, GIFT, GIVEN_TO_CHARACTERS, SKILL_BOOK = 23, 24, 25, 28, 35, 37
SEED, PRODUCT, CHOOSE_ONE, ATTIRE_BOX, FARM_SPECIAL = 23, 24, 35, 49, 1000
# Small types that nothing looks for.
OTHER, PACK, SERVICE, REFILL, FRAGMENT, WORN = 0, 2, 3, 4, 7, 17

HIDDEN, SHOWN, USABLE = 0, 1, 3
# Only their own windows know what to do with them: the contest, the proposals, the child to come.
USED_ELSEWHERE = {1006, 1100, 1101, 4112, 4113}

# Of people, jewels, dresses and pets, ten numbers for each.
FRAGMENT_ICONS = ["portrait", "splinter", "brocade", "paw"]
USED_ONE_BY_ONE, USED_BY_COUNT = 1, 2


def tables():
    rows = [*palace_goods(), *boxes_and_packs(), *flower_rows(), *fragment_rows(), *books(), *costume_rows(),
            *for_children(), *farm_rows(), *kitchen_rows()]
    names = {"typeid": "8", "data": [{"code": str(code), "value": name} for code, name in BIG_TYPE_NAMES.items()]}
    return {"item_define": sorted(rows, key=lambda row: row["id"]), "dict_define": [names]}


def item(item_id, name, stars, description, base=0, *, btype, stype=OTHER, atype=0, state=SHOWN,
         utype=USED_ONE_BY_ONE, extend="", hlimit=0, for_sale=True, icon=None):
    return {
        "id": item_id, "name": name, "icon": icon or str(item_id), "desc": description, "quality": stars,
        "btype": btype, "stype": stype, "atype": atype, "utype": utype, "state": state, "base": base,
        "extend": extend, "bprice": 50 * stars * stars if for_sale else 0, "hlimit": hlimit,
    }


def group(rows, **traits):
    return [item(*row, **traits) for row in rows]


def palace_goods():
    yield from group(goods.MATERIAL, btype=MATERIAL, stype=MATERIAL_FIRST_IN_BAG)
    yield from group(goods.NEW_LEVELS, btype=MATERIAL, stype=MATERIAL_FIRST_IN_BAG)
    for service in goods.SERVICES:
        yield item(*service, btype=PALACE_GOODS, stype=SERVICE, state=SHOWN if service[0] in USED_ELSEWHERE else USABLE,
                   for_sale=False,
                   extend=flowers.GREAT_SHOW if service[0] == SKY_FULL_OF_PETALS else "")
    yield from group(goods.KEPT, btype=TOKEN, for_sale=False)
    for meter, refills in goods.REFILLS.items():
        yield from group(refills, btype=PALACE_GOODS, stype=REFILL, atype=meter, state=USABLE, utype=USED_BY_COUNT)


def boxes_and_packs():
    yield from group(boxes.DRAWS, btype=BOX, stype=PACK, state=USABLE, hlimit=1, for_sale=False)
    for *row, cards in boxes.STRENGTHENING:
        yield item(*row, btype=BOX, stype=PACK, state=USABLE, hlimit=cards, for_sale=False)
    yield from group(boxes.SURPRISES, btype=BOX, stype=PACK, state=USABLE, utype=USED_BY_COUNT)
    for *row, _ in boxes.CHOICES:
        yield item(*row, btype=BOX, stype=CHOICE_BOX, atype=CHOOSE_ONE, state=USABLE, for_sale=False)
    yield from group(boxes.LOGIN_DAYS, btype=BOX, stype=PACK, state=USABLE, for_sale=False)
    for level, rank in enumerate(boxes.VIP_RANKS):
        yield item(vip_pack(level), boxes.VIP_PACK.format(rank=rank), min(2 + level // 3, 6),
                   boxes.VIP_PACK_DESCRIPTION.format(level=level), btype=BOX, stype=PACK, state=USABLE, for_sale=False,
                   icon="pack")


def flower_rows():
    for row in flowers.FOR_PLAYERS:
        great = row[2] >= 5
        yield item(*row, btype=FLOWER, stype=GIVEN_TO_PLAYERS, for_sale=False,
                   extend=flowers.GREAT_SHOW if great else flowers.SMALL_SHOW if row[2] >= 3 or row[0] == RED_ROSE else "")
    yield from group(flowers.FOR_CHARACTERS, btype=FLOWER, stype=GIVEN_TO_CHARACTERS, for_sale=False)


def fragment_rows():
    for fragment_id, name, stars, _ in fragments.FRAGMENTS:
        yield item(fragment_id, name, stars, f"Enough of them bring back a card of {stars} stars.",
                   btype=CARD_FRAGMENT, stype=FRAGMENT, for_sale=False, icon=FRAGMENT_ICONS[(fragment_id - 6001) // 10])
    for treasure in treasures():
        for fragment_id, name in treasure.fragments.items():
            yield item(fragment_id, f"{treasure.name}: {name}", stars_of(treasure.card_id),
                       f"A part of the {treasure.name}.", btype=TREASURE_FRAGMENT, stype=FRAGMENT, for_sale=False)


def books():
    for skill_id, level, name, gains in taught_by_books():
        yield item(skill_book(skill_id), f"{name}, Book {level}", level + 1, f"Teaches {name}: {gains}.",
                   skill_id, btype=BOOK, stype=SKILL_BOOK, icon=f"book{level}")


def costume_rows():
    for costume_id, _, _, _, stars, name, description, _ in costumes.COSTUMES:
        yield item(costume_id, name, stars, description, btype=COSTUME, stype=WORN, state=HIDDEN, for_sale=False)
    yield from group(costumes.UPGRADE, btype=MATERIAL, stype=COSTUME_UPGRADE)
    yield from group(costumes.SKILL_WASH, btype=MATERIAL)


def for_children():
    for rows, kind in ((children.FEEDING, FEEDING), (children.WASHING, WASHING),
                       (children.CURING, CURING), (children.GIFTS, GIFT)):
        yield from group(rows, btype=FOR_CHILDREN, stype=kind)
    for *row, _ in children.ATTIRE_BOXES:
        yield item(*row, btype=FOR_CHILDREN, atype=ATTIRE_BOX, state=USABLE, for_sale=False)


def farm_rows():
    for plants, kind in ((farm.GREENS, GREENS_SEED), (farm.FLOWERS, FLOWER_SEED), (farm.FRUIT, FRUIT_SEED)):
        for seed_id, crop_id, name, stars in plants:
            yield item(seed_id, f"{name} Seeds", stars, f"Grows into {name.lower()}.", btype=FARM, stype=kind, atype=SEED)
            yield item(crop_id, name, stars, "Fresh from the farm. The kitchen will be pleased.",
                       btype=FARM, stype=INGREDIENT, atype=PRODUCT)
    for seed_id, crop_id, name, stars in farm.MONEY:
        yield item(seed_id, f"Money Tree: {name}", stars, "They do grow on trees. On this one.",
                   btype=FARM, stype=FRUIT_SEED, atype=SEED, for_sale=False)
        yield item(crop_id, name, stars, "Shaken from a money tree. The market keeper collects them.", btype=FARM, atype=PRODUCT, for_sale=False)
    yield from group(farm.FERTILISERS, btype=FARM, stype=FERTILISER, atype=FARM_SPECIAL)


def kitchen_rows():
    yield from group(farm.PANTRY, btype=KITCHEN, stype=INGREDIENT)
    for dishes, kind in ((farm.RECOVER_DISHES, RECOVER_FOOD), (farm.INCREASE_DISHES, INCREASE_FOOD)):
        yield from group([dish[:4] for dish in dishes], btype=KITCHEN, stype=kind)
