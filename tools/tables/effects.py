"""Effect codes: a letter and a number, several joined by ",".

The number counts tenths of a percent, unless the letter is A, B or O.
"""

WORDS = {
    "A": "attack", "M": "attack", "C": "lowest attack", "D": "highest attack",
    "B": "defence", "N": "defence", "E": "lowest defence", "F": "highest defence",
    "I": "strength recovery", "J": "energy recovery", "K": "silver won", "L": "experience won",
}
FLAT = "ABO"


def code(letter, number):
    return f"{letter}{number}"


def in_words(letter, number):
    amount = f"{number}" if letter in FLAT else f"{number / 10:g}%"
    return f"{WORDS[letter]} +{amount}"
