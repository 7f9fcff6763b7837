#include "Game/UI/Text/CFontManager.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

CFontManager* CFontManager::shareFontManager()
{
    static constinit Zentik::Lasting<CFontManager> manager;
    return manager.get();
}

void CFontManager::genCustomFont(const std::string&)
{
    NOT_BUILT_YET;
}

int CFontManager::getFontSize(float)
{
    NOT_BUILT_YET;
    return 0;
}

const char* CFontManager::getstorepanelFont()
{
    NOT_BUILT_YET;
    return "";
}

CFontManager::fontConfig CFontManager::getTabTitleFont(int)
{
    NOT_BUILT_YET;
    return {};
}

CFontManager::fontConfig CFontManager::getItemNameFont(int)
{
    NOT_BUILT_YET;
    return {};
}

CFontManager::fontConfig CFontManager::getSubStatNumberFont()
{
    NOT_BUILT_YET;
    return {};
}

CFontManager::fontConfig CFontManager::getItemDescriptionFont()
{
    NOT_BUILT_YET;
    return {};
}

CFontManager::fontConfig CFontManager::getButtonFont(int)
{
    NOT_BUILT_YET;
    return {};
}

CFontManager::fontConfig CFontManager::getCheckBoxTextFont()
{
    NOT_BUILT_YET;
    return {};
}

CFontManager::fontConfig CFontManager::getStatNumberFont(int)
{
    NOT_BUILT_YET;
    return {};
}

CFontManager::fontConfig CFontManager::getDialogTitleFont()
{
    NOT_BUILT_YET;
    return {};
}

CFontManager::fontConfig CFontManager::getBodyTextFont(bool)
{
    NOT_BUILT_YET;
    return {};
}

CFontManager::fontConfig CFontManager::getSpecialTextFont()
{
    NOT_BUILT_YET;
    return {};
}

CFontManager::fontConfig CFontManager::getShortParagraphTitleFont()
{
    NOT_BUILT_YET;
    return {};
}

CFontManager::fontConfig CFontManager::getPanelTitleFont(int, bool)
{
    NOT_BUILT_YET;
    return {};
}

CFontManager::fontConfig CFontManager::getScrollWheelTabFont(bool)
{
    NOT_BUILT_YET;
    return {};
}

CFontManager::fontConfig CFontManager::getLimitTextFont(bool)
{
    NOT_BUILT_YET;
    return {};
}

CFontManager::fontConfig CFontManager::getLimitLevelFont(bool)
{
    NOT_BUILT_YET;
    return {};
}

CFontManager::fontConfig CFontManager::getUserNameFont()
{
    NOT_BUILT_YET;
    return {};
}

CFontManager::fontConfig CFontManager::getFbFriendNameFont()
{
    NOT_BUILT_YET;
    return {};
}

CFontManager::fontConfig CFontManager::getFarmIdFont()
{
    NOT_BUILT_YET;
    return {};
}

CFontManager::fontConfig CFontManager::getWhiteMainTextFont()
{
    NOT_BUILT_YET;
    return {};
}

CFontManager::fontConfig CFontManager::getInputFont()
{
    NOT_BUILT_YET;
    return {};
}
