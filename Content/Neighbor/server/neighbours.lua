--- Other players: neighbours.json names them all. `stranger` marks those who are no neighbours at the beginning.

local function isNeighbour(other)
    local chosen = (player.server.neighbours or {})[other.snsid]
    if chosen == nil then return not other.stranger end
    return chosen
end

local function others(areNeighbours)
    local found = list()
    for _, each in ipairs(read("neighbours.json")) do
        if isNeighbour(each) == areNeighbours then found:insert(each) end
    end
    return found
end

local function setNeighbour(id, isOne)
    player.server.neighbours = player.server.neighbours or {}
    player.server.neighbours[tostring(id)] = isOne
end

function request.getNeighbors()
    return others(true)
end

function request.getRandomPlayer()
    return others(false)
end

function request.getUserByDisplayid(p)
    for _, each in ipairs(read("neighbours.json")) do
        if each.displayid == tostring(p.displayid) then return each end
    end
    return "nobody"
end

function request.addNeighbor(p)
    for _, id in ipairs(p.tosnsid) do setNeighbour(id, true) end
    return { status = 1 }
end

function request.dismissNeighbors(p)
    setNeighbour(p.fromsnsid, false)
end

--- A bonus that fell while the player helped.
function action.neighbor_harvest(p)
    if p.store_id then store(p.store_id) end
end
