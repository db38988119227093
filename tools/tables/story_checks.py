"""What must hold in the text of a chapter: its shape, and the form of its lines."""

import re
from collections import Counter

from story_numbers import PROLOGUE, TASKS, bosses, steps_of_task
from story_text import CLOSING_FORMULA
from texts.story import CHAPTERS, PROLOGUE as PROLOGUE_TITLES

MOST_LINES = 6
LONGEST_SPOKEN, LONGEST_WRITTEN, LONGEST_TOLD = 90, 70, 80
MOST_FACES = 5  # one line in so many

# The lines of a chapter's first steps.
FIRST_STEPS = {
    PROLOGUE: (3, 3, 3, 3), 1: (3, 3), 2: (4, 3), 3: (3, 4), 4: (3, 3, 3), 5: (2, 2, 2, 3, 1), 6: (4,), 7: (2, 3, 3),
    8: (4, 3), 9: (4, 4), 10: (3, 4), 11: (6, 4), 12: (3, 3, 3), 13: (3, 3, 3), 14: (4, 4), 15: (4, 5), 16: (3, 3, 3),
    17: (4, 4), 18: (4, 4), 19: (4, 3), 20: (4, 4), 21: (4, 4), 22: (4, 4), 23: (4, 4), 24: (3, 3, 3), 25: (4, 3, 3),
    26: (4, 3), 27: (5, 4), 28: (3, 3, 3), 29: (3, 3, 4), 30: (4, 2, 1, 1, 1), 31: (4, 3), 32: (4, 4), 33: (4, 4),
    34: (5, 4), 35: (3, 2, 2), 36: (4, 4), 37: (4, 4), 38: (4, 4), 39: (4, 4), 40: (3, 4),
}

# On these nights there is no tea before the last task.
CHAPTERS_WITHOUT_TEA = (20, 36)
FIRST_CHAPTER_WITH_SPARROWS_VOICE = 39

STRANGE_LETTER = re.compile(r"[^A-Za-z .,:;?!']")
CONTRACTION = re.compile(r"n't\b|'(?:re|ll|ve|d|m)\b|\b(?:it|that|there|here|what|who|where|he|she|let|how)'s\b", re.I)
COIN = re.compile(r"\w*y[bl]\w*")


def find_problems(chapter):
    yield from chapter.problems
    for line, problem in [*shape(chapter), *formulas(chapter), *people(chapter), *wording(chapter)]:
        yield f"{chapter.path.name}:{line}: {problem}"


def all_lines(chapter):
    return [line for task in chapter.tasks for step in task.steps for line in step]


def shape(chapter):
    title, tasks = PROLOGUE_TITLES if chapter.number == PROLOGUE else CHAPTERS[chapter.number - 1]
    if chapter.title != title:
        yield 1, f"the chapter is called {title!r}"
    if [task.title for task in chapter.tasks] != tasks:
        wrong = next((task for task, name in zip(chapter.tasks, tasks) if task.title != name), None)
        yield (wrong.number, f"the task is called {tasks[chapter.tasks.index(wrong)]!r}") if wrong else \
              (1, f"has {len(chapter.tasks)} tasks, not {len(tasks)}")
    for place, task in enumerate(chapter.tasks, 1):
        steps = 2 if chapter.number == PROLOGUE else steps_of_task(chapter.number, min(place, TASKS[-1]))
        if len(task.steps) != steps:
            yield task.number, f"{task.title!r} has {len(task.steps)} steps, not {steps}"
        for step in task.steps:
            if len(step) > MOST_LINES:
                yield step[0].number, f"the step has {len(step)} lines, more than {MOST_LINES}"
    steps = [step for task in chapter.tasks for step in task.steps]
    for place, (step, lines) in enumerate(zip(steps, FIRST_STEPS[chapter.number]), 1):
        if len(step) != lines:
            yield step[0].number, f"step {place} of the chapter has {len(step)} lines, not {lines}"


def formulas(chapter):
    """The closing formula ends each boss battle's step and the chapter, and stands nowhere else."""
    if chapter.number == PROLOGUE:
        return
    closed = {TASKS[-1]} if chapter.number in CHAPTERS_WITHOUT_TEA else {TASKS[-1], *bosses(chapter.number)}
    for place, task in enumerate(chapter.tasks, 1):
        lines = [line for step in task.steps for line in step]
        if place in closed and lines and lines[-1].speech != CLOSING_FORMULA:
            yield lines[-1].number, f"the last line of {task.title!r} must be: {CLOSING_FORMULA}"
        for line in lines if place not in closed else lines[:-1]:
            if CLOSING_FORMULA[:-1].lower() in line.speech.lower():
                yield line.number, f"{CLOSING_FORMULA!r} stands only at the end of tasks {sorted(closed)}"


def people(chapter):
    names = {}
    for line in all_lines(chapter):
        if line.speaker in chapter.cast:
            name = names.setdefault(chapter.cast[line.speaker], line.speaker)
            if name != line.speaker:
                yield line.number, f"{line.speaker} has the portrait of {name}, who speaks in this chapter too"
        if line.speaker == "Sparrow" and chapter.number < FIRST_CHAPTER_WITH_SPARROWS_VOICE \
                and not line.direction.startswith("writes"):
            yield line.number, "Sparrow does not speak: 'Sparrow: (writes) ...'"
    spoken = [line for line in all_lines(chapter) if line.speaker]
    faces = Counter(line.face for line in spoken if line.face)
    if chapter.number != PROLOGUE and faces.total() * MOST_FACES > len(spoken):
        yield 1, f"{faces.total()} of {len(spoken)} spoken lines have a face, more than one in {MOST_FACES}"


def wording(chapter):
    for line in all_lines(chapter):
        content = line.content(chapter.number)
        text = f"{line.direction} {line.speech}"
        if strange := STRANGE_LETTER.search(text):
            yield line.number, f"{strange[0]!r} is not allowed" + " (write numbers as words)" * strange[0].isdigit()
        if short := CONTRACTION.search(text):
            yield line.number, f"{short[0]!r}: no contractions"
        if coin := COIN.search(content):
            yield line.number, f"{coin[0]!r}: the letters 'yb' and 'yl' would show a coin"
        if "  " in line.speech or line.speech[-1] not in ".?!:;,'":
            yield line.number, "has two spaces, or no stop at its end"
        yield from length(line, content)


def length(line, content):
    if line.speaker == "Sparrow" and len(line.speech) > LONGEST_WRITTEN:
        yield line.number, f"{len(line.speech)} letters, more than the {LONGEST_WRITTEN} that Sparrow writes"
    longest = LONGEST_SPOKEN if line.speaker else LONGEST_TOLD
    if len(content) > longest:
        yield line.number, f"{len(content)} letters with name and signs, more than {longest}"
