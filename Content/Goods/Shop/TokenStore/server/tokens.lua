--- The token store shows a few offers of each kind, others each day. What they are stands in the settings that the game has too.
local shown = 8

local function offersOf(kind)
    offered = offered or read("settings/mysterystore.json")
    return offered[kind .. "_setting"] or player.mystery_store.setting[kind .. "_setting"] or {}
end

--- The next ones in the order of their numbers, and the first ones again after the last.
local function choose(kind, turn)
    local all, chosen = {}, list()
    for id in pairs(offersOf(kind)) do all[#all + 1] = id end
    table.sort(all)
    for i = 1, math.min(shown, #all) do chosen:insert(all[(turn * shown + i - 1) % #all + 1]) end
    return chosen
end

local function renewKind(data, kind)
    data[kind .. "_data"], data[kind .. "_history"] = choose(kind, data.turn), list()
end

local function renewStore(time)
    local data = player.mystery_store and player.mystery_store.data
    if not data then return end
    data.is_update = data.deadline ~= nil and data.deadline <= time -- news only once
    if (data.deadline or 0) > time then
        if not data.cruisers_data then renewKind(data, "cruisers") end -- older farms had none
        return
    end
    data.deadline = nextDay(time)
    data.turn = data.turn and data.turn + 1 or 0
    for _, kind in ipairs { "general", "green", "yellow", "blue", "purple", "red", "vip", "cruisers" } do
        renewKind(data, kind)
    end
    data.refresh_free_times, data.refresh_cost_times = 0, 0
    data.last_general_recover_time = time
end
catchups[#catchups + 1] = renewStore

--- Free refreshes come back one by one. Very important players have more of them.
local function regainRefreshes(time)
    local data, rules = player.mystery_store.data, player.mystery_store.setting.refresh_setting
    local extra = vipPerk("mystery_store_refresh_increase")
    rules.free_times, rules.vip_extra = rules.free_times - (rules.vip_extra or 0) + extra, extra
    while rules.recover_interval > 0 and data.last_general_recover_time + rules.recover_interval <= time do
        data.last_general_recover_time = data.last_general_recover_time + rules.recover_interval
        data.refresh_free_times = math.max(0, data.refresh_free_times - rules.recover_increament)
    end
end
catchups[#catchups + 1] = function(time)
    if player.mystery_store then regainRefreshes(time) end
end

function request.getMysteryStore()
    renewStore(now())
    regainRefreshes(now())
    return player.mystery_store
end

function request.refreshMysteryStore()
    local data, rules = player.mystery_store.data, player.mystery_store.setting.refresh_setting
    regainRefreshes(now())
    local counter = data.refresh_free_times < rules.free_times and "refresh_free_times" or "refresh_cost_times"
    data[counter] = data[counter] + 1
    local price = counter == "refresh_cost_times" and rules.cost_times[data[counter]]
    if price and price.id == "rc" then takeBackVipPoints(price.num) end
    data.turn = data.turn + 1
    renewKind(data, "general")
    return { data = data.general_data, refresh_free_times = data.refresh_free_times,
        refresh_cost_times = data.refresh_cost_times, last_general_recover_time = data.last_general_recover_time }
end

--- The player has everything that was on show: here are the others.
function request.upgradeMysteryStore(p)
    local kind = p.dtype:gsub("_data$", "")
    local data = player.mystery_store.data
    data.turn = data.turn + 1
    renewKind(data, kind)
    return { data = { data = { [p.dtype] = data[p.dtype] } } }
end

--- In the edition that shows films, one a day renews the offers for each kind of token.
function request.getAdTimeMysteryStore(p)
    local films, kinds = player.server.shelf_films or {}, {}
    if p.product ~= "qms.cn.android" then return { data = kinds } end
    for _, kind in ipairs { "green", "yellow", "blue", "purple", "red" } do
        kinds[kind .. "_data"] = { enable = 1, t = films[kind] or 1 }
    end
    return { data = kinds }
end

function request.adRefreshMysteryStore(p)
    local data, kind = player.mystery_store.data, p.dtype:gsub("_data$", "")
    local films = player.server.shelf_films or {}
    player.server.shelf_films = films
    films[kind], data.turn = nextDay(now()), data.turn + 1
    renewKind(data, kind)
    return { data = { [p.dtype] = data[p.dtype], refresh_t = films[kind] } }
end

function request.cruisersMysterysData()
    local store = player.mystery_store
    renewKind(store.data, "cruisers")
    return { data = { setting = store.setting.cruisers_setting, data = store.data } }
end

function action.mysteryStoreTrade(p, time)
    local data, offer = player.mystery_store.data, offersOf(p.location)[p.realtionship_id]
    data[p.location .. "_history"]:insert(p.realtionship_id)
    if type(offer.ticket_id) == "number" then take(data.ticket, offer.ticket_id, offer.cost_ticket) end
    if offer.ticket_id == "rc" then takeBackVipPoints(offer.cost_ticket) end
    data.trade_history = data.trade_history or {}
    if type(offer.id) == "number" then add(data.trade_history, offer.id) end
    if p.oid then return action.add_object { id = offer.id, oid = p.oid, x = p.x, y = p.y, flip = p.flip } end
    if p.pot then return plantFlower(p.pot, offer.id, time) end
    reward(offer.id, offer.quantity)
end
