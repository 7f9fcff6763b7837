/*
 * Defines the accessors of a subtask. Each body runs NOT_BUILT_YET; the getters then return 0,
 * false or an empty text, and the setters keep nothing of what they are given.
 */
#include "Game/Task/Story/SubTaskData.h"

#include "Engine/Platform/NotBuiltYet.h"

int SubTaskData::getStoryId() const
{
    NOT_BUILT_YET;
    return 0;
}

void SubTaskData::setStoryId(int)
{
    NOT_BUILT_YET;
}

// Ids count from 1 while TaskData::getSubTaskData() counts positions from 0: with ids 1, 2, 3 in
// order, id 3 is at position 2. The 0 returned here is therefore no valid id.
int SubTaskData::getId() const
{
    NOT_BUILT_YET;
    return 0;
}

void SubTaskData::setId(int)
{
    NOT_BUILT_YET;
}

const char* SubTaskData::getAction() const
{
    NOT_BUILT_YET;
    return "";
}

void SubTaskData::setAction(const char*)
{
    NOT_BUILT_YET;
}

const char* SubTaskData::getCategory() const
{
    NOT_BUILT_YET;
    return "";
}

void SubTaskData::setCategory(const char*)
{
    NOT_BUILT_YET;
}

const char* SubTaskData::getType() const
{
    NOT_BUILT_YET;
    return "";
}

void SubTaskData::setType(const char*)
{
    NOT_BUILT_YET;
}

// Check for 0 before dividing by the total to get a share of progress.
int SubTaskData::getTotal() const
{
    NOT_BUILT_YET;
    return 0;
}

void SubTaskData::setTotal(int)
{
    NOT_BUILT_YET;
}

const char* SubTaskData::getFilter() const
{
    NOT_BUILT_YET;
    return "";
}

void SubTaskData::setFilter(const char*)
{
    NOT_BUILT_YET;
}

// Has no setter, and neither has isUseAllRp(); the other values here have one.
const char* SubTaskData::getProperties() const
{
    NOT_BUILT_YET;
    return "";
}

int SubTaskData::getSpendRp() const
{
    NOT_BUILT_YET;
    return 0;
}

void SubTaskData::setSpendRp(int)
{
    NOT_BUILT_YET;
}

bool SubTaskData::isUseAllRp() const
{
    NOT_BUILT_YET;
    return false;
}

const char* SubTaskData::getIconUrl() const
{
    NOT_BUILT_YET;
    return "";
}

void SubTaskData::setIconUrl(const char*)
{
    NOT_BUILT_YET;
}

// The only getter here that isn't const, so it can't be called on a const subtask.
const char* SubTaskData::getText()
{
    NOT_BUILT_YET;
    return "";
}

void SubTaskData::setText(const char*)
{
    NOT_BUILT_YET;
}

int SubTaskData::getShopping() const
{
    NOT_BUILT_YET;
    return 0;
}

void SubTaskData::setShopping(int)
{
    NOT_BUILT_YET;
}

int SubTaskData::getGoGiftBox() const
{
    NOT_BUILT_YET;
    return 0;
}

void SubTaskData::setGoGiftBox(int)
{
    NOT_BUILT_YET;
}

// 0 stands for no guide, so a caller finds nothing to show.
int SubTaskData::getShowMe() const
{
    NOT_BUILT_YET;
    return 0;
}

void SubTaskData::setShowMe(int)
{
    NOT_BUILT_YET;
}
