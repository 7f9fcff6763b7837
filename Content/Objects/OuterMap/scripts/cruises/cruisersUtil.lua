-- The sample farm has no scripts for the cruiser. Whoever asks gets the answer of a farm without.

function isCruiserUnlocked() return false end
function getMyCruiserLevel() return 0 end
setMyCruiserLevel = setMyCruiserLevel or function() end -- the market's may be there
function getFinishedOrderCount() return 0 end
function getNewCruiserComponents() end
function isCruiserComponentsUnlocked() return false end
function cruisers_sync() end
function showCruisesUnlockGuideIfNeed() end
function showCruiserLayerWithName() end
