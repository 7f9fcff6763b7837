-- The sample farm has no scripts for the resort at the sea. Whoever asks gets the answer of a farm without.

function Resort_IsTileUnlockedById() return false end
function Resort_IsTileUnlocked() return false end
function Resort_GetLevel() return 0 end
function Resort_isUnlocked() return false end
function Resort_GetPoint() return 0 end
function Resort_getMaxResortPoint() return 0 end
function Resort_getMaxResortLevel() return 0 end
function Resort_flyPlaneByChangeMap() end
function Resort_addGiftSkin() end
function Resort_OpenHotelLayer()
    sayMissing()
end
