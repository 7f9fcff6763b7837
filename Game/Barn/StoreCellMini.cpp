/*
 * Gives StoreCellMini bodies in which NOT_BUILT_YET stands for the work and the results are fixed:
 * no cell, a failed init, no hit. The parameters are unnamed, so nothing that is passed in affects
 * an outcome, and no state is carried from one call to the next.
 */
#include "Game/Barn/StoreCellMini.h"

#include "Engine/Platform/NotBuiltYet.h"

// The result is nullptr whatever layer is passed, so a caller has to test it before touching the
// cell.
StoreCellMini* StoreCellMini::create(StoreLayer*)
{
    NOT_BUILT_YET;
    return nullptr;
}

StoreCellMini::StoreCellMini()
{
    NOT_BUILT_YET;
}

bool StoreCellMini::init()
{
    NOT_BUILT_YET;
    return false;
}

void StoreCellMini::setStoreData(ProduceData*)
{
    NOT_BUILT_YET;
}

void StoreCellMini::setIconImage(const char*)
{
    NOT_BUILT_YET;
}

void StoreCellMini::addWaittingIcon()
{
    NOT_BUILT_YET;
}

void StoreCellMini::removeWaittingIcon()
{
    NOT_BUILT_YET;
}

void StoreCellMini::updateCountLabel(int)
{
    NOT_BUILT_YET;
}

void StoreCellMini::updateStatus()
{
    NOT_BUILT_YET;
}

void StoreCellMini::setSelectNumAndUpdateStatue(int, bool)
{
    NOT_BUILT_YET;
}

void StoreCellMini::sellNumAndUpdateStatue(int)
{
    NOT_BUILT_YET;
}

// False means the point missed the cell. A caller that tests the point first will therefore send
// neither onTouchBegin nor onTouchEnd.
bool StoreCellMini::isTouched(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

void StoreCellMini::onTouchBegin(const engine::Point&)
{
    NOT_BUILT_YET;
}

void StoreCellMini::onTouchEnd(const engine::Point&)
{
    NOT_BUILT_YET;
}

void StoreCellMini::onMenuCancelSelect(engine::Object*)
{
    NOT_BUILT_YET;
}
