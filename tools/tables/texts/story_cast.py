"""Who speaks in the story: the name before the colon and the number of the portrait.

Numbers from 1001 to 1899 and from 2001 on are role cards. The others are
pictures of the story alone.
"""

PROLOGUE_CAST = {"You": 101, "Masked Guest": 102}

CAST = {
    "You": 1000,

    "Linnet": 1001, "Sparrow": 1002, "Oak": 1003, "Pip": 1004, "Little Thunder": 1005, "Dune": 1006,
    "Orchid Rain": 2001, "Amber": 2002, "Pine Candle": 2003, "Moth": 2004, "Archer": 2005, "Red Tassel": 2006,
    "Teacup": 2007, "Nurse": 2008, "Swallow": 2009, "Reed": 2010, "Bitter Root": 2011, "Blue Net": 2012,
    "Snow Plum": 3001, "Vermilion": 3002, "Clear Brook": 3003, "Tutor": 3004, "Night Drum": 3005, "Bronze": 3006,
    "Cook": 3007, "Soft Step": 3008, "Oriole": 3009, "Hundred Faces": 3010, "Cold Spring": 3011, "Cloud Peak": 3012,
    "Evening Jade": 4003, "Slow Ink": 4005, "Paper Kite": 4007, "Flying Sleeves": 4009, "Steward": 4012, "Envoy": 4017,
    "Jade Lantern": 5001, "Iron Brush": 5002, "White Tiger": 5003, "Silver Bell": 5004, "Zither Master": 5005,
    "Princess": 5006,
    "Dowager": 6001, "Grand Tutor": 6002, "Marshal": 6003, "Keeper": 6004, "Moon Mask": 6005, "Wanderer": 6006,

    "Twelve": 1901, "Pebble": 1902, "Emperor": 1903, "Tidy Margin": 1904, "Innkeeper": 1905, "Monk": 1906,
    "Robber": 1907, "Ferryman": 1908, "Salt Captain": 1909, "Aunts": 1910, "Pawnbroker": 1911, "Fan Painter": 1912,
    "Fine Line": 1913, "Foreman": 1914, "Fortune Teller": 1915, "Kite Boy": 1916, "Second Leaf": 1917,
    "Sergeant": 1918, "Newcomer": 1919, "Governor": 1920, "Guard": 1921, "Clerk": 1922, "Old Drummer": 1923,
    "Roofer": 1924, "Apprentice": 1925, "Pickpocket": 1926, "Mayor": 1927,

    # The same people before the player knows who they are.
    "Old Lady": 6001, "Stranger": 1903, "Boy": 1902,
}
