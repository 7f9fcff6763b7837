--- What's on for a few days, again and again. The mailbox tells it, and its story is counted beside the others.
local length = 3 * 24 * 3600
local weeklyStory = 901

local function restart(activity, time)
    if (activity.end_time or 0) > time then return false end
    activity.start_time, activity.end_time = time - 1, time + length
    return true
end

--- The reward of a finished story waits for the player.
local function isUntaken(week)
    if not week.story_id or week.is_rewarded then return false end
    for number, task in pairs(subtasks(week.story_id)) do
        if (tonumber((week.progress or {})[number]) or 0) < task.total then return false end
    end
    return true
end

catchups[#catchups + 1] = function(time)
    local activities = player.custom_activity
    if not activities then return end
    for _, each in ipairs(activities.setting.system_activity) do restart(each, time) end
    local week = activities.weekly_story[1]
    if not week then
        week = {}
        activities.weekly_story = list{ week }
    end
    if not isUntaken(week) and restart(week, time) then
        week.story_id, week.progress, week.is_rewarded = tostring(weeklyStory), {}, false
        week.checked_new, week.checked_finish, week.checked_expire = false, false, false
    end
end

watchers[#watchers + 1] = function(name, about, count)
    for _, week in ipairs((player.custom_activity or {}).weekly_story or {}) do
        countTowards(week.progress, week.story_id, name, about, count)
    end
end

--- The player has seen something about the week's story, or taken its reward.
function action.weeklyStorySetStatus(p)
    for _, week in ipairs(player.custom_activity.weekly_story) do
        if tonumber(week.story_id) == p.story_id and not week[p.type] then
            week[p.type] = true
            if p.type == "is_rewarded" then rewardStory(p.story_id) end
        end
    end
end

--- For those who have bought something.
function action.activityPageGetReward(p)
    for _, each in ipairs(player.custom_activity.setting.system_activity) do
        if each.paymentreward_id == p.paymentreward_id and not each.is_rewarded then
            each.is_rewarded = true
            for name, count in pairs(each.config.rewards) do reward(name, count) end
        end
    end
end
