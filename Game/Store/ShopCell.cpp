/*
 * Runs NOT_BUILT_YET for the shop cell's life cycle, looks, limits and promotions. Getters then
 * give null and init() false. The handlers in ShopCellPlacing.cpp work on the same class and rely
 * on setModel() and getShopLayer().
 */
#include "Game/Store/ShopCell.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Store/CBuyingItem.h"

ShopCell* ShopCell::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

ShopCell::ShopCell()
{
    NOT_BUILT_YET;
}

// Defaulted after CBuyingItem.h is included, so a member that owns such an object is destroyed
// with its full type known.
ShopCell::~ShopCell() = default;

bool ShopCell::init()
{
    NOT_BUILT_YET;
    return false;
}

void ShopCell::onEnter()
{
    NOT_BUILT_YET;
}

void ShopCell::onExit()
{
    NOT_BUILT_YET;
}

void ShopCell::setShopData(ShopData*, ShopLayer*)
{
    NOT_BUILT_YET;
}

ShopData* ShopCell::getShopData() const
{
    NOT_BUILT_YET;
    return nullptr;
}

// Null is a case that callers handle: zipDownloadFailure() then returns without putting up its
// retry alert.
ShopLayer* ShopCell::getShopLayer() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void ShopCell::setShopLayer(ShopLayer*)
{
    NOT_BUILT_YET;
}

engine::Sprite* ShopCell::getIconImage() const
{
    NOT_BUILT_YET;
    return nullptr;
}

MenuItemLabelImage* ShopCell::getBuyBtn() const
{
    NOT_BUILT_YET;
    return nullptr;
}

LimitConfig* ShopCell::getLimitConfig()
{
    NOT_BUILT_YET;
    return nullptr;
}

void ShopCell::startDownloadCall()
{
    NOT_BUILT_YET;
}

void ShopCell::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void ShopCell::setIconImage(const char*)
{
    NOT_BUILT_YET;
}

// zipDownloadSuccess() ends here for a discount decoration, with the shop left open, so this must
// not count on a later step to finish the purchase.
void ShopCell::setModel()
{
    NOT_BUILT_YET;
}

void ShopCell::flyToGiftbox()
{
    NOT_BUILT_YET;
}

void ShopCell::createShopCell()
{
    NOT_BUILT_YET;
}

void ShopCell::resetShopCell()
{
    NOT_BUILT_YET;
}

void ShopCell::createBuyBtn()
{
    NOT_BUILT_YET;
}

void ShopCell::addLockFeature()
{
    NOT_BUILT_YET;
}

void ShopCell::addPromotionFeature()
{
    NOT_BUILT_YET;
}

void ShopCell::decorateWithPromotionUI(const std::string&, int, int, int)
{
    NOT_BUILT_YET;
}

void ShopCell::addRightTopBanner(const std::string&)
{
    NOT_BUILT_YET;
}

void ShopCell::setupForLimitation()
{
    NOT_BUILT_YET;
}

void ShopCell::setupForLimitDuration()
{
    NOT_BUILT_YET;
}

void ShopCell::setupForSingleItemPromotion()
{
    NOT_BUILT_YET;
}

void ShopCell::countingDownForSingleItemPromotion(float)
{
    NOT_BUILT_YET;
}

void ShopCell::updateThemeCountDown(float)
{
    NOT_BUILT_YET;
}
