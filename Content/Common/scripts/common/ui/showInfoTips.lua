local ink = Color4B(90, 54, 22, 255)
local top, fontSize, margins, longestLine = 1000000002, 22, 24, 400

local function nameOf(reward)
    local item = tonumber(reward) and GlobalData:instance():getStoreData(tonumber(reward))
    return item and item:getName() or getEngine():getLocalizationManager():getString("hud_" .. reward)
end

--- Rewards come as "2 coins:300,3202:1;3 rc:2": a line for each step that pays.
local function readable(text)
    local lines = {}
    for step, rewards in text:gmatch("(%d+) ([^;]+)") do
        local parts = {}
        for name, count in rewards:gmatch("([^,:]+):(%d+)") do parts[#parts + 1] = count .. " " .. nameOf(name) end
        lines[#lines + 1] = step .. ": " .. table.concat(parts, ", ")
    end
    return #lines > 0 and table.concat(lines, "\n") or text
end

--- An explanation above the button that asked for it.
function showInInfoPanel(text, _, x, y)
    local words = readable(text)
    local width = Label:create(words, "", fontSize):getContentSize().width + margins
    local card = ItemTip:create("panelui_taptips.png", Rect(), math.min(width, longestLine), true)
    local scene = Director:instance():getRunningScene()
    if not card or not scene then
        return
    end
    card:addTip(kTipAlignmentLeft, "", fontSize, "", words, ink, 0)
    card:recalcLayout(false)
    card:setShowPoint(kTSP_BottomCenter)
    card:setAnchorPoint(Point(x > Director:instance():getWindowSize().width / 2 and 0.8 or 0.2, 0)) -- it stays in its panel
    card:setPosition(x, y)
    scene:addChild(card, top)
end
