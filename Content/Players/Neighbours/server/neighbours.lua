--- Other players: neighbours.json names them all. `stranger` marks those who are no neighbours at the beginning, and `suggested`
--- whoever of them the list of neighbours proposes. `farm` is the plan of their farm in farms.json, which may be `turned`, and
--- `island` that of their island. There, `grows` tells what stands in place of some items, and all is finished, unless the
--- owner `builds`. `away` is how long, in seconds, they were.

--- Close friends can be helped as often again, with the player's own fertilizer and watering cans.
local freeHelps = 5

--- What the player has to do with another one, under a name for each kind; nil where there is nothing yet.
local function recall(name, id) return (player.server[name] or {})[tostring(id)] end

local function keep(name, id, value)
    player.server[name] = player.server[name] or {}
    player.server[name][tostring(id)] = value
end

local function isNeighbour(other)
    local chosen = recall("neighbours", other.snsid)
    if chosen == nil then return not other.stranger end
    return chosen
end

--- Somebody is a neighbour from now on.
function addNeighbour(id)
    keep("neighbours", id, true)
    keep("metAt", id, now())
end

--- What the player has done for a neighbour today. Whoever changes it keeps it.
local function helpedToday(id)
    local helped = recall("helped", id)
    return helped and helped.day == today() and helped or { day = today(), times = 0 }
end

local function countHelp(id, plant)
    local helped = helpedToday(id)
    helped.times = helped.times + 1
    helped.plants = helped.plants or {}
    if plant then helped.plants[plant] = true end
    keep("helped", id, helped)
end

local function others(areNeighbours)
    local found = list()
    for _, each in ipairs(read("neighbours.json")) do
        if isNeighbour(each) == areNeighbours then
            each.fertilize_num, each.max_fertilize_num = helpedToday(each.snsid).times, freeHelps
            local isClose = recall("closeFriends", each.snsid)
            if isClose == false then each.relation_exp = nil end
            if isClose then each.relation_exp = each.relation_exp or 1 end
            if (each.relation_exp or 0) > 0 then
                each.relation_exp = each.relation_exp + (recall("friendship", each.snsid) or 0)
            end
            if each.relation_exp then each.max_fertilize_num = 2 * freeHelps end
            each.rare_seeds_times = rareHelpsToday(each.snsid)
            each.close_confirm = recall("confirmed", each.snsid) or each.close_confirm
            local isFavourite = recall("favourites", each.snsid)
            if isFavourite ~= nil then each.fav = isFavourite end
            each.logintime, each.datetime = now() - (each.away or 0), recall("metAt", each.snsid)
            each.cleanable = cleanableAt(each.snsid)
            each.has_dinner = servesDish(each)
            found:insert(each)
        end
    end
    return found
end

function neighbours() return others(true) end

--- Some of those who are none may be tried as neighbours, until the player keeps or removes them.
function request.getNeighbors()
    local shown = neighbours()
    for _, each in ipairs(others(false)) do
        if each.suggested and not recall("unwanted", each.snsid) then
            each.mobile = true
            shown:insert(each)
        end
    end
    return shown
end

