--- Flowers in the pots of the island's garden.

local function potOf(place)
    return player.garden.pots[place] or error("pot " .. tostring(place) .. " is empty")
end

function plantFlower(place, id, time)
    if player.garden.pots[place] then error("there is a flower already") end
    player.garden.pots[place] = { item = id, since = time }
    return id
end

--- From the gift box.
function action.plantFlower(p, time)
    take(player.gifts, p.item)
    return plantFlower(p.pot, p.item, time)
end

function action.gardenTakeCare(p, time)
    local pot = potOf(p.pot)
    store(item(pot.item).blossom, player.garden.setting.blossoms)
    pot.since = time
    return pot.item
end
