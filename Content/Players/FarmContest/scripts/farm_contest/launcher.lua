require("farm_contest/controller")

--- The player has put the camera away.
function fcScreenShotExit() end
