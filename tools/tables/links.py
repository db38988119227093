"""How a column names rows of other tables.

A subject lists its links as `Link("table.column", "other table.key", reader)`;
the reader takes the value apart and gives the ids in it. An empty text and 0
name nothing. Columns that hold award codes use `Awards("table.column")`.
"""

from typing import Callable, Iterable, NamedTuple


def whole(value) -> Iterable:
    return [value]


def each(separator):
    return lambda value: str(value).split(separator)


def part(number, separator="_"):
    """The part of that number, counted from 1."""
    return lambda value: str(value).split(separator)[number - 1:number]


def part_of_each(number, separator="_", between=","):
    return lambda value: [one for entry in str(value).split(between)
                          for one in part(number, separator)(entry)]


class Link(NamedTuple):
    source: str
    target: str
    read: Callable = whole
    only: Callable = lambda row: True


class Awards(NamedTuple):
    source: str
    between: str = ","
