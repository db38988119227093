"""The numbers of the story: ids, what each step costs and pays, where the battles and the drops are."""

from bisect import bisect_right

PROLOGUE = 9999
CHAPTERS = (PROLOGUE, *range(1, 41))
TASKS = range(1, 11)
ENEMY, BOSS = 1, 2
EXP_OF_A_POINT = 3

STEPS_OF_FIRST_CHAPTER = (4, 4, 4, 2, 4, 5, 5, 5, 5, 5)
STEPS_OF_A_TASK = 5

# Strength of a task's ordinary steps and of its battle. A shorter row begins again at its end.
STRENGTH = {
    1: ((2, 3, 4, 8, 8, 8, 8, 8, 9, 9), (5, 6, 7, 8, 10, 12, 12, 12, 11, 12)),
    2: ((3, 3, 4, 5, 5, 5, 5, 5, 5, 5), (5, 6, 8, 8, 8, 8, 8, 8, 8, 8)),
    3: ((5, 5, 7, 9, 9, 9, 9, 9, 9, 9), (9, 11, 14, 14, 14, 14, 14, 14, 14, 14)),
    4: ((10, 11, 11, 12, 12, 12, 12, 12, 12, 12), (15, 16, 18, 18, 18, 18, 18, 18, 18, 18)),
    5: ((11, 11, 12, 12, 13), (16, 17, 19, 20, 21)),
    6: ((11, 12, 13, 13, 14), (17, 18, 20, 21, 23)),
    7: ((12, 12, 13, 14, 15), (18, 19, 21, 22, 24)),
    8: ((13, 13, 14, 15, 16), (19, 20, 22, 23, 25)),
    9: ((13, 14, 15, 15, 16), (20, 21, 23, 24, 26)),
    10: ((14, 15, 16, 16, 17), (21, 22, 24, 26, 28)),
    11: ((14, 15, 16, 17, 18), (22, 23, 25, 27, 29)),
    12: ((15, 16, 17, 18, 19), (23, 24, 26, 28, 30)),
    13: ((16, 17, 18, 19, 20), (24, 25, 28, 29, 32)),
    14: ((16, 17, 18, 19, 20), (25, 26, 29, 30, 33)),
    15: ((17, 18, 19, 20, 21), (26, 27, 30, 32, 34)),
    16: ((18, 19, 20, 21, 22), (27, 28, 31, 33, 35)),
    17: ((18, 19, 21, 22, 23), (27, 29, 32, 34, 37)),
    18: ((19, 20, 21, 22, 24), (28, 30, 33, 35, 38)),
    19: ((20, 21, 22, 23, 25), (29, 31, 34, 36, 39)),
    20: ((20, 21, 22, 23, 25), (30, 32, 35, 37, 40)),
    21: ((20, 21, 23, 24, 25), (30, 32, 35, 37, 41)),
    22: ((21, 22, 23, 24, 26), (31, 33, 36, 38, 41)),
    23: ((21, 22, 24, 25, 26), (31, 33, 37, 39, 42)),
    24: ((21, 22, 24, 25, 27), (32, 34, 37, 39, 42)),
    25: ((22, 23, 24, 25, 27), (32, 34, 38, 40, 43)),
    26: ((22, 23, 25, 26, 27), (33, 35, 38, 40, 44)),
    27: ((22, 23, 25, 26, 28), (33, 35, 39, 41, 44)),
    28: ((23, 24, 25, 26, 28), (34, 36, 39, 42, 45)),
    29: ((23, 24, 26, 27, 29), (34, 37, 40, 42, 46)),
    30: ((23, 24, 26, 27, 29), (35, 37, 41, 43, 46)),
    31: ((23, 25, 26, 28, 29), (35, 38, 41, 43, 47)),
    32: ((24, 25, 27, 28, 30), (36, 38, 42, 44, 48)),
    33: ((24, 25, 27, 28, 30), (36, 39, 42, 45, 48)),
    34: ((24, 26, 27, 29, 31), (37, 39, 43, 45, 49)),
    35: ((25, 26, 28, 29, 31), (37, 40, 43, 46, 50)),
    36: ((25, 26, 28, 29, 31), (38, 40, 44, 46, 50)),
    37: ((25, 27, 29, 30, 32), (38, 41, 44, 47, 51)),
    38: ((26, 27, 29, 30, 32), (39, 41, 45, 48, 51)),
    39: ((26, 27, 29, 31, 33), (39, 42, 46, 48, 52)),
    40: ((26, 28, 30, 31, 33), (40, 42, 46, 49, 53)),
}
DEARER_STEPS = {(1, 5, 2): 9}

