-- The sample farm has no panel of offers. Whoever asks gets the answer of a farm without.

function closePromotionLayer() end
function promotionLayerPageChanged() end
function diydiscountPurchased() end
function otherDiscountPurchased() end
