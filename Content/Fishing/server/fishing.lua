local function regainChances(time)
    local fishing = player.fish_data
    if not (fishing and fishing.data and fishing.setting) then return end
    local setting = fishing.setting
    regain(fishing.data, "chance", setting.fchance_increment, setting.fchance_interval, setting.max_fishing_chance, time)
end
catchups[#catchups + 1] = regainChances

function action.fish_init()
    player.fish_data.fish_unlock = true
end

function action.beginFish(p)
    take(player.fish_data.data, "bait", p.bait_cost or 0)
    return p.fishingHook
end

--- A species' record keeps the fewest taps and the heaviest catch.
local function remember(fish, taps, weight)
    local fishing = player.fish_data
    fishing.history = fishing.history or list()
    for _, record in ipairs(fishing.history) do
        if record.fishid == fish then
            record.caught = record.caught + 1
            record.best_catch = math.min(record.best_catch, taps)
            record.biggest_catch = math.max(record.biggest_catch, weight)
            return
        end
    end
    fishing.history:insert { fishid = fish, caught = 1, best_catch = taps, biggest_catch = weight, getReward = false }
end

function action.fish(p, time)
    regainChances(time)
    local data, setting = player.fish_data.data, player.fish_data.setting
    if data.chance >= setting.max_fishing_chance then data.last_recover_time = time end
    data.chance = math.max(0, data.chance - 1)
    remember(p.fishid, p.taps, tonumber(p.size))
    local count = p.randhit == 1 and 2 or 1
    store(p.fishid, count)
    return p.fishid, count
end

function action.bait_exchange(p)
    consume(p.store_id, p.count)
    add(player.fish_data.data, "bait", p.count * player.fish_data.setting.bait_exchange[p.store_id])
end

function action.buyFishingRod(p)
    player.fish_data.data.fishingRod:insert(p.fishingrodId)
end

function action.buyFishingChance()
    local count = next(player.fish_data.setting.chance_tc)
    add(player.fish_data.data, "chance", count)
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
action.beginNetFish, action.beginBoostNetFish = castNet, castNet

--- What is in the net: the fish that was lured, or one of the pool.
local function haul()
    local fishing = player.gold_fish_farm.fishing
    if not next(fishing.reward or {}) then
        local pool, fish = player.fish_data.data.fish_pool or {}, fishing.boost_fish_id
        for _, species in pairs(pool) do fish = fish or next(species) end
        fishing.reward = fish and { [fish] = 3 } or {}
    end
    return fishing.reward
end

--- Only once: the game may ask again before it has the answer.
local function emptyNet()
    local farm = player.gold_fish_farm
    if (farm.fishing.start_time or 0) == 0 then return end
    farm.period = farm.period or {}
    add(farm.period, "play_times", 1)
    for fish, count in pairs(haul()) do
        store(fish, count)
        add(farm.period, "fish_got", count)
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

function request.getFishPool(p)
    return { pool = (player.fish_data.data.fish_pool or {})[p.hookid] or {} }
end
