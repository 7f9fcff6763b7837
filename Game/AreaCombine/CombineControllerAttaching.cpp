/*
 * Holds the CombineController members for putting a part on a base: try, confirm and cancel, the
 * attach calls and the combine list. No body calls another or reads its arguments. The queries and
 * tries answer false, 0 or null.
 */
#include "Game/AreaCombine/CombineController.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CombineController::tryCombineObject(AreaBase*, AreaBase*, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool CombineController::tryCombineObjectWithChildId(AreaBase*, int)
{
    NOT_BUILT_YET;
    return false;
}

// Takes no object, whereas confirmDetachObject is given one; the same difference holds between the
// two cancel calls.
void CombineController::confirmCombineObject()
{
    NOT_BUILT_YET;
}

void CombineController::cancelCombineObject()
{
    NOT_BUILT_YET;
}

bool CombineController::isBaseValidForChild(AreaBase*, int)
{
    NOT_BUILT_YET;
    return false;
}

void CombineController::setAttachingComponent(AreaBase*)
{
    NOT_BUILT_YET;
}

void CombineController::attachComponent(int, AreaBase*, int)
{
    NOT_BUILT_YET;
}

// The parameter list equals that of attachComponent, so a mix-up of the two compiles. The first
// and last ints can be swapped unnoticed as well.
void CombineController::attachComponentWithCharmIncrease(int, AreaBase*, int)
{
    NOT_BUILT_YET;
}

void CombineController::requestAttachComponentToBase(AreaBase*, AreaBase*, int)
{
    NOT_BUILT_YET;
}

void CombineController::highlightAllCombinables(AreaBase*, bool)
{
    NOT_BUILT_YET;
}

void CombineController::addToCombineList(AreaBase*)
{
    NOT_BUILT_YET;
}

void CombineController::removeFromCombineList(AreaBase*)
{
    NOT_BUILT_YET;
}

void CombineController::clearCombineList()
{
    NOT_BUILT_YET;
}

// The answer is false whatever was passed to addToCombineList before.
bool CombineController::isInCombineList(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

// The map is keyed by pointer, so its order follows addresses and may differ from run to run. Ties
// settled by that order wouldn't be repeatable. The caller has to expect null.
AreaBase* CombineController::findMostCollided(const std::map<AreaBase*, int>&)
{
    NOT_BUILT_YET;
    return nullptr;
}

int CombineController::getItemCount(int)
{
    NOT_BUILT_YET;
    return 0;
}

// Neither the int nor the bool reference is assigned, so initialise both before calling.
void CombineController::getAvailableObj(int, int&, bool&)
{
    NOT_BUILT_YET;
}

int CombineController::getProductId(int)
{
    NOT_BUILT_YET;
    return 0;
}

void CombineController::changeMachineProduct(int, int, int)
{
    NOT_BUILT_YET;
}
