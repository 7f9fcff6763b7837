--- The most charming farms of the neighbourhood take part in the contest, the best one first.

catchups[#catchups + 1] = function()
    local entries = list()
    for _, each in ipairs(read("neighbours.json")) do
        if each.charm_point then entries:insert { snsid = each.snsid, name = each.username, charm = each.charm_point } end
    end
    table.sort(entries, function(one, other) return one.charm > other.charm end)
    player.farm_contest = { entries = entries }
end

function request.farmBeautyVisit(p)
    local visited = farmOf(p.visit_snsid)
    local objects = visited.map.map
    for _, each in ipairs(objects) do each.id = each.itemid end
    return { size_x = visited.size_x, size_y = visited.size_y, map = objects, build_area = visited.build_area }
end
request.farmBeautyRankVisit = request.farmBeautyVisit
