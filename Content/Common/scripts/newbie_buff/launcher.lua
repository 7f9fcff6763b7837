-- The sample farm has no scripts for help for beginners. Whoever asks gets the answer of a farm without.

function showBuffLayer()
    sayMissing()
end
--- Called by itself, with level 3.
function showBuffIntroductionLayer() end
