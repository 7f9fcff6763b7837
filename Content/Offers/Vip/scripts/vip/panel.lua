-- The VIP programme: the player's level, the way to the next one, and what that one brings.
require("common/note")

local headHeight, perksHeight, highestRow, gap = 148, 362, 82, 8
local width = math.min(920, Director:instance():getWindowSize().width - 100)

--- The level, and how many of the points for the next one there are.
local function addHead(node, y, title, points, needed)
    node:addChild(window.icon("panel_vip_1.png", 84, 60, y - 44))
    local name = window.label(title, 30, 120, y - 24, "name")
    name:setAnchorPoint(Point(0, 0.5))
    node:addChild(name)
    local room, height = width - 130, 34
    local bar = window.stretch("window_bar.png", room, height, 120 + room / 2, y - 66)
    local fill = window.stretch("window_fill.png", math.max(height, (room - 8) * math.min(1, points / needed)), height - 8, 4, height / 2)
    fill:setAnchorPoint(Point(0, 0.5))
    bar:addChild(fill)
    bar:addChild(window.label(points .. "/" .. needed, 23, room / 2, height / 2, "name"))
    node:addChild(bar)
end

--- What the level brings, in two columns.
local function addPerks(node, y, perks, rowHeight)
    local wide = (width - gap) / 2
    for place, perk in ipairs(perks) do
        local column, row = (place - 1) % 2, math.floor((place - 1) / 2)
        local cell = window.stretch("window_row.png", wide, rowHeight,
            column * (wide + gap) + wide / 2, y - row * (rowHeight + gap) - rowHeight / 2)
        cell:addChild(window.icon(perk.icon, math.min(58, rowHeight - 10), 46, rowHeight / 2))
        local words = window.label(perk.text, 23, 88, rowHeight / 2, "name")
        words:setAnchorPoint(Point(0, 0.5))
        cell:addChild(window.fit(words, wide - 100))
        node:addChild(cell)
    end
end

local function readPerks(level)
    local texts, perks = getEngine():getLocalizationManager(), {}
    for _, perk in ipairs(loadstring(VipConfig:inst():getPerksStr(level))() or {}) do
        local key = "vip_perk_" .. perk[1]
        if texts:getString(key) ~= key then
            table.insert(perks, { icon = "vip/perk_" .. perk[1] .. ".png", text = texts:getStringWithString(key, perk[2]) })
        end
    end
    return perks
end

function showVip()
    local vip, rules = VipManager:instance(), VipConfig:inst()
    local texts = getEngine():getLocalizationManager()
    local level = math.max(0, vip:getCurrLevel())
    local shown = math.min(level + 1, rules:getMaxLevel())
    local perks = readPerks(shown)
    local rows = math.ceil(#perks / 2)
    local rowHeight = math.min(highestRow, perksHeight / math.max(1, rows) - gap)
    local height = headHeight + rows * (rowHeight + gap) - gap
    local node = Node:create()
    node:setContentSize(Size(width, height))
    addHead(node, height, texts:getStringWithInt("vip_panel_title", level), vip:getCurrVipPoints(), vip:getLevelPoints(shown))
    node:addChild(window.label(vip:reachMaxVipLevel() and texts:getString("vip_reach_max_level")
        or texts:getStringWithInt("vip_panel_next", shown), 24, width / 2, height - headHeight + 20, "number"))
    addPerks(node, height - headHeight, perks, rowHeight)
    showBubble(node, 600, nil, nil, "vip_check")
    vip:clearBlinkName()
end
