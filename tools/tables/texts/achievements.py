"""Achievements by category: points, name, what it takes."""

ACHIEVEMENTS = {
    1: [(10, "Tea for One", "Reach level 10."), (20, "Tea for Many", "Reach level 30."), (50, "The Whole Pot", "Reach level 60."),
        (10, "First Step of the Stairs", "Win your first palace rank."), (30, "Half-way Landing", "Reach the Lower Fifth Grade."),
        (100, "Nice View from Here", "Live in the Palace of Heavenly Peace."), (20, "Dressed for It", "Own 5 costumes."),
        (30, "Two Toothbrushes", "Get married."), (40, "Little Footsteps", "Raise a prince or princess to level 10.")],
    2: [(10, "Good Company", "Own 10 companions."), (30, "Full Table", "Own 30 companions."), (20, "Begin Again", "Let a companion be reborn."),
        (50, "Better Than Ever", "Advance a companion."), (20, "Matching Set", "Wear a jewel, a dress, a pet and a treasure."),
        (60, "Six Stars", "Meet somebody with six stars."), (30, "Old Friends", "Have 5 combination skills at once.")],
    3: [(10, "Broom Fight", "Win 10 fights."), (30, "Pillow Fight", "Win 100 fights."), (60, "Snowball Fight", "Win 500 fights."),
        (20, "Whose Teapot?", "Finish the first raid."), (40, "Sand in Every Pocket", "Finish three travel maps."),
        (30, "Beast Tamer", "Strike the beast at the gate 50 times."), (20, "Finders Keepers", "Compose a treasure."),
        (50, "Last One Standing", "Reach the first place in the arena.")],
    4: [(10, "Star Gazer", "Collect 10 people in the star catalogue."), (30, "Stargazer's Notebook", "Collect 25 people in the star catalogue."),
        (80, "The Whole Sky", "Collect everyone in the star catalogue."), (10, "Six Courts", "Know somebody from every camp."),
        (20, "Cook's Apron", "Learn 8 dishes."), (20, "Garden Diary", "Complete 10 secret records of the farm.")],
}
