/*
 * Stands between a product selector and a machine's controller, offering the selector a narrower
 * set of questions. It keeps the controller it is given, and its queries end in false, 0, null or
 * an empty list. Lists are returned by value here, while NewMachineController returns several of
 * the same name by reference.
 */
#include "Game/MapObject_NewMachine/NewMachineProductSelectorController.h"

#include "Engine/Platform/NotBuiltYet.h"

// The controller is stored without a check for null.
NewMachineProductSelectorController::NewMachineProductSelectorController(INewMachineController* controller)
    : m_controller(controller)
{
    NOT_BUILT_YET;
}

int NewMachineProductSelectorController::getMachineId()
{
    NOT_BUILT_YET;
    return 0;
}

engine::Node* NewMachineProductSelectorController::getOptionArea()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool NewMachineProductSelectorController::isMachineFlipped()
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineProductSelectorController::getIsUsing()
{
    NOT_BUILT_YET;
    return false;
}

std::vector<int> NewMachineProductSelectorController::getAllProducts()
{
    NOT_BUILT_YET;
    // A separate copy for the caller, who may sort or trim it without touching the machine.
    return {};
}

std::vector<int> NewMachineProductSelectorController::getAllRawMaterials(int)
{
    NOT_BUILT_YET;
    return {};
}

int NewMachineProductSelectorController::getInputNum()
{
    NOT_BUILT_YET;
    return 0;
}

int NewMachineProductSelectorController::getOptionNum()
{
    NOT_BUILT_YET;
    return 0;
}

int NewMachineProductSelectorController::getOptionIndex()
{
    NOT_BUILT_YET;
    // With an option count of 0 there is no option at index 0, so ask getOptionNum first.
    return 0;
}

bool NewMachineProductSelectorController::changeOptionIndex(int)
{
    NOT_BUILT_YET;
    return false;
}

std::vector<int> NewMachineProductSelectorController::getActiveProducts()
{
    NOT_BUILT_YET;
    return {};
}

int NewMachineProductSelectorController::convertAllToActive(int)
{
    NOT_BUILT_YET;
    // The argument has no influence: 1 and 4 both come out as 0.
    return 0;
}

int NewMachineProductSelectorController::convertActiveToAll(int)
{
    NOT_BUILT_YET;
    return 0;
}

bool NewMachineProductSelectorController::isNewProductSelectorAvailable()
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineProductSelectorController::isProductLocked(int)
{
    NOT_BUILT_YET;
    // False leaves the product open for selection, so this is the permissive answer.
    return false;
}

bool NewMachineProductSelectorController::isNewlyUnlocked(int)
{
    NOT_BUILT_YET;
    // Independent of setNewlyUnlocked: the answer stays false even after a product was set to
    // true.
    return false;
}

void NewMachineProductSelectorController::setNewlyUnlocked(int, bool)
{
    NOT_BUILT_YET;
}

int NewMachineProductSelectorController::getCurrentMastery()
{
    NOT_BUILT_YET;
    return 0;
}

int NewMachineProductSelectorController::getMasteryToUpgrade()
{
    NOT_BUILT_YET;
    // Can be 0, as getCurrentMastery can, so a caller computing progress must test it before
    // dividing.
    return 0;
}

std::vector<float> NewMachineProductSelectorController::getMasteryPercentOfAllLevels()
{
    NOT_BUILT_YET;
    return {};
}

std::vector<float> NewMachineProductSelectorController::getMasteryPercentOfLockedProduct(int)
{
    NOT_BUILT_YET;
    // The list is empty, so its size has to be checked before a percentage is read for a level.
    return {};
}
