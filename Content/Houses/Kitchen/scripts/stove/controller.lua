-- The sample farm has no scripts for the stove's recipes. Whoever asks gets the answer of a farm without.

function isBookUnlocked() return false end
function getMaxBookQuality() return 0 end
function unlockBook()
    sayMissing()
    return false
end
function showStoveLayerWithBookId()
    sayMissing()
end
function showStoveLayerWithAlert()
    sayMissing()
end
