local function all()
    local config = read("mobilegateway.php/get_config.json") or {}
    return ((config.achievements or {}).data or {}).achievement_config or {}
end

--- The phase of an achievement that was reached, the one whose reward the player took, and what was counted: `qty`, or in
--- `type_array` the kinds that count once each.
local function state(id)
    player.achievement = player.achievement or list()
    for _, each in ipairs(player.achievement) do
        if each.id == id then return each end
    end
    player.achievement:insert { id = id, phase = 0, reward = 0, by = "id", qty = 0, type_array = list() }
    return player.achievement[#player.achievement]
end

--- The game tells only which phase was reached, so what lies between is counted on both sides, once the player has the
--- achievement's level.
local function gain(achievement, name, about, count)
    if player.level < achievement.display_level then return 0 end
    if name == "sell_items" and achievement.type == "sell_product" then return count * (item(about).sell_for or 0) end
    if name ~= achievement.action then return 0 end
    return (achievement.filter == name or achievement.filter == tostring(about)) and count or 0
end

local function countKind(progress, kind)
    progress.by = "type"
    for _, each in ipairs(progress.type_array) do
        if each == kind then return end
    end
    progress.type_array:insert(kind)
end

watchers[#watchers + 1] = function(name, about, count)
    for _, each in pairs(all()) do
        if name == "add_plant" and each.filter == "seeds" then countKind(state(each.id), about) end
        local more = gain(each, name, about, count)
        if more > 0 then state(each.id).qty = state(each.id).qty + more end
    end
end

function action.achievement_check(p)
    local progress = state(p.id)
    progress.phase = math.max(progress.phase, p.phase)
    for _, each in pairs(all()) do
        if each.id == p.id and each.phase[p.phase] then
            progress.qty = math.max(progress.qty, each.phase[p.phase].total)
        end
    end
end

function action.achievement_reward(p)
    local progress = state(p.id)
    if progress.reward >= progress.phase then error("achievement " .. p.id .. " has no reward to take") end
    progress.reward = progress.reward + 1
    for _, each in pairs(all()) do
        local phase = each.id == p.id and each.phase[progress.reward]
        for name, count in pairs(phase and phase.reward or {}) do reward(name, count) end
    end
end
