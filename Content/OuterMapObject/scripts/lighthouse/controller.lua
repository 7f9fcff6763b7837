-- The sample farm has no scripts for the lighthouse. Whoever asks gets the answer of a farm without.

function LightHouseController_showKeyEvent() end
function LightHouseController_showComic() end
function LightHouseController_showLightHoustGuideIfNeed() end
function LightHouseController_openUI()
    sayMissing()
end
