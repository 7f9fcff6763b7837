--- Very important players fish more often.
local function getMaxChances()
    return player.fish_data.setting.max_fishing_chance + vipPerk("fish_chance_increase")
end

local function regainChances(time)
    local fishing = player.fish_data
    if not (fishing and fishing.data and fishing.setting) then return end
    local setting = fishing.setting
    regain(fishing.data, "chance", setting.fchance_increment, setting.fchance_interval, getMaxChances(), time)
end
catchups[#catchups + 1] = regainChances

function action.fish_init()
    player.fish_data.fish_unlock = true
end

function action.beginFish(p)
    take(player.fish_data.data, "bait", p.bait_cost or 0)
    return p.fishingHook
end

--- A species' record keeps the fewest taps and the heaviest catch. A net tells neither.
local function remember(fish, count, taps, weight)
    local fishing, record = player.fish_data, nil
    fishing.history = fishing.history or list()
    for _, each in ipairs(fishing.history) do
        if each.fishid == fish then record = each end
    end
    if not record then
        record = { fishid = fish, caught = 0, best_catch = 0, biggest_catch = 0, getReward = false }
        fishing.history:insert(record)
    end
    record.caught = record.caught + count
    if taps and (record.best_catch == 0 or taps < record.best_catch) then record.best_catch = taps end
    record.biggest_catch = math.max(record.biggest_catch, weight or 0)
end

function action.fish(p, time)
    regainChances(time)
    local data, setting = player.fish_data.data, player.fish_data.setting
    if data.chance >= getMaxChances() then data.last_recover_time = time end
    local boost = p.fish_type == "boost" and (setting.fish_boost or {})[p.fishingHook]
    data.chance = math.max(0, data.chance - (boost and boost.chance or 1))
    local count = p.randhit == 1 and 2 or 1
    remember(p.fishid, count, p.taps, tonumber(p.size))
    store(p.fishid, count)
    if p.special_reward == 1 then
        local kind, content = item(p.fishid).fish_special_reward_type, item(p.fishid).fish_special_reward_content
        reward(kind == "gift" and "items" or kind, content)
    end
    return p.fishid, count
end

function action.bait_exchange(p)
    consume(p.store_id, p.count)
    add(player.fish_data.data, "bait", p.count * player.fish_data.setting.bait_exchange[p.store_id])
end

function action.buyFishingRod(p)
    player.fish_data.data.fishingRod:insert(p.fishingrodId)
end

--- What doesn't fit is lost.
function action.buyFishingChance(_, time)
    regainChances(time)
    local data, count = player.fish_data.data, next(player.fish_data.setting.chance_tc)
    data.chance = math.min(getMaxChances(), data.chance + count)
end

--- The reward itself is counted by the game.
function action.getFishingReward(p)
    for _, record in ipairs(player.fish_data.history) do
        if record.fishid == p.fishid then record.getReward = true end
    end
end

--- Fishing with nets.

local function nets()
    local farm = player.gold_fish_farm
    farm.fishnet = farm.fishnet or {}
    farm.fishnet.fishnet = farm.fishnet.fishnet or list()
    return farm.fishnet, farm
end

function action.buyFishNet(p) nets().fishnet:insert(p.netid) end
function action.fishFarmChooseNet(p) nets().current_fishnet = p.netid end
function action.fishFarmChoosePendant(p) nets().current_pendant = p.pendantid end

local function castNet(p, time)
    take(player.fish_data.data, "bait", p.baitCost or 0)
    local _, all = nets()
    all.fishing = { net = p.netid, start_time = time, type = p.fishid and "boost" or "normal", boost_fish_id = p.fishid, reward = {} }
end
action.beginNetFish = castNet

--- The dough is what the game's own script asks for.
function action.beginBoostNetFish(p, time)
    castNet(p, time)
    consume(2604, 1)
end

--- The net is full from now on, also when the player comes back for it another day.
function action.skipNetFishTime(_, time)
    local fishing = player.gold_fish_farm.fishing
    if (fishing.start_time or 0) ~= 0 then fishing.start_time = time - item(fishing.net).collect_in end
end

--- Each day has a season of its own. For the game, it begins at midnight in Greenwich.
local day = 86400
local function getSeason(time)
    local farm = player.gold_fish_farm
    if not farm.period or time >= (farm.period.refresh_time or 0) then
        farm.period = { play_times = 0, fish_got = 0, refresh_time = (math.floor(time / day) + 1) * day }
    end
    return farm.period
end
catchups[#catchups + 1] = function(time)
    if player.gold_fish_farm then getSeason(time) end
end

--- What is in the net: the chosen fish, or some of each species that the float lures. The first two nets of a day, in the
--- rich season, bring more.
local function haul()
    local fishing = player.gold_fish_farm.fishing
    if not next(fishing.reward or {}) then
        local species = {}
        local lures = fishing.boost_fish_id or item(nets().current_pendant).lures
        for fish in tostring(lures):gmatch("%d+") do species[#species + 1] = tonumber(fish) end
        local count = item(fishing.net).catch
        if (getSeason(now()).play_times or 0) < 2 then count = math.ceil(count * 1.5) end
        for i = 1, count do add(fishing.reward, species[(i - 1) % #species + 1], 1) end
    end
    return fishing.reward
end

--- Only once: the game may ask again before it has the answer.
local function emptyNet()
    local farm, season = player.gold_fish_farm, getSeason(now())
    local start = farm.fishing.start_time or 0
    if start == 0 then return end
    local caught = haul()
    local isOfToday = start >= season.refresh_time - day
    if isOfToday then
        add(season, "play_times", 1)
        farm.history = farm.history or {}
        add(farm.history, "net_fish", 1)
    end
    for fish, count in pairs(caught) do
        store(fish, count)
        remember(fish, count)
        if isOfToday then add(season, "fish_got", count) end
    end
    farm.fishing = { start_time = 0 }
end
action.claimFish = emptyNet

function request.syncClaimFish()
    local isOut = (player.gold_fish_farm.fishing.start_time or 0) ~= 0
    local caught = isOut and haul() or {}
    emptyNet()
    return { data = { reward = caught } }
end

--- A hook without a pool catches all of its school.
function request.getFishPool(p)
    return { pool = (player.fish_data.data.fish_pool or {})[p.hookid] or item(p.hookid).fish_school or {} }
end
