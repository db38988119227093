"""The ladder of the palace: grade, title of a lady and of a gentleman, residence, role level needed."""

RANKS = [
    ("Lower Ninth Grade", "Maid of Honour", "Page of the Gate", "Willow Lodge", 8),
    ("Upper Ninth Grade", "Lady-in-Waiting", "Page of the Stairs", "Bamboo Lodge", 12),
    ("Lower Eighth Grade", "Lady of the Bedchamber", "Clerk of the Granary", "Pine Lodge", 16),
    ("Upper Eighth Grade", "First Attendant", "Clerk of the Treasury", "Plum Lodge", 20),
    ("Lower Seventh Grade", "Lady of Graceful Speech", "Master of the Stables", "Court of Swallows", 24),
    ("Upper Seventh Grade", "Lady of Bright Manners", "Master of the Archives", "Court of Orioles", 28),
    ("Lower Sixth Grade", "Lady of Handsome Fairness", "Inspector of Bridges", "Court of Herons", 32),
    ("Upper Sixth Grade", "Lady of Gentle Counsel", "Inspector of Schools", "Court of Cranes", 36),
    ("Lower Fifth Grade", "Beauty of the Third Hall", "Censor of the Left", "Hall of Early Snow", 40),
    ("Upper Fifth Grade", "Beauty of the Second Hall", "Censor of the Right", "Hall of Spring Rain", 45),
    ("Lower Fourth Grade", "Beauty of the First Hall", "Governor of the South", "Hall of Summer Shade", 50),
    ("Upper Fourth Grade", "Lady of Bright Deportment", "Governor of the North", "Hall of Autumn Moon", 55),
    ("Lower Third Grade", "Consort of Harmony", "Vice Minister of Rites", "Palace of Harmony", 60),
    ("Upper Third Grade", "Consort of Grace", "Minister of Rites", "Palace of Grace", 66),
    ("Lower Second Grade", "Consort of Wisdom", "Vice Minister of War", "Palace of Clear Water", 72),
    ("Upper Second Grade", "Noble Consort", "Minister of War", "Palace of the White Deer", 78),
    ("Lower First Grade", "First Noble Consort", "Guardian of the Heir", "Palace of the Nine Lanterns", 84),
    ("Upper First Grade", "Imperial Noble Consort", "Grand Chancellor", "Palace of Sleeping Dragons", 90),
    ("Beyond the Grades", "Mother of the Realm", "Regent of the Realm", "Palace of Heavenly Peace", 96),
]

# What an examiner says, by camp: what the player sees, the question, the last word.
EXAMINATIONS = {
    6: [("The screen moves. Somebody has been listening for quite a while.", "You walk well. Do you also know when to stand still?", "Then let us see it."),
        ("Three cups of tea stand on the table. One is cold.", "Two guests, three cups. Whom did I forget?", "Very good. Nobody may forget the cook."),
        ("A fan opens, and the room falls silent.", "They say that you have an opinion. How brave of you.", "Defend it.")],
    7: [("A tower of books leans towards the door.", "Name the wisest sentence that you ever read.", "Nobody has chosen a cookbook before. Begin!"),
        ("A brush hangs in the air over an empty page.", "I write down what you do next. Try to be short.", "I have sharpened the brush. Now you."),
        ("The scholar does not look up for a long time.", "Oh. You are still here. That was the first question.", "The second one will hurt a little.")],
    8: [("Nine drums answer the footsteps in the yard.", "Who guards the guard?", "Right. A good breakfast. Take your place!"),
        ("The gate is closed. The small door in it is not.", "Would you rather be strong or awake?", "Show me both."),
        ("Frost lies on the helmets.", "I have stood here since midnight. Do not waste my morning.", "Draw.")],
    9: [("Keys jingle somewhere behind the curtain.", "Nine hundred rooms. In which one did you leave your manners?", "Found again so soon? Good."),
        ("It smells of ginger and warm wood.", "Sit, eat, and then we shall fight like decent people.", "No seconds until it is over."),
        ("A tray floats by, with an eunuch somewhere under it.", "I hear everything in this house. Surprise me.", "Hm! I had not heard that one.")],
    10: [("A string is plucked and does not stop sounding.", "Can you hear where the music ends?", "Exactly there. Keep the beat!"),
         ("Masks look down from every wall.", "One of us is acting. I hope that it is you.", "Curtain up."),
         ("Somebody has scattered petals on the floor. They are slippery.", "Careful. The stage has thrown better people than you.", "On three. Two. Three!")],
    11: [("Sand trickles out of an open travelling chest.", "I have crossed four deserts. What have you crossed today?", "A whole courtyard! Respect."),
         ("A map is spread on the floor, held down by a sleeping dog.", "Put your finger on the place that you fear.", "Then that is where we begin. Mind the dog."),
         ("Bitter steam rises from a little pot.", "Drink this first. You will be glad of it afterwards.", "That face! Now you are awake.")],
}
PROMOTION_GREETING = "The doors of the {palace} stand open. Whoever wants to live here is tested first."
