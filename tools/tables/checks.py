"""What must hold in every table and between them: one form a column, unique keys, no reference that leads nowhere."""

import awards
from links import Awards, Link


class Index:
    """The ids under which the rows of a table can be found, by "table.column" or "table.column_column"."""

    def __init__(self, tables, keys):
        self.tables = tables
        self.keys = keys
        self.ids = {}

    def of(self, place):
        if place not in self.ids:
            table, _, columns = place.partition(".")
            names = self.keys[table] if columns == "_".join(self.keys.get(table, ())) else (columns,)
            self.ids[place] = {"_".join(str(row[name]) for name in names) for row in self.tables.get(table, [])}
        return self.ids[place]


def find_problems(tables, modules):
    keys = {table: columns for module in modules for table, columns in module.KEYS.items()}
    index = Index(tables, keys)
    problems = []
    for name, rows in tables.items():
        problems += check_columns(name, rows)
        problems += check_keys(name, rows, keys.get(name))
        problems += check_texts(name, rows)
    for module in modules:
        for link in getattr(module, "LINKS", []):
            problems += check_link(tables, index, link)
        for place, needed in getattr(module, "NEEDED", {}).items():
            missing = sorted(set(map(str, needed)) - index.of(place))
            problems += [f"{place}: no row {one}" for one in missing]
        if find_others := getattr(module, "problems", None):
            problems += find_others()
    return problems


def check_columns(name, rows):
    if not rows:
        return [f"{name}: no rows"]
    form = {column: type(value) for column, value in rows[0].items()}
    return [f"{name}: row {number} has other columns or types than row 1: {row}"
            for number, row in enumerate(rows, 1)
            if {column: type(value) for column, value in row.items()} != form]


def check_keys(name, rows, columns):
    if columns is None:
        return [f"{name}: its subject names no key"]
    seen = set()
    problems = []
    for row in rows:
        key = tuple(row[column] for column in columns)
        if columns and key in seen:
            problems.append(f"{name}: two rows {key}")
        seen.add(key)
    return problems


def check_texts(name, rows):
    """Pop-ups show the letters "yb" and "yl" as coins, even in the middle of a word."""
    return [f"{name}: {value!r} would show a coin" for row in rows for value in row.values()
            if isinstance(value, str) and ("yb" in value or "yl" in value)]


def check_link(tables, index, link):
    table, column = link.source.split(".")
    for row in tables[table]:
        value = row[column]
        try:
            found = named_by_awards(link, value) if isinstance(link, Awards) else named_by_link(link, row, value)
            for place, one in found:
                if one not in index.of(place):
                    yield f"{link.source}: {value!r} names {place} {one}, which is not there"
        except ValueError as problem:
            yield f"{link.source}: {problem}"


def named_by_link(link: Link, row, value):
    if not link.only(row) or value in ("", 0):
        return []
    return [(link.target, str(one)) for one in link.read(value) if str(one) not in ("", "0")]


def named_by_awards(link: Awards, value):
    codes = [code for part in value.split(link.between) for code in part.split(",") if code]
    return [named for code in codes for named in awards.named_rows(code)]
