-- No offer opens by itself on the sample farm.

function popPromotionLayerAsFirstEnterEveryDay() end
