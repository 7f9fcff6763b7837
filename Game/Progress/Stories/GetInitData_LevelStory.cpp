/*
 * Turns a section of the init data into the two lists of the level story controller's config: the
 * stories themselves and the names in their history. parse checks the section and then runs one
 * parser for each list. Each replaces its list only when its own array is there, so a section with
 * just one of them leaves the other list as it was.
 */
#include "Game/Progress/Stories/GetInitData_LevelStory.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/OnPlayerChange.h"
#include "Game/Progress/Stories/Story/CLevelStoryController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/Logging.h"

using engine::String;
using Zentik::DataElements;
using Zentik::getMember;
using Zentik::IDataObject;

namespace
{
// The controllers must exist before this is called, since each pointer on the way is followed
// directly.
CLevelStoryConfig& config()
{
    return *controllers()->getLevelStoryController()->getLevelStoryConfig();
}

/// Null for every other kind.
IDataObject* getArray(IDataObject* section, const char* key)
{
    IDataObject* const list = getMember(section, key);
    return list && list->isArray() ? list : nullptr;
}

// Built at program start, but the lambda looks up the lists only when it runs, so the controllers
// needn't exist yet at that time.
const OnPlayerChange forgetStories(
    []
    {
        config().getLevelStoryDataList()->removeAll();
        config().getLevelStoryHistoryList()->removeAll();
    });
}

void GetInitData_LevelStory::parse(IDataObject* section)
{
    if (!section || !section->isDictionary())
    {
        getApp()->getDefaultLogger()->writeLog(Zentik::LogError, LogCategory::UserData, "LevelStory: invalid dict");
        return;
    }
    parseSetting(section);
    parseHistory(section);
}

void GetInitData_LevelStory::parseSetting(IDataObject* section)
{
    IDataObject* const stories = getArray(section, "setting");
    if (!stories)
        return;
    // Cleared only after the array has been found. An empty array therefore empties the list,
    // while a missing one keeps it.
    config().getLevelStoryDataList()->removeAll();
    for (IDataObject* const element : DataElements(stories))
    {
        // Ends the whole loop: the stories read so far stay in the list, and those behind this
        // element aren't added.
        if (!element->isDictionary())
            return;
        // adopt takes over the reference that new brings without adding another, so the Ref gives
        // it back at the end of each round.
        const auto story = engine::Ref<CLevelStoryData>::adopt(new CLevelStoryData);
        parseLevelStoryConfig(story.get(), element);
        config().getLevelStoryDataList()->addObject(story.get());
    }
}

void GetInitData_LevelStory::parseHistory(IDataObject* section)
{
    IDataObject* const names = getArray(section, "history");
    if (!names)
        return;
    config().getLevelStoryHistoryList()->removeAll();
    // An entry of another kind is skipped and the loop goes on, unlike in parseSetting.
    for (IDataObject* const name : DataElements(names))
        if (name->isString())
            config().getLevelStoryHistoryList()->addObject(String::create(name->getString()));
}

void GetInitData_LevelStory::parseLevelStoryConfig(CLevelStoryData* story, IDataObject* values)
{
    // Pairs each key with its setter, so another number needs only a line here. A missing key
    // leaves the field as the constructor set it.
    const std::pair<const char*, void (CLevelStoryData::*)(int)> numbers[] = {
        {"id", &CLevelStoryData::setId},
        {"start_id", &CLevelStoryData::setStartId},
        {"level", &CLevelStoryData::setAcceptLevel}};
    for (const auto& [key, set] : numbers)
        if (IDataObject* const value = getMember(values, key))
            (story->*set)(value->tryGetInt32());
    IDataObject* const name = getMember(values, "name");
    if (name && name->isString())
        story->setStoryName(String::create(name->getString()));
}
