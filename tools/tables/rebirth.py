"""What the digits of a card id say: stars in the thousands, rebirths in the hundreds."""

REBIRTHS_OF_ROLE_CARDS = 3
REBIRTHS_OF_EQUIPMENT = 4
FEWEST_STARS = 3


def stars_of(card_id):
    return card_id // 1000 % 10


def form_id(base_id, rebirths):
    return base_id + 100 * rebirths


def mark(rebirths):
    """The badge on the card; a card never reborn has none."""
    return str(rebirths) if rebirths else ""
