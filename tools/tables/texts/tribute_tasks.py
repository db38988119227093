"""Tasks of the palace tribute: what to do and the letter of the place where it is done."""

TASKS = [
    ("Play 5 steps of the story.", "I"), ("Play 15 steps of the story.", "I"), ("Visit the selection hall once.", "K_1"),
    ("Win 3 palace fights.", "K_2"), ("Play a trick on a rival.", "K_3"), ("Give something to your family.", "K_4"),
    ("Strengthen a companion 2 times.", "M_12"), ("Beat an examiner.", "M_13"), ("Snatch a treasure part.", "Q"),
    ("Win 5 raid gates.", "R"), ("Win 3 fights on your travels.", "O"), ("Win 5 fights against officials.", "V"),
    ("Buy a pack in the shop.", "Z"), ("Put something new on a companion.", "m"),
]
