/*
 * Replaces the task service's stories with those of a fetched document. internalProcess lets
 * ParseHelper fill the emptied dictionary between the base class's pre and post steps, while
 * parseItem reads a single story.
 */
#include "Game/Progress/Stories/GetStoryData.h"

#include "Engine/Base/Dictionary.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"

GetStoryData::GetStoryData() : GetStoryData("story", "getStoryData") {}

// GetStoryOri brings its own names through here and otherwise shares the processing, so it fills
// the same dictionary.
GetStoryData::GetStoryData(const char* configName, const char* requestType)
    : IncrementUpdatable(configName, requestType)
{
}

void GetStoryData::internalProcess(Zentik::IDataObject* document, Zentik::IDataObject* changes)
{
    Zentik::IDataObject* const data = getItems(document, "Story data is invalid for missing data section.");
    // Leaving before removeAll keeps the present stories when the section is missing.
    if (!data)
        return;
    internalProcessPre(document, changes);
    engine::Dictionary* const stories = CTaskService::instance()->getStoryDict();
    stories->removeAll();
    ParseHelper::parseTaskData(data, stories);
    internalProcessPost(document, changes, stories);
}

engine::Object* GetStoryData::parseItem(const char* id, Zentik::IDataObject* story)
{
    return ParseHelper::parseOneTask(id, story);
}
