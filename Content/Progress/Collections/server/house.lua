--- Things to collect that are in their house stay among the farm's objects.

function action.collectableHouseMoveIn(p) player.collectable_house.items[p.oid] = 1 end

function action.collectableHouseMoveOut(p)
    player.collectable_house.items[p.oid] = nil
    local out = object(p.oid)
    out.x, out.y, out.f = p.x, p.y, p.flipped
end
