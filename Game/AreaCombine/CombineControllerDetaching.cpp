/*
 * Holds the CombineController members for taking a part off a base, for moves into and out of the
 * hub, and for the check during loading. The bodies are independent of one another, and those with
 * a result give 0 or false.
 */
#include "Game/AreaCombine/CombineController.h"

#include "Engine/Platform/NotBuiltYet.h"

// The result is an int, where tryCombineObject gives a bool; 0 counts as false if it is used as a
// condition.
int CombineController::tryDetachObjectFromBase(AreaBase*)
{
    NOT_BUILT_YET;
    return 0;
}

int CombineController::tryDetachObjectOfSlot(int)
{
    NOT_BUILT_YET;
    return 0;
}

void CombineController::setDetachingComponent(AreaBase*)
{
    NOT_BUILT_YET;
}

bool CombineController::confirmDetachObject(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

// Confirm and cancel both answer false, so the result doesn't tell which of them ran.
bool CombineController::cancelDetachObject(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

// Unlike attachComponent, this takes no trailing int.
void CombineController::detachComponent(int, AreaBase*)
{
    NOT_BUILT_YET;
}

void CombineController::detachComponentWithCharmDecrease(int, AreaBase*)
{
    NOT_BUILT_YET;
}

void CombineController::requestDetachComponentFromBase(int, AreaBase*, int)
{
    NOT_BUILT_YET;
}

void CombineController::requestMoveToHub(int)
{
    NOT_BUILT_YET;
}

void CombineController::requestMoveOutofHub(AreaBase*)
{
    NOT_BUILT_YET;
}

bool CombineController::checkAndGotoMapEdit()
{
    NOT_BUILT_YET;
    return false;
}

void CombineController::adjustBaseMapDataPosition()
{
    NOT_BUILT_YET;
}

bool CombineController::checkWhenLoadingAndCombineObjects(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}
