/*
 * Offers menu helpers for sub-tasks whose reference arguments stay unchanged; the one that returns
 * an item gives null.
 */
#include "Game/Task/CTaskUtil.h"

#include "Engine/Platform/NotBuiltYet.h"

// The vector and the string are both unnamed references, so no item is added and the text stays as
// it was. A caller that reads the last element must check for an empty vector.
void CTaskUtil::addMenuItemForSubTask(std::vector<engine::MenuItemSprite*>&, SubTaskData*, int, std::string&, int,
                                      const engine::MenuHandler&)
{
    NOT_BUILT_YET;
}

engine::MenuItemSprite* CTaskUtil::createMenuItemForSubTask(const std::string&, const char*, const engine::MenuHandler&)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The title and the tag keep the values they came with, so give both a default first.
void CTaskUtil::getTitleAndTagForToSellItem(SubTaskData*, std::string&, int&)
{
    NOT_BUILT_YET;
}

bool CTaskUtil::shouldTMTaskUseNewPanel(int)
{
    NOT_BUILT_YET;
    return false;
}
