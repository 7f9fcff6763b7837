-- The player taps the circus, which plays while something is on.

require("activity/controller")
showActivityLayer()
