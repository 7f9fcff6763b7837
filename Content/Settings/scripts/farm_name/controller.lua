-- What it costs to rename the farm, in gems, by how often that was done before. The first time is free.

local mapLoaded = 5
local costs = { [1] = 5, [3] = 10, [6] = 20 }

if onGameMoment then
    onGameMoment(mapLoaded, function()
        local player = GlobalData:instance():getPlayerData()
        for times, gems in pairs(costs) do
            player:addChangeNameCost(times, gems)
        end
    end)
end
