/*
 * Defines the language setting layer, whose members each run NOT_BUILT_YET. create gives null and
 * init gives false.
 */
#include "Game/Setting/CSettingLangLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CSettingLangLayer* CSettingLangLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CSettingLangLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

// The list comes in by reference and there is no return value, so a caller sees changes only in
// its own vector.
void CSettingLangLayer::getAdjustedLangList(std::vector<std::string>&)
{
    NOT_BUILT_YET;
}

void CSettingLangLayer::invoke(const std::string&)
{
    NOT_BUILT_YET;
}

void CSettingLangLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CSettingLangLayer::onExit()
{
    NOT_BUILT_YET;
}

void CSettingLangLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}
