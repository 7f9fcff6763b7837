--- Stories count what the player does. The game finishes them; their progress is counted on both sides.

function story(id)
    stories = stories or read("stories.json")
    return stories[tonumber(id)] or error("there is no story " .. tostring(id), 2)
end

--- The attributes of a story's subtasks, by their numbers from 1.
function subtasks(id)
    local tasks = {}
    for _, each in pairs((story(id).tasks or {}).task or {}) do tasks[tonumber(each.attributes.task_id)] = each.attributes end
    return tasks
end

--- Whoever begins at that level has finished such a story long ago.
function asksForLevelOnly(id, level)
    for _, task in pairs(subtasks(id)) do
        if task.filter ~= "level" or tonumber(task.total) > level then return false end
    end
    return true
end

function nextStories(id)
    local ids = {}
    for _, each in pairs((story(id).nexts or {}).next or {}) do ids[#ids + 1] = tonumber(each.attributes.id) end
    table.sort(ids)
    return ids
end

--- These count whatever the item.
local anyItem = { finish_order = true, cruisesFinishOrder = true, market_buy = true, plow_water_soil = true }

--- Counts an action for a story, whose progress is {subtask: count}.
function countTowards(progress, id, name, about, count)
    for number, task in pairs(subtasks(id)) do
        local isMeant = task.category == "action" and task.action:find(name, 1, true)
        local gain = 0
        if isMeant and (anyItem[name] or tonumber(task.filter) == about or task.filter == name) then
            gain = count
        elseif isMeant and name == "sell_items" and task.filter == "coins" then
            gain = count * (item(about).sell_for or 0)
        end
        if gain > 0 then progress[number] = math.min(task.total, (tonumber(progress[number]) or 0) + gain) end
    end
end

--- A mission counts from its level on.
local function isOpen(id)
    for _, mission in ipairs((player.limit_story or {}).able or {}) do
        local rule = mission.setting
        if rule.story_type == story(id).attributes.story_type then return player.level >= rule.accept_level end
    end
    return true
end

watchers[#watchers + 1] = function(name, about, count)
    for id, progress in pairs(player.story_data) do
        if isOpen(id) then countTowards(progress, id, name, about, count) end
    end
end

--- A farm may be older than the stories: those that are gone would stop all counting.
table.insert(catchups, 1, function()
    for id in pairs(copy(player.story_data or {})) do
        if not pcall(story, id) then player.story_data[id] = nil end
    end
end)

function rewardStory(id)
    for _, each in pairs((story(id).rewards or {}).reward or {}) do
        for name, count in pairs(each.attributes) do reward(name, count) end
    end
end

--- The time-limited mission that begins with a story.
local function missionOf(id)
    for _, mission in ipairs((player.limit_story or {}).able or {}) do
        if mission.setting.start_id == id then return mission end
    end
end

--- Achievements count it, unless it stands behind a button of its own.
function action.finish_task(p)
    player.story_data[p.id] = nil
    for _, following in ipairs(nextStories(p.id)) do player.story_data[following] = {} end
    rewardStory(p.id)
    local special = (story(p.id).rewards or {}).special_reward
    for name, count in pairs(special and special.attributes or {}) do reward(name, count) end
    local mission = missionOf(p.id)
    if not mission or mission.setting.position == 0 then return "mission" end
end

--- A subtask is paid for: whole, or piece by piece with gifts.
function action.purchase_story(p)
    local task = subtasks(p.story_id)[p.task_id]
    local progress = player.story_data[p.story_id] or (player.expand_data or {})[p.story_id] or landProgress(p.story_id)
        or boatProgress(p.story_id)
    if not progress then return end
    if p.gifts_qty > 0 then take(player.gifts, tonumber(task.filter), p.gifts_qty) end
    progress[p.task_id] = p.gifts_qty > 0 and (progress[p.task_id] or 0) + p.gifts_qty or task.total
    if not player.story_data[p.story_id] then
        progress.skip_data = progress.skip_data or list()
        progress.skip_data:insert(p.task_id - 1)
    end
end

--- A time-limited mission is over; its rewards come with finish_task.
function action.jumpstory(p)
    local mission = missionOf(p.story_id)
    if mission then mission.finished = true end
end
