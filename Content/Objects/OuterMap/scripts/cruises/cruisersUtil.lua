-- The sample farm has no scripts for the cruiser. Whoever asks gets the answer of a farm without.
require("feature_levels/controller")

function isCruiserUnlocked() return false end
function getMyCruiserLevel() return getFeatureLevel("cruiser") end
-- The market's may be there, which knows this one.
setMyCruiserLevel = setMyCruiserLevel or function(level) setFeatureLevel("cruiser", level) end
function getFinishedOrderCount() return 0 end
function getNewCruiserComponents() end
function isCruiserComponentsUnlocked() return false end
function cruisers_sync() end
function showCruisesUnlockGuideIfNeed() end
function showCruiserLayerWithName() end
