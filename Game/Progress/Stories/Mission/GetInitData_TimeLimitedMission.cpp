/*
 * Turns the section on limited missions into mission objects and stores them in two lists of the
 * mission controller's context, one for running missions and one for ended ones. parse is the way
 * in: it refills the lists and then lets the controller and the context update what they keep
 * about missions. The lists are shared with the rest of the game through the controller, and the
 * handler for a player change empties both.
 */
#include "Game/Progress/Stories/Mission/GetInitData_TimeLimitedMission.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/OnPlayerChange.h"
#include "Game/Progress/Stories/Mission/CTLMissionController.h"
#include "Game/Progress/Stories/Mission/CTLMissionData.h"

using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::getMember;
using Zentik::IDataObject;

namespace
{
CTLMissionController& missions()
{
    return *controllers()->getTLMissionController();
}

const OnPlayerChange forgetMissions(
    []
    {
        missions().getContext()->getTLMissionDataList()->removeAll();
        missions().getContext()->getOldMissionList()->removeAll();
    });
}

void GetInitData_TimeLimitedMission::parse(IDataObject* section)
{
    // Without a section the lists and the remaining days stay as they are.
    if (!section)
        return;
    parseTLMission(section);
    // These two come after the parsing, so that they work on the new lists and not on the previous
    // ones.
    missions().initRemianDays();
    missions().getContext()->checkLimiteStoryState();
}

void GetInitData_TimeLimitedMission::parseTLMission(IDataObject* section)
{
    // A section without this array leaves the earlier list alone, while an empty array clears it.
    if (IDataObject* const running = getMember(section, "able"); running && running->isArray())
    {
        engine::Array* const list = missions().getContext()->getTLMissionDataList();
        list->removeAll();
        for (IDataObject* const element : DataElements(running))
        {
            IDataObject* const setting = Zentik::getDictionary(element, "setting");
            if (!setting)
                return;
            const auto mission = engine::Ref<CTLMissionData>::adopt(new CTLMissionData);
            parseLimiteStoryDataConfig(mission.get(), setting);
            // The flag stands beside the setting, not inside it; a missing one counts as not
            // finished.
            IDataObject* const finished = getMember(element, "finished");
            mission->setAllTaskFinished(finished && finished->getBool(false));
            list->addObject(mission.get());
        }
    }
    if (IDataObject* const ended = getMember(section, "disable"); ended && ended->isDictionary())
    {
        engine::Array* const list = missions().getContext()->getOldMissionList();
        list->removeAll();
        for (const auto [key, value] : DataMembers(ended))
        {
            const auto mission = engine::Ref<CTLMissionData>::adopt(new CTLMissionData);
            parseLimiteStoryDataConfig(mission.get(), value);
            list->addObject(mission.get());
        }
    }
}

void GetInitData_TimeLimitedMission::parseLimiteStoryDataConfig(CTLMissionData* mission, IDataObject* config)
{
    if (!config || !config->isDictionary())
        return;
    // Pairs a key with its setter, so a further int value needs just another row. A key that the
    // document lacks leaves the mission's value untouched. The times are read apart from these
    // because they take 64 bits.
    const std::pair<const char*, void (CTLMissionData::*)(int)> numbers[] = {
        {"id", &CTLMissionData::setId},
        {"start_id", &CTLMissionData::setStartId},
        {"accept_level", &CTLMissionData::setAcceptLevel},
        {"position", &CTLMissionData::setStoryPosition},
        {"gallery_set", &CTLMissionData::setGallerySet}};
    for (const auto& [key, set] : numbers)
        if (IDataObject* const value = getMember(config, key))
            (mission->*set)(value->tryGetInt32());
    if (IDataObject* const time = getMember(config, "start_time"))
        mission->setStartTime(time->tryGetInt64());
    if (IDataObject* const time = getMember(config, "end_time"))
        mission->setEndTime(time->tryGetInt64());
    // The document has a number here: 1 turns the new panel on, 0 or a negative one turns it off.
    if (IDataObject* const isNew = getMember(config, "new_panel"))
        mission->setUseNewPanel(isNew->tryGetInt32() > 0);
    IDataObject* const type = getMember(config, "story_type");
    if (type && type->isString())
        mission->setStoryType(engine::String::create(type->getString()));
}
