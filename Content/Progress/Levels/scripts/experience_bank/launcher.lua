--- The player taps the star of his level.
require("experience_bank/controller")
openExperienceBank()
