-- The sample farm has no scripts for the farm's statistics. Whoever asks gets the answer of a farm without.

function showNeighborInfo()
    sayMissing()
end
