/*
 * Task rows of the expansion panel: building them, skipping them and reacting to changed coins or
 * products. The bodies hold only the NOT_BUILT_YET marker, so a change reported to one method
 * doesn't refresh the rows.
 */
#include "Game/Map/Expansion/CMapExpandLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/FarmScene/SceneType.h"

void CMapExpandLayer::setupTask()
{
    NOT_BUILT_YET;
}

void CMapExpandLayer::setupSubTask(int, engine::Sprite*)
{
    NOT_BUILT_YET;
}

// The result is null, so a caller must not add it to a menu unchecked.
engine::MenuItem* CMapExpandLayer::createMenuItemForSubTask(const char*, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CMapExpandLayer::onSubTaskMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void CMapExpandLayer::onPreSkipSubTask(engine::Node*)
{
    NOT_BUILT_YET;
}

void CMapExpandLayer::onSkipSubTask()
{
    NOT_BUILT_YET;
}

void CMapExpandLayer::goldChanged(int)
{
    NOT_BUILT_YET;
}

void CMapExpandLayer::onProductChanged(int, SceneType)
{
    NOT_BUILT_YET;
}

// The path is a bare pointer and isn't copied; the caller keeps ownership of the text.
void CMapExpandLayer::addIcon(const char*, int)
{
    NOT_BUILT_YET;
}

void CMapExpandLayer::addTipsIcon(engine::Node*, int)
{
    NOT_BUILT_YET;
}

// Gives 0 for any row, including negative or too large indexes, as no range check is made.
int CMapExpandLayer::getSubTaskCollectItem(int)
{
    NOT_BUILT_YET;
    return 0;
}

void CMapExpandLayer::removeWarningSignAction()
{
    NOT_BUILT_YET;
}

// Always false, so a caller that shows tips only on a hit won't get as far as popTapTipsLayer.
bool CMapExpandLayer::isTouchInItemIcon(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

void CMapExpandLayer::popTapTipsLayer(engine::Touch*)
{
    NOT_BUILT_YET;
}
