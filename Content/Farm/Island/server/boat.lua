--- The way to the island is told in stories, too. They end when the boat is launched.

--- What the player has done for each such story, by its number. Empty once the boat sails.
local function running()
    local way = player.unlock_sf
    if not way or not way.setting or (way.history and way.history[1]) then return {} end
    way.data = way.data or {}
    for _, id in ipairs(way.setting.story_ids) do way.data[id] = way.data[id] or {} end
    return way.data
end

function boatProgress(storyId)
    return running()[storyId]
end

watchers[#watchers + 1] = function(name, about, count)
    for id, progress in pairs(running()) do countTowards(progress, id, name, about, count) end
end

function action.launchBoat()
    player.unlock_sf.history = copy(player.unlock_sf.setting.story_ids)
    player.unlock_sf.data = {}
end
