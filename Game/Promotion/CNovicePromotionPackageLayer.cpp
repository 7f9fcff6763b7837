/*
 * Placeholder bodies for the package page: each one but the defaulted destructor runs
 * NOT_BUILT_YET, and those with a result return null, false, zero or an empty string. The pairs of
 * queries agree with each other, since both limits are reported as absent and the matching counts
 * are 0. The state declared in the class is a script handle that starts at 0 and is stored by an
 * inline setter.
 */
#include "Game/Promotion/CNovicePromotionPackageLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CNovicePromotionPackageLayer* CNovicePromotionPackageLayer::getInstance()
{
    NOT_BUILT_YET;
    // Null is the declared answer for nothing to offer, so a caller that keeps to that contract
    // skips the page.
    return nullptr;
}

CNovicePromotionPackageLayer::~CNovicePromotionPackageLayer() = default;

bool CNovicePromotionPackageLayer::initWithRootNode(engine::Node*, engine::Node*, bool)
{
    NOT_BUILT_YET;
    return false;
}

void CNovicePromotionPackageLayer::setVisible(bool)
{
    NOT_BUILT_YET;
}

void CNovicePromotionPackageLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CNovicePromotionPackageLayer::setNewPrice(const char*)
{
    NOT_BUILT_YET;
}

void CNovicePromotionPackageLayer::setOldPrice(const char*)
{
    NOT_BUILT_YET;
}

engine::Label* CNovicePromotionPackageLayer::getPriceLabelNode()
{
    NOT_BUILT_YET;
    // Null again means none, so text must not be set through this result without a test.
    return nullptr;
}

bool CNovicePromotionPackageLayer::isTimeLimited()
{
    NOT_BUILT_YET;
    return false;
}

int CNovicePromotionPackageLayer::getTimeLeft()
{
    NOT_BUILT_YET;
    // Zero seconds. isTimeLimited returns false, so a caller that asks it first has no need of
    // this number and will not take it for a limit that has just run out.
    return 0;
}

std::string CNovicePromotionPackageLayer::getTitleString()
{
    NOT_BUILT_YET;
    return {};
}

int CNovicePromotionPackageLayer::getPurchaseTimes()
{
    NOT_BUILT_YET;
    // Goes with isPurchaseTimesLimited, which returns false, so the 0 is not a used-up allowance.
    return 0;
}

bool CNovicePromotionPackageLayer::isPurchaseTimesLimited()
{
    NOT_BUILT_YET;
    return false;
}

std::string CNovicePromotionPackageLayer::getPurchaseConfirmMsg()
{
    NOT_BUILT_YET;
    return {};
}

void CNovicePromotionPackageLayer::buy()
{
    NOT_BUILT_YET;
}

void CNovicePromotionPackageLayer::preEntry()
{
    NOT_BUILT_YET;
}

void CNovicePromotionPackageLayer::preClose()
{
    NOT_BUILT_YET;
}

// Static in the class, so it can be asked before a page exists, when getInstance has given null.
int64_t CNovicePromotionPackageLayer::getLongestEndTime()
{
    NOT_BUILT_YET;
    return 0;
}

bool CNovicePromotionPackageLayer::ifHasNoTimeLimited()
{
    NOT_BUILT_YET;
    // False although isTimeLimited is false as well: this one is static and speaks of offers in
    // general, the other of one page, so neither answer can be derived from the other.
    return false;
}

void CNovicePromotionPackageLayer::showDesiredItem(int)
{
    NOT_BUILT_YET;
}

void CNovicePromotionPackageLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CNovicePromotionPackageLayer::addDiscountInfoLabel()
{
    NOT_BUILT_YET;
}

void CNovicePromotionPackageLayer::setPackageItemPanel()
{
    NOT_BUILT_YET;
}

void CNovicePromotionPackageLayer::setPriceLabel()
{
    NOT_BUILT_YET;
}

void CNovicePromotionPackageLayer::showNoSpriteAnimition()
{
    NOT_BUILT_YET;
}
