"""The text files of the story, one a chapter, in `texts/story`:

    # Through the East Gate                      the chapter's title

    ## A Letter with a Red Seal                  a task's title

    [Morning fog, and a high red gate.]          a told line
    Oak: Good morning!                           a spoken line
    You, question: Is this the palace?           with a face (FACES)
    Guard, right: (whispers) Who is that?        with a side, and a stage direction

    Oak: Come in, come in.                       an empty line begins the next step

You stand on the right, whoever talks to you on the left. Where two others talk,
the first one stands on the left. "left" and "right" say otherwise.
"""

import difflib
import pathlib
import re
from typing import NamedTuple

from story_numbers import PROLOGUE
from texts.story_cast import CAST, PROLOGUE_CAST

FOLDER = pathlib.Path(__file__).parent / "texts" / "story"
FACES = {"sigh": "1", "startled": "2", "joy": "3", "drop": "4", "question": "5", "trembling": "6", "cross": "7"}
LEFT, RIGHT = "1", "2"
SIDES = {"left": LEFT, "right": RIGHT}
CLOSING_FORMULA = "The pot is on."
SPOKEN_LINE = re.compile(r"(?P<name>[^:,\[\]]+)(?P<marks>(?:, *\w+)*): (?:\((?P<direction>[^()]*)\) )?(?P<speech>.+)")
CHAPTERS_WITH_PLAIN_COLONS = (10, 20)


class Line(NamedTuple):
    number: int  # in the file
    speaker: str  # "" for a told line
    speech: str
    direction: str = ""
    face: str = ""
    side: str = ""

    def content(self, chapter):
        """As the player reads it."""
        if not self.speaker:
            return self.speech if self.speech == CLOSING_FORMULA else f"【{self.speech}】"
        direction = f"（{self.direction}）" if self.direction else ""
        if chapter in CHAPTERS_WITH_PLAIN_COLONS:
            return f"{self.speaker}:{direction or ' '}{self.speech}"
        return f"{self.speaker}：{direction}{self.speech}"


class Task(NamedTuple):
    number: int
    title: str
    steps: list  # of lists of lines


class Chapter:
    def __init__(self, number):
        self.number = number
        self.path = path_of(number)
        self.cast = PROLOGUE_CAST if number == PROLOGUE else CAST
        self.title = ""
        self.tasks = []
        self.problems = []
        self.read()

    def complain(self, line, problem):
        self.problems.append(f"{self.path.name}:{line}: {problem}")

    def read(self):
        begins_step = True
        for number, text in enumerate(self.path.read_text(encoding="utf-8").splitlines(), 1):
            if text != text.strip():
                self.complain(number, "has spaces at its begin or end")
            text = text.strip()
            if text.startswith("## "):
                self.tasks.append(Task(number, text[3:], []))
            elif text.startswith("# "):
                self.title = text[2:]
            elif text and not self.tasks:
                self.complain(number, "stands before the first task")
            elif text:
                if begins_step:
                    self.tasks[-1].steps.append([])
                self.add_line(self.tasks[-1].steps[-1], number, text)
            begins_step = not text or text.startswith("#")
        for task in self.tasks:
            task.steps[:] = map(with_sides, task.steps)

    def add_line(self, step, number, text):
        if text == CLOSING_FORMULA:
            step.append(Line(number, "", text))
        elif text.startswith("[") and text.endswith("]") and text != "[]":
            step.append(Line(number, "", text[1:-1]))
        elif spoken := SPOKEN_LINE.fullmatch(text):
            step.append(self.spoken_line(number, spoken))
        else:
            self.complain(number, "is neither 'Name: speech' nor '[told]'")
            step.append(Line(number, "", text))

    def spoken_line(self, number, spoken):
        name = spoken["name"]
        if name not in self.cast:
            near = difflib.get_close_matches(name, self.cast, 1)
            self.complain(number, f"nobody is called {name!r}" + (f"; {near[0]!r}?" if near else ""))
        face = side = ""
        for mark in spoken["marks"].replace(",", " ").split():
            face = FACES.get(mark, face)
            side = SIDES.get(mark, side)
            if mark not in FACES and mark not in SIDES:
                self.complain(number, f"{mark!r} is no face ({', '.join(FACES)}) and no side (left, right)")
        return Line(number, name, spoken["speech"], spoken["direction"] or "", face, side)


def path_of(chapter):
    return FOLDER / ("prologue.txt" if chapter == PROLOGUE else f"chapter_{chapter:02}.txt")


def with_sides(step):
    """Whoever speaks twice keeps his side, unless the line says otherwise."""
    sides = {"You": RIGHT}
    speakers = {line.speaker for line in step}
    last = RIGHT
    placed = []
    for line in step:
        if line.speaker:
            opposite = LEFT if "You" in speakers or last == RIGHT else RIGHT
            last = sides[line.speaker] = line.side or sides.get(line.speaker, opposite)
            line = line._replace(side=last)
        placed.append(line)
    return placed
