"""Main-line tasks: id, name, description, award, where the button leads (view&layout&tab), when it is done.

A condition begins with its letter: S happens once, b counts companions in the
team, Y friends, every other letter what the server counts.
"""

from awards import card, item

STORY = "UIWatchActing&watch_acting"
TEAM = "lineup&lineup"

TASKS = [
    (1001, "A Coat for Company", "Follow the story through the East Gate.", card(31001, 3), STORY, "A_3"),
    (1002, "Properly Dressed", "Put a dress on your first companion.", item(1041, 2), TEAM, "S_1"),
    (1003, "Two Are More Fun", "Bring 2 companions into your team.", "A_3000", TEAM, "b_2"),
    (1005, "Up the Ladder", "Win your first rank in the palace.", "E_20", "UIPromotion&UIPromotion&0", "B_1"),
    (1008, "Small Advice", "Strengthen a companion 3 times.", item(3001, 2), TEAM, "F_3"),
    (5035, "Something That Shines", "Finish the chapter of the Willow Lodge.", card(21002, 2), STORY, "A_10"),
    (1015, "A Little Sparkle", "Put a jewel on your first companion.", item(1044, 2), TEAM, "S_1"),
    (1016, "Three Quarters of a Bowl", "Snatch 3 treasure parts.", "A_8000", "UIRobTreasure&rob_treasure", "G_3"),
    (1017, "Rare Old Things", "Give your first companion a treasure.", item(1112, 3), TEAM, "S_1"),
    (1020, "Good Morning, Everyone", "Say something in the world chat.", "E_20", "UIChat&chat", "S_1"),
    (1022, "Fence Talk", "Make 3 friends.", item(1025, 9), "UIFriends&friends", "Y_3"),
    (1025, "The Stolen Teapot", "Win 5 raid gates.", item(1004, 3), "UIRaidChapter&raid", "H_5"),
    (1028, "Dust on the Shoes", "Win 4 fights on your travels.", card(41001, 4), "UITravel&UITravel", "I_4"),
    (1030, "Four Paws", "Give your first companion a pet.", item(1047, 2), TEAM, "S_1"),
    (1032, "Green Fingers", "Harvest 5 plants on your farm.", item(7203, 5), "UIMansion&mansion", "J_5"),
    (1035, "An Hour with the Tutor", "Finish a practice.", item(1201, 1), "UIPracticeroot&UIPractice", "S_1"),
    (1040, "A Treat", "Buy something in the shop.", "A_20000", "UIMall&mall&2", "S_1"),
    (1045, "Known in the Gallery", "Win 10 fights against other players.", item(6200, 1), "UIPromotion&UIPromotion&0", "K_10"),
]
