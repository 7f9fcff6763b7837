-- The sample farm has no scripts for the processing room. Whoever asks gets the answer of a farm without.

function Processing_openSmeltLayer()
    sayMissing()
end
