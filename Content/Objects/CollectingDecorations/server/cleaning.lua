--- Visitors clean some decorations, and a day later their owner collects from them. On this farm a neighbour comes by each day.

local function rules() return player.collectable_decoration.setting end

--- What each decoration of the player's farms has gone through: the day of its last collection, and how many there were. One
--- that is new has to wait for its first night.
local function historyOf(key, isClean)
    local histories = player.server.decorations
    histories[key] = histories[key] or { day = today() - (isClean and 1 or 0), times = 0 }
    return histories[key]
end

--- The key of an object of either farm, since both count from 1. At home it is a number: a text would be another key when the
--- farm has been read again.
function nameKey(oid, scene) return scene == 2 and oid .. "_s2" or oid end

--- The section tells of both farms.
catchups[#catchups + 1] = function()
    local section = player.collectable_decoration
    if not section then return end
    local isClean = player.server.decorations == nil -- on the first day, one is
    player.server.decorations = player.server.decorations or {}
    section.data = {}
    local friends = neighbours()
    for scene, each in ipairs { player, player.second_farm or {} } do
        for _, placed in ipairs(each.map and each.map.map or {}) do
            if rules().decorations[placed.itemid] then
                local key = nameKey(placed.oid, scene)
                local history = historyOf(key, isClean)
                isClean = false
                local cleaner = friends[1 + placed.oid % math.max(1, #friends)]
                section.data[key] = { today = {}, yesterday = {}, can_be_collected = history.day < today(),
                    can_be_cleaned = false, special_collect_times = history.times }
                -- The game shows the chosen portrait only of those who have a picture, too.
                if cleaner then
                    section.data[key].yesterday[cleaner.snsid] = { username = cleaner.username, level = cleaner.level,
                        avatar_selected = cleaner.avatar_selected, pic = cleaner.snsid }
                end
            end
        end
    end
end

--- The first night is that after the day on which it was placed, also when the farm isn't loaded again before.
watchers[#watchers + 1] = function(name, id, _, p)
    local isOurs = name == "add_object" and player.server.decorations and rules().decorations[id]
    if isOurs then historyOf(nameKey(p.oid, farm == player and 1 or 2)) end
end

--- Gives what a table of rewards holds.
local function pay(rewards)
    for name, count in pairs(rewards) do storeOrReward(name, count) end
end

function action.collectableDoecrationCollect(p)
    local id = object(p.oid).itemid
    local kind, history = rules().decorations[id], historyOf(nameKey(p.oid, p.scene))
    if history.day >= today() then error("nobody has cleaned it yet") end
    pay(history.times < (kind.pre_times or 0) and kind.pre_times_collect or kind.collect)
    history.day, history.times = today(), history.times + 1
    return id
end

-- At a neighbour's

--- What the player has cleaned today: {neighbour: {object: true}}, and how many that were.
local function cleanedToday()
    local cleaned = player.server.cleaned
    return cleaned and cleaned.day == today() and cleaned or { day = today(), count = 0, at = {} }
end

--- Where nobody has lived for a week, there is nothing to polish.
local function isLivedIn(id)
    for _, each in ipairs(read("neighbours.json")) do
        if each.snsid == id then return (each.away or 0) < 7 * 86400 end
    end
end

--- What the list of neighbours tells.
function cleanableAt(id) return isLivedIn(id) and not cleanedToday().at[id] and 1 or 0 end

visits[#visits + 1] = function(farm, id)
    local cleaned, data = cleanedToday(), {}
    local done = cleaned.at[id] or {}
    for _, placed in ipairs(farm.map.map) do
        if rules().decorations[placed.itemid] then
            data[placed.oid] = { today = {}, yesterday = {}, can_be_collected = false, can_be_cleaned = isLivedIn(id) }
            if done[placed.oid] then data[placed.oid].today[player.snsid] = player.username end
        end
    end
    farm.collectable_decoration = { setting = rules(), data = data, cleaned_times = cleaned.count, can_send_push = true,
        can_send_fb = true }
end

function action.neighborClean(p)
    local cleaned, id = cleanedToday(), tostring(p.neighborid)
    cleaned.at[id] = cleaned.at[id] or {}
    if cleaned.at[id][p.oid] then error("it is clean already") end
    for _, placed in ipairs(farmOf(id).map.map) do
        if placed.oid == p.oid then pay(rules().decorations[placed.itemid].clean) end
    end
    cleaned.at[id][p.oid] = true
    cleaned.count = cleaned.count + 1
    player.server.cleaned = cleaned
    befriend(id, rules().close_friend_exp or 10)
end

--- The player blew a horn, which takes one of the day's helps.
function action.getRedheartReward(p) action.friend_fertilize { friend_id = p.id } end

function action.collectable_decoration_notification() end
