/*
 * Keeps one shared piggy-bank controller behind instance(). Store data, experience and requests to
 * show the panel come in through separate calls, none of which reports a result.
 */
#include "Game/Promotion/PiggyBankController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

PiggyBankController::PiggyBankController()
{
    NOT_BUILT_YET;
}

PiggyBankController::~PiggyBankController() = default;

PiggyBankController* PiggyBankController::instance()
{
    // The static belongs to this function, so callers share the object and must not delete the
    // pointer.
    static Zentik::Lasting<PiggyBankController> one;
    return one.get();
}

void PiggyBankController::addPiggyBankDataCommon(StoreData*, const char*, const char*, engine::Dictionary*)
{
    NOT_BUILT_YET;
}

bool PiggyBankController::isPiggyBankItem(int)
{
    NOT_BUILT_YET;
    return false;
}

bool PiggyBankController::isNewPiggybankValid()
{
    NOT_BUILT_YET;
    return false;
}

void PiggyBankController::experienceAdded(int)
{
    NOT_BUILT_YET;
}

void PiggyBankController::showPiggyBankMainLayer()
{
    NOT_BUILT_YET;
}

engine::Node* PiggyBankController::getPiggyBankHUDIcon()
{
    NOT_BUILT_YET;
    // Null stands for "no icon"; test it before adding the node to a parent.
    return nullptr;
}

void PiggyBankController::addPiggyBankData(StoreData*, engine::Dictionary*)
{
    NOT_BUILT_YET;
}
