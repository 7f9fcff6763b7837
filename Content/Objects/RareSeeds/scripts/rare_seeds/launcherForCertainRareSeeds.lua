-- The sample farm has no scripts for the breeding of seeds. Whoever asks gets the answer of a farm without.

function showRareSeedsBarnLayerForSeed()
    sayMissing()
end
function showRareSeedsBarnLayerForTask()
    sayMissing()
end
