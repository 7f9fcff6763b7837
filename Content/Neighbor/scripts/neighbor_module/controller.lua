-- The sample farm has no scripts for sweeping at friends' farms. Whoever asks gets the answer of a farm without.

function Neighbor_showCleanOrder() end
function Neighbor_startClean() end
function Neighbor_startCleanMiyou() end
function Neighbor_tryOpenNeighbor() return false end
function Neighbor_getTicketNum() return 0 end
function Neighbor_getMaxTicketNum() return 0 end