function closeFriends()
    local close = {}
    for _, each in ipairs(others(true)) do
        if (each.relation_exp or 0) > 0 then close[#close + 1] = each end
    end
    return close
end

local function isCloseFriend(id)
    for _, each in ipairs(closeFriends()) do
        if each.snsid == id then return true end
    end
    return false
end

--- Close friends grow closer by what the player does for them.
function befriend(id, gained)
    if isCloseFriend(id) then keep("friendship", id, (recall("friendship", id) or 0) + gained) end
end

function action.sweepFarms(p)
    for id in p.farms:gmatch("[^,]+") do befriend(id, 1) end
end

--- Who is asked to become a close friend agrees by the next day.
function request.sendCloseFirendMsg(p)
    for _, id in ipairs(p.tosnsids) do keep("asked", id, today()) end
    return { status = 0 }
end

catchups[#catchups + 1] = function()
    for id, day in pairs(copy(player.server.asked or {})) do
        if day < today() then
            keep("asked", id, nil)
            keep("closeFriends", id, true)
        end
    end
end

--- They come with the player's own farm, too.
catchups[#catchups + 1] = function() player.neighbors = request.getNeighbors() end

--- Each day the first close friend helps the plant that the player began last, of those outside that nobody has helped. The
--- game hears of it when it loads that farm.
catchups[#catchups + 1] = function()
    if farm ~= player then return end
    local day = player.server.helpers_day or today()
    player.server.helpers_day = today()
    local friend = closeFriends()[1]
    if day == today() or not friend then return end
    local nursery = player.tree_warehouse and player.tree_warehouse.trees or {}
    local last
    for _, each in ipairs(player.map.map) do
        local kind, start = item(each.itemid).type, each.start_time or 0
        if (kind == "seeds" or kind == "trees") and start > (last and last.start_time or 0)
            and (each.friend_fert_time or 0) == 0 and not nursery[each.oid] then last = each end
    end
    if last then
        age(last, 0.1)
        last.friend_fert_time, last.friend_fert_name, last.friend_fertilize_info = 1, friend.snsid, "+10%"
    end
end

--- The player knows who has helped.
function action.cleanFriendFert(p)
    local plant = object(p.oid)
    plant.friend_fert_time, plant.friend_fert_name, plant.friend_fertilize_info = nil, nil, nil
end

--- What stands on a farm of farms.json. Each letter of its plan is a group of things on 4 x 4 tiles or, with dots beside and
--- below it, on more. What `fills` more tiles than it takes stands there side by side. A turned farm has columns for rows.
--- The plan begins at the tile (left, top).
local function layOut(name, turned, left, top)
    local farms, objects = read("farms.json"), list()
    local function place(thing, x, y)
        local record, fills = item(thing.itemid), thing.fills or { 1, 1 }
        for right = 0, fills[1] - 1, record.size_x do
            for down = 0, fills[2] - 1, record.size_y do
                local placed = copy(thing)
                placed.fills, placed.x, placed.y = nil, x + (thing.x or 0) + right, y + (thing.y or 0) + down
                objects:insert(placed)
            end
        end
    end
    for row, letters in ipairs(farms[name]) do
        for column = 1, #letters do
            local x, y = 4 * (row - 1), 4 * (column - 1)
            if turned then x, y = y, x end
            x, y = left + x, top + y
            for _, thing in ipairs(farms.groups[letters:sub(column, column)] or {}) do place(thing, x, y) end
        end
    end
    return objects
end

--- From here on, places lie on the land for buildings alone.
local outside = 1500

--- The land that is open on an island begins here.
local islandLeft, islandTop = 64, 24

--- The farm of another player. Its outer buildings are those of a new one, and so is an island without a plan. Other things
--- grow there.
function farmOf(id, scene)
    local start = newPlayer()
    local visited = scene == 2 and start.second_farm or start
    for _, each in ipairs(read("neighbours.json")) do
        if each.snsid == id then
            if scene == 2 and each.island then
                visited.map = { map = layOut(each.island, false, islandLeft, islandTop) }
                settle(visited.map)
            elseif each.farm and scene ~= 2 then
                local map = { map = layOut(each.farm, each.turned, 0, 0) }
                for _, object in ipairs(visited.map.map) do
                    if object.x >= outside then map.map:insert(object) end
                end
                settle(map)
                visited.map = map
            end
            for _, object in ipairs(visited.map.map) do
                object.itemid = each.grows[object.itemid] or object.itemid
                object.under_construction = each.builds and object.under_construction
            end
        end
    end
    return visited
end

function request.load_farm(p)
    local visited = farmOf(p.id, p.scene)
    local helped = helpedToday(p.id)
    for _, object in ipairs(visited.map.map) do
        if (helped.plants or {})[nameKey(object.oid, p.scene)] then object.friend_fert_time = 1 end
    end
    local farm = { size_x = visited.size_x, size_y = visited.size_y, map = visited.map, expand = visited.expand,
            servertime = now(), helped = helped.watered or false, free_fertilize_time = freeHelps,
            liked = recall("liked", p.id) or false, like_count = recall("liked", p.id) and 1 or 0 }
    for _, add in ipairs(visits) do add(farm, p.id) end
    return { farm = farm,
        fertilizer = { percent = 0.1, addCoins = 10, addExp = 5, times = helped.times },
        build_area = visited.build_area, giftHistory = request.getHistoryIds() }
end

--- The player took the reward for a visit. Close friends have a present.
function action.water_plants(p)
    local helped = helpedToday(p.id)
    if not helped.watered and isCloseFriend(p.id) then add(player.gifts, player.close_friend.package[1], 1) end
    helped.watered = true
    keep("helped", p.id, helped)
end

--- The player has seen that they are friends now, "c1", or close friends, "c2".
function action.closeFriendConfrim(p)
    local seen = recall("confirmed", p.neighbor_snsid) or list()
    seen:insert(p.key)
    keep("confirmed", p.neighbor_snsid, seen)
end

function request.updateNeighborFavoriteInfo(p)
    keep("favourites", p.ng_snsid, p.fav == 1)
end

--- The player likes a farm.
function request.doit(p)
    keep("liked", p.tosnsid, true)
end

function request.getRandomPlayer()
    return others(false)
end

function request.getUserByDisplayid(p)
    if tostring(p.displayid) == tostring(player.displayid) then return { snsid = player.snsid } end
    for _, each in ipairs(read("neighbours.json")) do
        if each.displayid == tostring(p.displayid) then return each end
    end
    return "nobody"
end

function request.addNeighbor(p)
    for _, id in ipairs(p.tosnsid) do addNeighbour(id) end
    return { status = 1 }
end

--- A close friend becomes an ordinary neighbour.
function request.dismissNeighbors(p)
    if not isCloseFriend(p.fromsnsid) then return keep("neighbours", p.fromsnsid, false) end
    keep("closeFriends", p.fromsnsid, false)
    keep("friendship", p.fromsnsid, 0)
end

function request.removeMobileNeighbor(p) keep("unwanted", p.nuid, true) end

function action.friend_fertilize(p)
    if p.kind then useAide(p.kind, p.percent) end
    countHelp(p.friend_id, p.plant_oid and nameKey(p.plant_oid, farm == player and 1 or 2))
    befriend(p.friend_id, player.close_friend.help_exp.friend_fertilize)
    return p.friend_id
end

--- A bonus may have fallen.
function action.neighbor_harvest(p)
    countHelp(p.friend_id)
    befriend(p.friend_id, player.close_friend.help_exp.friend_fertilize)
    if p.store_id then store(p.store_id) end
end
