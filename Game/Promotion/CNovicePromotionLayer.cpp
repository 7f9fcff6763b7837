/*
 * Placeholder bodies for a promotion layer: apart from the defaulted destructor, each method runs
 * NOT_BUILT_YET and does no other work. Methods with a result then give a neutral one, null from
 * create, false from the bool methods and an empty string for the image name. No method here calls
 * another or reads its arguments, so the bodies themselves ask for no order of calls.
 */
#include "Game/Promotion/CNovicePromotionLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CNovicePromotionLayer::~CNovicePromotionLayer() = default;

CNovicePromotionLayer* CNovicePromotionLayer::create()
{
    NOT_BUILT_YET;
    // No layer is allocated and init is not run from here, so a caller has to test the pointer
    // before it uses the result.
    return nullptr;
}

bool CNovicePromotionLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CNovicePromotionLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CNovicePromotionLayer::onExit()
{
    NOT_BUILT_YET;
}

void CNovicePromotionLayer::close()
{
    NOT_BUILT_YET;
}

bool CNovicePromotionLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CNovicePromotionLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CNovicePromotionLayer::setShowInQueue(bool)
{
    NOT_BUILT_YET;
}

void CNovicePromotionLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

bool CNovicePromotionLayer::getPromotionInfo()
{
    NOT_BUILT_YET;
    return false;
}

void CNovicePromotionLayer::addTitle()
{
    NOT_BUILT_YET;
}

void CNovicePromotionLayer::addDiscountInfoLabel()
{
    NOT_BUILT_YET;
}

void CNovicePromotionLayer::addPriceLabel()
{
    NOT_BUILT_YET;
}

bool CNovicePromotionLayer::setupMenuItem()
{
    NOT_BUILT_YET;
    return false;
}

void CNovicePromotionLayer::displayProduct()
{
    NOT_BUILT_YET;
}

void CNovicePromotionLayer::addCountTime()
{
    NOT_BUILT_YET;
}

void CNovicePromotionLayer::setCountTimeText(float)
{
    NOT_BUILT_YET;
}

std::string CNovicePromotionLayer::getProductImageName()
{
    NOT_BUILT_YET;
    // Value-initialises the return type, which gives the caller a usable empty std::string.
    return {};
}

void CNovicePromotionLayer::showNoSpriteAnimition()
{
    NOT_BUILT_YET;
}
