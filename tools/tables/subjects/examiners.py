"""officialExaminer and officialDialog: who stands before each rank, what he says and what beating him brings."""

from drops import drop_id
from examiners import EXAMINERS_OF_A_RANK, examiner_id, person
from links import Link
from texts.drops import EXAMINER
from texts.palace_ranks import EXAMINATIONS, PROMOTION_GREETING, RANKS

KEYS = {"officialExaminer": ("eid",), "officialDialog": ()}
LINKS = [
    Link("officialExaminer.drop", "drop.lid"),
    Link("officialDialog.eid", "officialExaminer.eid"),
    Link("officialDialog.iconId", "card_define.cid"),
]
NARRATION, SPOKEN = "2", "1"
LEFT = "1"


def tables():
    examiners, lines = [], []
    for rank in range(1, len(RANKS) + 1):
        for difficulty in range(EXAMINERS_OF_A_RANK):
            examiners.append(examiner(rank, difficulty))
            lines += dialogue(rank, difficulty)
    return {"officialExaminer": examiners, "officialDialog": lines}


def examiner(rank, difficulty):
    worth = rank * (difficulty or 5)
    return {
        "eid": str(examiner_id(rank, difficulty)), "name": person(rank, difficulty)[3],
        "prestige": str(5 * worth), "vc": str(300 * worth), "exp": str(40 * worth),
        "drop": str(drop_id(EXAMINER, min(2 + rank // 4, 6))) if difficulty in (0, 3) else "0",
    }


def dialogue(rank, difficulty):
    card_id, camp, *_ = person(rank, difficulty)
    seen, question, last_word = EXAMINATIONS[camp][difficulty % 3]
    if difficulty == 0:
        yield line(rank, difficulty, NARRATION, PROMOTION_GREETING.format(palace=RANKS[rank - 1][3]), time="2500")
    yield line(rank, difficulty, NARRATION, seen, time="2000")
    yield line(rank, difficulty, SPOKEN, question, LEFT, card_id, "2500")
    yield line(rank, difficulty, SPOKEN, last_word, LEFT, card_id)


def line(rank, difficulty, kind, content, side="", speaker="", time=""):
    return {"eid": str(examiner_id(rank, difficulty)), "type": kind, "content": content, "pos": side, "face": "",
            "iconId": str(speaker), "time": time}
