"""Words from which a conferred title is made, for ladies and gentlemen, and the special titles of events."""

FIRST_WORDS = {
    0: ["Gentle", "Clever", "Bright", "Silent", "Merry", "Noble", "Fearless", "Radiant"],
    1: ["Honest", "Clever", "Steady", "Silent", "Merry", "Noble", "Fearless", "Radiant"],
}
SECOND_WORDS = {
    0: ["Willow", "Swallow", "Lotus", "Fan", "Lantern", "Crane", "Phoenix", "Moon"],
    1: ["Pine", "Heron", "Ink Brush", "Shield", "Lantern", "Crane", "Dragon", "Sun"],
}

# Id, name, picture, description. The first three are shown moving.
SPECIAL = [
    (3001, "First of the Examination", "title_exam", "For the winner of the great palace examination."),
    (3002, "Beloved of the Palace", "title_beloved", "For whoever received the most flowers in a season."),
    (3003, "Heart of the War Drum", "title_drum", "For the fighter who held the last stronghold."),
    (3004, "Friend of the New Year", "title_newyear", "For guests of the New Year festival."),
    (3005, "Thousand Lanterns", "title_lanterns", "For guests of the lantern festival."),
    (3006, "Patient Angler", "title_angler", "For everyone who waited by the pond."),
]
