-- The friendship tree grows with care: the player waters it, and each day close friends do, too.
-- The server sends {"exp", "watered": when, "help": from friends, "setting": {"levels": [experience], "wait": seconds}}.

require("common/note")
require("common/reward")
require("common/save")
require("common/window")

local item, tonic, wateringCan = 23000, 23010, 2303
local state = { exp = 0, watered = 0, help = 0, setting = { levels = {}, wait = 0 } }

function parseDataLua_friend_tree(text) state = cjson.decode(text) end

--- From 0. The next one takes so much experience in all.
local function level()
    local reached = 0
    for place, exp in ipairs(state.setting.levels) do
        if state.exp >= exp then reached = place end
    end
    return reached
end
local function nextLevel() return state.setting.levels[level() + 1] end

local function grow(exp)
    local before, tree = level(), CGameMapHelper:getArea(item)
    state.exp = state.exp + exp
    if level() == before or not tree then return end
    tree:onTreeLevelUp(level())
    showNote(window.text("friend_tree_grown", level() + 1))
end

local function water()
    state.watered = QMGameStateController:getServerTime()
    saveAction("waterFriendTree")
    grow(1)
end

local function thank()
    local help = state.help
    state.help = 0
    saveAction("thankTreeFriends")
    grow(help)
end

local function rows()
    local text, wet = window.text, state.watered + state.setting.wait
    local isWet = wet > QMGameStateController:getServerTime()
    local gifts = CGiftService:instance():getGiftItemCountById(tonic, false)
    local rows = {
        { icon = item, name = text("friend_tree_level", level() + 1),
            note = nextLevel() and text("friend_tree_next", state.exp, nextLevel()) },
        { icon = wateringCan, name = text("friend_tree_water"), ends = isWet and wet or nil,
            caption = not isWet and "friend_tree_pour" or nil, pressed = water }
    }
    if state.help > 0 then
        table.insert(rows, { icon = "row_heart.png", name = text("friend_tree_friends"),
            note = text("friend_tree_help", state.help), caption = "friend_tree_thank", pressed = thank })
    end
    if gifts > 0 and nextLevel() then
        table.insert(rows, { icon = tonic, note = text("friend_tree_gifts", gifts), caption = "friend_tree_use",
            pressed = function()
                window.close()
                GameScene:sharedInstance():showGiftBoxLayer(tonic)
            end })
    end
    return rows
end

-- What the tree asks. On a friend's farm it stands as it was planted.

function CFT_OnClickedFriendTree()
    if GlobalData:instance():isMyFarm() then window.list { name = "friend_tree", title = "friend_tree_title", rows = rows } end
end

function CFT_RefreshTreeState() end
function CFT_GetHelpMaxCount() return 0 end
function CFT_GetTreeLevel() return GlobalData:instance():isMyFarm() and level() or 0 end
function CFT_CanUseMaterialAddExp(_, id)
    return nextLevel() and CGiftService:instance():getGiftItemCountById(id, false) or 0
end
function CFT_UseItemAddExp(_, exp) grow(exp) end

--- It grows at once.
function CFT_GetUpgradeRemainingTime() return 0 end
function CFT_GetUpfradeRemainingPercentage() return 0 end
