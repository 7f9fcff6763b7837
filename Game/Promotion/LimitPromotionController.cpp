/*
 * Holds the one shared controller for limited promotions, reached through getInstance(). Its
 * queries report by a bool and hand values back through reference arguments, while purchases and
 * deductions come in as calls without a result. The bool queries return false.
 */
#include "Game/Promotion/LimitPromotionController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

LimitPromotionController::LimitPromotionController()
{
    NOT_BUILT_YET;
}

LimitPromotionController::~LimitPromotionController() = default;

LimitPromotionController* LimitPromotionController::getInstance()
{
    // Construction waits for the first getInstance() call, so the constructor runs at that moment
    // and not at program start.
    static Zentik::Lasting<LimitPromotionController> one;
    return one.get();
}

void LimitPromotionController::onItemActived(int, int, int, const char*, int, int, int)
{
    NOT_BUILT_YET;
}

bool LimitPromotionController::hasPromotion()
{
    NOT_BUILT_YET;
    return false;
}

bool LimitPromotionController::getItemGotAndLimit(int, int&, int&)
{
    NOT_BUILT_YET;
    // Neither count is written when this returns false; the caller's variables keep what they
    // held.
    return false;
}

bool LimitPromotionController::getItemPriceAndType(int, int&, USER_PROPERTY_TYPE&)
{
    NOT_BUILT_YET;
    // Price and currency type likewise stay as the caller set them.
    return false;
}

bool LimitPromotionController::getItemTimeLeft(int&)
{
    NOT_BUILT_YET;
    return false;
}

void LimitPromotionController::requestbuyItem(int)
{
    NOT_BUILT_YET;
}

void LimitPromotionController::bought(int)
{
    NOT_BUILT_YET;
}

bool LimitPromotionController::ifNeedRedPoint()
{
    NOT_BUILT_YET;
    return false;
}

void LimitPromotionController::releaseRedPoint()
{
    NOT_BUILT_YET;
}

void LimitPromotionController::onResourceDeducted(const char*, int)
{
    NOT_BUILT_YET;
}

void LimitPromotionController::onPowerDeducted(int)
{
    NOT_BUILT_YET;
}
