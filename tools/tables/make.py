#!/usr/bin/env python3
"""Writes the configuration tables of the game to resources/tables.

    make.py            writes every table
    make.py --check    writes nothing; exits 1 when a file differs from what
                       would be written, or when the tables do not fit together

Each module of `subjects` gives the tables of one subject: `tables()` their
rows, KEYS the columns that name a row, LINKS the columns that name rows of
other tables, NEEDED the rows that the program asks for by a fixed key, and
`problems()` what else is wrong in its texts.
"""

import importlib
import pathlib
import pkgutil
import sys

import checks
import subjects
import table_file

FOLDER = pathlib.Path(__file__).resolve().parents[2] / "resources" / "tables"


def load_subjects():
    return [importlib.import_module(f"subjects.{found.name}")
            for found in pkgutil.iter_modules(subjects.__path__)]


def main(arguments):
    modules = load_subjects()
    tables = {name: rows for module in modules for name, rows in module.tables().items()}
    problems = checks.find_problems(tables, modules)
    if arguments == ["--check"]:
        problems += table_file.find_differences(FOLDER, tables)
    elif arguments:
        sys.exit(__doc__)
    else:
        table_file.write_all(FOLDER, tables)
    for problem in problems:
        print(problem, file=sys.stderr)
    print(f"{len(tables)} tables, {sum(map(len, tables.values()))} rows, {len(problems)} problems")
    return 1 if problems else 0


if __name__ == "__main__":
    sys.exit(main(sys.argv[1:]))
