--- The festival comes to the house of events on the farm's second day, lasts for three, and comes again each week.
local day = 24 * 3600

catchups[#catchups + 1] = function(time)
    local festival = (player.more_activities or {}).festival
    if not festival or time < (festival.end_time or 0) then return end
    festival.start_time = time + (festival.end_time and 4 or 1) * day
    festival.end_time = festival.start_time + 3 * day
end

--- A balloon turned up while the player collected.
function action.limitActivityAddDropMaterial(p)
    local festival = player.more_activities.festival
    festival.found = festival.found + p.num
end

function action.tradeBalloons()
    local festival = player.more_activities.festival
    if festival.found < festival.wanted then error("there are too few balloons") end
    festival.found = festival.found - festival.wanted
    for name, count in pairs(festival.gives) do storeOrReward(name, count) end
end
