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
    add(farm.storage, p.fishid, count)
    return p.fishid, count
end

function action.bait_exchange(p)
    take(farm.storage, p.store_id, p.count)
    add(player.fish_data.data, "bait", p.count * player.fish_data.setting.bait_exchange[p.store_id])
end
