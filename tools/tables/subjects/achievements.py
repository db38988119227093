"""achieve_events: achievements and the points that they are worth."""

from texts.achievements import ACHIEVEMENTS

KEYS = {"achieve_events": ("aid",)}


def tables():
    return {"achieve_events": [
        {"aid": 1000 * category + number, "type": category, "point": points, "title": name, "tip": description}
        for category, group in ACHIEVEMENTS.items() for number, (points, name, description) in enumerate(group, 1)]}
