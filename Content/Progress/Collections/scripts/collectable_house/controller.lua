-- The house of collections keeps things to collect until the player wants them on the farm again.
-- The server sends {"items": {object id: 1}}; the objects stay among those of the farm.

require("common/stored")
require("common/window")

local places, placesInRow = 8, 4
local frog = 2906
local stored = {}

local function record(id) return GlobalData:instance():getAreaData(id) end
local function map() return GameScene:sharedInstance():getGameMapLayer() end

function parseDataLua_collectable_house(text)
    stored = {}
    for id in pairs(cjson.decode(text).items or {}) do
        local object = record(tonumber(id))
        if object then
            object:setPlaceType(storeInCollectableHouse)
            table.insert(stored, tonumber(id))
        end
    end
    table.sort(stored)
end

-- Into the house and out of it

--- An object was chosen on the farm. The game takes it away when the answer is yes.
function finishPushMapItem(id)
    local object = record(id)
    if #stored >= places or not object then return false end
    object:setPlaceType(storeInCollectableHouse)
    table.insert(stored, id)
    saveStoredObject("collectableHouseMoveIn", id)
    GameUtil:changeMapStatus(GameMap.GameMapState_normal)
    return true
end

--- An object of the house has got its place on the farm.
function finishPopMapItem(object)
    for place, id in ipairs(stored) do
        if id == object:getObjectId() then
            table.remove(stored, place)
            object:setPlaceType(placeOnGround)
            saveStoredObject("collectableHouseMoveOut", id, object)
            return true
        end
    end
    return false
end

local function takeOut(id)
    window.close()
    map():setSelectedItemId(record(id):getId())
    GameUtil:changeMapStatus(GameMap.GameMapState_collectable_move_out)
    map():getFloatingObj().m_areaData:setObjectId(id)
end

-- The window

local function chooseOne()
    window.close()
    GameUtil:changeMapStatus(GameMap.GameMapState_collectable_move_in)
end

function openHouseUi()
    local name, title, storeOne = "gallery_house", "collectable_house_title", "collectable_house_store"
    if #stored == 0 then
        return window.list { name = name, title = title, rows = function() return {} end, empty = "collectable_house_empty",
            icon = frog, buttons = function() return { { storeOne, chooseOne } } end }
    end
    local cards = {}
    for place = 1, #stored < placesInRow and placesInRow or places do
        local id = stored[place]
        cards[place] = id and { icon = record(id):getId(), caption = "collectable_house_take",
            pressed = function() takeOut(id) end } or { free = frog }
    end
    window.cards { name = name, title = title, cards = cards, buttons = #stored < places and { { storeOne, chooseOne } } or nil }
end

-- What the game asks

local function count(test)
    local found = 0
    for _, id in ipairs(stored) do
        local object = record(id) -- nil on the island
        if object and test(object) then found = found + 1 end
    end
    return found
end

local function isRipe(object)
    return QMGameStateController:getServerTime() >= object:getStartTime() + object:getCalculatedCollectIn()
end

function collectable_getMapItemCount(item)
    return count(function(object) return object:getId() == item end)
end
function hasCollectableItem(item) return collectable_getMapItemCount(item) > 0 end
function collectable_hasCollectableMatrue() return count(isRipe) > 0 end
function collectable_hasNotCollectableMatrue() return count(isRipe) < #stored end
