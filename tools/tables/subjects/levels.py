"""level_exp: what each level of the player brings and asks for."""

KEYS = {"level_exp": ("level",)}
NEEDED = {"level_exp.level": range(1, 101)}

HIGHEST_LEVEL = 160
# The level at which each place of the team opens.
TEAM_PLACES = [1, 3, 8, 15, 25, 40, 60]


def tables():
    return {"level_exp": [row(level) for level in range(1, HIGHEST_LEVEL + 1)]}


def row(level):
    """The third kind of practice gives a share of the level's experience in percent, the others points."""
    practice = 40 * level + level * level
    return {
        "level": level, "exp": 40 * level + 6 * level * level, "team": sum(1 for opens in TEAM_PLACES if opens <= level),
        "strength": 50 + 2 * level, "energy": 20 + level // 4, "journeyEnergy": 40 + level // 2,
        "strenRcv": 300, "energyRcv": 1200, "journeyEgyRcv": 600,
        "train1Exp": practice, "train2Exp": 3 * practice, "train3Exp": 5 + level // 10, "train1Honor": 5 + level // 2,
        "attack": 20 + 8 * level, "defense": 15 + 6 * level,
        "robExp": 10 + 4 * level, "robVc": 200 + 40 * level, "ratioVc": 300 + 50 * level, "ratioBaseVc": 50 + 10 * level,
    }
