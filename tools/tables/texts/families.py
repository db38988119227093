"""What a family owns and does."""

# Id, names in the east and west palace, effect letter, picture, text before the percentage.
BUILDINGS = [
    (1, "Dragon Hall", "Tiger Hall", "M", "n_building_1", "Attack of every member +"),
    (2, "East Wall", "West Wall", "N", "n_building_2", "Defence of every member +"),
    (3, "Peach Market", "Plum Market", "K", "n_building_3", "Silver won by every member +"),
    (4, "Sunrise Library", "Sunset Library", "L", "n_building_4", "Experience of every member +"),
]

# Post, name, powers: 3 give posts, 6 write the notice, 7 upgrade, 13 clear the upgrade's wait, 17 rename, 18 lead the war.
POSTS = [
    (1, "Head of the Family", [3, 6, 7, 13, 17, 18]),
    (2, "Second Head", [3, 6, 7, 13, 18]),
    (3, "First Line", [6, 18]),
    (4, "Side Line", []),
    (9, "Member", []),
]

# Skill, name, effect letter; skill 10 follows the level of the family.
SKILLS = [
    (10, "Family Name", "A"), (11, "Grandmother's Recipe", "I"), (12, "Uncle's Left Hook", "M"),
    (13, "Thick Walls", "N"), (14, "Head for Numbers", "K"), (15, "Bedtime Stories", "L"),
]

STRONGHOLDS = [("Salt Bridge", 100), ("Fox Pass", 200), ("Lantern Fort", 300)]

# Task of the family, by symbol (1 dragon, 2 rosefinch, 3 tortoise, 4 tiger): requirement, task, goal, contribution, picture.
# Letters: k cards of one kind, K any cards that she has, G and w, q, f what the server counts, i silver, j yuanbao.
TASKS = [
    (1, "k_1_1001_2", "The kitchen needs two more pairs of hands", "Send 2 Maid Linnets", 30, "r_1001"),
    (1, "K_1_5", "The new wing must be staffed", "Have 5 companions to spare", 40, "r_1002"),
    (1, "k_1_2007_1", "Somebody has to pour the tea", "Send 1 Eunuch Teacup", 50, "r_2007"),
    (2, "i_10000", "The roof leaks over the library", "Give 10000 silver", 20, "n_silver"),
    (2, "j_50", "Grandmother has a birthday", "Give 50 yuanbao", 80, "n_yuanbao"),
    (2, "w_2", "The wish tree is thirsty", "Water it 2 times", 15, "n_tree"),
    (3, "q_5", "The tutor is bored", "Answer 5 questions in the study hall", 25, "r_3004"),
    (3, "k_2_21001_1", "A cousin is getting married", "Send 1 Copper Hairpin", 40, "e_21001"),
    (3, "K_3_3", "Winter is coming early", "Have 3 dresses to spare", 40, "e_31001"),
    (4, "f_3", "The neighbours have become cheeky", "Win 3 palace fights", 30, "r_3005"),
    (4, "G_4_2", "Show them what we can do", "Beat 2 examiners", 30, "r_4007"),
    (4, "K_4_2", "The stables are too quiet", "Have 2 pets to spare", 45, "e_41001"),
]

# Question, right answer, wrong answer.
STUDY_QUESTIONS = [
    ("Which flower closes its petals in the evening?", "The lotus", "The teapot"),
    ("How many strings has a seven-string zither?", "Seven", "It depends on the weather"),
    ("What comes first?", "Grinding the ink", "Signing the letter"),
    ("Who bows first when two officials meet?", "The lower rank", "The taller one"),
    ("What does a tortoise stand for?", "Long life", "Fast mail"),
    ("When is the spring festival?", "At the new moon", "Whenever the cakes are ready"),
    ("Which tea is the darkest?", "Black tea", "White tea"),
    ("Where does the silk come from?", "Silkworms", "The lost property room"),
    ("How should one hold a brush?", "Upright", "Hostage"),
    ("What does the third drum mean?", "Midnight", "Encore"),
    ("What is kept in the east wing?", "The records", "The west wing"),
    ("What do you say to a guest?", "Have you eaten?", "Have you paid?"),
    ("When is the harvest moon?", "In the eighth month", "Whenever somebody looks up"),
    ("What holds a robe together?", "The sash", "Hope"),
    ("How does a crane sleep?", "On one leg", "On the gardener"),
    ("What does the seal under a letter say?", "Who wrote it", "Who had jam for breakfast"),
    ("Who pours the tea?", "The youngest at the table", "Whoever lost the bet"),
    ("Which way does the river run?", "Down to the sea", "Back to the well"),
    ("What stays outside the door?", "Your shoes", "Your manners"),
    ("What is written on a new scroll?", "Nothing yet", "The ending"),
    ("How is a secret kept?", "In silence", "In the kitchen"),
    ("What makes a lantern float?", "Warm air", "Good news"),
    ("Which stone is cut for a bracelet?", "Jade", "The doorstep"),
    ("What does a good student bring?", "Paper and patience", "An excuse"),
]

# The wheel has other prizes in each of its three cycles.
WHEEL = {
    2: ["A_5000", "D_1041_1", "K_50", "D_1004_2", "A_10000", "D_1044_1", "K_100", "E_50"],
    4: ["A_8000", "D_1042_1", "K_60", "D_1112_2", "A_15000", "D_1045_1", "K_120", "D_6200_1"],
    6: ["A_12000", "D_1047_2", "K_80", "D_1004_4", "A_20000", "D_3002_1", "K_200", "D_6201_1"],
}
