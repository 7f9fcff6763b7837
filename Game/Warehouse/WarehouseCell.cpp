/*
 * Gives the members of WarehouseCell bodies that run the NOT_BUILT_YET marker, with false as the
 * result of outglowCell, the one method here that returns a value. The two constructors are
 * independent: neither delegates to the other nor calls initWithData. The id vectors come in by
 * const reference and the StoreData and Node pointers are unnamed, so the bodies neither change
 * nor keep them.
 */
#include "Game/Warehouse/WarehouseCell.h"

#include "Engine/Platform/NotBuiltYet.h"

WarehouseCell::WarehouseCell(const std::string&)
{
    NOT_BUILT_YET;
}

// With no initialiser list, members start with whatever default initialisers the class declares;
// the ids, name, rectangle and number given here are not copied into them.
WarehouseCell::WarehouseCell(const std::vector<int>&, const std::string&, const engine::Rect&, int)
{
    NOT_BUILT_YET;
}

// Defaulted out of line, so the types of the members have to be complete here and not in every
// file that includes the header.
WarehouseCell::~WarehouseCell() = default;

void WarehouseCell::initWithData(const std::vector<int>&, int)
{
    NOT_BUILT_YET;
}

void WarehouseCell::onEnter()
{
    NOT_BUILT_YET;
}

void WarehouseCell::onExit()
{
    NOT_BUILT_YET;
}

bool WarehouseCell::outglowCell(int, bool)
{
    NOT_BUILT_YET;
    return false;
}

void WarehouseCell::removeArrow()
{
    NOT_BUILT_YET;
}

void WarehouseCell::onBuildComplete(int)
{
    NOT_BUILT_YET;
}

void WarehouseCell::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void WarehouseCell::zipDownloadSuccess(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

void WarehouseCell::zipDownloadFailure(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

void WarehouseCell::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void WarehouseCell::useStorage(engine::Object*)
{
    NOT_BUILT_YET;
}

void WarehouseCell::buildStorage(engine::Object*)
{
    NOT_BUILT_YET;
}

void WarehouseCell::sellStorage(engine::Object*)
{
    NOT_BUILT_YET;
}

void WarehouseCell::openPlugInUsageInfoPanel(engine::Object*)
{
    NOT_BUILT_YET;
}

void WarehouseCell::setIconImage(const char*, int)
{
    NOT_BUILT_YET;
}

void WarehouseCell::initMenuUse(int, StoreData*)
{
    NOT_BUILT_YET;
}

void WarehouseCell::initMenuInfo(int)
{
    NOT_BUILT_YET;
}

void WarehouseCell::initNumStr(int, StoreData*)
{
    NOT_BUILT_YET;
}

void WarehouseCell::addCollectAndLandMarkSprite(int, StoreData*)
{
    NOT_BUILT_YET;
}

void WarehouseCell::addCombinableIcons(int, StoreData*)
{
    NOT_BUILT_YET;
}

void WarehouseCell::addBuildFinishIcon(int, StoreData*)
{
    NOT_BUILT_YET;
}

void WarehouseCell::initPlugInfoBtn(int, engine::Node*, float)
{
    NOT_BUILT_YET;
}

void WarehouseCell::loadMapObjectIcon(StoreData*, engine::Node*)
{
    NOT_BUILT_YET;
}
