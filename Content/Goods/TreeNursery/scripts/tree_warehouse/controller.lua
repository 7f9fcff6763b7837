-- The tree nursery of the sample farm: one room, whose trees go on growing and are harvested there.
-- The server sends {"level", "upgrading", "setting": {"upgrade"}, "collected", "trees": {object id: 1}}.

require("common/stored")
require("common/window")

local text, sprite, label, button, close = window.text, window.sprite, window.label, window.button, window.close
local placesPerLevel = 3
local appleTree = 48
local collected = 0
local trees = {}
local items = {} -- what kind each tree is: on the island, its record isn't at hand
local takingOut

local function map()
    return GameScene:sharedInstance():getGameMapLayer()
end

local function record(id)
    return GlobalData:instance():getAreaData(id)
end

local function building()
    return CGameMapHelper:getArea(650000)
end

local function places()
    return placesPerLevel * TreeWarehouse:getCurrentLevel()
end

--- Seconds until the tree has fruit, 0 when it has some.
local function secondsLeft(id)
    return math.max(0, record(id):getRipeTime() - QMGameStateController:getServerTime())
end

--- Wood is cut with a saw, out on the farm.
local function bearsFruit(id) return record(id):getIntValue("wood_harvest_time") == 0 end

local function isRipe(id) return bearsFruit(id) and secondsLeft(id) == 0 end

function parseDataLua_tree_warehouse(text)
    local data = cjson.decode(text)
    local levels, progress = cjson.encode(data.setting.upgrade), cjson.encode(data.upgrading)
    TreeWarehouse:parseLevelUp(levels, #levels)
    TreeWarehouse:parseLevelUpData(progress, #progress)
    TreeWarehouse:setCurrentLevel(data.level)
    collected = data.collected
    trees = {}
    for id in pairs(data.trees) do
        local tree = record(tonumber(id))
        if tree then
            tree:setPlaceType(storeInTreeWarehouse)
            table.insert(trees, tonumber(id))
            items[tonumber(id)] = tree:getId()
        end
    end
    table.sort(trees)
end

-- The window

local function takeOut(id)
    close()
    takingOut = { id = id, started = record(id):getStartTime() }
    map():setSelectedItemId(record(id):getId())
    GameUtil:changeMapStatus(GameMap.GameMapState_useTreeStorage)
    map():getFloatingObj().m_areaData:setObjectId(id)
end

local function collect(id)
    local tree = record(id)
    local product = tonumber(tree:get_all_products():objectAtIndex(0):text())
    CControllerManager:instance():getBarnController():addProductToStore(product, 1)
    tree:setStartTime(QMGameStateController:getServerTime())
    collected = collected + 1
    saveStoredObject("treeNurseryCollect", id)
    CTaskService:instance():signalTaskEvent("collect_product", tostring(product), 1, "producerId:" .. tree:getId())
    TreeWarehouseController_checkStatus()
    showTreeWarehouseLayer()
end

function showTreeWarehouseLayer()
    local height = places() > 3 and 560 or 360
    window.show("tree_nursery", "treewarehouse_title", Size(760, height), function(frame, menu, size)
        for place = 1, places() do
            local slot = sprite("tree_nursery_slot.png")
            slot:setPosition(size.width / 2 + ((place - 1) % 3 - 1) * 220, size.height - (place > 3 and 360 or 160))
            frame:addChild(slot)
            local id = trees[place]
            if id then
                local room, x, y = slot:getContentSize(), slot:getPositionX(), slot:getPositionY()
                slot:addChild(window.icon(record(id):getId(), 76, room.width / 2, room.height / 2 + 8))
                slot:addChild(label(record(id):getName(), 20, room.width / 2, room.height - 22))
                if isRipe(id) then
                    menu:addChild(button(text("tree_nursery_collect"), function() collect(id) end, x, y - 60))
                else
                    menu:addChild(button(text("warehouse_use_button"), function() takeOut(id) end, x, y - 60))
                end
            else
                window.showFree(slot, appleTree)
            end
        end
        local canStore, canGrow = #trees < places(), TreeWarehouse:canLevelUp()
        local aside = canStore and canGrow and 110 or 0 -- a single button stands in the middle
        if canStore then
            menu:addChild(window.mainButton(text("tree_nursery_store"), function()
                close()
                GameUtil:changeMapStatus(GameMap.GameMapState_treeStorage)
            end, size.width / 2 - aside, 58))
        end
        if canGrow then
            menu:addChild(window.mainButton(text("tree_nursery_grow"), function()
                close()
                TreeWarehouse:showLevelUp()
            end, size.width / 2 + aside, 58))
        end
    end)
end

-- Trees come and go

function isSystemBusy() return false end
function isCurrentRoomAvailable() return #trees < places() end

function addTree(id)
    local tree, stored = CGameMapHelper:getAreaByObjId(id), record(id)
    if not tree then return end
    table.insert(trees, id)
    items[id] = stored:getId()
    stored:setPlaceType(storeInTreeWarehouse)
    map():removeAreaBase(tree)
    stored:changeSpeed("greenhouse_oid", 0)
    saveStoredObject("treeNurseryMoveIn", id)
    TreeWarehouseController_checkStatus()
    GameUtil:changeMapStatus(GameMap.GameMapState_normal)
end

--- The tree has grown on meanwhile.
function onTreeTakenOut(id)
    for place, each in ipairs(trees) do
        if each == id then table.remove(trees, place) end
    end
    local tree = record(id)
    tree:setPlaceType(placeOnGround)
    if takingOut and takingOut.id == id then
        local greenhouse = tree:getGreenHouseId()
        tree:setGreenHouseId(0)
        tree:setStartTime(takingOut.started)
        tree:changeSpeed("greenhouse_oid", greenhouse)
    end
    takingOut = nil
    saveStoredObject("treeNurseryMoveOut", id, tree)
    TreeWarehouseController_checkStatus()
end

function onBackClicked() end

-- What the game asks

function TreeWarehouse_containsTree(item)
    return TreeWarehouse_getTreeCount(item) > 0
end

function TreeWarehouse_getTreeCount(item)
    local count = 0
    for _, id in ipairs(trees) do
        if items[id] == item then count = count + 1 end
    end
    return count
end

function TreeWarehouse_isHaveTree() return #trees > 0 end
function TreeWarehouse_onClickBubble() showTreeWarehouseLayer() end
function TreeWarehouseController_getCollectNum() return collected end
function onLevelUp() end

function TreeWarehouse_hasCollectableMatrue()
    for _, id in ipairs(trees) do
        if isRipe(id) then return true end
    end
    return false
end

--- A bubble over the building tells of ripe fruit; until then the building waits for the first tree.
function TreeWarehouseController_checkStatus()
    local nursery, wait = building(), 0
    if not nursery then return end
    if TreeWarehouse_hasCollectableMatrue() then
        nursery:showBubble()
    else
        nursery:hideBubble()
        for _, id in ipairs(trees) do
            if bearsFruit(id) then wait = wait == 0 and secondsLeft(id) or math.min(wait, secondsLeft(id)) end
        end
    end
    nursery:onProducingStateChanged(wait)
end
