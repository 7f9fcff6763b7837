/*
 * Sorts a story's subtasks by their type, category and filter strings, and builds the tips,
 * warning signs and to-do entries that go with them. createTaskTip and removeTodos both describe
 * an entry through makeTodo, so the fields used for adding and removing stay the same. The flag
 * for a tapped warning is kept in ServerStoredData: rememberWarningTapped sets it, and
 * addWarningSign reads it to decide whether the sign moves.
 */
#include "Game/Farm/Map/Expansion/ExpansionTasks.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Progress/Stories/CStoryDataSubTaskProgressHandler.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Story/SubTaskData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/UI/Tip/CMaterialTapTipsLayerWithWarningMsg.h"

#include <algorithm>
#include <cstdlib>
#include <string_view>

using std::string_view;

namespace
{
constexpr const char* warningTappedKey = "warning_sign_tapped";
constexpr float tipSeconds = 3;

bool isCoins(const SubTaskData& subTask)
{
    return string_view(subTask.getType()) == "current_user" && string_view(subTask.getFilter()) == "coins";
}

// The row is text and not a number because removeTodos may pass "*" for it. Only a piece also
// carries its scene and tile id; a strip is described by its story alone.
engine::Dictionary* makeTodo(const ExpandStoryData& story, const std::string& row, ExpansionKind kind)
{
    if (kind == ExpansionKind::Strip)
        return actionParameters({{"category", "TidewellExpand"}, {"storyId", story.id}, {"subTaskIndex", row}});
    return actionParameters({{"category", "BlockExpand"},
                             {"scene", std::to_string(currentScene())},
                             {"tileId", std::to_string(story.tileId)},
                             {"storyId", story.id},
                             {"subTaskIndex", row}});
}

bool canBeTodo(const ExpandStoryData& story, int row)
{
    return CLuaHelper::askBool("mission_panel/controller.lua", "gCheckStoryTodoAllowed",
                               {std::atoi(story.id.c_str()), row});
}
}

int getTaskItem(const SubTaskData& subTask)
{
    // A filter that doesn't start with a number reads as 0, and max lifts negative ones to 0:
    // "1203" gives 1203, "coins" and "-5" give 0.
    return std::max(std::atoi(subTask.getFilter()), 0);
}

bool isConsumed(const SubTaskData& subTask)
{
    return string_view(subTask.getType()) == "current_barn" || isCoins(subTask);
}

bool canTradeForTask(const SubTaskData& subTask)
{
    return string_view(subTask.getCategory()) == "collect" && string_view(subTask.getFilter()) == "coins" &&
           GlobalData::instance()->getIsTradeCurrencyUnlocked();
}

bool isUnfinished(const ExpandStoryData& story, const SubTaskData& subTask)
{
    return story.getCollected(subTask.getId()) < subTask.getTotal();
}

bool isSkippedByRc(const ExpandStoryData& story, int row)
{
    // Either source is enough. The story's own record counts rows from 0 but the controller from
    // 1, so row 0 is asked there as 1. The lookup uses find because the story is const and must
    // not gain an entry.
    const auto skipped = story.skipped.find(row);
    return (skipped != story.skipped.end() && skipped->second) ||
           controllers()->getMapTileController()->isStorySkipped(std::atoi(story.id.c_str()), row + 1);
}

bool skipByRc(ExpandStoryData& story, SubTaskData& subTask)
{
    CStoryDataSubTaskProgressHandler progress(&story);
    int price = subTask.getSpendRp();
    bool isStoryFinished = false;
    return CTaskService::instance()->requestSkipTaskWithRP(&progress, &subTask, story.id, price, isStoryFinished, true,
                                                           0, true);
}

bool addWarningSign(engine::Node* icon, int z, int tag, bool canMove)
{
    constexpr int endless = -1;
    const engine::Size& size = icon->getContentSize();
    engine::Sprite* const sign = getApp()->getTextureManager()->spriteWithFrameNameSafe("panelui_warn.png");
    sign->setScale(0.7f);
    sign->setPosition(0.1f * size.width, 0.7f * size.height);
    icon->addChild(sign, z, tag);
    // The sign is already on the icon here, so a player who knows the warning still sees it, only
    // without movement.
    if (!canMove || ServerStoredData::instance()->getBoolForKey(warningTappedKey, false))
        return false;
    GameUtil::runWarningSignAction(sign, endless);
    return true;
}

bool rememberWarningTapped()
{
    if (ServerStoredData::instance()->getBoolForKey(warningTappedKey, false))
        return false;
    ServerStoredData::instance()->setBoolForKey(warningTappedKey, true);
    return true;
}

CMaterialTapTipsLayer* createTaskTip(const ExpandStoryData& story, SubTaskData& subTask, int row, ExpansionKind kind)
{
    const int item = getTaskItem(subTask);
    CMaterialTapTipsLayer* tip = nullptr;
    // Consumed tasks come first so that barn goods get the tip with the warning. A coin task
    // reaches it too, with item 0, because "coins" holds no number. Any other task without an item
    // gets no tip.
    if (isConsumed(subTask))
        tip = CMaterialTapTipsLayerWithWarningMsg::create(item, Zentik::localized("remind_task_consume"));
    else if (item)
        tip = CMaterialTapTipsLayer::create(item, nullptr, nullptr, tipSeconds);
    // A to-do entry needs a numbered item, so a coin tip leaves here without one. The Lua script
    // is asked last, only when the task is unfinished and not skipped.
    if (!tip || !item || !isUnfinished(story, subTask) || isSkippedByRc(story, row) || !canBeTodo(story, row))
        return tip;
    engine::Dictionary* const todo = makeTodo(story, std::to_string(row), kind);
    // The amount collected is what the barns hold now, not the story's own count that isUnfinished
    // compares.
    const std::pair<const char*, int> amounts[] = {
        {"itemId", item},
        {"total", subTask.getTotal()},
        {"collected", GlobalData::instance()->getItemNumberInAllBarnAllFarm(item)}};
    for (const auto& [name, amount] : amounts)
        todo->setObject(engine::String::create(std::to_string(amount)), name);
    tip->setTodoData(todo);
    return tip;
}

void removeTodos(const ExpandStoryData& story, int row, ExpansionKind kind)
{
    // Row 2 is removed as "2", while -1 becomes "*" and stands for every row of the story.
    GameUtil::removeTodo(makeTodo(story, row < 0 ? "*" : std::to_string(row), kind));
}