# Silver of an ordinary step and of a battle, from that chapter and task on.
SILVER = [
    ((1, 1), (35, 60)), ((2, 1), (38, 65)), ((3, 1), (41, 71)), ((4, 1), (46, 80)), ((5, 1), (71, 122)),
    ((5, 9), (86, 147)), ((7, 5), (92, 158)), ((10, 3), (96, 165)), ((13, 1), (102, 176)), ((16, 3), (112, 192)),
    ((19, 9), (116, 200)), ((23, 1), (123, 210)), ((29, 5), (127, 218)), ((35, 9), (133, 228)),
]

BOSSES_OF_FIRST_CHAPTERS = {1: (5, 10), 2: (6, 10), 3: (4, 8), 4: (6, 10)}

# By the task that pays them.
DROPS = {
    1: {2: 21119, 5: 21002, 7: 21110, 10: 21003},
    2: {2: 21121, 5: 21002, 7: 21110, 10: 21111},
    3: {2: 21111, 5: 21201, 7: 21150, 10: 21005},
    4: {2: 21150, 5: 21201, 7: 21111, 10: 21104},
    5: {2: 21150, 5: 21201, 7: 21150, 10: 21101},
    6: {2: 21150, 5: 21202, 7: 21150, 10: 21005},
    7: {2: 21150, 5: 21204, 7: 21150, 10: 21112},
}
LAST_DROPS = {
    8: 21006, 9: 21107, 10: 21007, 11: 21101, 12: 21104, 13: 21112, 14: 21008, 15: 21204, 16: 21221,
    17: 21115, 18: 21108, 19: 21009, 20: 21102, 21: 21010, 22: 21105, 23: 21011, 24: 21113, 25: 21011,
    26: 21205, 27: 21012, 28: 21205, 29: 21014, 30: 21205, 31: 21015, 32: 21108, 33: 21016, 34: 21102,
    35: 21017, 36: 21105, 37: 21018, 38: 21113, 39: 21019, 40: 21205,
}

# The prologue keeps to none of these rules: task, battle and drop of its steps.
PROLOGUE_STEPS = [(999991, "", ""), (999991, "", ""), (999992, "10001_1", "9999"), (999992, "", "21001")]
FIRST_STEP_OF_PROLOGUE = 10000001


def steps_of_task(chapter, task):
    return STEPS_OF_FIRST_CHAPTER[task - 1] if chapter == 1 else STEPS_OF_A_TASK


def bosses(chapter):
    return BOSSES_OF_FIRST_CHAPTERS.get(chapter) or ((4, 8) if chapter % 2 else (2, 6, 10))


def first_line_id(chapter):
    special = {PROLOGUE: 90000001, 1: 10000101, 10: 11000001, 11: 11100001}
    return special.get(chapter) or (10000001 + chapter * 1000 if chapter < 10 else chapter * 1000000 + 1)


def steps(chapter):
    """The rows of the chapter's steps, in the order of play."""
    if chapter == PROLOGUE:
        return list(prologue_steps())
    return [step_row(chapter, task, step) for task in TASKS for step in range(1, steps_of_task(chapter, task) + 1)]


def step_row(chapter, task, step):
    step_id = chapter * 10000 + task * 100 + step
    is_battle = step == steps_of_task(chapter, task)
    strengths = STRENGTH[chapter][is_battle]
    strength = DEARER_STEPS.get((chapter, task, step)) or strengths[(task - 1) % len(strengths)]
    task_id = 100000 + task + (1000 * chapter if chapter > 1 else 0)
    kind = BOSS if task in bosses(chapter) else ENEMY
    drop = DROPS.get(chapter, {}).get(task) or (LAST_DROPS.get(chapter) if task == TASKS[-1] else None)
    return row(step_id, task_id, step_id - 1 if step > 1 else 0, strength, silver(chapter, task)[is_battle],
               f"{10000 + chapter * 100 + task}_{kind}" if is_battle else "", drop if is_battle and drop else "")


def silver(chapter, task):
    return SILVER[bisect_right(SILVER, (chapter, task), key=lambda rung: rung[0]) - 1][1]


def prologue_steps():
    before = None
    for step_id, (task_id, judge, drop) in enumerate(PROLOGUE_STEPS, FIRST_STEP_OF_PROLOGUE):
        yield row(step_id, task_id, step_id - 1 if task_id == before else 0, 2, 50, judge, drop)
        before = task_id


def row(step_id, task_id, before, strength, vc, judge, drop):
    return {"dropId": str(drop), "exp": str(EXP_OF_A_POINT * strength), "judge": judge, "preStepId": str(before),
            "stepId": str(step_id), "strength": str(strength), "taskId": str(task_id), "vc": str(vc)}
