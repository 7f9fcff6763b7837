-- The bank of experience. Above the last usual level, each new one is worth a point, and points are exchanged for presents.
-- The server sends {"claimed": points, "presents": [{"points", "item", "count"}]}.

require("ZAZiv") -- the game may ask for this file before it has loaded that one
require("common/note")
require("common/reward")
require("common/save")
require("common/window")

local house = "houses/level_reward.png"
local bank = { claimed = 0, presents = {} }
local overview, exchange
local hasTaken = false -- since the tutorial has heard of it
local pointsToButton = 480 -- in a row of the list
local lightRadius = { [""] = 170, btn_ = 130, close_ = 70 } -- on the points, a button and the cross, as the tutorial names them

function parseDataLua_experience_bank(text) bank = cjson.decode(text) end

local function player() return GlobalData:instance():getPlayerData() end
local function countPoints() return math.max(0, player():getSeniorLevel() - bank.claimed) end

--- The game reads both answers there.
function experience_bank_GetClaimedPoints() GlobalData:instance():setTempInt(bank.claimed) end
function experience_bank_GetCanClaimPoints() GlobalData:instance():setTempInt(countPoints()) end

-- The tutorial that introduces the bank hears of each step, and lights what comes next

local function isIntroduced() return not TutorialService:sharedInstance():isExecuting() end

local function tell(action, places)
    local message = Dictionary:create()
    message:setObject(String:create(action), "action")
    for name, place in pairs(places or {}) do
        for key, value in pairs { x = place.x, y = place.y, radius = lightRadius[name] } do
            message:setObject(String:create(tostring(value)), name .. key)
        end
    end
    QMBroadcast:Instance():send("tutorial", message)
end

--- The tutorial's light goes with each window that opens, so it hears of a present once the list shows the points that are
--- left. Whoever closes the bank early has seen enough: what the tutorial still waits for counts as done.
local function watch()
    local watcher = Node:create()
    hasTaken = false
    watcher:runAction(RepeatForever:create(Sequence:create({ Delay:create(0.2), CallFunction:create(function()
        if window.isOpen(overview.name) or window.isOpen(exchange.name) then
            if hasTaken then
                tell("lv150_cell_exchange")
                showNote(window.text("experience_bank_taken"))
            end
            hasTaken = false
            return
        end
        watcher:removeFromParent()
        window.isSpokenBelow = false
        GlobalData:instance():setUserIntData("SeniorLevelTutorial", 1) -- it comes once
        for _, action in ipairs { "hint_open", "real_hole_on_click", "lv150_trade_panel_open", "lv150_cell_exchange",
            "lv150_panel_close" } do
            tell(action)
        end
    end) })))
    GameScene:sharedInstance():addChild(watcher)
end

-- Its two windows. They have as many rows, so that the cross stays where it is

local function openExchange()
    window.list(exchange)
    tell("lv150_trade_panel_open", { btn_ = window.placeOfButton(1) })
end

overview = { name = "experience_bank", title = "experience_bank_title", icon = house, rows = function()
    return { { icon = "row_points.png", name = window.text("experience_bank_points", countPoints()),
            caption = "experience_bank_presents", pressed = openExchange },
        { icon = "row_star.png", name = window.text("experience_bank_next", player():getLevel() + 1),
            note = window.text("experience_bank_hint") } }
end }

exchange = { name = "experience_exchange", title = "experience_bank_title", icon = house, rows = function()
    local rows = {}
    for place, present in ipairs(bank.presents) do
        rows[place] = { icon = present.item, note = window.text("experience_bank_price", present.count, present.points),
            caption = present.points <= countPoints() and "experience_bank_take", pressed = function(cell)
                bank.claimed = bank.claimed + present.points
                saveAction("exchangeExperience", { present = place })
                giveReward(present.item, present.count, cell)
                GameScene:sharedInstance():getHUDLayer2():updateExpBar(player():getLevel())
                hasTaken = true
            end }
    end
    return rows
end }

function openExperienceBank() window.list(overview) end

--- After a new level, and when the tutorial has led the player to the gift beside the star.
function experience_bank_OpenReward()
    window.isSpokenBelow = not isIntroduced()
    openExperienceBank()
    if isIntroduced() then return end
    tell("lv150_reward_close")
    local button = window.placeOfButton(1)
    local points = Point(button.x - pointsToButton, button.y)
    tell("lv150_panel_open", { [""] = points, btn_ = button, close_ = window.placeOfButton(0) })
    watch()
end
