-- The house of rare seeds: the player chooses which one to plant.

require("common/window")
require("rare_seeds/controller")

local function rows()
    local rows = {}
    for seed, count in pairs(rareSeeds.seeds) do
        if tonumber(count) > 0 then
            table.insert(rows, { icon = tonumber(seed), note = window.text("rare_seed_count", count),
                caption = "rare_seed_plant", pressed = function()
                    window.close()
                    plantRareSeed(tonumber(seed))
                end })
        end
    end
    table.sort(rows, function(one, other) return one.icon < other.icon end)
    return rows
end

window.list { name = "rare_seeds", title = "rare_seed_title", rows = rows, empty = "rare_seed_empty",
    icon = "houses/rare_seed.png" }
