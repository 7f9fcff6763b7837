/*
 * Holds the CombineController members for showing combinations: texts, id lists, animations and
 * the hide, resume and remove calls for a base. Results are null pointers, and the void members
 * pass nothing back.
 */
#include "Game/AreaCombine/CombineController.h"

#include "Engine/Platform/NotBuiltYet.h"

engine::String* CombineController::getCombinationStrings(const std::vector<int>&)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The vector has the type that getCombinationStrings and loadCombineAnimation take, so one list
// can go through all three. It isn't written here.
void CombineController::getCombineIds(int, int, std::vector<int>&)
{
    NOT_BUILT_YET;
}

// Check for null before adding the node to a parent.
engine::Node* CombineController::loadCombineAnimation(AreaBase*, const std::vector<int>&)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CombineController::playAnimationCombination(AreaBase*, CombineData*)
{
    NOT_BUILT_YET;
}

void CombineController::playCombinAnimationOnUI(AreaBase*)
{
    NOT_BUILT_YET;
}

// Hide and remove take an extra int, while resume takes the base alone.
void CombineController::hideCombinationIfNeed(AreaBase*, int)
{
    NOT_BUILT_YET;
}

void CombineController::resumeCombinationIfNeed(AreaBase*)
{
    NOT_BUILT_YET;
}

void CombineController::removeCombinationIfNeed(AreaBase*, int)
{
    NOT_BUILT_YET;
}

void CombineController::displayCollectableDecorationState(AreaBase*)
{
    NOT_BUILT_YET;
}

void CombineController::cleanAllBaseState()
{
    NOT_BUILT_YET;
}

AreaBase* CombineController::getComponentAreaAtSlot(AreaBase*, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CombineController::updateAllCombineObjsAfterLoading()
{
    NOT_BUILT_YET;
}
