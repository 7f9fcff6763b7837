-- The sample farm has no scripts for offers. Whoever asks gets the answer of a farm without.

function checkIsCombineDecorationWithAnimation() return false end
function popPreviewLayerForCombineDecoration() end
function getDiyValid() return false end
function PromotionController_isPromotionValid() return false end
function PromotionController_isInBGroup() return false end
function getDiyDeadLine() return 0 end
function PromotionController_addPurchased() end

--- The package of the day.
function PromotionController_getTaggedPackageId() return 7001 end

--- The other packages have pages of their own.
function PromotionController_isInABTestList() return false end

--- Items have no button of their own that tells more about them.
function addInfoBtnForStoreItem() return false, false end
