--- What comes for some days, again and again: at position 0 among the running stories, at 1 behind a button of its own.
local missions = {
    { id = 1, start_id = 401, accept_level = 8, story_type = "fair", position = 1 },
    { id = 2, start_id = 411, accept_level = 16, story_type = "market_week", position = 0 },
}
local length = 3 * 24 * 3600

--- Its stories go with it.
local function forget(kind)
    for id in pairs(copy(player.story_data)) do
        if story(id).attributes.story_type == kind then player.story_data[id] = nil end
    end
end

local function begin(mission, time)
    local setting = copy(mission)
    setting.start_time, setting.end_time = time, time + length
    player.story_data[mission.start_id] = player.story_data[mission.start_id] or {}
    return { setting = setting, finished = false }
end

catchups[#catchups + 1] = function(time)
    local able = player.limit_story and player.limit_story.able or list()
    for place, mission in ipairs(missions) do
        local running = able[place]
        if not running or running.setting.end_time <= time then
            if running then forget(mission.story_type) end
            able[place] = begin(mission, time)
        end
    end
    player.limit_story = { able = able }
end

--- Stories come with their level, once. The game begins them by itself.
local function beginLevelStories()
    local levels = player.level_story_data
    if not levels then return end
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

--- So do those that come with development points.
local steps
local function beginPointStories()
    steps = steps or read("settings/dp_story_setting.json")
    local before = player.server.dp or player.dp
    player.server.dp = player.dp
    for _, step in pairs(steps) do
        if before < step.DP and step.DP <= player.dp then
            player.story_data[step.start_id] = player.story_data[step.start_id] or {}
        end
    end
end
catchups[#catchups + 1] = beginPointStories
watchers[#watchers + 1] = beginPointStories

--- The time machine and the starry sky take turns. Whose time is over, takes its stories along.
local fromLevel = 10
catchups[#catchups + 1] = function(time)
    local turn = player.server.turn or { number = 0, end_time = 0 }
    if player.level < fromLevel or time < turn.end_time then return end
    turn = { number = turn.number + 1, end_time = time + length }
    player.server.turn = turn
    forget("time_machine")
    forget("starry_sky")
    local isMachine = turn.number % 2 == 1
    player.time_machine = { start_id = 421, end_time = isMachine and turn.end_time or 0 }
    player.more_activities = player.more_activities or {}
    player.more_activities.sky_end = isMachine and 0 or turn.end_time
    player.story_data[isMachine and 421 or 431] = {}
end
