-- What the beauty shop mixes, and what it shares with the game.

require("common/jobs")

BeautyShopContext = { m_bShowSelectGuide = false }

local jobs = Jobs:new("beauty_shop", "beautyShopProduce", "beautyShopGet", 1)
local house, reopen = 32000, 0

function parseDataLua_beauty_shop(text) jobs:parse(text) end

--- A larger shop mixes more at a time.
local function buttons()
    local shop = CGameMapHelper:getArea(house)
    if shop.m_areaData:getUpgradeLevel() >= shop.m_areaData:getMaxUpgradeLevel() then return {} end
    return { { "beauty_shop_grow", function()
        window.close()
        shop:openLevelupUI()
    end } }
end

function showBeautyShopWindow()
    jobs:showRecipes(house, "beauty_shop_title", "beauty_shop_make", "BeautyShopLayer", buttons)
end

function BeautyShopController_getSelectedBeautyId() return jobs.chosen or 0 end
function BeautyShopController_setSelectedBeautyId(product) jobs.chosen = product end
function BeautyShopController_isShowGuide() return BeautyShopContext.m_bShowSelectGuide end
function BeautyShopController_setShowGuide(shown) BeautyShopContext.m_bShowSelectGuide = shown end
function BeautyShopController_getQueueSlotNum() return jobs.places end
function BeautyShopController_setQueueSlotNum(count) jobs.places = count end
function BeautyShopController_getReopenType() return reopen end
function BeautyShopController_setReopenType(type) reopen = type end
function BeautyShopController_onLevelUp() end
function beautyshop_showGuideLayerOnCollectButton() end
function beautyshop_switchToProcessingPanel(product)
    jobs.chosen = product
    showBeautyShopWindow()
end

--- The bubble above the shop shows what is done.
function BeautyShopController_getSortedProcessingStateTop()
    local place, job = jobs:findDone()
    return job and string.format("%d_%d_%d", job.icon, place, jobs.running[tostring(place)]) or ""
end
