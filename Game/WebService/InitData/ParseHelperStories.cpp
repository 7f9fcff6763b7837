/*
 * Defines ParseHelper's task and story parsers, marked NOT_BUILT_YET. The task helpers take a
 * TaskData pointer to work on, while the story fillers take references, so their target must
 * already exist.
 */
#include "Game/WebService/InitData/ParseHelper.h"

#include "Engine/Platform/NotBuiltYet.h"

void ParseHelper::parseTaskData(Zentik::IDataObject*, engine::Dictionary*)
{
    NOT_BUILT_YET;
}

TaskData* ParseHelper::parseOneTask(const char*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    // A caller has to check for null before handing the task to the helpers below.
    return nullptr;
}

bool ParseHelper::parseTaskAttributes(Zentik::IDataObject*, TaskData*)
{
    NOT_BUILT_YET;
    return false;
}

void ParseHelper::parseTaskTasks(Zentik::IDataObject*, TaskData*)
{
    NOT_BUILT_YET;
}

void ParseHelper::parseTaskNexts(Zentik::IDataObject*, TaskData*)
{
    NOT_BUILT_YET;
}

void ParseHelper::parseTaskRewards(Zentik::IDataObject*, TaskData*)
{
    NOT_BUILT_YET;
}

void ParseHelper::parseTaskResults(Zentik::IDataObject*, TaskData*)
{
    NOT_BUILT_YET;
}

void ParseHelper::parseTaskExpandData(Zentik::IDataObject*, TaskData*)
{
    NOT_BUILT_YET;
}

// False for both orders of a pair means that neither comes first, which a sort reads as equal. An
// ordering must also give false when an item is compared with itself.
bool ParseHelper::subTaskIdLess(const SubTaskData*, const SubTaskData*)
{
    NOT_BUILT_YET;
    return false;
}

void ParseHelper::fillStoryData(StoryData&, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void ParseHelper::fillUnlockStoryData(UnlockStoryData&, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void ParseHelper::mergeStoryLang()
{
    NOT_BUILT_YET;
}
