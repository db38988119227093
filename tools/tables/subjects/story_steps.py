"""taskStep_part_N and taskDialog_part_N: the steps of each chapter of the story and what is said in them.

Everything but the words follows from the rules in `story_numbers`. A chapter
that is still to be written has its steps, which can be played in silence.
"""

from links import Link
from story_checks import find_problems
from story_numbers import CHAPTERS, first_line_id, steps
from story_text import Chapter, path_of

MILLISECONDS_OF_A_LETTER = 120
SPOKEN, TOLD = "1", "2"

WRITTEN = [Chapter(number) for number in CHAPTERS if path_of(number).exists()]

KEYS = {f"taskStep_part_{number}": ("stepId",) for number in CHAPTERS} \
     | {f"taskDialog_part_{chapter.number}": ("dialogId",) for chapter in WRITTEN}
LINKS = [link for number in CHAPTERS for link in (
    Link(f"taskStep_part_{number}.taskId", "task_list.taskId"),
    Link(f"taskStep_part_{number}.dropId", "drop.lid"),
)]
LINKS += [Link(f"taskDialog_part_{chapter.number}.iconId", "card_define.cid", only=lambda line: is_card(line["iconId"]))
          for chapter in WRITTEN]


def is_card(portrait):
    return portrait != "" and int(portrait) > 1000 and not 1900 <= int(portrait) < 2000


def problems():
    return [problem for chapter in WRITTEN for problem in find_problems(chapter)]


def tables():
    return {f"taskStep_part_{number}": steps(number) for number in CHAPTERS} \
         | {f"taskDialog_part_{chapter.number}": list(dialogue(chapter)) for chapter in WRITTEN}


def dialogue(chapter):
    line_id = first_line_id(chapter.number)
    texts = (step for task in chapter.tasks for step in task.steps)
    for step, lines in zip(steps(chapter.number), texts):
        for order, line in enumerate(lines, 1):
            yield row(chapter, line, line_id, step["stepId"], order)
            line_id += 1


def row(chapter, line, line_id, step_id, order):
    content = line.content(chapter.number)
    return {
        "content": content, "dialogBg": "", "dialogId": str(line_id), "face": line.face,
        "iconId": str(chapter.cast.get(line.speaker, "")), "order": str(order), "pos": line.side, "stepId": step_id,
        "time": str(MILLISECONDS_OF_A_LETTER * len(content)), "type": SPOKEN if line.speaker else TOLD,
    }
