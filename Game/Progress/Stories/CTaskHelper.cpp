/*
 * Asks the pet scripts for counts and compares garden events with what a subtask requires.
 * propertiesToMap() turns a text into the kind of map that isPropertiesMatchForGarden() compares.
 */
#include "Game/Progress/Stories/CTaskHelper.h"

#include "Game/Common/Scripting/CLuaHelper.h"
#include "Library/Util/Text.h"

#include <algorithm>

int CTaskHelper::getPetNumOnRoad()
{
    return CLuaHelper::askInt("pet_system/controller.lua", "PetSystem_getPetNumOnRoad");
}

int CTaskHelper::getPetNumEGLevel(int level)
{
    return CLuaHelper::askInt("pet_system/petData.lua", "g_getPetNumEGLevel", {level});
}

void propertiesToMap(const char* text, std::map<std::string, std::string>& properties)
{
    if (text && *text)
        Zentik::parseStringToMap(text, properties);
}

bool isPropertiesMatchForGarden(const std::map<std::string, std::string>& required,
                                const std::map<std::string, std::string>& event)
{
    // Extra keys in the event don't matter, and with nothing required the answer is true. A
    // required key that the event lacks fails, even when its value is "all".
    return std::all_of(required.begin(), required.end(),
                       [&](const auto& requirement)
                       {
                           const auto& [key, value] = requirement;
                           const auto found = event.find(key);
                           if (found == event.end())
                               return false;
                           if (key == "stage") // several stages may do, such as "1,2"
                               return value == "all" || value.find(found->second) != std::string::npos;
                           const bool isExact = key == "flower_id" || key == "pot_grade" || key == "neighbor_pot";
                           // A required flower_id of 77 refuses 78, while "all" accepts both. Keys
                           // other than these three and the stage only have to be present.
                           return !isExact || value == "all" || value == found->second;
                       });
}
