-- What the game asks of the cruiser.
require("cruises/controller")

function isCruiserUnlocked() return true end
function getMyCruiserLevel() return getFeatureLevel("cruiser") end
-- The market's script has a function of this name, which does the same for the cruiser.
setMyCruiserLevel = setMyCruiserLevel or function(level) setFeatureLevel("cruiser", level) end
function getFinishedOrderCount() return countFinishedCruises() end
function showCruisesUnlockGuideIfNeed() end

-- The sample's cruiser isn't put together from parts.
function getNewCruiserComponents() end
function isCruiserComponentsUnlocked() return false end
function cruisers_sync() end

--- The cruiser has a new level, and may go farther.
function showCruiserLayerWithName() showCruises() end
