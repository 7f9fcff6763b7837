/*
 * Holds the methods of DuzovazereUI, a panel built on CBaseLayer. The bodies consist of the
 * NOT_BUILT_YET marker, but init, onEnter and close then go on to the base, so the life cycle of
 * the layer is that of CBaseLayer. The button and crop methods call neither each other nor the
 * building.
 */
#include "Game/MapObject/CropHarvester/DuzovazereUI.h"

#include "Engine/Platform/NotBuiltYet.h"

// The result is null, so a caller has to check it before calling setDuzovazere or showing the
// panel.
DuzovazereUI* DuzovazereUI::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

DuzovazereUI::DuzovazereUI()
{
    NOT_BUILT_YET;
}

DuzovazereUI::~DuzovazereUI() = default;

void DuzovazereUI::setDuzovazere(Duzovazere*)
{
    NOT_BUILT_YET;
}

void DuzovazereUI::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void DuzovazereUI::updateGasolineValue()
{
    NOT_BUILT_YET;
}

void DuzovazereUI::sowAllCrops()
{
    NOT_BUILT_YET;
}

void DuzovazereUI::harvestAllCrops()
{
    NOT_BUILT_YET;
}

void DuzovazereUI::pickAllCrops()
{
    NOT_BUILT_YET;
}

void DuzovazereUI::closeUI()
{
    NOT_BUILT_YET;
}

// Success or failure is decided by the base alone; the panel adds no condition of its own.
bool DuzovazereUI::init()
{
    NOT_BUILT_YET;
    return CBaseLayer::init();
}

void DuzovazereUI::onEnter()
{
    NOT_BUILT_YET;
    CBaseLayer::onEnter();
}

// The base call is what closes the layer, so it has to stay in any override of close.
void DuzovazereUI::close()
{
    NOT_BUILT_YET;
    CBaseLayer::close();
}
