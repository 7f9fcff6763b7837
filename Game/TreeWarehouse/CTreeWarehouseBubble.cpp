/*
 * Apart from the defaulted destructor, each member runs only the NOT_BUILT_YET marker; create()
 * then returns nullptr, and init() and both isTouched() overloads return false, so neither
 * overload claims a touch.
 */
#include "Game/TreeWarehouse/CTreeWarehouseBubble.h"

#include "Engine/Platform/NotBuiltYet.h"

CTreeWarehouseBubble* CTreeWarehouseBubble::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CTreeWarehouseBubble::CTreeWarehouseBubble()
{
    NOT_BUILT_YET;
}

CTreeWarehouseBubble::~CTreeWarehouseBubble() = default;

bool CTreeWarehouseBubble::init()
{
    NOT_BUILT_YET;
    return false;
}

void CTreeWarehouseBubble::playAnim(const char*)
{
    NOT_BUILT_YET;
}

bool CTreeWarehouseBubble::isTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool CTreeWarehouseBubble::isTouched(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}
