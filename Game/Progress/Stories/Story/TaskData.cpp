/*
 * Derives answers from the properties that DataBase holds for a story and its map expansion:
 * costs, kinds of story, activity and nested records. Nothing is cached but the item count:
 * getItemId stores it and getItemCount returns it, so getItemId has to run first.
 */
#include "Game/Progress/Stories/Story/TaskData.h"

#include "Game/Goods/Shop/PayMethod.h"

#include <algorithm>
#include <cstdlib>
#include <cstring>
#include <string_view>

int ExpandData::getCoins() const
{
    return getCoinsToPay(getIntValue("coins"));
}

int ExpandData::getItemId()
{
    // Such as "101:3".
    const char* const items = getStringValue("items");
    const char* const count = std::strchr(items, ':');
    if (!count)
        return 0;
    // atoi stops at the colon, so "101:3" gives the count 3 here and the id 101 below.
    m_itemCount = std::atoi(count + 1);
    return std::atoi(items);
}

int ExpandData::getSize() const
{
    return std::max(1, getIntValue("size"));
}

TaskData::TaskData(int capacity) : DataBase(capacity) {}

bool TaskData::isTimeMachineStory() const
{
    return std::string_view(getStoryType()) == "time_machine";
}

bool TaskData::isStarrySkyStory() const
{
    return std::string_view(getStoryType()) == "starry_sky";
}

bool TaskData::isActivityStory() const
{
    const std::string_view type = getStoryType();
    return type == "big_sale" || type == "chess_board";
}

bool TaskData::isActivated() const
{
    const char* const text = getPropertyByName("activated_current");
    // A missing property counts as "1", so a story is active unless its data says otherwise.
    const std::string_view activated = text ? text : "1";
    return activated != "0" && activated != "false" && activated != "FALSE";
}

SubTaskData* TaskData::getSubTaskData(unsigned index) const
{
    return index < subTaskList.size() ? subTaskList[index].get() : nullptr;
}

ExpandData* TaskData::getExpandData() const
{
    const int key = getKey("expand", DBTypeObject, false);
    const DBValue* const value = key ? getPropertyValueByName(key) : nullptr;
    return value ? dynamic_cast<ExpandData*>(value->objectValue) : nullptr;
}
