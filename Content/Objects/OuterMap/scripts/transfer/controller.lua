-- The airship's station stands on both farms. The sample has no goods to send yet.

require("feature_levels/controller")

local stationTag, order = 318, 3
local homeFarmLoaded, secondFarmLoaded = 1, 2

--- A farm that comes back has the station still, but empty.
local function placeStation(x, y)
    local farm, station = GameScene:sharedInstance():getPanZoomLayer(), AirShipTrigger:sharedInstance()
    if farm:childByTag(stationTag) or not station:init() then return end
    station:setPosition(x, y)
    farm:addChild(station, order, stationTag)
    tellFeatureLevels("airship", station)
end

if onGameMoment then
    onGameMoment(homeFarmLoaded, function() placeStation(2720, 3645) end)
    onGameMoment(secondFarmLoaded, function() placeStation(900, 1800) end)
end

function onCheckShipArrived() end
function onNotifyPickItem() end
