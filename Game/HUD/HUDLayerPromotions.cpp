#include "Game/HUD/HUDLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

void HUDLayer::setPromotionBtn(int)
{
    NOT_BUILT_YET;
}

void HUDLayer::updatePromotionBtn(int, int)
{
    NOT_BUILT_YET;
}

void HUDLayer::setSpecialPromotionBtn()
{
    NOT_BUILT_YET;
}

void HUDLayer::createSpecialPromotionBtn()
{
    NOT_BUILT_YET;
}

void HUDLayer::cleanSpecialPromotionBtn()
{
    NOT_BUILT_YET;
}

engine::Node* HUDLayer::getSpecialPromotionBtn()
{
    NOT_BUILT_YET;
    return nullptr;
}

void HUDLayer::setInvaildPromtionBtn()
{
    NOT_BUILT_YET;
}

void HUDLayer::setSpecialPromotionIcon()
{
    NOT_BUILT_YET;
}

void HUDLayer::setNovicePromotionRateLabel()
{
    NOT_BUILT_YET;
}

void HUDLayer::updateNoviceDiscountLabel(const std::string&)
{
    NOT_BUILT_YET;
}

void HUDLayer::updatePackageDiscountLabel(const std::string&)
{
    NOT_BUILT_YET;
}

void HUDLayer::closeNovicePromotionLayer()
{
    NOT_BUILT_YET;
}

void HUDLayer::closeRCPromotionLayer(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::updateRCPromotionLabel()
{
    NOT_BUILT_YET;
}

void HUDLayer::runAnimation()
{
    NOT_BUILT_YET;
}

void HUDLayer::startShakeAnimation(engine::Sprite*)
{
    NOT_BUILT_YET;
}

bool HUDLayer::setCollectStoryMenu()
{
    NOT_BUILT_YET;
    return false;
}

void HUDLayer::removeCollectStoryMenu()
{
    NOT_BUILT_YET;
}

engine::Node* HUDLayer::getCollectStoryBtn()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Point HUDLayer::getCollectStoryIconPos()
{
    NOT_BUILT_YET;
    return {};
}

void HUDLayer::highlightCollectStoryIcon()
{
    NOT_BUILT_YET;
}

void HUDLayer::checkShopGuide()
{
    NOT_BUILT_YET;
}

void HUDLayer::onFreshInMysteryShop(const std::string&, bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::initShopRedPoint()
{
    NOT_BUILT_YET;
}

void HUDLayer::addUnlockItemsTip(int)
{
    NOT_BUILT_YET;
}

void HUDLayer::removeUnlockItemsTip()
{
    NOT_BUILT_YET;
}

void HUDLayer::onVipLevelUp(int, int)
{
    NOT_BUILT_YET;
}
