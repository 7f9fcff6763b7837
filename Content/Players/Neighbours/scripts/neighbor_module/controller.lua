-- The sample farm has no scripts for sweeping at friends' farms. The player can choose farms all the same, and then hears it.

function Neighbor_getCleanUnlockLevel() return 5 end
function Neighbor_getTicketNum() return 3 end
function Neighbor_getMaxTicketNum() return 5 end
function Neighbor_getMaxSweepNum() return 5 end
function Neighbor_tryOpenNeighbor() return false end

function Neighbor_showCleanOrder()
    sayMissing()
end

function Neighbor_startClean()
    sayMissing()
end

function Neighbor_startCleanMiyou()
    sayMissing()
end
