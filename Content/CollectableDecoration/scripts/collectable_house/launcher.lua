-- The sample farm has no scripts for the house of collections. Whoever asks gets the answer of a farm without.

function openHouseUi()
    sayMissing()
end
function collectable_getMapItemCount() return 0 end
function finishPushMapItem() end
function hasCollectableItem() return false end
function collectable_hasCollectableMatrue() return false end
function collectable_hasNotCollectableMatrue() return false end
function getCollectableHouseAreaCount() return 0 end
