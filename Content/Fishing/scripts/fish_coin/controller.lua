-- The sample farm has no scripts for the fishing skills. Whoever asks gets the answer of a farm without.

function FishTradeController_Initialize() end
function FishTradeController_GetFishCoin() return 0 end
