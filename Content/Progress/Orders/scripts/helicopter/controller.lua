-- The sample's helicopter stands at its port and has no orders yet.

function getPortBindingTile() return 0 end
function getRewardingItemId() return 0 end
function scheduleUpdateAirport() CHeliport:sharedInstance():updateHeliport(0) end
function unscheduleUpdateAirport() end
function getAward() return false, 0, 0, 0, 0 end
function parseOrderRequest() return true end
function enterHelicopterGuide() return false end

--- A tap on the island's counter of building points.
function helicopter_showDPGuide()
    require("common/note")
    showNote(getEngine():getLocalizationManager():getString("dev_points_tap_tips"))
end
