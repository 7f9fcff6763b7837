-- What the game asks about offers. The sample farm has a package of the day, and none that players put together.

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
