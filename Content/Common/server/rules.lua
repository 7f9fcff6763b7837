--- What the game's server does, in short rules. Each feature brings its own in its folder, as FEATURE/server/*.lua:
---
---   function action.sell_all_storage(p)  the player did something on the farm, and the game saves it
---   function request.refreshOrder(p)     the game asks for something; what comes back is the answer
---
--- `p` holds what the game sent, with numbers as numbers. `player` is all that is remembered, in the form in which the game
--- loads it; `farm` is the one that an action is about, the player's first or second. Whatever a rule changes there stays.
--- `player.server` is what the game need not know.

--- A table of rules that refuses a second one for the same name.
local function rulebook(kind)
    local rules = {}
    return setmetatable({}, { __index = rules, __newindex = function(_, name, rule)
        if rules[name] then error("the " .. kind .. " " .. name .. " has a rule already", 2) end
        rules[name] = rule
    end })
end

action = rulebook("action")
request = rulebook("request")
--- What a ripe, finished or full object gives when it is tapped: f(object, p, time), by the type of its item.
collect = rulebook("collecting from")
--- What buying brings, and using a gift, besides the counters that the game sends with each batch: f(id, how many, the
--- item's record), by its kind or its type.
purchase = rulebook("purchase of")
gift = rulebook("gift of")

--- Functions that hear what the player does: f(name, item, how many, what the action's rule got).
watchers = {}
--- Functions that hear how much a counter changed that the game keeps itself: f(name, change), as ("reward_points", -5).
countings = {}
--- Functions that bring the player up to date before a farm is sent: f(time). Products get ready, power comes back.
catchups = {}
--- Those of them that put goods into the barn. They come before each action, too, which may need the goods.
arrivals = {}
--- Functions that add to a farm which the player visits: f(farm, the neighbour's id).
visits = {}

--- Tells the watchers. An action whose rule returns an item, and how many, is told by itself.
function happened(name, about, count, p)
    for _, watch in ipairs(watchers) do watch(name, about, count or 1, p or {}) end
end

--- The catalogue's record of an item. Its products are always a list.
function item(id)
    catalogue = catalogue or read("items.json")
    local record = catalogue[tonumber(id)] or error("there is no item " .. tostring(id), 2)
    if type(record.product) == "number" then record.product = { record.product } end
    return record
end

--- The barn that holds an item. Both farms have the same; rare goods have one of their own.
local function barnOf(id)
    local rare = player.sterile_box and player.sterile_box.data
    if not rare or not tostring(item(id).barn):find("rare") then return player.storage end
    rare.items = rare.items or {}
    return rare.items
end

--- Puts goods into the barn, and takes them out.
function store(id, count) add(barnOf(id), id, count) end
function consume(id, count) take(barnOf(id), id, count) end

--- Calls the rule for an item's kind, or else for its type.
function apply(book, id, count)
    local record = item(id)
    local rule = book[record.kind] or book[record.type]
    if rule then rule(id, count or 1, record) end
    return id, count
end

function action.collect_product(p, time)
    local from = object(p.oid)
    return collect[item(from.itemid).type](from, p, time)
end

--- An object of the farm, and its place in the list; nil when there is none.
function find(oid)
    for place, each in ipairs(farm.map.map) do
        if each.oid == oid then return each, place end
    end
end

--- The same where it must be there.
function object(oid)
    local found, place = find(oid)
    if not found then error("there is no object " .. tostring(oid), 2) end
    return found, place
end

--- Puts something into `player.gifts` or any other table of counts, or takes it out.
function add(goods, id, count)
    local left = (tonumber(goods[id]) or 0) + (count or 1)
    goods[id] = left > 0 and left or nil
end

function take(goods, id, count)
    add(goods, id, -(count or 1))
end

--- Rewards that the game doesn't count itself, and where they go.
local aides = { nor_fertilizer = { "fertilizer", 25 }, sup_fertilizer = { "fertilizer", 100 }, nor_kett = { "kettle", 25 },
    sup_kett = { "kettle", 100 }, nor_saw = { "saw", 1 }, sup_saw = { "saw", 2 } }
local counters = { gas = "gas", dp = "dp", develop_points = "dp", order_points = "order_points" }
local tokens = { green_token = 1001, yellow_token = 1002, blue_token = 1003, red_token = 1004, purple_token = 1005,
    wheel_token = 1006, festival_token = 1007, cruise_token = 1008 }

--- What a single feature counts: its table, and the name there.
local function counterOf(name)
    if tokens[name] then return player.mystery_store and player.mystery_store.data.ticket, tokens[name] end
    if name == "essence" then return player.skill_system, name end
    if name == "fluid" then return player.rare_seeds, name end
end

--- Rewards that a feature pays in its own way: its rules put a function of the count here.
featureReward = {}

--- Gives the player a reward by the name that it has in stories, bonuses and the like. A number is an item, for the gift box.
function reward(name, count)
    if tonumber(name) then
        add(player.gifts, tonumber(name), count)
    elseif name == "items" then
        for id, each in tostring(count):gmatch("(%d+):(%d+)") do add(player.gifts, tonumber(id), tonumber(each)) end
    elseif counters[name] then
        add(player, counters[name], count)
    elseif name == "power" then
        addKitchenPower(count)
    elseif featureReward[name] then
        featureReward[name](count)
    elseif aides[name] then
        local kind, strength = unpack(aides[name])
        player.farm_aides[kind] = player.farm_aides[kind] or {}
        add(player.farm_aides[kind], strength, count)
    else
        local counts, key = counterOf(name)
        if counts then add(counts, key, count) end
    end
end

--- The same where goods go to the barn, and only other items to the gift box.
function storeOrReward(name, count)
    local kind = tonumber(name) and item(name).type
    if kind == "products" or kind == "fishing" then store(tonumber(name), count) else reward(name, count) end
end

--- Like reward(), for what a request brings. The game counts currency itself, but tells it with its next action only, and the
--- player may leave before.
function credit(name, count)
    local counted = ({ rc = "reward_points", coins = "coins", op = "op" })[name]
    if counted then add(player, counted, count) else reward(name, count) end
end

--- What comes back with time: `gain` in each interval up to a limit. The time since the last one stays counted. Without an
--- interval nothing comes back.
function regain(state, name, gain, interval, limit, time)
    if interval <= 0 then return end
    state.last_recover_time = state.last_recover_time or time
    local count = math.floor((time - state.last_recover_time) / interval)
    if count > 0 and (state[name] or 0) < limit then
        state[name] = math.min(limit, (state[name] or 0) + count * gain)
        state.last_recover_time = state.last_recover_time + count * interval
    end
end

--- What levels ask for beside goods and coins, and how far the player is. What isn't here only the game can count: it says
--- when the level is reached.
liveCounts = {
    level = function() return player.level end,
    farm_level = function() return player.level end,
    dev_points = function() return player.dp end
}

--- Whether the player has so much of an item, "coins" or one of these, or has paid for it.
function isReached(condition, count, paid)
    local live = liveCounts[condition]
    return (tonumber(paid) or 0) >= count or live ~= nil and (tonumber(live()) or 0) >= count
end

--- A feature's next level takes materials, which come one by one from the gift box, a barn or for premium currency, or all at
--- once. `state` holds the level, and under `paid` what came; `levels` tells what each takes, as {item: count}, or with the
--- count as "qty". Without `p` it only looks whether the level is reached meanwhile.
function upgrade(state, paid, levels, p)
    p = p or {}
    local from, level = p.type or p.item_type, tonumber(state.level) or 1
    local id, count = p.itemid or p.item_id, p.itemnum or p.item_num or p.qty or 1
    local needs = {}
    for each, needed in pairs(levels[level + 1] or {}) do
        needs[each] = type(needed) == "table" and needed.qty or needed
    end
    if from == "use_gift" then take(player.gifts, id, count) end
    if from == "use_barn" or from == "use_sterilebox" then consume(id, count) end
    state[paid] = state[paid] or {}
    if from == "spend_rc" and not tonumber(id) then
        state[paid][id] = needs[id] -- the rest was skipped
    elseif id then
        add(state[paid], id, count)
    end
    for each, needed in pairs(needs) do
        if from ~= "spend_all" and not isReached(each, needed, state[paid][each]) then return end
    end
    if next(needs) then state.level, state[paid] = level + 1, {} end
end

--- The number of the day, which begins at midnight where the server stands, and the time when the next one begins.
function dayOf(time)
    local date = os.date("*t", time)
    local noon = os.time { year = date.year, month = date.month, day = date.day, hour = 12 }
    return math.floor((noon - os.time { year = 1970, month = 1, day = 1, hour = 12 }) / 86400 + 0.5)
end
function nextDay(time)
    local date = os.date("*t", time)
    return os.time { year = date.year, month = date.month, day = date.day + 1, hour = 0 }
end

--- When the player does what a rule is about, whenever it is saved, and on which day.
local doneAt
function actionTime() return doneAt or now() end
function today() return dayOf(actionTime()) end

--- Takes a value out of a list once. False when it isn't there.
function removeValue(values, value)
    for place, each in ipairs(values) do
        if each == value then return values:remove(place) ~= nil end
    end
    return false
end

--- A deep copy.
function copy(value)
    if type(value) ~= "table" then return value end
    local new = setmetatable({}, getmetatable(value))
    for key, each in pairs(value) do new[key] = copy(each) end
    return new
end

--- Tells whoever runs the server, once.
local noted = {}
function note(text)
    if not noted[text] then io.stderr:write("Game server: ", text, "\n") end
    noted[text] = true
end

--- Sections that rules rely on, whatever a farm began with.
local function complete(data, names)
    for _, name in ipairs(names) do data[name] = data[name] or {} end
end

--- Rules are about the player's first farm, or with 2 about the second.
function chooseFarm(scene)
    farm = scene == 2 and player.second_farm or player
    complete(player, { "server", "storage", "gifts", "story_data", "farm_aides", "clientInfo" })
    complete(farm, { "map" })
    complete(farm.map, { "house" })
    farm.map.map = farm.map.map or list()
end

--- Puts changes into a table and those in it.
local function merge(into, changes)
    for name, value in pairs(changes) do
        if type(value) == "table" and type(into[name]) == "table" and not getmetatable(value) then
            merge(into[name], value)
        else
            into[name] = value
        end
    end
end

--- Item numbers are numbers, also where a file gives them as texts.
local function toNumbers(list)
    for place, value in ipairs(list) do
        if type(value) == "table" then toNumbers(value) else list[place] = tonumber(value) or value end
    end
end

--- Parts of the player's sections that are the same for all players.
local settings = { "setting", "config", "power_setting", "cookbook", "book" }

--- What stands on a new map gets its numbers, where it has none, and its times: one below 0 is so many seconds ago.
function settle(map)
    for _, placed in ipairs(map.map or {}) do map.cur_max_oid = math.max(map.cur_max_oid or 0, placed.oid or 0) end
    for _, placed in ipairs(map.map or {}) do
        if not placed.oid then
            map.cur_max_oid = map.cur_max_oid + 1
            placed.oid = map.cur_max_oid
        end
        for _, time in ipairs { "start_time", "limit_start_time" } do
            if (placed[time] or 0) < 0 then placed[time] = now() + placed[time] end
        end
        toNumbers(placed.raw_materials or {})
        toNumbers(placed.products or {})
    end
end

--- The farm that players begin with, as features tell it. Newcomers have never played; all others have the sample player's
--- farm.
function newPlayer(isNewcomer)
    local new = read("player.json") or {}
    for name, section in pairs(isNewcomer and read("newcomer.json") or {}) do
        for _, setting in ipairs(type(section) == "table" and type(new[name]) == "table" and settings or {}) do
            section[setting] = new[name][setting]
        end
        new[name] = section
    end
    for _, each in ipairs { new, new.second_farm } do settle(each.map or {}) end
    return new
end

--- An object without its item would keep the game from loading. The same goes for stories.
local function forgetLostItems(map)
    for place = #(map and map.map or {}), 1, -1 do
        if not pcall(item, map.map[place].itemid) then map.map:remove(place) end
    end
end

--- Called when the server starts. An older player gets what came to new ones since.
function begin(changes)
    local isNewcomer = (player.server or changes.server or {}).newcomer
    for name, section in pairs(newPlayer(isNewcomer)) do
        if player[name] == nil or name == "mobile_game_config" or name == "close_friend" then player[name] = section end
        for _, setting in ipairs(type(section) == "table" and settings or {}) do
            player[name][setting] = section[setting]
        end
    end
    merge(player, changes)
    forgetLostItems(player.map)
    forgetLostItems((player.second_farm or {}).map)
    for id in pairs(copy(player.story_data or {})) do
        if not pcall(story, id) or changes.level and asksForLevelOnly(id, player.level) then player.story_data[id] = nil end
    end
end

--- The server's way in: what it answers to a request, or nil when no rule knows it. The parameters lie in the document's
--- "data", between a method and a verb, or in the form.
function answer(name, document, form)
    local rule = request[name]
    if not rule then return nil end
    local sent = type(document) == "table" and type(document.data) == "table" and document.data[2]
    for key, value in pairs(type(sent) == "table" and sent or {}) do form[key] = value end
    chooseFarm(form.scene)
    local reply = rule(form) or {}
    if type(reply) == "table" then reply.servertime = reply.servertime or now() end
    return reply
end

--- These kinds of action come wrapped: {"objects": [{the parameters}]}.
local wraps = {}
for kind in ("achievement automation batchproduct_levelup buyoneitem fertilize finishItem inviteObject items objects " ..
    "quickFinishItem seeds soils sprinkler"):gmatch("[%a_]+") do wraps[kind] = true end

local function unwrap(data)
    local kind, parameters = next(data)
    return wraps[kind] and next(data, kind) == nil and parameters[1] or data
end

--- For stories and achievements these are ways to collect, too.
local waysToCollect = { end_batch_product = true, collect_extra_product = true }

--- Does what one entry of a batch says. A request that came along has an answer. The game's edition stands on the batch.
local function act(entry, edition)
    local p = unwrap(entry.data)
    chooseFarm(entry.scene)
    for _, arrive in ipairs(arrivals) do arrive(entry.timestamp or now()) end
    if p.controller then
        p.product = edition
        local rule = request[entry.method]
        return rule and (rule(p) or {}) or read("mobile.php/" .. entry.method .. ".json") or {}
    end
    local rule = action[entry.method]
    if not rule then note("the action " .. entry.method .. " has no rule") end
    local about, count
    if rule then about, count = rule(p, entry.timestamp) end
    if about then happened(waysToCollect[entry.method] and "collect_product" or entry.method, about, count, p) end
end

--- The game sends a batch again when it got no answer; only the actions' own numbers tell. Where one fails, all of the batch
--- is refused: the game drops what it has and loads the farm as it is here.
function request.execute_batch(p)
    -- Another device has loaded the farm since. What this one saves would undo what was done there.
    local device = player.server.device
    if device and p.udid ~= device then return { error_code = 2005 } end
    -- The game counts these itself.
    for _, name in ipairs { "coins", "reward_points", "experience", "op", "level", "trade_currency" } do
        local before = tonumber(player[name]) or 0
        player[name] = p.user_info and p.user_info[name] or player[name]
        for _, hear in ipairs(countings) do hear(name, (tonumber(player[name]) or 0) - before) end
    end
    player.server.answered = player.server.answered or {}
    local answered, answers = player.server.answered, {}
    for _, entry in ipairs(p.queue) do
        if answered[entry.method_id] == nil then
            doneAt = entry.timestamp
            local isDone, reply = pcall(act, entry, p.product)
            doneAt = nil
            if not isDone then
                note(tostring(entry.method) .. ": " .. tostring(reply))
                player = remembered()
                return { errorinfo = list { { method = entry.method, message = reply } } }
            end
            answered[entry.method_id] = reply or false
        end
        answers[entry.method_id] = answered[entry.method_id] or nil
    end
    return { errorinfo = list(), result_map = answers }
end
