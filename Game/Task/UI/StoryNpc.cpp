/*
 * Finds the character who stands beside a story, as an animated node or as a picture path. Five
 * characters come from FX, and any other number is left to a Lua script. For missions, the picture
 * is looked up under the id of the mission's first story.
 */
#include "Game/Task/UI/StoryNpc.h"

#include "Engine/Render/Sprite.h"
#include "Game/Application/GameApplication.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Fx/FX.h"
#include "Game/ResourceDownload/CQMResourceManager.h"
#include "Game/Task/CTaskService.h"
#include "Game/Task/Mission/CTLMissionController.h"
#include "Game/Task/Story/TaskData.h"

engine::Node* createStoryNpc(int npc)
{
    switch (npc)
    {
    case StoryNpcGirl:
        return FX::createGirlAnimation();
    case StoryNpcGrandma:
        return FX::createGrandmaAnimation();
    case StoryNpcMom:
        return FX::createMom0();
    case StoryNpcDad:
        return FX::createDad1();
    case StoryNpcGrandpa:
        return FX::createGrandPa0();
    default:
        break;
    }
    // Numbers without a case of their own end up here, so script can add characters without a
    // change to the switch.
    CLuaHelper::Values results;
    if (!CLuaHelper::executeGlobalFunction("common/npc.lua", "npc_load", {npc}, results, 1))
        return nullptr;
    // Reading the front relies on a successful call having delivered the one result asked for. The
    // pointer is null if script answered with something other than an object.
    const auto* const answer = results.front().as<engine::LuaValue::Instance>();
    // An object that isn't a Node also ends as null, so callers have to test the result.
    return answer ? dynamic_cast<engine::Node*>(answer->object.get()) : nullptr;
}

// Time machine stories share one start id, whichever story is passed; for the others the mission
// context looks it up by the story's own id.
int findFirstStoryOfMission(const TaskData& story)
{
    return story.isTimeMachineStory()
               ? CTaskService::instance()->getTimeMachineStoryStartId()
               : controllers()->getTLMissionController()->getContext()->getLimitedStoryStartId(story.getId());
}

// Going by the first story's id gives the stories of one mission the same picture.
std::string findNpcPictureOfMission(const TaskData& story)
{
    return getApp()->getResourceManager()->resolveLimitedTaskFilePath("npc.png", findFirstStoryOfMission(story));
}
