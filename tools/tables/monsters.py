"""The ids of the monsters, by the place where the player meets them."""

TRAVEL, BOSS, TRIAL, HUNT = 1000, 2000, 3000, 4000
TRAVEL_MONSTERS, BOSSES, TRIALS, HUNT_STAGES = 30, 4, 10, 100
