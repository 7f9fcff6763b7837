-- Run to open the cooking festival.

require("cook_activity/controller")

showFestival()
