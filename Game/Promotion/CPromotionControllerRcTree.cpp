/*
 * The RC tree part of the controller, covering its settings, data, display times and purchase
 * handlers. One body does real work: the handler for a bought tree issues a save action through
 * the game state controller, then runs NOT_BUILT_YET as the others do. The getters return null,
 * false or zero whether or not data has been set.
 */
#include "Game/Promotion/CPromotionController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/GameState/QMGameStateController.h"

void CPromotionController::addRcTreeSetting(const RcTreeSetting&)
{
    NOT_BUILT_YET;
}

void CPromotionController::clearRcTreeData()
{
    NOT_BUILT_YET;
}

void CPromotionController::setRcTreeData(const RcTreeData&)
{
    NOT_BUILT_YET;
}

RcTreeSetting* CPromotionController::getRcTreeSetting()
{
    NOT_BUILT_YET;
    // Gives a raw pointer, so callers must allow for null, also after addRcTreeSetting.
    return nullptr;
}

RcTreeData* CPromotionController::getRcTreeData()
{
    NOT_BUILT_YET;
    // Null agrees with IsRcTreeDataValid, which returns false, so a caller that checks validity
    // first never dereferences this.
    return nullptr;
}

bool CPromotionController::IsRcTreeDataValid()
{
    NOT_BUILT_YET;
    return false;
}

bool CPromotionController::isShowRcTreePromotion()
{
    NOT_BUILT_YET;
    return false;
}

bool CPromotionController::isRcTreePromotionValid()
{
    NOT_BUILT_YET;
    return false;
}

bool CPromotionController::isAutoShowRcTreePromotion()
{
    NOT_BUILT_YET;
    return false;
}

double CPromotionController::getRcTreeAutoShowTime()
{
    NOT_BUILT_YET;
    return 0;
}

void CPromotionController::setRcTreeAutoTime(double)
{
    NOT_BUILT_YET;
}

double CPromotionController::getRcTreeLastCollectTime()
{
    NOT_BUILT_YET;
    return 0;
}

void CPromotionController::setRcTreeLastCollectTime(double)
{
    NOT_BUILT_YET;
}

void CPromotionController::collectRcTree()
{
    NOT_BUILT_YET;
}

// The save action comes first in the body, ahead of the marker. None of the four arguments reaches
// it, so each purchase issues the same action. instance() has to yield an object by then, because
// it is dereferenced at once. The renewal handler below does not issue this action, so it cannot
// stand in for this one.
void CPromotionController::onPurchasedrcTreeSuccessfully(const std::string&, int, const std::string&, int)
{
    // Whatever was bought.
    QMGameStateController::instance()->saveAction(nullptr, "genericAction", "loadPayment", nullptr, 0, 1, true);
    NOT_BUILT_YET;
}

void CPromotionController::onPurchesedRcTreeRenewalSuccessfully(const std::string&, int, const std::string&, int)
{
    NOT_BUILT_YET;
}
