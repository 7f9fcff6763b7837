-- The sample farm has no scripts for the flower garden. Whoever asks gets the answer of a farm without.

function isGardenUnlocked() return false end
function onMapStatusToNormal() end
function onGardenUnlock() end
function gardenUseGift() return false end
function gardenGetNumForToolsExNum() return 0 end
function gardenGetPotCount() return 0 end
function gardenBuyNewItems() return false end
function gardenOnTouchUnlockArea() return false end
function gardenStartGuide() end
function gardenStopGuide() end
function garden_showRegisterFx() end
function garden_hideRegisterFx() end
function garden_acceptGardenRewardFromMessage() end
