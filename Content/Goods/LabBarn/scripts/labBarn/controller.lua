-- The sample farm has no scripts for the laboratory's barn. Whoever asks gets the answer of a farm without.

function LabBarController_getBarnIconPos() end
function LabBarController_playFlyToLabBarnAnimation() end
function LabBarController_setIsOpenFromMap() end
function LabBarController_getIsOpenFromMap() return false end
function LabBarController_reloadItems() end
function LabBarController_updateLevel() end
function getCurrentUsed() return 0 end
function getBarnVolume() return 0 end
