-- The sample farm has no scripts for the laboratory's barn. Whoever asks gets the answer of a farm without.

function LabBarController_getBarnIconPos() return 0, 0 end
function getCurrentUsed() return 0 end
function getBarnVolume() return 0 end
