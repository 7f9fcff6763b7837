-- The gallery keeps a likeness of what stands on the farm. Registering takes its time, and then brings points and coins.
-- The server sends {"items": {item: {"state", "startTime"}}, "sets": {set: 1}, "points", "setting": {"items": {item: {"points",
-- "duration"}}, "sets": {set: {"items", "points"}}, "levels": [points of each level]}}.

require("common/save")
require("common/window")

local new, registering, registered, rewarded = 0, 1, 2, 3
local coinsPerPoint = 20
local reminderType = 20

local gallery
local visited = { level = 0, points = 0, items = {} } -- a neighbour's
local buttons = {} -- of the window
local waiting -- what wakes the building when an item is done

local function reset()
    gallery = { items = {}, sets = {}, points = 0, setting = { items = {}, sets = {}, levels = { 0 } } }
end
reset()

local function house() return CCollectionHouse:sharedInstance() end
local function isHome() return CControllerManager:instance():getSceneManager():getCurrentScene() == SceneTypeDefault end
local function now() return math.floor(QMGameStateController:getServerTime()) end

--- Of all items of the gallery, in their order.
local function ids()
    local all = {}
    for id in pairs(gallery.setting.items) do table.insert(all, tonumber(id)) end
    table.sort(all)
    return all
end

local function secondsLeft(id)
    return gallery.items[tostring(id)].startTime + gallery.setting.items[tostring(id)].duration - now()
end

local function stateOf(id)
    local item = gallery.items[tostring(id)]
    if not item then return new end
    return item.state == registering and secondsLeft(id) <= 0 and registered or item.state
end

local function levelOf(points)
    local level = 0
    for _, needed in ipairs(gallery.setting.levels) do
        if points >= needed then level = level + 1 end
    end
    return level
end

local function stopWaiting()
    if waiting then Director:instance():getScheduler():unscheduleScript(waiting) end
    waiting = nil
end

--- The building shows at once when an item is done.
local function waitForItem()
    stopWaiting()
    local id = getCurrentProcessItemID()
    if id == 0 then return end
    waiting = Director:instance():getScheduler():scheduleScript(function()
        if secondsLeft(id) > 0 then return end
        stopWaiting()
        house():refreshStatus()
    end, 1)
end

function parseDataLua_gallery(text)
    gallery = cjson.decode(text)
    waitForItem()
end

function shutdown_gallery()
    stopWaiting()
    window.close()
    reset()
end

function gallery_ScheduleNotification()
    local id = getCurrentProcessItemID()
    if id > 0 then
        CNotificationCenter:scheduleNotificationOrEnqueue(secondsLeft(id), window.text("gallery_reminder"), reminderType)
    end
end

-- What the game asks

function getCurrentProcessItemID()
    for _, id in ipairs(ids()) do
        if stateOf(id) == registering then return id end
    end
    return 0
end

function getIsGalleryRewarding()
    for _, id in ipairs(ids()) do
        if stateOf(id) == registered then return true end
    end
    return false
end

function getGalleryItemData(id, key)
    local item, progress = gallery.setting.items[tostring(id)], gallery.items[tostring(id)]
    if not item then return 0 end
    if key == "itemId" then return id end
    if key == "state" then return stateOf(id) end
    if key == "startTime" then return progress and progress.startTime or 0 end
    return key == "registerDuration" and item.duration or 0
end

function getSelfGalleryExp() return gallery.points end
function getSelfGalleryLevel() return levelOf(gallery.points) end
function getNeighborGalleryLevel() return visited.level end

--- Of a neighbour's farm come {"level", "points", "items": [item]}.
function parseNeighborData(data)
    visited = { level = data:getInt32("level"), points = data:getInt32("points"), items = {} }
    for place = 1, data:getArraySize("items") do
        visited.items[place] = data:getArrayObject("items", place - 1):getInt32()
    end
end

--- A famous gallery makes the land around it more beautiful.
function gallery_getLasPtsByGalleryPts() return math.floor(gallery.points / 10) end

