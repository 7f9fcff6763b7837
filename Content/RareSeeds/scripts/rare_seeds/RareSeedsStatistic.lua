-- The sample farm has no scripts for the breeding of seeds. Whoever asks gets the answer of a farm without.

function createRareSeedsStatisticLayerBySingleParams() end

--- A summary of the seeds that were collected: their numbers, each with a count.
function rareSeedsStatistic() end
