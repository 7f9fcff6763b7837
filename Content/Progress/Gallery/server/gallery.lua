--- What the player registers in the gallery, and what neighbours have there.

function action.galleryRegister(p, time)
    player.gallery.items[p.item_id] = { state = 1, startTime = time }
end

function action.galleryReward(p)
    local gallery = player.gallery
    gallery.items[p.item_id].state = 3
    gallery.points = gallery.points + gallery.setting.items[p.item_id].points
    for name, set in pairs(gallery.setting.sets) do
        local isComplete = not gallery.sets[name]
        for _, id in ipairs(set.items) do
            isComplete = isComplete and (gallery.items[id] or {}).state == 3
        end
        if isComplete then
            gallery.sets[name] = 1
            gallery.points = gallery.points + set.points
        end
    end
end

visits[#visits + 1] = function(farm)
    farm.gallery = { level = 4, points = 45, items = list { 1004, 2403, 2408, 2410, 3004 } }
end
