"""The guide of new players, step by step: by its first number each sequence.

    ("say", who, line)                      ("picture", [done,] file)
    ("say_high", who, line)                 in a box that leaves the lower half of the screen free
    ("tap", screen, node, arrow)            an arrow to the l(eft), r(ight), u(p) or d(own) shows where;
                                            behind it other nodes that are lit in its place
    ("tap_cell", list, row, arrow)          and a node of the row, if it is not the whole row
    ("tap_tab", screen, screen, tab, arrow)
    ("tap_unmarked", screen, node)          ("tap_one", screen, node, node ...)
    ("watch",) until the buttons can be used again, ("battle",) until its result can be closed
    ("open_tab", screen, tab)               ("scroll", list, child) and ("jump", list, child)

A number at the end says where the player goes on who has left the game in that step. Some numbers have a meaning
in the program: 8 to 17 and 35 begin in the story, 27 goes on at 33 for who has company already.
"""

BAR, HUB, MENU = "YRCommonBottomLogic", "YRMainSceneLogic", "YRMainSceneMeneLogic"
STORY, TEAM, BAG, TASK = "YRWatchActingLogic", "YRLineUpLogic", "YRBagRootLogic", "YRMainTaskTipLogic"
MAP, LEVEL = "YRTravelLogic", "YRTravelDetailLogic"
GIFT = "YRFlowerGivenLogic"
PLAY = ("tap", STORY, "btn_watch", "d")


def building(name, arrow="d"):
    """Lit together with the plate that tells its name."""
    return "tap", HUB, f"btn_build_{name}", arrow, f"btn_build_{name}", f"spt_{name}_t"


