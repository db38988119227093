"""People of the story who take flowers: card of their pictures, palace (1 east, 2 west, 3 middle), rank, sign, flowers they like, description."""

CHARACTERS = [
    (4003, 1, 10, "rabbit", [1052, 1054], "Reads every letter twice: once for the words and once for the hand."),
    (4005, 1, 9, "goat", [1053], "Keeps a dried flower in every book, and has forgotten why."),
    (4007, 2, 11, "tiger", [1051, 1055], "Will face an army, but not a bouquet with a card in it."),
    (4012, 2, 8, "ox", [1052, 1053], "Knows which vase suits which flower, and where it stands."),
    (4009, 1, 10, "monkey", [1051, 1052], "Wears flowers until they fall, then dances on the petals."),
    (4017, 2, 9, "horse", [1055], "Can say thank you in seven languages and blush in all of them."),
    (5001, 3, 15, "dragon", [1053, 1055], "Puts her flowers in the window, where the whole palace can share them."),
    (5004, 3, 14, "rat", [1054], "Accepts flowers for the office. They are gone by evening, and so is he."),
]
SIGN_PICTURE = "spt_new_sign_{sign}"

# What a character gives back when his liking reaches a level.
THANKS = ["A nod across the courtyard", "A cup of tea and 1000 silver", "A kind word in the right ear: attack +20",
          "A small secret: defence +20", "A letter of recommendation", "A friend for life: attack +100"]
