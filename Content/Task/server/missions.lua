--- The fair comes for three days, again and again. Its story has a button of its own.
local fair = { id = 1, start_id = 401, accept_level = 5, story_type = "fair", position = 1 }
local length = 3 * 24 * 3600

catchups[#catchups + 1] = function(time)
    local running = player.limit_story and player.limit_story.able[1]
    if running and running.setting.end_time > time then return end
    local setting = copy(fair)
    setting.start_time, setting.end_time = time, time + length
    player.limit_story = { able = list { { setting = setting, finished = false } } }
    player.story_data[fair.start_id] = player.story_data[fair.start_id] or {}
end

--- Stories come with their level, once. The game begins them by itself.
local function beginLevelStories()
    local levels = player.level_story_data
    for _, each in ipairs(levels.setting) do
        local isKnown = false
        for _, name in ipairs(levels.history) do isKnown = isKnown or name == each.name end
        if player.level >= each.level and not isKnown then
            player.story_data[each.start_id] = player.story_data[each.start_id] or {}
            levels.history:insert(each.name)
        end
    end
end
catchups[#catchups + 1] = beginLevelStories
watchers[#watchers + 1] = beginLevelStories
