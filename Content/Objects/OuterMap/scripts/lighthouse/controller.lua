-- The lighthouse tells what lies around the farm, and why what the player has tapped there doesn't open yet.
require("common/note")
require("common/window")

local lockedLab, lockedLand, lockedSea, lockedIsland = 4, 20, 28, 29

local function opensAt(level)
    return getEngine():getLocalizationManager():getStringWithInt("store_reach_level", level)
end

function LightHouseController_showKeyEvent(event)
    if event == lockedIsland then
        showNote(window.text("island_too_far"))
    elseif event == lockedLand then
        showNote(window.text("garden_need_expandtile"))
    elseif event == lockedLab then -- its own script is there: the game has just asked it for the level
        showNote(opensAt(getLabUnlockLevel()))
    elseif event == lockedSea then
        showNote(opensAt(CControllerManager:instance():getFishingController():getContext():getUnlockLevel()))
    end
end
function LightHouseController_showComic() end
function LightHouseController_showLightHoustGuideIfNeed() end

-- From up there the player sees what lies far from the fields.

local function lookAt(tag)
    window.close()
    local building = GameScene:sharedInstance():getPanZoomLayer():childByTag(tag)
    if not building then return showNote(window.text("lighthouse_too_far")) end -- the lighthouse stands at home
    GameUtil:sceneMoveToPosition(building:convertToWorldSpaceAR(Point(0, 0)), 0.5, 0.5, 1, 0)
end

function LightHouseController_openUI()
    local function place(name, icon, tag)
        return { name = window.text(name), icon = icon, caption = "lighthouse_look", pressed = function() lookAt(tag) end }
    end
    window.cards { name = "lighthouse", title = "menu_item_lighthouse", icon = "menu_lighthouse.png", cards = {
        place("lighthouse_lab", "lighthouse_lab.png", kLabTag), place("lighthouse_sea", "lighthouse_sea.png", kFishingWharfTag),
        place("lighthouse_island", "lighthouse_island.png", kShipTag) } }
end
