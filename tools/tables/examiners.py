"""Who examines for a rank: one person for the promotion into it, then three that its officials may fight again."""

from texts.role_cards import CARDS

EXAMINERS_OF_A_RANK = 4


def examiner_id(rank, difficulty):
    return 10 * rank + difficulty


def person(rank, difficulty):
    """The ladder goes up through the people of the palace, so that the last ranks meet the greatest of them."""
    by_stars = sorted(CARDS, key=lambda card: (card[0] // 1000, card[1]))
    step = (len(by_stars) - EXAMINERS_OF_A_RANK) / 18
    return by_stars[round((rank - 1) * step) + (difficulty or EXAMINERS_OF_A_RANK) - 1]
