-- The sample farm has no scripts for the trees in the nursery. Whoever asks gets the answer of a farm without.

function TreeWarehouse_getTreeCount() return 0 end
function TreeWarehouse_containsTree() return false end
function TreeWarehouse_hasCollectableMatrue() return false end
function TreeWarehouse_isHaveTree() return false end
