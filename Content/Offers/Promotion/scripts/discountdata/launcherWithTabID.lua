-- The sample farm has no scripts for offers. Whoever asks gets the answer of a farm without.

function showPromotionLayer()
    sayMissing()
end
