"""What couples do together, in the order of the buttons, and how close they are."""

# Name, yuanbao, silver, favour, experience.
MOMENTS = [
    ("Counting the Carp", 0, 0, 5, 200),
    ("The Spring Fair", 0, 5000, 10, 500),
    ("A Boat and a Lute", 20, 0, 30, 1500),
    ("A Moustache on the Portrait", 0, 0, 5, 200),
    ("Supper for Two", 0, 5000, 10, 500),
    ("A Hundred Lanterns", 20, 0, 30, 1500),
]

CLOSENESS = ["First Glances", "Shared Umbrella", "Knows How You Take Your Tea", "Finishes Your Sentences",
             "One Heart, Two Spoons", "Old Trees, One Root", "Talked About in Songs"]
