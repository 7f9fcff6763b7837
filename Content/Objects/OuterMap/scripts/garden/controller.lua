-- The island's flower garden: pots, in which flowers from the token store bloom again and again.
-- The server sends {"pots": {pot: {"item", "since"}}, "setting": {"count", "time": seconds, "blossoms"}}.

require("common/note")
require("common/outside")
require("common/reward")
require("common/save")

local gardenTag, boardTag, secondFarmLoaded = 2015031818, 2015, 2
local gardenPlace = MapPosition(48, -24)
local state = { pots = {}, setting = { count = 0, time = 0, blossoms = 0 } }
local bought -- waits for the pot that the player chooses: { item, trade, store }

function parseDataLua_garden(text) state = cjson.decode(text) end

local function secondsLeft(pot)
    return math.max(0, pot.since + state.setting.time - QMGameStateController:getServerTime())
end

local function potAt(place) return GlobalData:instance():isMyFarm() and state.pots[tostring(place)] or nil end

local function findFreePot()
    for place = 1, state.setting.count do
        if not potAt(place) then return place end
    end
end

local function plant(place, item)
    state.pots[tostring(place)] = { item = item, since = QMGameStateController:getServerTime() }
    showGarden()
end

--- What was bought is paid for now, if the player has not spent it on something else.
local function plantBought(place)
    local item, trade, store = unpack(bought)
    bought = nil
    if not CGarden:sharedInstance():decreaseCost() then
        showGarden()
        return showNote(window.text("mystery_token_not_enough"))
    end
    saveAction("mysteryStoreTrade", { realtionship_id = trade, location = store, pot = place }, item)
    plant(place, item)
end

local function tapPot(place, picture)
    local pot, text = potAt(place), window.text
    if not pot then
        if bought then plantBought(place) else showNote(text("garden_empty")) end
    elseif secondsLeft(pot) > 0 then
        showNote(text("garden_blooms_in", window.clock(secondsLeft(pot))))
    else
        giveReward(GlobalData:instance():getStoreData(pot.item):getIntValue("blossom"), state.setting.blossoms, picture)
        saveAction("gardenTakeCare", { pot = place }, pot.item)
        plant(place, pot.item)
    end
end

local function drawPot(place)
    local picture, pot = window.sprite("garden_pot.png"), potAt(place)
    local size = picture:getContentSize()
    if pot and secondsLeft(pot) == 0 then
        picture:addChild(window.icon(pot.item, 84, size.width / 2, size.height / 2 + 30))
    elseif pot or bought then
        local sign = window.sprite(pot and "garden_seedling.png" or "garden_arrow.png")
        sign:setPosition(size.width / 2, size.height / 2 + 20)
        picture:addChild(sign)
    end
    return picture
end

--- Looks each second, for the farm may have been away when the next flower bloomed.
local function awaitBloom(garden, time)
    garden:runAction(RepeatForever:create(Sequence:create({ Delay:create(1), CallFunction:create(function()
        if QMGameStateController:getServerTime() >= time then showGarden() end
    end) })))
end

--- The pots as they are now. Those of a neighbour are empty.
function showGarden()
    local map, land, things, next = GameScene:sharedInstance():getGameMapLayer(), GameScene:sharedInstance():getPanZoomLayer(), {}
    for place = 1, state.setting.count do
        local pot = potAt(place)
        if pot and secondsLeft(pot) > 0 then next = math.min(next or math.huge, pot.since + state.setting.time) end
        things[place] = { drawPot(place), (place - (state.setting.count + 1) / 2) * 150, 0,
            function(picture) tapPot(place, picture) end }
    end
    table.insert(things, { window.sprite("garden_board.png"), -265, 35, function() showNote(window.text("garden_help")) end })
    local at = land:convertToNodeSpace(map:convertToWorldSpace(map:convertToScreen(gardenPlace)))
    local garden = placeOutside(gardenTag, at.x + 35, at.y + 60, things) -- the hand that leads there points at the pots
    local board, middle = garden:childByTag(#things), Node:create()
    board:setTag(boardTag)
    middle:setPosition(board:getContentSize().width / 2, board:getContentSize().height / 2)
    board:addChild(middle, 0, boardTag) -- where the guide points
    if next then awaitBloom(garden, next) end
end

if onGameMoment then onGameMoment(secondFarmLoaded, showGarden) end

-- What the game asks

function isGardenUnlocked() return true end

--- Bought in the token store, which closes. The player chooses a pot.
function gardenBuyNewItems(item, _, trade, _, store)
    if not findFreePot() then
        showNote(window.text("garden_full"))
        return false
    end
    bought = { item, trade, store }
    showGarden()
    showNote(window.text("garden_choose"))
    return true
end

function gardenGetNumForToolsExNum() return findFreePot() and 1 or 0 end

function gardenUseGift(item)
    local place = findFreePot()
    if not place then return false end
    saveAction("plantFlower", { pot = place, item = item }, item)
    plant(place, item)
    return true
end

function gardenGetPotCount()
    local count = 0
    for _ in pairs(state.pots) do count = count + 1 end
    return count
end

function onMapStatusToNormal() end
function onGardenUnlock() end
function gardenOnTouchUnlockArea() return false end
function gardenStartGuide() end
function gardenStopGuide() end
function garden_showRegisterFx() end
function garden_hideRegisterFx() end
function garden_acceptGardenRewardFromMessage() end
