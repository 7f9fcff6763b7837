/*
 * Placeholder bodies for the page of packages: the constructor and each method run NOT_BUILT_YET,
 * and the destructor is defaulted. Results are null, false, zero or an empty string, and arguments
 * are not read. The methods do not call one another, so a scroll callback leads to no page change,
 * a price setter to no label update, and startAutoPlay to no nextPage.
 */
#include "Game/Promotion/CPackagePromotionLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CPackagePromotionLayer* CPackagePromotionLayer::getInstance()
{
    NOT_BUILT_YET;
    // Null is the declared answer for nothing to offer; callers of this static accessor need a
    // path that works without a page.
    return nullptr;
}

CPackagePromotionLayer::CPackagePromotionLayer()
{
    NOT_BUILT_YET;
}

CPackagePromotionLayer::~CPackagePromotionLayer() = default;

CPackagePromotionLayer* CPackagePromotionLayer::create(bool)
{
    NOT_BUILT_YET;
    // The flag does not matter to the result: true and false both give null, which is again the
    // answer for nothing to offer.
    return nullptr;
}

engine::Array* CPackagePromotionLayer::getSaleList(bool)
{
    NOT_BUILT_YET;
    // Null rather than an empty array, as the declaration allows for no list. A caller must test
    // the pointer before it asks for a count or loops.
    return nullptr;
}

int CPackagePromotionLayer::getTaggedPackageId()
{
    NOT_BUILT_YET;
    return 0;
}

bool CPackagePromotionLayer::isInABTestList(int)
{
    NOT_BUILT_YET;
    // Each package id gets the same answer, including ids that no package has.
    return false;
}

bool CPackagePromotionLayer::initWithRootNode(engine::Node*, engine::Node*, bool)
{
    NOT_BUILT_YET;
    return false;
}

void CPackagePromotionLayer::setVisible(bool)
{
    NOT_BUILT_YET;
}

void CPackagePromotionLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CPackagePromotionLayer::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CPackagePromotionLayer::scrollViewDidZoom(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CPackagePromotionLayer::scrollViewDidEndMoving(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CPackagePromotionLayer::scrollViewTouchEnd(const engine::Point&)
{
    NOT_BUILT_YET;
}

void CPackagePromotionLayer::setNewPrice(const char*)
{
    NOT_BUILT_YET;
}

void CPackagePromotionLayer::setOldPrice(const char*)
{
    NOT_BUILT_YET;
}

engine::Label* CPackagePromotionLayer::getPriceLabelNode()
{
    NOT_BUILT_YET;
    // Null stands for no label, so price text cannot be set through this result.
    return nullptr;
}

bool CPackagePromotionLayer::isTimeLimited()
{
    NOT_BUILT_YET;
    return false;
}

int CPackagePromotionLayer::getTimeLeft()
{
    NOT_BUILT_YET;
    // Seconds, as declared. Ask isTimeLimited first: it returns false, and the 0 then has no
    // meaning as a countdown.
    return 0;
}

std::string CPackagePromotionLayer::getTitleString()
{
    NOT_BUILT_YET;
    return {};
}

int CPackagePromotionLayer::getPurchaseTimes()
{
    NOT_BUILT_YET;
    // To be read with isPurchaseTimesLimited, which returns false, so the 0 does not say that the
    // allowance is spent.
    return 0;
}

bool CPackagePromotionLayer::isPurchaseTimesLimited()
{
    NOT_BUILT_YET;
    return false;
}

std::string CPackagePromotionLayer::getPurchaseConfirmMsg()
{
    NOT_BUILT_YET;
    // An empty message, not a null one, so it can be passed on or measured without a test.
    return {};
}

void CPackagePromotionLayer::buy()
{
    NOT_BUILT_YET;
}

void CPackagePromotionLayer::preEntry()
{
    NOT_BUILT_YET;
}

void CPackagePromotionLayer::preClose()
{
    NOT_BUILT_YET;
}

int64_t CPackagePromotionLayer::getLongestEndTime()
{
    NOT_BUILT_YET;
    // A static query that depends on no page. Zero is smaller than a positive end time, so a
    // caller that takes the maximum of several keeps the others: max(0, 500) is 500.
    return 0;
}

bool CPackagePromotionLayer::ifHasNoTimeLimited()
{
    NOT_BUILT_YET;
    return false;
}

void CPackagePromotionLayer::showDesiredItem(int)
{
    NOT_BUILT_YET;
}

void CPackagePromotionLayer::setTitle(const char*)
{
    NOT_BUILT_YET;
}

void CPackagePromotionLayer::createListView(int)
{
    NOT_BUILT_YET;
}

void CPackagePromotionLayer::addPlusMark(int, int, float)
{
    NOT_BUILT_YET;
}

void CPackagePromotionLayer::addDiscountInfoLabel()
{
    NOT_BUILT_YET;
}

void CPackagePromotionLayer::updateDiscountInfoLabel()
{
    NOT_BUILT_YET;
}

void CPackagePromotionLayer::addPriceLabel()
{
    NOT_BUILT_YET;
}

void CPackagePromotionLayer::updatePriceLabel()
{
    NOT_BUILT_YET;
}

bool CPackagePromotionLayer::getPrice(std::string&, std::string&)
{
    NOT_BUILT_YET;
    // False is the declared answer for a price that is not in premium currency, not a sign of
    // failure. Neither string is written: a caller that passes in "5" and "9" still holds "5" and
    // "9" afterwards, so both should be set before the call.
    return false;
}

void CPackagePromotionLayer::startAutoPlay()
{
    NOT_BUILT_YET;
}

// The flag is not read, so stopping for good and stopping for a while come to the same here.
void CPackagePromotionLayer::stopAutoPlay(bool)
{
    NOT_BUILT_YET;
}

void CPackagePromotionLayer::nextPage(float)
{
    NOT_BUILT_YET;
}

void CPackagePromotionLayer::updateUI()
{
    NOT_BUILT_YET;
}

void CPackagePromotionLayer::onUpdatePrice()
{
    NOT_BUILT_YET;
}
