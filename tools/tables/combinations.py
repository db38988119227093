"""Which cards make a combination skill together, and under which ids."""

from equipment import all_equipment
from texts.role_cards import PAIRS

FIRST_PAIR = 101
FIRST_KEEPSAKE = 501


def pairs():
    """Each pair as two skills, one seen from either side: (skill id, card, partner, name)."""
    for number, (first, second, name) in enumerate(PAIRS):
        yield FIRST_PAIR + 2 * number, first, second, name
        yield FIRST_PAIR + 2 * number + 1, second, first, name


def keepsakes():
    """A person and a thing made for them: (skill id, card, equipment)."""
    owned = [(owner, equipment) for equipment in all_equipment() for owner in equipment.owners]
    for number, (owner, equipment) in enumerate(owned, FIRST_KEEPSAKE):
        yield number, owner, equipment


def skills_of(card_id):
    return [skill_id for skill_id, owner, *_ in [*pairs(), *keepsakes()] if owner == card_id]
