-- The sample farm has no scripts for offers of gems. Whoever asks gets the answer of a farm without.

function clearPromotionData() end
function closePromotionLayerAndCleanData() end
