-- The sample farm has no scripts for the lighthouse. Whoever asks gets the answer of a farm without.
require("common/note")

local lockedLab, lockedLand, lockedSea, lockedIsland = 4, 20, 28, 29

--- Tells why what the player has tapped doesn't open yet.
function LightHouseController_showKeyEvent(event)
    local texts = getEngine():getLocalizationManager()
    if event == lockedIsland then
        showNote(texts:getString("island_too_far"))
    elseif event == lockedLand then
        showNote(texts:getString("garden_need_expandtile"))
    elseif event == lockedLab then -- its own script is there: the game has just asked it for the level
        showNote(texts:getStringWithInt("store_reach_level", getLabUnlockLevel()))
    elseif event == lockedSea then
        local sea = CControllerManager:instance():getFishingController():getContext()
        showNote(texts:getStringWithInt("store_reach_level", sea:getUnlockLevel()))
    end
end
function LightHouseController_showComic() end
function LightHouseController_showLightHoustGuideIfNeed() end
function LightHouseController_openUI()
    sayMissing()
end
