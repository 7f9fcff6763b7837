/*
 * Returns null from create() and false from init() and respondToBackBtn(), while the enter, exit
 * and menu callbacks run NOT_BUILT_YET without reading their arguments.
 */
#include "Game/Task/Mission/CTLMissionCompleteLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// Callers must test the result before showing the layer, since it is null for every id.
CTLMissionCompleteLayer* CTLMissionCompleteLayer::create(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

CTLMissionCompleteLayer::CTLMissionCompleteLayer()
{
    NOT_BUILT_YET;
}

CTLMissionCompleteLayer::~CTLMissionCompleteLayer() = default;

bool CTLMissionCompleteLayer::init(int)
{
    NOT_BUILT_YET;
    return false;
}

void CTLMissionCompleteLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CTLMissionCompleteLayer::onExit()
{
    NOT_BUILT_YET;
}

void CTLMissionCompleteLayer::onMenuItemClose(engine::Object*)
{
    NOT_BUILT_YET;
}

// Takes no sender, unlike onMenuItemClose(), so code can call it without a menu item. Neither
// calls the other.
void CTLMissionCompleteLayer::close()
{
    NOT_BUILT_YET;
}

bool CTLMissionCompleteLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CTLMissionCompleteLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void CTLMissionCompleteLayer::setupItem(const std::string&, int)
{
    NOT_BUILT_YET;
}
