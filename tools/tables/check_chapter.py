#!/usr/bin/env python3
"""Checks the text of chapters of the story and writes nothing.

    check_chapter.py 7 8        the prologue is 0

Besides the problems it tells who speaks how often, and which turns of phrase
come back: some are running jokes, most are habits.
"""

import re
import sys
from collections import Counter

from story_checks import all_lines, find_problems
from story_numbers import PROLOGUE
from story_text import CLOSING_FORMULA, Chapter, path_of


WORDS_OF_A_PHRASE = 4
OFTEN = 3


def phrases_that_return(lines):
    counts = Counter()
    for line in lines:
        if line.speech == CLOSING_FORMULA:
            continue
        words = re.findall(r"[\w']+", line.speech.lower())
        counts.update({" ".join(words[i:i + WORDS_OF_A_PHRASE]) for i in range(len(words) - WORDS_OF_A_PHRASE + 1)})
    return [f"{phrase} ({count})" for phrase, count in counts.most_common() if count >= OFTEN]


def summary(chapter):
    lines = all_lines(chapter)
    spoken = [line for line in lines if line.speaker]
    letters = sum(len(line.content(chapter.number)) for line in lines)
    voices = ", ".join(f"{name} {count}" for name, count in Counter(line.speaker for line in spoken).most_common())
    return (f"{chapter.path.name}: {sum(len(task.steps) for task in chapter.tasks)} steps, {len(lines)} lines of "
            f"{letters // max(len(lines), 1)} letters, {len(lines) - len(spoken)} told, "
            f"{sum(line.face != '' for line in spoken)} with a face\n  {voices}\n  again and again: {'; '.join(phrases_that_return(lines)) or 'nothing'}")


def main(numbers):
    if not numbers:
        sys.exit(__doc__)
    numbers = [int(number) or PROLOGUE for number in numbers]
    for number in numbers:
        if not path_of(number).exists():
            sys.exit(f"{path_of(number)} is still to be written")
    chapters = [Chapter(number) for number in numbers]
    problems = [problem for chapter in chapters for problem in find_problems(chapter)]
    print(*problems, *map(summary, chapters), f"{len(problems)} problems", sep="\n")
    return 1 if problems else 0


if __name__ == "__main__":
    sys.exit(main(sys.argv[1:]))
