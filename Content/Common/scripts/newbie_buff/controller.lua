-- The sample farm has no scripts for help for beginners. Whoever asks gets the answer of a farm without.

function BuffController_checkIsFertFree() return false end
function BuffController_checkAndRemoveBuffIcon() end
function BuffController_getCropRewardCount() return 1 end
