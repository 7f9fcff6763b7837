--- The cruiser's next level may ask for journeys.

liveCounts.finish_order = function() return player.cruises.finished end

table.insert(watchers, function(name)
    if name == "cruisesFinishOrder" then player.cruises.finished = player.cruises.finished + 1 end
end)
