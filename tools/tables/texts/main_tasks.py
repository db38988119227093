"""Main-line tasks: id, name, description, award, where the button leads (view&layout&tab), when it is done.

A condition is a kind and a number. The kind is a letter, or "m_" and a number; `practice/task/Deeds.cpp` lists what
each stands for. What the player has or has done already counts.
"""

from awards import card, item, join

STORY = "UIWatchActing&watch_acting"
TEAM = "lineup&lineup"
RANKS = "UIPromotion&UIPromotion&0"
FRIENDS = "UIFriends&friends"
FARM = "UIMansion&mansion"

BUN = 1041

TASKS = [
    (1001, "A Coat for Company", "Follow the story through the East Gate.", card(31001, 3), STORY, "A_3"),
    (1002, "Properly Dressed", "Put a dress on your first companion.", item(BUN, 3), TEAM, "C_1"),
    (1003, "Two Are More Fun", "Bring 2 companions into your team.", "A_3000", TEAM, "b_2"),
    (1021, "With a Red Ribbon", "Take what a letter brings you.", "E_20", "mail&mail", "e_1"),
    (1023, "Still Warm", "Use something from your bag. A bun, perhaps?", item(BUN, 3), "bag&bag", "h_1"),
    (1022, "Fence Talk", "Have 5 friends at court.", item(1025, 9), FRIENDS, "Y_5"),
    (1008, "Small Advice", "Strengthen a companion 2 times.", item(BUN, 4), TEAM, "F_2"),
    (5035, "Something That Shines", "Finish the first chapter of the story.", card(21002, 2), STORY, "A_10"),
    (1015, "A Little Sparkle", "Put a jewel on your first companion.", item(BUN, 5), TEAM, "D_1"),
    (1040, "A Treat", "Buy something in the shop.", "A_5000", "UIMall&mall&2", "W_1"),
    (1005, "Up the Ladder", "Win your first rank, from level 8 on.", "E_20", RANKS, "B_1"),
    (1006, "Pay Day", "Collect the salary of your rank.", item(BUN, 4), RANKS, "X_1"),
    (1007, "Asked and Answered", "Beat your examiner 3 times.", "A_8000", RANKS, "R_3"),
    (1020, "Good Morning, Everyone", "Say something in the world chat, from level 10 on.", item(BUN, 2), "UIChat&chat", "S_1"),
    (1028, "Dust on the Shoes", "Win 4 fights on your travels, from level 13 on.", card(41001, 4), "UITravel&UITravel", "I_4"),
    (1030, "Four Paws", "Give your first companion a pet.", item(1047, 2), TEAM, "l_1"),
    (1016, "Three Quarters of a Bowl", "Snatch 3 treasure parts, from level 14 on.", card(52001, 5),
     "UIRobTreasure&rob_treasure", "G_3"),
    (1017, "Rare Old Things", "Give your first companion a treasure.", join(item(1112, 3), item(1201, 1)), TEAM, "E_1"),
    (1035, "An Hour with the Tutor", "Finish a practice, from level 16 on.", item(1201, 1), "UIPracticeroot&UIPractice", "T_1"),
    (1031, "Mud Is Good for You", "Sow 3 plants on your farm, from level 18 on.", item(BUN, 5), FARM, "d_3"),

    (1032, "Green Fingers", "Harvest 5 plants on your farm.", item(7203, 5), FARM, "J_5"),
    (1033, "Five Spices, One Pot", "Cook something in your kitchen.", "A_10000", FARM, "P_1"),
    (1041, "Say It with Petals", "Give somebody flowers.", item(BUN, 5), "flower&flower", "N_1"),
    (1045, "Known in the Gallery", "Win 10 fights in the arena, from level 20 on.", item(6200, 1), "UIArena&UIArena", "K_10"),
    (1025, "The Stolen Teapot", "Win 5 raid gates, from level 22 on.", item(1004, 3), "UIRaidChapter&raid", "H_5"),
    (1050, "Dear Somebody", "Write a letter.", "E_20", FRIENDS, "s_1"),
    (1051, "Second Blossom", "Let a card of the highest level be reborn.", join("A_20000", item(1004, 2)), TEAM, "U_1"),
]
