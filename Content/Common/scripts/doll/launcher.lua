-- The sample farm has no scripts for dolls. Whoever asks gets the answer of a farm without.

function reopenDollLayerIfNeed() end
