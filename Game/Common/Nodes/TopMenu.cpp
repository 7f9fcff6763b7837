/*
 * Gives the members of TopMenu bodies that run NOT_BUILT_YET; the four create functions ignore the
 * items they get and end in null, so check before use.
 */
#include "Game/Common/Nodes/TopMenu.h"

#include "Engine/Platform/NotBuiltYet.h"

TopMenu* TopMenu::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

TopMenu* TopMenu::createWithItem(engine::MenuItem*)
{
    NOT_BUILT_YET;
    return nullptr;
}

TopMenu* TopMenu::createWithItems(std::initializer_list<engine::MenuItem*>)
{
    NOT_BUILT_YET;
    return nullptr;
}

TopMenu* TopMenu::createWithArray(engine::Array*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void TopMenu::setTopmost(int)
{
    NOT_BUILT_YET;
}

void TopMenu::setNormalZOrder()
{
    NOT_BUILT_YET;
}
