-- The sample farm has no scripts for the lighthouse. Whoever asks gets the answer of a farm without.
require("common/note")

local lockedIsland = 29

function LightHouseController_showKeyEvent(event)
    if event == lockedIsland then
        local text = getEngine():getLocalizationManager():getString("island_too_far")
        showPaper(paperLabel(text, 22, 420), 3)
    end
end
function LightHouseController_showComic() end
function LightHouseController_showLightHoustGuideIfNeed() end
function LightHouseController_openUI()
    sayMissing()
end
