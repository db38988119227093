"""task_chapter and task_list: the chapters of the story and their tasks, as the story screens list them."""

from links import Link
from texts.story import CHAPTERS, PROLOGUE

KEYS = {"task_chapter": ("cid",), "task_list": ("taskId",)}
LINKS = [
    Link("task_list.chapterId", "task_chapter.cid"),
    Link("task_list.preTaskId", "task_list.taskId"),
]
NEEDED = {
    "task_chapter.cid": [*range(1, 41), 9999],
    "task_list.taskId": [*range(100001, 100011), 999991, 999992,
                         *(100000 + 1000 * chapter + task for chapter in range(2, 41) for task in range(1, 11))],
}
PROLOGUE_CHAPTER = 9999
FIRST_TASK_OF_PROLOGUE = 999991
HIGHEST_DIFFICULTY = 3


def first_task(chapter):
    return 100001 if chapter == 1 else 100001 + 1000 * chapter


def tables():
    stories = [(number, first_task(number), *story) for number, story in enumerate(CHAPTERS, 1)]
    stories.append((PROLOGUE_CHAPTER, FIRST_TASK_OF_PROLOGUE, *PROLOGUE))
    chapters = [chapter(number, name) for number, _, name, _ in stories]
    tasks = [task(number, first, place, title)
             for number, first, _, titles in stories for place, title in enumerate(titles)]
    return {"task_chapter": chapters, "task_list": tasks}


def chapter(number, name):
    difficulty, button = (1, "Prologue") if number == PROLOGUE_CHAPTER else (HIGHEST_DIFFICULTY, f"Chapter {number}")
    return {"cid": str(number), "name": name, "iconId": f"chapter_{number}", "difficulty": str(difficulty), "des": button}


def task(chapter_number, first, place, title):
    before = first + place - 1 if place else 0
    return {"taskId": str(first + place), "chapterId": str(chapter_number), "preTaskId": str(before), "name": title}
