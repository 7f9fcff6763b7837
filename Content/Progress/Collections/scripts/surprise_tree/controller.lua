-- The surprise tree grows by the stars that turn up at harvests. With the last one it opens.
-- The server sends {"setting": {"stars": how many it takes, "gives": {reward: count}}, "data": {"stars": how many it has}}.

require("ZAZiv") -- the game may ask for this file before it has loaded that one
require("common/reward")
require("common/save")
require("common/window")

local treeItem, starItem, stages = 2907, 2908, 3
local setting, stars = { stars = 1, gives = {} }, 0

function parseDataLua_surprise_tree(text)
    local sent = cjson.decode(text)
    setting, stars = sent.setting, sent.data.stars
end

local function isTree(item) return item == treeItem end
local function stage() return 1 + math.floor(stars / setting.stars * (stages - 1)) end
local function showStage(tree) tree:playAnim("stage" .. stage()) end

local function open(tree, from)
    stars = 0
    saveAction("openSurpriseTree")
    giveRewards(setting.gives, from)
    showStage(tree)
end

local function gains()
    local gains = {}
    for name, count in pairs(setting.gives) do
        table.insert(gains, { tonumber(name) or "icon_" .. name .. ".png", count })
    end
    return gains
end

local function showWindow(tree)
    window.list { name = "surprise_tree", title = "surprise_tree_title", icon = treeItem, rows = function()
        local isFull = stars == setting.stars
        return { {
            icon = starItem, note = window.text("surprise_tree_stars", stars, setting.stars), gains = gains(),
            caption = isFull and "surprise_tree_open" or nil, pressed = function(cell) open(tree, cell) end
        } }
    end }
end

surprise_tree_dispatch = dispatcher {
    surprise_tree_check = isTree,
    surprise_tree_placed = isTree,
    surprise_tree_enter = showStage,
    surprise_tree_touched = showWindow,
    surprise_tree_stage = stage,
    surprise_tree_can_drop = function() return CGameMapHelper:getArea(treeItem) ~= nil and stars < setting.stars end,
    surprise_tree_drop = function(count)
        stars = math.min(setting.stars, stars + count)
        saveAction("findTreeStars", { num = count })
        showStage(CGameMapHelper:getArea(treeItem))
    end
}
