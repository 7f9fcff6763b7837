-- The window of the seafood house: what it prepares, and the fish in the barn.

require("common/note")
require("common/window")
require("seafood/controller")

local text, label, name = window.text, window.label, window.nameOf
local rowLength = 6
local house, perch = 31000, 700012
local refusals = { "seafood_unknown", "seafood_no_fish", "seafood_collect_first", "seafood_needs_upgrade", "seafood_full" }

--- One of a row of places, which stands in the middle of the window. Few places are larger.
local function addSlot(frame, place, count, y, picture)
    local slot = window.sprite(picture or "seafood_house_slot.png")
    local scale = math.min(1.15, rowLength / count)
    slot:setScale(scale)
    slot:setPosition(frame:getContentSize().width / 2 + (place - (count + 1) / 2) * math.min(150, 732 / count), y)
    frame:addChild(slot)
    return slot
end

local function show(slot, id, line)
    local room = slot:getContentSize()
    local words = label(line, 18, room.width / 2, 17, "name")
    slot:addChild(window.icon(id, 72, room.width / 2, room.height / 2 + 8))
    slot:addChild(window.fit(words, room.width - 20))
    return words
end

local function button(menu, slot, caption, pressed, isGrey)
    local x, y = slot:getPositionX(), slot:getPositionY() - 57 * slot:getScale() - 30
    local item = window.button(caption, pressed, x, y, isGrey)
    menu:addChild(item)
end

local function canGrow()
    local record = CGameMapHelper:getArea(house).m_areaData
    return record:getUpgradeLevel() < record:getMaxUpgradeLevel()
end

local function start(fish)
    local result = seafoodHouse():tryStartProcessingSeafood(fish)
    if result == 0 then return openSeafoodHouseLayerForFish() end
    local refusal = refusals[result]
    -- The game would have room for more levels than this house has.
    if refusal == "seafood_needs_upgrade" and not canGrow() then refusal = "seafood_full" end
    showNote(text(refusal))
end

--- What is done by the time the player agrees costs nothing.
local function finishNow(each, price)
    if each.done > QMGameStateController:getServerTime() then
        seafoodHouse():quickFinishProcessingSeafood(each.key, price)
    else
        seafoodHouse():getSeafoodProducts(each.key)
    end
    openSeafoodHouseLayerForFish()
end

--- How many places the house has, and how many the window shows: the next one, too.
local function countPlaces()
    local places = math.max(seafoodHouse():getSeafoodQueueSlotNum(), #seafoodQueue())
    return places, places + (canGrow() and 1 or 0)
end

local function addQueue(frame, menu, y)
    local queue = seafoodQueue()
    local places, shown = countPlaces()
    if shown > places then
        button(menu, addSlot(frame, shown, shown, y, "seafood_house_more.png"), text("seafood_upgrade"), function()
            window.close()
            CGameMapHelper:getArea(house):openLevelupUI()
        end)
    end
    for place = 1, places do
        local slot, each = addSlot(frame, place, shown, y), queue[place]
        if each and each.left == 0 then
            show(slot, each.product, name(each.product))
            button(menu, slot, text("seafood_collect"), function()
                seafoodHouse():getSeafoodProducts(each.key)
                openSeafoodHouseLayerForFish()
            end)
        elseif each then
            local price = seafoodHouse():getFastProducePrice(math.ceil(each.left / 60))
            window.countDown(show(slot, each.fish, ""), each.done, openSeafoodHouseLayerForFish)
            button(menu, slot, text("seafood_now", price), function()
                if GlobalData:instance():getPlayerData():getMoney() < price then return showNote(text("not_enough_rc")) end
                RCConsumeReminder:instance():luaShowReminderIfNeeded(price, function() finishNow(each, price) end)
            end)
        else
            window.showFree(slot, perch)
        end
    end
end

--- The fish in the barn that can become this product, or anything.
local function findFish(product)
    local house, suitable = seafoodHouse(), {}
    for _, fish in ipairs(house:getAvailableSeafood()) do
        if #suitable < rowLength and (not product or house:canGetProductFromSeafood(product, fish)) then
            table.insert(suitable, fish)
        end
    end
    return suitable
end

local function addFish(frame, menu, suitable, y)
    local isFull = #seafoodQueue() >= countPlaces()
    for place, fish in ipairs(suitable) do
        local slot = addSlot(frame, place, #suitable, y)
        local count = CControllerManager:instance():getBarnController():getProductCount(fish)
        show(slot, fish, name(fish) .. " ×" .. count)
        button(menu, slot, text("seafood_prepare"), function() start(fish) end, isFull)
    end
    if #suitable == 0 then frame:addChild(label(text("seafood_no_fish"), 22, frame:getContentSize().width / 2, y)) end
end

local function open(product)
    seafoodReopens = false
    local suitable, _, places = findFish(product), countPlaces()
    local longest = math.max(places, #suitable > 0 and #suitable or rowLength) -- without fish, a sentence stands there
    local width = math.min(770, math.max(520, 80 + 150 * longest))
    window.show("seafood_house", "seafood_house_title", Size(width, 522), function(frame, menu, size)
        frame:addChild(label(text("seafood_places"), 25, size.width / 2, size.height - 56, "name"))
        addQueue(frame, menu, size.height - 142)
        frame:addChild(label(text("seafood_in_barn"), 25, size.width / 2, size.height - 284, "name"))
        addFish(frame, menu, suitable, size.height - 370)
    end, nil, house)
end

function openSeafoodHouseLayerForFish() open() end
function openSeafoodHouseLayerForProduct(product) open(product) end
