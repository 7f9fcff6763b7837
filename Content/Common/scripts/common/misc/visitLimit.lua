--- Whether the player may visit more farms today.
function visit_limit_canVisitNeighbor()
    return true
end
