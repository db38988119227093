"""mall_item_define: the goods of every shop and their prices; money_item: what can be bought for real money."""

from equipment import treasures
from item_ids import vip_pack
from links import Link
from rebirth import stars_of
from texts import boxes, costumes, prices
from texts.prices import YUANBAO

KEYS = {"mall_item_define": ("id",), "money_item": ("platform", "id")}
LINKS = [
    Link("mall_item_define.id", "item_define.id"),
    Link("mall_item_define.a", "mansion_secret.a"),
]
NEEDED = {
    "mall_item_define.id": [1005, 1006, 1007, 1008, 1100, 1101, 1107, 1108, 1109, 1117, 1118, 4112, 4113, 2015, 2022,
                            2023, 3001, 3002, 3009, 3010, 3011, 3012, 6001, 6011, 6021, 6031,
                            *range(1300, 1313), 1317, 1318, 1319],
}

VIP_PACKS, FRAGMENTS, FOR_CHILDREN, COSTUMES = 4, 6, 7, 12
SHELVES = {
    1: prices.BOXES, 2: prices.PACKS, 3: prices.GOODS, 5: prices.FLOWERS_FOR_PLAYERS,
    FOR_CHILDREN: prices.FOR_CHILDREN, 8: prices.FARM_GREENS, 9: prices.FARM_FLOWERS, 10: prices.FARM_FRUIT,
    11: prices.FARM_HELP, 25: prices.FLOWERS_FOR_CHARACTERS,
}
BUYABLE_FRAGMENTS = (6001, 6011, 6021, 6031)
SEX = {0: "0", 1: "1", 2: "2"}

RECHARGES = [60, 300, 680, 1280, 3280, 10000]
PLATFORMS = ("appstore", "pc")  # a "pc" build lists the first and pays by the second, so both have the same ids


def tables():
    rows = [good(page, order, *one) for page, shelf in SHELVES.items() for order, one in enumerate(shelf, 1)]
    rows += [good(FRAGMENTS, order, fragment_id, YUANBAO, price)
             for order, (fragment_id, price) in enumerate(fragment_prices(), 1)]
    rows += [vip_good(level) for level in range(len(boxes.VIP_RANKS))]
    rows += [good(COSTUMES, order, costume_id, YUANBAO, price) | {"extend": SEX[sex]}
             for order, (costume_id, sex, *_, price) in enumerate(costumes.COSTUMES, 1)]
    return {"mall_item_define": rows, "money_item": [one for name in PLATFORMS for one in recharges(name)]}


def good(page, order, item_id, currency, price, limit=0):
    return {
        "id": item_id, "page": page, "up": 1, "order": order, "type": currency, "price": price, "rebate": 0,
        "hot": int(item_id in prices.HOT), "limit": limit, "limits": f"Only {limit}" if limit else "",
        "extend": "", "picture": int(item_id in {row[0] for row in boxes.DRAWS}),
        "a": prices.LOCKED_BY_SECRET.get(item_id, 0),
    }


def vip_good(level):
    """Sold once; the VIP privilege of extra purchases does not apply."""
    price = 200 + 300 * level * (level + 1) // 2
    return good(VIP_PACKS, level + 1, vip_pack(level), YUANBAO, price, 1) | {"rebate": price // 4, "extend": "-1"}


def fragment_prices():
    yield from ((one, 30) for one in BUYABLE_FRAGMENTS)
    for treasure in treasures():
        yield from ((one, 15 * stars_of(treasure.card_id)) for one in treasure.fragments)


def recharges(platform):
    for number, money in enumerate(RECHARGES, 1):
        yield {"id": number, "platform": platform, "type": 1, "name": f"{money} yuanbao",
               "money": money, "price": money // 10}
