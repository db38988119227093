"""Servants among friends: their jobs with hours of work, and the levels of their master."""

JOBS = [("Feeds the Geese", 1), ("Polishes Helmets", 1), ("Sorts Buttons", 2), ("Copies Poems", 2),
        ("Sweeps the Long Gallery", 4), ("Guards the Cake", 4), ("Reads to the Plants", 8), ("Carries the Umbrella", 8)]

MASTERS = [("Alone with a Broom", "Where everyone starts."), ("Small Household", "Own 1 servant."), ("Tidy Household", "Own 2 servants."),
           ("Busy Household", "Own 3 servants."), ("Great Household", "Own 4 servants."), ("Talk of the Market", "Own 5 servants.")]
