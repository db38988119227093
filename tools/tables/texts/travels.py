"""Travel maps and their levels: name of the level, what the player says there and what he hears back."""

MAPS = [
    [("Willow Gate", "Is this the way to the river?", "It is the way to everywhere. The river comes first."),
     ("Ferryman's Landing", "How much for the crossing?", "One coin, one story, or one very good excuse."),
     ("Village of Kites", "Why are all the kites tied down?", "They left without us last year."),
     ("Bamboo Inn", "One room, please.", "There is only one. Mind the monk, he sings."),
     ("Old Watchtower", "What do you watch for?", "The relief. He is eleven years late.")],
    [("Tea Terraces", "May I taste it?", "Climb first. Everything tastes better up there."),
     ("Fog Bridge", "Is there another side?", "There was one yesterday."),
     ("Monkey Temple", "Somebody has taken my hat.", "Somebody has blessed your hat. It is different."),
     ("Hot Springs", "Is it hot?", "The general went in a dumpling and came out a saint."),
     ("Cloud Peak", "What is above the clouds?", "More stairs.")],
    [("Salt Road", "Where does it end?", "In the soup."),
     ("Camel Market", "Does he bite?", "Only those who haggle."),
     ("Singing Dunes", "Who is singing?", "The sand. It only knows one song."),
     ("Hidden Oasis", "How did you find it?", "I stopped looking and fell in."),
     ("Border Post", "Friend or foe?", "Hungry.")],
    [("Frozen Harbour", "Is that a ship?", "It is a house until spring."),
     ("Whale Bone Arch", "Who built it?", "The whale did most of the work."),
     ("Lantern Forest", "Who lights all these lanterns?", "Whoever passes. It is your turn."),
     ("Ice Library", "The books are frozen shut.", "Then read slowly."),
     ("End of the World", "Is this the end?", "It is the end of the road. There is a bench.")],
]
# Open on some days only.
FESTIVAL = [("Lantern Fair", "What does one do here?", "Eat, look up, and lose your friends."),
            ("Riddle Street", "Why do they all stare at me?", "You are walking on the answer."),
            ("Boat of a Hundred Lamps", "Is there room for one more?", "There are a hundred lamps and one rower. Please.")]
FESTIVAL_DAYS = "20240101-20991231"
FESTIVAL_HOURS = "10:00-23:00"
