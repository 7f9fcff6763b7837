-- The sample farm has no scripts for the endless quest. Whoever asks gets the answer of a farm without.

function EQController_getPlantProgress() return 0 end
function EQController_checkStatus() return false end
function showQuestLayer()
    sayMissing()
end
