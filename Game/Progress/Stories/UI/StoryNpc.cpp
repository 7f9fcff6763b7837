/*
 * Finds what shows the teller of a story. createStoryNpc makes a node from the character's number,
 * first from the built-in animations and then from a Lua function. findNpcPictureOfMission gives a
 * file path instead, looked up by the id from findFirstStoryOfMission, so stories with the same
 * first story share one picture.
 */
#include "Game/Progress/Stories/UI/StoryNpc.h"

#include "Engine/Render/Sprite.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Mission/CTLMissionController.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"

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
    // StoryNpcOfMission has no case of its own, so 3 goes on to the script just like an unknown
    // number.
    default:
        break;
    }
    CLuaHelper::Values results;
    if (!CLuaHelper::executeGlobalFunction("common/npc.lua", "npc_load", {npc}, results, 1))
        return nullptr;
    // An answer that isn't an instance, or whose object isn't a node, ends as null, the same as a
    // failed call.
    const auto* const answer = results.front().as<engine::LuaValue::Instance>();
    return answer ? dynamic_cast<engine::Node*>(answer->object.get()) : nullptr;
}

int findFirstStoryOfMission(const TaskData& story)
{
    // The time machine has one start id for all its stories; any other story is looked up by its
    // own id.
    return story.isTimeMachineStory()
               ? CTaskService::instance()->getTimeMachineStoryStartId()
               : controllers()->getTLMissionController()->getContext()->getLimitedStoryStartId(story.getId());
}

std::string findNpcPictureOfMission(const TaskData& story)
{
    return getApp()->getResourceManager()->resolveLimitedTaskFilePath("npc.png", findFirstStoryOfMission(story));
}
