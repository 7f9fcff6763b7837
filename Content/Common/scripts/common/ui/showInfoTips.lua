local ink = Color4B(90, 54, 22, 255)
local top = 1000000002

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
    local card = ItemTip:create("panelui_taptips.png", Rect(), 400, true)
    local scene = Director:instance():getRunningScene()
    if not card or not scene then
        return
    end
    card:addTip(kTipAlignmentLeft, "", 22, "", readable(text), ink, 0)
    card:recalcLayout(false)
    card:setShowPoint(kTSP_BottomCenter)
    card:setPosition(x, y)
    scene:addChild(card, top)
end
