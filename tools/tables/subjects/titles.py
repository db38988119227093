"""title: the words of conferred titles; ployTitle: special titles for a time."""

from texts.titles import FIRST_WORDS, SECOND_WORDS, SPECIAL

KEYS = {"title": ("ntid",), "ployTitle": ("ntid",)}
NEEDED = {"ployTitle.ntid": [3001, 3002, 3003]}
FIRST_WORD, SECOND_WORD = 1, 2


def tables():
    words = [{"ntid": title_id(gender, kind, number), "ngender": gender, "ntype": kind, "sname": word}
             for kind, by_gender in ((FIRST_WORD, FIRST_WORDS), (SECOND_WORD, SECOND_WORDS))
             for gender, group in by_gender.items() for number, word in enumerate(group)]
    special = [{"ntid": number, "sname": name, "sextend": picture, "sdesc": description}
               for number, name, picture, description in SPECIAL]
    return {"title": words, "ployTitle": special}


def title_id(gender, kind, number):
    return 1000 * kind + 100 * gender + number + 1


def offered_to(rank):
    """Higher officials may choose from more words."""
    return [title_id(gender, kind, number) for kind in (FIRST_WORD, SECOND_WORD) for gender in (0, 1)
            for number in range(min(2 + rank // 3, 8))]
