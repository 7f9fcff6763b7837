--- Work that takes goods and time, and then brings something. Each feature that has some keeps it in its section: the jobs in
--- "setting", and in "running" when those are done that the player has begun. These are the actions that begin and end one.
local features = {
    beauty_shop = { "beautyShopProduce", "beautyShopGet" },
    endless_quest = { "serveGuest", "takeGuestsPay" },
    cruises = { "cruisesSetOut", "cruisesFinishOrder" },
    pet_system = { "feedPet", "digPetChest" },
    pet_team = { "petHandleOrder", "petGetOrderReward" },
    processing_room = { "smelt", "takeSmelted" },
    stove = { "stoveCook", "stoveTake" },
    workshop = { "workshopProduce", "workshopGet" }
}

--- What runs in a feature, the job that an action is about, and what stories count it for.
local function workOf(feature, p)
    local work = player[feature]
    local job = work.setting.jobs[p.job] or error("there is no job " .. tostring(p.job))
    work.running = work.running or {}
    return work.running, job, tonumber(job.icon) or 0
end

for feature, actions in pairs(features) do
    action[actions[1]] = function(p, time)
        local running, job, made = workOf(feature, p)
        if running[p.job] then error("it has begun already") end
        for id, count in pairs(job.needs) do consume(id, count) end
        running[p.job] = time + job.minutes * 60
        return made
    end
    action[actions[2]] = function(p)
        local running, job, made = workOf(feature, p)
        if not running[p.job] then error("it hasn't begun") end
        running[p.job] = nil
        for name, count in pairs(job.gives) do storeOrReward(name, count) end
        return made
    end
end
