-- The VIP programme: the player's level, the way to the next one, and what that one brings.
require("common/note")

--- Lines of text, one below the other.
local function column(lines)
    local width, height, gap = 0, 0, 6
    for _, line in ipairs(lines) do
        local size = line:getContentSize()
        width, height = math.max(width, size.width), height + size.height + gap
    end
    local node = Node:create()
    node:setContentSize(Size(width, height))
    for _, line in ipairs(lines) do
        height = height - line:getContentSize().height - gap
        line:setAnchorPoint(Point(0.5, 0))
        line:setPosition(width / 2, height)
        node:addChild(line)
    end
    return node
end

function showVip()
    local vip, rules = VipManager:instance(), VipConfig:inst()
    local texts = getEngine():getLocalizationManager()
    local level = math.max(0, vip:getCurrLevel())
    local shown = math.min(level + 1, rules:getMaxLevel())
    local lines = { paperLabel(texts:getStringWithInt("vip_panel_title", level), 32) }
    if vip:reachMaxVipLevel() then
        lines[2] = paperLabel(texts:getString("vip_reach_max_level"), 26)
    else
        lines[2] = paperLabel(vip:getCurrVipPoints() .. "/" .. vip:getLevelPoints(shown), 26)
        lines[3] = paperLabel(texts:getStringWithInt("vip_panel_next", shown), 26)
    end
    for _, perk in ipairs(loadstring(rules:getPerksStr(shown))() or {}) do
        local key = "vip_perk_" .. perk[1]
        if texts:getString(key) ~= key then
            lines[#lines + 1] = paperLabel(texts:getStringWithString(key, perk[2]), 24)
        end
    end
    showBubble(column(lines), 600, nil, nil, "vip_check")
    vip:clearBlinkName()
end
