/*
 * Defines the set-up, list and closing members of the notification setting layer. Apart from the
 * defaulted destructor each runs NOT_BUILT_YET; create then gives null, init and isSwitchOpen give
 * false. The menu and theme members are in CSettingNotificationLayerSwitches.cpp.
 */
#include "Game/Setting/CSettingNotificationLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CSettingNotificationLayer* CSettingNotificationLayer::create(engine::Node*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CSettingNotificationLayer::~CSettingNotificationLayer() = default;

bool CSettingNotificationLayer::init(engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void CSettingNotificationLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CSettingNotificationLayer::onExit()
{
    NOT_BUILT_YET;
}

void CSettingNotificationLayer::close()
{
    NOT_BUILT_YET;
}

void CSettingNotificationLayer::onForcePostFinished(int)
{
    NOT_BUILT_YET;
}

void CSettingNotificationLayer::initList()
{
    NOT_BUILT_YET;
}

// Gives false for every name, so a caller sees each switch as closed.
bool CSettingNotificationLayer::isSwitchOpen(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

void CSettingNotificationLayer::addSwitchToCell(engine::Layer*, const std::string&, int, bool)
{
    NOT_BUILT_YET;
}

void CSettingNotificationLayer::addGroupHeader(engine::Layer*, const std::string&, bool)
{
    NOT_BUILT_YET;
}
