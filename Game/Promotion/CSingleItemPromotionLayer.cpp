/*
 * Builds the single-item promotion panel around one pointer, m_context, which the constructor
 * fetches from the promotion controller. The other bodies run NOT_BUILT_YET and use neither that
 * pointer nor their arguments. Both methods with a result, init() and respondToBackBtn(), end in
 * false.
 */
#include "Game/Promotion/CSingleItemPromotionLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Promotion/CPromotionController.h"

// The context is reached through two calls in a row, with no null check between them. The
// controller manager and its promotion controller must therefore exist before a panel is
// constructed.
CSingleItemPromotionLayer::CSingleItemPromotionLayer()
    : m_context(controllers()->getPromotionController()->getSingleItemPromotionContext())
{
}

// m_context is a plain pointer, so destroying the panel leaves the context alone.
CSingleItemPromotionLayer::~CSingleItemPromotionLayer() = default;

bool CSingleItemPromotionLayer::init()
{
    NOT_BUILT_YET;
    // The result does not depend on m_context, so a panel with a context gets false too.
    return false;
}

void CSingleItemPromotionLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CSingleItemPromotionLayer::onExit()
{
    NOT_BUILT_YET;
}

void CSingleItemPromotionLayer::close()
{
    NOT_BUILT_YET;
}

void CSingleItemPromotionLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

bool CSingleItemPromotionLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    // The answer is the same before and after onEnter(), since no state is looked at.
    return false;
}

void CSingleItemPromotionLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CSingleItemPromotionLayer::onBuyButtonClicked()
{
    NOT_BUILT_YET;
}

void CSingleItemPromotionLayer::setTipsBtnVisible(bool)
{
    NOT_BUILT_YET;
}

void CSingleItemPromotionLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void CSingleItemPromotionLayer::onTipsButtonClicked()
{
    NOT_BUILT_YET;
}

void CSingleItemPromotionLayer::addTitle()
{
    NOT_BUILT_YET;
}

void CSingleItemPromotionLayer::addDiscountInfoLabel()
{
    NOT_BUILT_YET;
}

void CSingleItemPromotionLayer::addTimeTip()
{
    NOT_BUILT_YET;
}

void CSingleItemPromotionLayer::addPriceLabel()
{
    NOT_BUILT_YET;
}

void CSingleItemPromotionLayer::addTextOnBtn()
{
    NOT_BUILT_YET;
}

void CSingleItemPromotionLayer::initTimeNode()
{
    NOT_BUILT_YET;
}

void CSingleItemPromotionLayer::displayProduct()
{
    NOT_BUILT_YET;
}

void CSingleItemPromotionLayer::initRemainTime()
{
    NOT_BUILT_YET;
}

void CSingleItemPromotionLayer::updateRemainTime(float)
{
    NOT_BUILT_YET;
}

void CSingleItemPromotionLayer::setItemPanelOpacity(float)
{
    NOT_BUILT_YET;
}

void CSingleItemPromotionLayer::timeOver()
{
    NOT_BUILT_YET;
}

void CSingleItemPromotionLayer::runMovingUpAnimation()
{
    NOT_BUILT_YET;
}
