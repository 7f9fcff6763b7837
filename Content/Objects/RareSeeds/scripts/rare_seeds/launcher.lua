-- The player looks for a seed to plant: the first kind that is left hovers over the farm.

local seeds = {}
for seed, count in pairs(rareSeeds.seeds) do
    if tonumber(count) > 0 then seeds[#seeds + 1] = tonumber(seed) end
end
table.sort(seeds)

if seeds[1] then
    plantRareSeed(seeds[1])
else
    require("common/note")
    showNote(getEngine():getLocalizationManager():getString("rare_seed_none"))
end
