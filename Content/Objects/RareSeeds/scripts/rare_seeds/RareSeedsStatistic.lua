-- A note tells which rare seeds were found; the sample farm has no panel for that.

function createRareSeedsStatisticLayerBySingleParams() end

--- Tells which seeds the player has found: their numbers, each with a count.
function rareSeedsStatistic(...)
    require("common/note")
    local found, lines = { ... }, {}
    for i = 1, #found, 2 do
        local name = GlobalData:instance():getStoreData(found[i]):getName()
        local text = getEngine():getLocalizationManager():getString("Giftbox_rare_seed_got")
        lines[#lines + 1] = text:gsub("__val0", found[i + 1]):gsub("__val1", name)
    end
    showNote(table.concat(lines, "\n"))
end
