#include "Game/UI/Menu/CDropdownMenu.h"

#include "Engine/Platform/NotBuiltYet.h"

unsigned int CDropdownMenuData::getLineCount() const
{
    NOT_BUILT_YET;
    return 0;
}

bool CDropdownMenuData::getLineAndColumnIdx(unsigned int, unsigned int&, unsigned int&) const
{
    NOT_BUILT_YET;
    return false;
}

engine::Node* CLuaDropdownMenuData::dropdownMenuItemAtIndex(unsigned int, const engine::Size&, CDropdownMenu*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CDropdownMenu* CDropdownMenu::create(CDropdownMenuData*, CDropdownMenuDelegate*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CDropdownMenu::init(CDropdownMenuData*, CDropdownMenuDelegate*)
{
    NOT_BUILT_YET;
    return false;
}

void CDropdownMenu::showDropdownMenu(bool)
{
    NOT_BUILT_YET;
}

engine::Node* CDropdownMenu::dequeueItem()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* CDropdownMenu::getMenuItemByIndex(unsigned int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CDropdownMenu::onEnter()
{
    NOT_BUILT_YET;
}

void CDropdownMenu::onExit()
{
    NOT_BUILT_YET;
}

bool CDropdownMenu::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CDropdownMenu::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CDropdownMenu::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CDropdownMenu::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CDropdownMenu::onItemTouched(engine::Node*)
{
    NOT_BUILT_YET;
}

void CDropdownMenu::onItemTouchedEnd()
{
    NOT_BUILT_YET;
}

bool CDropdownMenu::createDropdownMenuBackground()
{
    NOT_BUILT_YET;
    return false;
}

bool CDropdownMenu::createDropdownMenuItems()
{
    NOT_BUILT_YET;
    return false;
}
