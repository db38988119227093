"""official_rank: the ladder of the palace; dic_guanquan and guanquanEx: what its officials may do."""

from awards import item, join, silver
from examiners import EXAMINERS_OF_A_RANK, examiner_id
from links import Awards, Link, each
from subjects.titles import offered_to
from texts.palace_ranks import RANKS
from texts.powers import BANQUETS, CANNOT_BE_BOUGHT_BACK, CONFERMENT, POWERS, WITHOUT_SUFFIX

KEYS = {"official_rank": ("rank",), "dic_guanquan": ("npid",), "guanquanEx": ("nfid",)}
LINKS = [
    Link("official_rank.examiner", "officialExaminer.eid", each("|")),
    Link("official_rank.smayids", "title.ntid", each(",")),
    Link("official_rank.c", "dic_guanquan.npid", each(",")),
    Awards("official_rank.reward", "#"),
    Awards("official_rank.rewardPic"),
    Awards("official_rank.rewardAll"),
]
NEEDED = {"official_rank.rank": range(1, 20), "dic_guanquan.npid": [1, 2, 13, 14], "guanquanEx.nfid": [1, 2, 3]}

TRIBUTE_TASKS = 9


def tables():
    return {
        "official_rank": [rank_row(rank, *one) for rank, one in enumerate(RANKS, 1)],
        "dic_guanquan": [power_row(*one) for one in POWERS],
        "guanquanEx": [{"nfid": grade, "sneed": price} for grade, price in BANQUETS.items()],
    }


def rank_row(rank, name, lady, gentleman, palace, level):
    row = {
        "rank": rank, "name": name, "rankName": f"{lady}#{gentleman}", "palaceName": palace, "grade": level,
        "prestige": 50 * rank * (rank + 3), "vc": 1000 * rank * (rank + 1),
        "examiner": "|".join(str(examiner_id(rank, one)) for one in range(EXAMINERS_OF_A_RANK)),
        "reward": "#".join(join(silver(200 * rank * task), f"G_{rank + task}") for task in range(1, TRIBUTE_TASKS + 1)),
        "rewardPic": join(silver(500 * rank), f"B_{100 * rank}"),
        "rewardAll": join(item(1004, 1 + rank // 3), item(1041, 1 + rank // 4)),
        "c": ",".join(str(power[0]) for power in POWERS if power[2] <= rank),
        "smayids": ",".join(map(str, offered_to(rank))),
    }
    suffixes = {f"type_{power[0]}": f"{4 + rank}%" for power in POWERS if power[0] not in WITHOUT_SUFFIX}
    return row | suffixes


def power_row(power_id, group, lowest_rank, name, effect, description, uses, price_again, price_forced):
    return {
        "npid": power_id, "nmtype": str(group), "sname": name,
        "sdesc": f"{RANKS[lowest_rank - 1][0]}#{effect}#{description}", "salluse": uses,
        "sresetpower": "A_0" if power_id in CANNOT_BE_BOUGHT_BACK else "A_1", "nresetacc": str(price_again),
        "nforceacc": str(price_forced), "sspecial": f"1_{len(RANKS)}" if power_id == CONFERMENT else "",
    }
