/*
 * Holds the text input and name checking members of CSettingChangeNameLayer. Each runs
 * NOT_BUILT_YET, and those with a result return false.
 */
#include "Game/Setting/CSettingChangeNameLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CSettingChangeNameLayer::onTextFieldInsertText(engine::TextField*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CSettingChangeNameLayer::onTextFieldDeleteBackward(engine::TextField*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

// Gives false whatever the field holds, so no input counts as valid.
bool CSettingChangeNameLayer::isValidInput()
{
    NOT_BUILT_YET;
    return false;
}

void CSettingChangeNameLayer::checkToExit()
{
    NOT_BUILT_YET;
}

void CSettingChangeNameLayer::saveName(const std::string&)
{
    NOT_BUILT_YET;
}

void CSettingChangeNameLayer::onProfanity(const std::string&, const std::string&)
{
    NOT_BUILT_YET;
}
