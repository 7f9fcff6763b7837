-- The sample farm has no scripts for offers of coins. Whoever asks gets the answer of a farm without.

function showCoinsPromotionLayerLua() end
