-- What the beauty shop shares with the game. The sample has no recipes, so nothing is ever ready.

BeautyShopContext = { m_bShowSelectGuide = false }

local selected, places, reopen = 0, 1, 0

function BeautyShopController_getSelectedBeautyId() return selected end
function BeautyShopController_setSelectedBeautyId(product) selected = product end
function BeautyShopController_isShowGuide() return BeautyShopContext.m_bShowSelectGuide end
function BeautyShopController_setShowGuide(shown) BeautyShopContext.m_bShowSelectGuide = shown end
function BeautyShopController_getQueueSlotNum() return places end
function BeautyShopController_setQueueSlotNum(count) places = count end
function BeautyShopController_getReopenType() return reopen end
function BeautyShopController_setReopenType(type) reopen = type end
function BeautyShopController_onLevelUp() end
function BeautyShopController_getSortedProcessingStateTop() return "" end
function beautyshop_showGuideLayerOnCollectButton() end
function beautyshop_switchToProcessingPanel() end
