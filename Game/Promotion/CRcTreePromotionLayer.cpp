/*
 * Placeholder bodies for the RC tree page, with largely the same set of queries and actions as the
 * other package pages. Apart from the defaulted destructor, each method runs NOT_BUILT_YET;
 * results are null, false, zero or an empty string. No body hands work to another, so setting a
 * price does not reach setPriceLabel, and showing the page does not reach preEntry.
 */
#include "Game/Promotion/CRcTreePromotionLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CRcTreePromotionLayer* CRcTreePromotionLayer::getInstance()
{
    NOT_BUILT_YET;
    // No page is created or remembered by this call, so repeated calls each give null.
    return nullptr;
}

CRcTreePromotionLayer::~CRcTreePromotionLayer() = default;

bool CRcTreePromotionLayer::initWithRootNode(engine::Node*, engine::Node*, bool)
{
    NOT_BUILT_YET;
    return false;
}

void CRcTreePromotionLayer::setVisible(bool)
{
    NOT_BUILT_YET;
}

void CRcTreePromotionLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CRcTreePromotionLayer::setNewPrice(const char*)
{
    NOT_BUILT_YET;
}

void CRcTreePromotionLayer::setOldPrice(const char*)
{
    NOT_BUILT_YET;
}

engine::Label* CRcTreePromotionLayer::getPriceLabelNode()
{
    NOT_BUILT_YET;
    // Null, so a caller has to test before it changes the label.
    return nullptr;
}

bool CRcTreePromotionLayer::isTimeLimited()
{
    NOT_BUILT_YET;
    return false;
}

int CRcTreePromotionLayer::getTimeLeft()
{
    NOT_BUILT_YET;
    // Meaningful only together with isTimeLimited. That returns false, so the 0 should not be
    // shown as a finished countdown.
    return 0;
}

std::string CRcTreePromotionLayer::getTitleString()
{
    NOT_BUILT_YET;
    return {};
}

int CRcTreePromotionLayer::getPurchaseTimes()
{
    NOT_BUILT_YET;
    // Here too the matching query, isPurchaseTimesLimited, returns false, so the 0 sets no bound
    // on buying.
    return 0;
}

bool CRcTreePromotionLayer::isPurchaseTimesLimited()
{
    NOT_BUILT_YET;
    return false;
}

std::string CRcTreePromotionLayer::getPurchaseConfirmMsg()
{
    NOT_BUILT_YET;
    return {};
}

void CRcTreePromotionLayer::buy()
{
    NOT_BUILT_YET;
}

void CRcTreePromotionLayer::preEntry()
{
    NOT_BUILT_YET;
}

void CRcTreePromotionLayer::preClose()
{
    NOT_BUILT_YET;
}

int64_t CRcTreePromotionLayer::getLongestEndTime()
{
    NOT_BUILT_YET;
    return 0;
}

bool CRcTreePromotionLayer::ifHasNoTimeLimited()
{
    NOT_BUILT_YET;
    // Does not follow from isTimeLimited: both return false, so a caller cannot use one as the
    // opposite of the other.
    return false;
}

void CRcTreePromotionLayer::showDesiredItem(int)
{
    NOT_BUILT_YET;
}

std::string CRcTreePromotionLayer::getTimeString()
{
    NOT_BUILT_YET;
    // Independent of getTimeLeft: the text is empty, not a formatted zero.
    return {};
}

void CRcTreePromotionLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CRcTreePromotionLayer::setPackageItemPanel()
{
    NOT_BUILT_YET;
}

void CRcTreePromotionLayer::setPriceLabel()
{
    NOT_BUILT_YET;
}
