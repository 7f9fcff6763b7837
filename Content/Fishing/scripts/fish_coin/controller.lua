-- The sample farm has no fish market: its button stays hidden.

function FishTradeController_Initialize(button) button:setVisible(false) end
function FishTradeController_GetFishCoin() return 0 end
