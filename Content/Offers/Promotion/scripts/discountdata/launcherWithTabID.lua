-- The sample farm has no offers in tabs.

function showPromotionLayer()
    sayMissing()
end
