-- Offers have no icon of their own on the sample farm's HUD.

function initPromotionIconController() end