function isItemGroupRewarded(set) return gallery.sets[tostring(set)] ~= nil end

function tryRegister(id)
    if getCurrentProcessItemID() > 0 or not gallery.setting.items[tostring(id)] or stateOf(id) ~= new then return false end
    gallery.items[tostring(id)] = { state = registering, startTime = now() }
    saveAction("galleryRegister", { item_id = id }, id)
    house():refreshStatus()
    waitForItem()
    return true
end

-- Rewards

--- A set whose items are all there brings points once.
local function completeSets()
    for name, set in pairs(gallery.setting.sets) do
        local isComplete = not gallery.sets[name]
        for _, id in ipairs(set.items) do isComplete = isComplete and stateOf(id) == rewarded end
        if isComplete then
            gallery.sets[name] = 1
            gallery.points = gallery.points + set.points
        end
    end
end

local function takeReward(id)
    local level = getSelfGalleryLevel()
    local points = gallery.setting.items[tostring(id)].points
    gallery.items[tostring(id)].state = rewarded
    gallery.points = gallery.points + points
    completeSets()
    GlobalData:instance():addGold(points * coinsPerPoint)
    saveAction("galleryReward", { item_id = id }, id)
    house():refreshStatus()
    if getSelfGalleryLevel() > level and isHome() then
        window.close()
        house():focusAndUpgradeBuilding()
    else
        showGallery()
    end
end

-- The window

local function bring(id)
    window.close()
    local stands = CGameMapHelper:getArea(id) ~= nil
    house():startRegisterItem(id, stands and 0 or 3)
end

local function isVisiting() return GlobalData:instance():isNeighbor() end

local function pointsText(points)
    return getEngine():getLocalizationManager():getStringWithInt("gallery_points", points)
end

local function cardOf(id)
    local state, card = stateOf(id), { icon = id, frame = "gallery_frame.png" }
    if isVisiting() then return card end
    if state == new then
        card.awaited, card.caption, card.pressed = true, "gallery_register", function() bring(id) end
    elseif state == registered then
        card.caption, card.pressed = "gallery_take", function() takeReward(id) end
    elseif state == registering then
        card.ends, card.ended = now() + secondsLeft(id), showGallery
    else
        card.note = pointsText(gallery.setting.items[tostring(id)].points)
    end
    return card
end

--- What is too much for the farm has a house next door.
local function openHouse()
    require("collectable_house/controller")
    openHouseUi()
end

function showGallery()
    local shown, cards = isVisiting() and visited.items or ids(), {}
    for place, id in ipairs(shown) do cards[place] = cardOf(id) end
    local level = getEngine():getLocalizationManager():getStringWithInt("gallery_level",
        isVisiting() and visited.level or getSelfGalleryLevel())
    -- Its things are among the home farm's objects.
    local canOpenHouse = not isVisiting() and isHome()
    window.cards { name = "gallery_house", title = "gallery_title", panel = "GalleryLayer", icon = "houses/gallery.png",
        cards = cards, empty = "gallery_empty",
        note = level .. "   " .. pointsText(isVisiting() and visited.points or gallery.points),
        buttons = canOpenHouse and { { "gallery_house", openHouse } } or nil }
    buttons = {}
    for place, id in ipairs(shown) do
        buttons[id] = cards[place].button
        if buttons[id] then buttons[id]:setTag(id) end
    end
end

-- Tasks lead the player to a button of the open window

function setTaskGuideStatus() end
function showArrowIfNeedGuide() return 0 end

function showGuideToRegister(id)
    local button = buttons[id]
    if button then GameScene:sharedInstance():addChild(CArrowGuideLayer:create(button), 1000) end
end

--- To the first one that the set still lacks.
function showArrowToSet(set)
    for _, id in ipairs((gallery.setting.sets[tostring(set)] or { items = {} }).items) do
        if stateOf(id) ~= rewarded then return showGuideToRegister(id) end
    end
end