SEQUENCES = {
    1: [
        ("picture", "lamp.png"),
        ("picture", "done", "letter.png"),
        ("say", "Pip", "You are here! I am Pip. Really we only meet in chapter one, so please look surprised then."),
        ("tap", BAR, "btn_team", "d"),
        ("say", "Pip", "This is your company. I have counted it twice. It is one. That is a very good start!", 4),
        ("tap", TEAM, "btn_close_teamlogic", "r", 4),
        building("stage"),

        # 8: the dream before the journey.
        ("say", "Cook", "Each step of a story costs strength. Sitting still brings it back. Soup is quicker."),
        PLAY,
        ("watch", 11),
        PLAY,
        ("watch", 13),
        PLAY,
        ("battle", 17),
        ("tap_one", "YRFightWinLogic", "btn_close_fight", 17),
        ("watch", 17),
        PLAY,
        ("watch", 19),

        # 19: what the first companion learns.
        ("tap", BAR, "btn_team", "d"),
        ("say", "Tutor", "You have found a book. Good. Lend it to your companion. It will not come back, but it will help.",
         19),
        ("tap", TEAM, "btn_strengthen", "d", 19),
        ("tap_cell", "YRStrengthListLogic", "0", "u", 19),
        ("tap", "YRStrengthLogic", "btn_strength", "d", 19),
        ("watch", 27),
        ("tap_unmarked", "YRStrengthResultLogic", "spt_go", 27),
        ("tap", "YRStrengthLogic", "btn_quit", "r", 27),

        # 27: the rest of the house.
        ("tap", BAR, "btn_bag", "d"),
        ("tap_tab", BAG, "YRBagMenuLogic", "1", "u", 27),
        ("say", "Pip", "Your companions rest in here between two adventures. Please do not wake them. One of them snores.", 27),
        ("tap", BAR, "btn_home", "d", 31),
        ("scroll", MENU, "7"),
        ("say_high", "Pip", "This shelf can be pushed. Letters, prizes, hats. I have pushed it eleven times today.", 31),
        ("jump", MENU, "0"),
        building("stage"),

        # 35: through the East Gate.
        PLAY,
        ("watch", 35),
        (*PLAY, 35),
        ("watch", 35),
        (*PLAY, 35),
        ("watch", 35),
        (*PLAY, 35),
        ("watch", 44),
        ("say", "Pip", "One task done, nine to go! That is only this chapter. There are forty. I did not sleep.", 44),
        ("tap", BAR, "btn_home", "d"),
        ("tap", HUB, "datagrid_task", "l"),
        ("say", "Steward", "I note that you have a task. There is always one. It pays, which I also note.", 45),
        ("tap", TASK, "btn_close_task", "r", 48),
        ("say", "Linnet", "And if you do not know where to go: behind a closed door there is cake. That is only logical."),
        ("say", "Pip", "Now you know all that I know, and I am eleven. The palace is yours. Mind the geese!"),
    ],

    # What opens with a level.
    58: [("say", "Cook", "Who comes back tomorrow finds something on the table. I do not ask where people were.")],
    112: [("say", "Hundred Faces", "Treasures come in pieces here, and other people hold some of them. Be polite. Then be quick.")],
    201: [
        ("say", "Steward", "You may now rise in rank. The hall is open. One bows on the way in, and again, less, on the way out."),
        building("promotion"),
    ],
    228: [("say", "Iron Brush", "Ranks are few. Others want yours. Noted. Hold it.")],
    401: [
        ("say", "Pip", "Level nine! There are prizes for that. I know because I carried them. All four. On my head."),
        ("tap", HUB, "btn_activity", "d"),
    ],
    421: [
        ("say", "Pip", "Level twelve! More prizes! My head is still flat from the last ones."),
        ("tap", HUB, "btn_activity", "d"),
    ],
    441: [
        ("say", "Wanderer", "The road is open. I am leaving for ever myself. Shall we say, until supper?"),
        (*building("rumor", "u"), 441),
        ("tap", "YRTravelSelectLogic", "spt_travel", "u", 441),
        ("watch", 441),
        ("tap_cell", "YRTravelScrollListLogic", "0", "u", "datagrid_travel_map_spt_1", 441),
        ("watch", 441),
        ("tap", MAP, "spt_enter", "u", 441),
        ("say", "Wanderer", "The donkey knows the way. He also knows who waits at the gates, but he does not gossip.", 441),
        ("tap", LEVEL, "btn_travel", "d", 441),
    ],
    461: [
        ("say", "Tutor", "You may practise now. One hour a day. Nobody has ever died of it, though some have sighed."),
        ("tap", HUB, "btn_practice", "r", "btn_practice_around", "btn_practice"),
    ],
    804: [("say", "Orchid Rain", "A house of your own! Take an umbrella. The roof is very friendly, it lets everyone in.")],

    # After two tasks of the main line.
    601: [
        ("say", "Steward", "Your task is done. I have the award here, and a list that says it should not be here."),
        ("tap", HUB, "datagrid_task", "l"),
        ("tap", TASK, "btn_go", "d", 602),
    ],
    701: [
        ("say", "Linnet", "You have finished the whole chapter! Something shiny waits for you. I have only looked at it."),
        ("tap", HUB, "datagrid_task", "l"),
        ("tap", TASK, "btn_go", "d", 702),
    ],

    # A flower from the first journey. Nobody takes this up again: who leaves it has given the flower away.
    901: [
        ("say", "Wanderer", "A rose, in the middle of the road! I would keep it, but it makes me sneeze. Who likes roses?"),
        ("jump", MENU, "6"),
        ("tap", MENU, "btn_flower", "d"),
        ("tap_cell", "YRFlowerBagDataListLogic", "0", "r", "btn_use_1"),
        ("watch",),
        ("tap", GIFT, "btn_friend", "d"),
        ("tap_cell", "YRFlowerAddFriendsLogic", "0", "r", "btn_select"),
        ("tap", GIFT, "btn_give", "d"),
        ("say", "Pip", "Petals everywhere! I am to sweep them up. I think I will wait until they have finished."),
    ],

    # After the first level of the first journey. It only makes sense there: 901 is not taken up again either.
    1001: [
        ("say", "Wanderer", "You have got through. Most people turn round at the inn. It is the dumplings.", 901),
        ("tap", LEVEL, "btn_return", "u"),
    ],
}
