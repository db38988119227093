"""The form of a table on disk: a JSON array with one record a line."""

import json


def to_text(rows):
    lines = ",\n".join(json.dumps(row, ensure_ascii=False) for row in rows)
    return f"[\n{lines}\n]\n"


def path_of(folder, name):
    return folder / f"{name}.json"


def write_all(folder, tables):
    folder.mkdir(parents=True, exist_ok=True)
    for name, rows in tables.items():
        path_of(folder, name).write_text(to_text(rows), encoding="utf-8")


def find_differences(folder, tables):
    for name, rows in tables.items():
        path = path_of(folder, name)
        if not path.exists() or path.read_text(encoding="utf-8") != to_text(rows):
            yield f"{path.name}: differs from what make.py writes"
