-- The sample farm has no scripts for offers. Whoever asks gets the answer of a farm without.

function checkIsCombineDecorationWithAnimation() return false end
function popPreviewLayerForCombineDecoration() end
function isFlipIconNeeded() return false end
function getDiyValid() return false end
function checkPromotionWithinLua() return false end
function PromotionController_isPromotionValid() return false end
function PromotionController_isInBGroup() return false end
function getDiyDeadLine() return 0 end
function PromotionController_addPurchased() end
