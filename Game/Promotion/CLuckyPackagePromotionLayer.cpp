/*
 * Defines the page's methods as bodies that run NOT_BUILT_YET and return a fixed value where one
 * is due: null, false, 0 or an empty string. None of them reads m_priceUpdateHandle, which the
 * header's setter stores, and none passes its arguments on. The answers are therefore the same
 * before and after initWithRootNode.
 */
#include "Game/Promotion/CLuckyPackagePromotionLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// The result is null, which by the header's contract means that there is nothing to offer, so
// callers have to test it before they use the page.
CLuckyPackagePromotionLayer* CLuckyPackagePromotionLayer::getInstance()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Destroys only the bases and the int member; m_priceUpdateHandle is a plain number, and nothing
// is called with it here.
CLuckyPackagePromotionLayer::~CLuckyPackagePromotionLayer() = default;

bool CLuckyPackagePromotionLayer::initWithRootNode(engine::Node*, engine::Node*, bool)
{
    NOT_BUILT_YET;
    return false;
}

void CLuckyPackagePromotionLayer::setVisible(bool)
{
    NOT_BUILT_YET;
}

void CLuckyPackagePromotionLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CLuckyPackagePromotionLayer::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CLuckyPackagePromotionLayer::scrollViewDidZoom(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CLuckyPackagePromotionLayer::scrollViewDidEndMoving(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CLuckyPackagePromotionLayer::setNewPrice(const char*)
{
    NOT_BUILT_YET;
}

void CLuckyPackagePromotionLayer::setOldPrice(const char*)
{
    NOT_BUILT_YET;
}

engine::Label* CLuckyPackagePromotionLayer::getPriceLabelNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CLuckyPackagePromotionLayer::isTimeLimited()
{
    NOT_BUILT_YET;
    return false;
}

// A 0 goes together with false from isTimeLimited. Callers have to ask that one too, since 0 alone
// doesn't tell an offer without a limit from one that has run out.
int CLuckyPackagePromotionLayer::getTimeLeft()
{
    NOT_BUILT_YET;
    return 0;
}

std::string CLuckyPackagePromotionLayer::getTitleString()
{
    NOT_BUILT_YET;
    return {};
}

// As with the time, 0 has to be read together with isPurchaseTimesLimited, which is false.
int CLuckyPackagePromotionLayer::getPurchaseTimes()
{
    NOT_BUILT_YET;
    return 0;
}

bool CLuckyPackagePromotionLayer::isPurchaseTimesLimited()
{
    NOT_BUILT_YET;
    return false;
}

std::string CLuckyPackagePromotionLayer::getPurchaseConfirmMsg()
{
    NOT_BUILT_YET;
    return {};
}

void CLuckyPackagePromotionLayer::buy()
{
    NOT_BUILT_YET;
}

void CLuckyPackagePromotionLayer::preEntry()
{
    NOT_BUILT_YET;
}

void CLuckyPackagePromotionLayer::preClose()
{
    NOT_BUILT_YET;
}

// This and ifHasNoTimeLimited are static and use no page: 0 and false are the answers even while
// getInstance gives null.
int64_t CLuckyPackagePromotionLayer::getLongestEndTime()
{
    NOT_BUILT_YET;
    return 0;
}

bool CLuckyPackagePromotionLayer::ifHasNoTimeLimited()
{
    NOT_BUILT_YET;
    return false;
}

void CLuckyPackagePromotionLayer::showDesiredItem(int)
{
    NOT_BUILT_YET;
}

void CLuckyPackagePromotionLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CLuckyPackagePromotionLayer::menuCallBack(engine::Object*)
{
    NOT_BUILT_YET;
}

void CLuckyPackagePromotionLayer::setCurrentRoot()
{
    NOT_BUILT_YET;
}

void CLuckyPackagePromotionLayer::onTipsButtonClicked()
{
    NOT_BUILT_YET;
}

void CLuckyPackagePromotionLayer::addDescLabel()
{
    NOT_BUILT_YET;
}
