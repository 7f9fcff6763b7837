#include "Game/HUD/HUDLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/HUD/CHUDLBBtnManager.h"

HUDLayer* HUDLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

HUDLayer::HUDLayer()
    : layoutManager(std::make_unique<CHUDLayoutManager>(this)), lbBtnManager(std::make_unique<CHUDLBBtnManager>(this))
{
}

HUDLayer::~HUDLayer() = default;

bool HUDLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void HUDLayer::onEnter()
{
    NOT_BUILT_YET;
}

void HUDLayer::onEnterTransitionDidFinish()
{
    NOT_BUILT_YET;
}

void HUDLayer::onExit()
{
    NOT_BUILT_YET;
}

void HUDLayer::setStatusBarVisible(bool)
{
    NOT_BUILT_YET;
}

engine::Node* HUDLayer::getTaskBtn()
{
    NOT_BUILT_YET;
    return nullptr;
}

void HUDLayer::nodePositionAdj(engine::Node*, float, float)
{
    NOT_BUILT_YET;
}

void HUDLayer::adjustUserHudLayer()
{
    NOT_BUILT_YET;
}

void HUDLayer::adjustNeighbourHudLayer()
{
    NOT_BUILT_YET;
}

void HUDLayer::adjustCCMenueList()
{
    NOT_BUILT_YET;
}

void HUDLayer::adjustSettingBar(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::adjustTaskBar()
{
    NOT_BUILT_YET;
}

void HUDLayer::levelChanged(int)
{
    NOT_BUILT_YET;
}

bool HUDLayer::loadHudCCB()
{
    NOT_BUILT_YET;
    return false;
}

void HUDLayer::initFoldBack2()
{
    NOT_BUILT_YET;
}

void HUDLayer::getGalleryEnableAndUnlockLevel()
{
    NOT_BUILT_YET;
}

engine::MenuItemSprite* HUDLayer::createHUDMenuItem(const std::string&, const engine::Point&, int)
{
    NOT_BUILT_YET;
    return nullptr;
}
