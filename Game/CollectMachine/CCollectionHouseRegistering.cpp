/*
 * Holds the registering side of the gallery building, where the questions about items and sets
 * give false and the points are 0.
 */
#include "Game/CollectMachine/CCollectionHouse.h"

#include "Engine/Platform/NotBuiltYet.h"

void CCollectionHouse::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

// Leaves m_inRegisterMode alone. That flag changes only through setInRegisterMode, so the false
// here says nothing about its value.
bool CCollectionHouse::tryEnterRegisterMode()
{
    NOT_BUILT_YET;
    return false;
}

void CCollectionHouse::enterRegisterMode()
{
    NOT_BUILT_YET;
}

void CCollectionHouse::checkAndConfirmRegister(AreaBase*)
{
    NOT_BUILT_YET;
}

void CCollectionHouse::checkAndConfirmRegisterID(int, const engine::Point&)
{
    NOT_BUILT_YET;
}

void CCollectionHouse::showRegisterAlert(int)
{
    NOT_BUILT_YET;
}

void CCollectionHouse::tryRegister(int)
{
    NOT_BUILT_YET;
}

void CCollectionHouse::startRegisterItem(int, int)
{
    NOT_BUILT_YET;
}

bool CCollectionHouse::canItemBeRegistered(int)
{
    NOT_BUILT_YET;
    return false;
}

// Not the opposite of isItemRegisteredAndRewarded: the same id gets false from both.
bool CCollectionHouse::isItemUnRegistered(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CCollectionHouse::isItemRegisteredAndRewarded(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CCollectionHouse::isSetRegistered(int)
{
    NOT_BUILT_YET;
    return false;
}

int CCollectionHouse::getCurrentPoints()
{
    NOT_BUILT_YET;
    return 0;
}
