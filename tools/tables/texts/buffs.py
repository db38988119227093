"""Lasting effects: id, letter, tenths of a percent, picture, name, text before its value and after it."""

GAINS = [
    (1, "M", 50, 7801, "Cake Courage", "Attack +#%"),
    (2, "N", 50, 7802, "Full and Calm", "Defence +#%"),
    (3, "K", 100, 7803, "Golden Fingers", "Silver won +#%"),
    (4, "L", 100, 3001, "Good Teacher", "Experience won +#%"),
    (5, "I", 200, 1041, "Second Breakfast", "Strength comes back #% sooner"),
    (6, "J", 200, 1044, "Third Pot of Tea", "Energy comes back #% sooner"),
    (7, "M", 80, 1100, "In Love", "Attack +#%, and a silly smile"),
]
PENALTIES = [
    (51, "M", 50, "wrist", "Sore Wrist", "Attack -#%"),
    (52, "N", 50, "guards", "New Guards", "Defence -#%"),
    (53, "K", 100, "road", "Long Way Round", "Silver won -#%"),
    (54, "J", 100, "dawn", "Dawn Duty", "Energy comes back #% later"),
]
