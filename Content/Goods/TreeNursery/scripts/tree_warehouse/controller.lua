-- The tree nursery of the sample farm: one room, whose trees go on growing and are harvested there.
-- The server sends {"level", "upgrading", "setting": {"upgrade"}, "collected", "trees": {object id: 1}}.

require("common/stored")
require("common/window")

local placesPerLevel = 3
local nursery, appleTree = 650000, 48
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
    return CGameMapHelper:getArea(nursery)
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
    window.close()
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

local function cardOf(id)
    local isFull = isRipe(id)
    return { icon = record(id):getId(), name = record(id):getName(),
        caption = isFull and "tree_nursery_collect" or "warehouse_use_button", pressed = function()
            (isFull and collect or takeOut)(id)
        end }
end

function showTreeWarehouseLayer()
    local cards, buttons = {}, {}
    for place = 1, places() do cards[place] = trees[place] and cardOf(trees[place]) or { free = appleTree } end
    if #trees < places() then
        table.insert(buttons, { "tree_nursery_store", function()
            window.close()
            GameUtil:changeMapStatus(GameMap.GameMapState_treeStorage)
        end })
    end
    if TreeWarehouse:canLevelUp() then
        table.insert(buttons, { "tree_nursery_grow", function()
            window.close()
            TreeWarehouse:showLevelUp()
        end })
    end
    window.cards { name = "tree_nursery", title = "treewarehouse_title", icon = nursery, cards = cards, buttons = buttons }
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
