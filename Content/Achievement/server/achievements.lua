--- The phase of an achievement that was reached, and the one whose reward the player took.
local function state(id)
    player.achievement = player.achievement or list()
    for _, each in ipairs(player.achievement) do
        if each.id == id then return each end
    end
    player.achievement:insert { id = id, phase = 0, reward = 0, by = "id", qty = 0, type_array = list() }
    return player.achievement[#player.achievement]
end

function action.achievement_check(p)
    state(p.id).phase = p.phase
end

function action.achievement_reward(p)
    local achievement = state(p.id)
    achievement.reward = achievement.reward + 1
    local known = (read("mobilegateway.php/get_config.json").achievements.data or {}).achievement_config or {}
    for _, each in pairs(known) do
        local phase = each.id == p.id and each.phase[achievement.reward]
        for name, count in pairs(phase and phase.reward or {}) do reward(name, count) end
    end
end
