"""Templates of server messages: id, kind, text.

A number in braces names the kind of the value that comes next: 0 a name or a
number as it is, 1 a title, 2 a card, 5 an item, 15 an award, 17 a time, 21 a
travel level, 22 a cook title, 23 a moment of a couple, 24 a family post, 26 a
character, 28 a conferred title, 29 a residence, 36 a family event, 39 a
stronghold. The values come in the order of the braces.

Kind 20 lets off fireworks, 31 and 34 let flowers fall.
"""

PLAIN, FIREWORKS, FLOWERS_GIVEN, FLOWERS_USED = 1, 20, 31, 34

MARRIAGE = [
    (1029, "You outshone {0}! {0} smiled at you. {0} points of favour, and {0} will remember it."),
    (1030, "{0} was quicker with the compliments. {0} only shrugged. {0} points of favour went elsewhere; give {0} time."),
    (1031, "You won the contest against {0}! {0} saw it all: {0} points of favour. For {0} you are now number {0}, and {0} has noticed."),
    (1032, "{0} won this round, and {0} clapped politely. {0} points of favour are lost. For {0} you are now number {0}. Do not let {0} wait long."),
    (1033, "The letter is read. You and {0} go separate ways, and the pond keeps your secrets."),
    (1043, "You stood your ground against {0}. {0} took your arm again: {0} points of favour."),
    (1044, "{0} would not be driven away. {0} looked at the ceiling. {0} points of favour are lost."),
]

# Values: partner, intimacy gained, experience, partner, experience; 1037 begins with the partner twice.
COUPLES = [
    (1034, "You and {0} counted the carp in the pond. Intimacy +{0}. You gained {0} experience, and {0} gained {0} too."),
    (1035, "You took {0} to the spring fair. Intimacy +{0}. You gained {0} experience, and {0} gained {0} too."),
    (1036, "A boat, a lute and {0}. Intimacy +{0}. You gained {0} experience, and {0} gained {0} too."),
    (1037, "{0} drew a moustache on your portrait, and {0} is not sorry. Intimacy +{0}. You gained {0} experience, and {0} gained {0} too."),
    (1038, "You cooked for {0}. Only one pot burned. Intimacy +{0}. You gained {0} experience, and {0} gained {0} too."),
    (1039, "A hundred lanterns rose for {0}. Intimacy +{0}. You gained {0} experience, and {0} gained {0} too."),
]

# The rival's name stands for each of the four values.
TRICKS = [
    (1040, "A pinch of pepper in {0}'s tea! {0} sneezes, {0} weeps, and nobody listens to {0} today."),
    (1041, "Have you heard about {0}? By noon everyone has. {0} denies it, {0} blushes, and {0} is late for the fight."),
    (1042, "A letter for {0} from nobody at all. {0} waits by the wrong gate while friends of {0} wonder where {0} is."),
]

BOARD = [
    (1065, PLAIN, "The drums are beating! The beast is at the gate, and every hand is needed."),
    (1066, FIREWORKS, "{0} lights fireworks for the whole palace. Look up!"),
    (1067, FLOWERS_GIVEN, "{0} sends {0} flowers: {5}! The garden is a little emptier and somebody is very happy."),
    (1068, FLOWERS_USED, "{0} scatters {5} over the roofs. Mind your tea."),
    (6001, PLAIN, "{0} opened a lucky box and found {15}!"),
    (9008, PLAIN, "Petals fall for {0} and the one beside them. May it always rain flowers."),
    (9009, PLAIN, "Petals fall for {0}. Somebody ought to write a poem."),
]

NEWS = [
    (1001, "{1} {0} moves into the {29}. The neighbours have baked."),
    (1002, "{0} welcomes {2} to the team."),
    (1003, "{0} found {5} and will not say where."),
    (1004, "{0} is now called {28}. Please practise."),
    (1005, "{0} has passed {21} on the road and sends greetings."),
    (1006, "{0} may now call themselves {22}. Bring plates."),
    (1007, "{0} and {0} are married! The pond is full of lanterns."),
    (1008, "{26} has taken a liking to {0}."),
    (1009, "The palace rests for {17}. Have some tea."),
]

FAMILY = [
    (2001, "{0} joined the family."),
    (2002, "{0} is now {24}."),
    (2003, "{0} gave {15} to the treasury."),
    (2004, "{0} won {15} at the family wheel."),
    (2005, "{0} watered the wish tree."),
    (2006, "{0} answered {0} questions in the study hall."),
    (2007, "{36}"),
    (2008, "{0} swept the yard. The leaves will be back tomorrow."),
    (2101, "{0} took the {39} from {0}."),
    (2102, "{0} held the {39} against {0}."),
    (2103, "Nobody wanted the {39} this week. It sulks."),
    (2104, "{0} plundered the {39}. {0} counts the spoons."),
]

MAILS = [
    (3001, "{0} tried to take {5} from you and left with a bruise."),
    (3002, "{0} took {5} from you. You know where to find them."),
    (3003, "Your place in the arena brings you {15}."),
    (3004, "The treasurer found {15} with your name on it."),
    (3005, "{0} thinks that you deserve {15}."),
    (3006, "{0} beat you in the palace fight. You have lost {0} renown."),
    (3007, "{0} challenged you and went home on foot."),
    (3008, "{0} would like to be your friend."),
    (3009, "{0} wants to join your family. The kettle is already on."),
    (3010, "The {0} needs you: {0} offers you a seat at the table as {24}."),
    (3011, "Somebody at court has put pepper into your tea. You sneezed through the whole audience."),
]

FARM = [
    (4001, "{0} watered your plants."),
    (4002, "{0} chased a beetle off your {5}."),
    (4003, "{0} helped themselves to {15}. The goose was asleep."),
    (4004, "Your {5} is ripe."),
    (4101, "The keeper yawns. Prices are fair today."),
    (4102, "The keeper rubs his hands. Somebody is buying everything."),
    (4103, "The keeper sighs. Full shelves, empty street."),
]

POWERS = [
    # What came of the other powers, by 5100 and the power's number.
    (5103, "The physician takes the pulse of {0}, nods, and pours. It is very bitter. You receive {15}."),
    (5104, "{0} copies page after page. Somewhere on page ninety a small drawing of you appears. You receive {15}."),
    (5105, "The granary is open. {0} comes with a spoon and goes with a cart. You receive {15}."),
    (5106, "The side gate is closed. {0} walks all around the palace, twice. You receive {15}."),
    (5107, "{0} spends a night among the books and comes out with ink on the nose. You receive {15}."),
    (5108, "The new guards ask {0} for a name at every single door. You receive {15}."),
    (5001, "You spoke for {0} before the whole court. {0} brought you {15}."),
    (5002, "{0} got up at dawn and will not forget it. You receive {15}."),
    (5003, "{0} may now be called {28}. You receive {15}."),
    (5004, "The banquet is open! All {0} chairs are taken. You receive {15}."),
]

SERVANTS = [
    (7001, "{0} is in your service now."),
    (7002, "{0} finished the work: {0}."),
    (7003, "{0} bought {0} away from you."),
    (7004, "{0} is free again and has already forgotten the broom."),
    (7005, "You are in the service of {0} now."),
]

SHARES = [
    (9100, "I live in a palace now. There is a goose at the gate, and it knows me."),
    (9101, "Nine hundred rooms, one teapot, many friends. Come and visit!"),
    (9102, "Today I was promoted, outwitted and fed. In this order."),
    (9103, "My companion writes poems about my shoes. You should meet her."),
    (9104, "There is a free room with a view of the lotus pond. Just saying."),
]
