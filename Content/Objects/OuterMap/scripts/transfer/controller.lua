-- The airships between the farms. Each carries one kind of goods, which wait at the other farm's station until the player takes
-- them. The server sends {"ships": {ship: {"item", "count", "scene": where it lands, "done": when}}, "setting": {"load": how many
-- one takes, "arrives": how many come of it, "seconds"}}.

require("common/barn")
require("common/save")
require("feature_levels/controller")

local stationTag, order = 318, 3
local homeFarmLoaded, secondFarmLoaded = 1, 2

airships, airshipSetting = {}, {}

function parseDataLua_transfer(text)
    local data = cjson.decode(text)
    airships, airshipSetting = data.ships, data.setting
end

local function station() return AirShipTrigger:sharedInstance() end

--- A farm that comes back has the station still, but empty.
local function placeStation(x, y)
    local farm = GameScene:sharedInstance():getPanZoomLayer()
    if farm:childByTag(stationTag) or not station():init() then return end
    station():setPosition(x, y)
    farm:addChild(station(), order, stationTag)
    tellFeatureLevels("airship", station())
end

if onGameMoment then
    onGameMoment(homeFarmLoaded, function() placeStation(2720, 3645) end)
    onGameMoment(secondFarmLoaded, function() placeStation(640, 1790) end)
end

--- Tells the station what has landed, now or later.
local function await(number)
    local ship = airships[number]
    station():runAction(Sequence:create({ Delay:create(math.max(0, ship.done - QMGameStateController:getServerTime())),
        CallFunction:create(function()
            station():onAirTransferArrived(tonumber(number), ship.item, ship.count, 0, ship.scene, airshipSetting.seconds)
        end) }))
end

function onCheckShipArrived()
    station():stopAllActions()
    if not GlobalData:instance():isMyFarm() then return end
    for number in pairs(airships) do await(number) end
end

--- The station has as many ships as levels. The first that stands there, or nil.
function findFreeAirship()
    for number = 1, station():getCurrentLevel() do
        if not airships[tostring(number)] then return number end
    end
end

function sendAirship(item)
    local number, scene = findFreeAirship(), CControllerManager:instance():getSceneManager():getCurrentScene() == 1 and 2 or 1
    if not number or not takeFromBarn({ [item] = airshipSetting.load }) then return end
    airships[tostring(number)] = { item = item, count = airshipSetting.arrives, scene = scene,
        done = QMGameStateController:getServerTime() + airshipSetting.seconds }
    saveAction("addTransferQueue", { ship = number, item = item, to = scene }, item)
    station():airShipFlyAway()
    await(tostring(number))
end

--- The player has taken what this ship brought.
function onNotifyPickItem(number)
    local ship = airships[tostring(number)]
    if not ship then return end
    airships[tostring(number)] = nil
    CControllerManager:instance():getBarnController():addProductToStore(ship.item, ship.count)
    saveAction("getFromTransferQueue", { ship = number }, ship.item)
end
