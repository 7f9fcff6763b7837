/*
 * Takes the player from a row of the panel to where its subtask is done, or tells in a bubble why
 * that can't be now. A press enters through onSubTaskMenuPressed, which records the row and then
 * picks a route by the button's tag: a guide, a script, a service call or another layer. The
 * helpers read the recorded row and last touch from members, so they count on that press having
 * come first. Routes that lead away close the panel; those that end in a bubble leave it open. The
 * same bubbles answer a touch on a row's icon.
 */
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Input/Touch.h"
#include "Engine/Menu/MenuItem.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/Houses/Kitchen/KitchenController.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Progress/Stories/UI/CTaskDetailLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/RCConsumeReminder.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Panel/SlideWindow.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Game/UI/Tip/HudTip.h"

#include <cstdlib>
#include <string_view>

using engine::Node;
using engine::Point;

namespace
{
constexpr float tipSeconds = 3;
constexpr int tipsZOrder = 100;
constexpr int soilId = 620000;
constexpr int orderBoardId = 690000;
constexpr int guideThatWasAskedFor = 29;

// Guides that go on in scripts or slides, by the tags of their buttons
constexpr int firstComeBackGuide = 1401;
constexpr int lastComeBackGuide = 1409;
constexpr int landscapeGuide = 1306;
constexpr int todoGuide = 1451;
constexpr int firstScriptedGuide = 21001;
constexpr int lastScriptedGuide = 21010;
constexpr int tilesThatNeedAPlan = 6;

// A new player buys a bench, which goes where there is room
constexpr int storyOfBench = 90004;
constexpr int subTaskOfBench = 2;
constexpr Point placeForBench(34, 10);

struct ScriptedEnd
{
    int tag;
    const char* script;
    const char* function;
};
// Leaves out 1306, which continueGuide answers with slides. No tag here falls into the two ranges
// tested there either, so one tag never sets off two ends.
constexpr ScriptedEnd scriptedEnds[] = {
    {1302, "pet_system/controller.lua", "PetSystem_guidePetGo"},
    {1303, "npc_system/launcher.lua", "npc_guide_petDigChest"},
    {1304, "pet_system/controller.lua", "PetSystem_showExchangePetFoodGuide"},
    {1305, "pet_system/controller.lua", "PetSystem_showFeedPetGuide"},
    {1307, "npc_system/launcher.lua", "npc_guide_npcStartAInstance"},
    {1308, "npc_system/launcher.lua", "npc_guide_npcOrderComplete"},
    {1309, "pet_system/controller.lua", "PetSystem_guideLevelUp"},
};

// Works in the node's own space first: a node of 80 by 40 gives (40, 20), which is then turned
// into a world point. Callers have to convert it to the space of the parent they use.
Point centreOf(const Node& node)
{
    return node.convertToWorldSpace({0.5f * node.getContentSize().width, 0.5f * node.getContentSize().height});
}

int filterItem(const SubTaskData& subTask)
{
    // Text that doesn't start with a number gives 0, which callers take as "no item".
    return std::atoi(subTask.getFilter());
}

/// What a subtask's barn or shop should show first.
int findWantedItem(SubTaskData& subTask)
{
    const int item = CTaskService::instance()->getItemId(&subTask);
    const StoreData* const record = GlobalData::instance()->getStoreData(item);
    // For "get_animal" the record's "animal" value replaces the item's own id. Without a record
    // the id is returned as it is, so the caller has to look it up again before relying on it.
    return record && std::string_view(subTask.getType()) == "get_animal" ? record->getIntValue("animal") : item;
}

/// What follows a guide that doesn't end by itself.
void continueGuide(int tag, const SubTaskData& subTask, int storyId, int producer)
{
    // Both ends of the range count. The scripts number their guides from kTagShowMe, so the offset
    // is taken off the tag first.
    if (tag >= firstComeBackGuide && tag <= lastComeBackGuide)
        CLuaHelper::executeGlobalFunction("come_back/controller.lua", "runShowMeGuide", {tag - kTagShowMe});
    else if (tag >= firstScriptedGuide && tag <= lastScriptedGuide)
        GameScene::sharedInstance()->TaskGuideShowMeNew(tag - kTagShowMe, subTask.getId(), storyId, producer,
                                                        filterItem(subTask), subTask.getAction());
    else if (tag == landscapeGuide)
        showSlides("Guide_Pet02.ccbi", {Zentik::localized("task_landscape_guide")});
    // Runs after the branches above whichever was taken; a tag without an entry does nothing here.
    for (const ScriptedEnd& end : scriptedEnds)
        if (end.tag == tag)
            CLuaHelper::executeGlobalFunction(end.script, end.function);
}
}

void CTaskDetailLayer::onSubTaskMenuPressed(engine::Object* sender)
{
    auto* const button = static_cast<engine::MenuItem*>(sender);
    // The user data holds the row's number itself, not an address, so it must never be
    // dereferenced.
    const int index = static_cast<int>(reinterpret_cast<intptr_t>(button->getUserData()));
    SubTaskData* const subTask = getSubTask(index);
    // Drops presses that arrive while the panel is closing; otherwise a second tap could start a
    // second guide.
    if (!subTask || m_isClosed || willBeClosed())
        return;
    playClick();
    m_pressedPoints[index] = button->convertToWorldSpaceAR({});
    // Has to be set before the switch: gotoByService, closeAndGoto and startGuide learn the row
    // from this member, not from an argument.
    m_pressedSubTask = index;
    if (CGuideService::isNoviceTask(m_id))
        getApp()->getTrackingService()->fire(
            ("Tutorial " + m_storyId + " , mission_id_showme_" + std::to_string(subTask->getId())).c_str(), 1);

    const int tag = button->getTag();
    switch (tag)
    {
    case kTagGotoBarn:
    case kTagGotoShop:
    case kTagGoGiftBox:
        return gotoGoods(button, *subTask);
    case kTagSkipWithRp:
    {
        // Who has too little may come back with more.
        const int price = RCSkipSubTask(index);
        // Asked before the reminder receives its callback. If skipSubtask ran at once and paid, a
        // later check would judge the balance that is left, not the one the player pressed with.
        const bool canPay = GlobalData::instance()->canPerformPurchaseAction(price);
        if (!RCConsumeReminder::instance()->showReminderIfNeeded(price, {this, &CTaskDetailLayer::skipSubtask}) &&
            canPay)
            button->setEnabled(false);
        return;
    }
    case kTagCraft:
    case kTagProcess:
    case kTagBeautyProduce:
        // On the second farm the service isn't asked: crafting goes on to the kitchen through
        // closeAndGoto, and the other two only show a bubble about the item.
        if (!isOnSecondFarm())
            return gotoByService(*subTask, tag);
        if (tag == kTagCraft)
            return closeAndGoto(button);
        return showTips(CMaterialTapTipsLayer::create(filterItem(*subTask), nullptr, nullptr, tipSeconds), button);
    case kTagAskGift:
    case kTagUseGift:
    case kTagGotoFarm:
    case kTagGotoShopForProducer:
        return gotoByService(*subTask, tag);
    case kTagPlow:
        return gotoObject(soilId);
    case kTagGotoLabBarn:
        GameScene::sharedInstance()->showLabBarnLayer();
        return close();
    case kTagFireStove:
    {
        // Copied before close(), so the script's argument doesn't depend on what closing does to
        // the panel or its data.
        const std::string filter = subTask->getFilter();
        close();
        CLuaHelper::executeGlobalFunction("stove/controller.lua", "showStoveLayerWithAlert", {filter});
        return;
    }
    case kTagFinishOrder:
        if (std::string_view(subTask->getAction()) == "finish_order")
            gotoObject(orderBoardId);
        return;
    default:
        // Tags above kTagShowMe ask for a guide; any other tag that has no case is ignored and the
        // panel stays.
        if (tag > kTagShowMe)
            closeAndGoto(button);
    }
}

/// The panel goes first: the guide that starts closes what is in its way.
void CTaskDetailLayer::gotoObject(int producer)
{
    // Keeps the panel alive until the method returns, even if close() lets go of the last other
    // reference.
    const engine::Ref<CTaskDetailLayer> alive(this);
    close();
    // Any answer but 0 means that no guide runs. The panel is already closed, so the reason goes
    // to the HUD and not into a bubble beside the button.
    if (CTaskGuideLayer::show(TaskGuideFindObject, 0, 0, producer, 0, 0, 0, "", 1))
        showHudTip(Zentik::localized("collect_mission_wrong_farm"));
}

void CTaskDetailLayer::gotoByService(SubTaskData& subTask, int tag)
{
    const int index = m_pressedSubTask;
    const engine::Ref<CTaskDetailLayer> alive(this);
    // True means that the service leads elsewhere, so the panel closes. Otherwise the row is built
    // again to show what the call changed, unless the call itself has closed the panel.
    if (CTaskService::instance()->subTaskGoto(&subTask, tag))
        close();
    else if (!m_isClosed)
        setupSubTask(index, m_rows[static_cast<size_t>(index)], false);
}

/// To the barn, the shop or the gift box.
void CTaskDetailLayer::gotoGoods(engine::MenuItem* button, SubTaskData& subTask)
{
    const int tag = button->getTag();
    const int item = findWantedItem(subTask);
    // Only the shop is checked for this. It comes before the button is disabled, so the player can
    // press again after reading the bubble.
    if (tag == kTagGotoShop && isSoldElsewhere(item))
        return showTips(CMaterialTapTipsLayer::create(0, getWrongFarmText(item).c_str(), "", tipSeconds), button);

    button->setEnabled(false);
    // During a lesson the gift box button only closes the panel, so no second guide gets in the
    // way of the running one. An item unknown to the shop is treated alike.
    const bool isInLesson = tag == kTagGoGiftBox && CGuideService::instance()->isInGuideMode();
    const bool isUnknown = tag == kTagGotoShop && !GlobalData::instance()->getStoreData(item);
    const Point from = m_lastTouch;
    // The barn is asked for an amount and not for a subtask: subtask 2 with a total of 10 passes
    // ids 0 and 0 with count 10, while the shop gets 2, the story's id and count 1.
    const int subTaskId = tag == kTagGotoBarn ? 0 : subTask.getId();
    const int storyId = tag == kTagGotoBarn ? 0 : m_id;
    const int count = tag == kTagGotoBarn ? subTask.getTotal() : 1;
    const TaskGuide guide = tag == kTagGotoBarn   ? TaskGuideBarn
                            : tag == kTagGotoShop ? TaskGuideShop
                                                  : TaskGuideGiftBox;
    // Here the guide starts while the panel is still open and may close it, so the reference keeps
    // the object valid for the close() at the end.
    const engine::Ref<CTaskDetailLayer> alive(this);
    if (!isInLesson && !isUnknown)
        CTaskGuideLayer::show(guide, subTaskId, storyId, 0, item, static_cast<int>(from.x), static_cast<int>(from.y),
                              "", count);
    close();
}

void CTaskDetailLayer::closeAndGoto(Node* button)
{
    // Uses the row of the last press; the button only supplies the tag and the place for a bubble.
    SubTaskData* const subTask = getSubTask(m_pressedSubTask);
    if (!subTask)
        return;
    const engine::Ref<CTaskDetailLayer> alive(this);
    const int tag = button->getTag();
    const int item = filterItem(*subTask);
    if (tag == kTagCraft)
    {
        // The default scene has its own kitchen controller; in other scenes the kitchen opens as a
        // layer on top, with the item passed along.
        if (GameScene::sharedInstance()->getOwnerScene() == SceneTypeDefault)
            controllers()->getKitchenController()->kitchenCraftPressed(item);
        else
            GameScene::sharedInstance()->showKitchenLayer(item, -1, true, false, nullptr);
        return close();
    }
    // While a lesson runs no new guide is started: the mask is hidden, the flag set and the panel
    // closed.
    if (CGuideService::instance()->isInGuideMode())
    {
        getMask()->setVisible(false);
        CGuideService::instance()->setGuideFlags(guideThatWasAskedFor);
        return close();
    }

    const StoreData* const record = GlobalData::instance()->getStoreData(item);
    // Item 0 means that the subtask names none, and goes on with producer 0. An id without a
    // record stops here, with the panel still open.
    if (item && !record)
        return;
    // From a first locked tile of 6 upwards the slides replace the guide; at 5 the ordinary guide
    // below still starts.
    if (tag == todoGuide && controllers()->getMapTileController()->getFirstLockedTileInOrder() >= tilesThatNeedAPlan)
    {
        close();
        showSlides("Guide_todolist.ccbi");
        return;
    }
    startGuide(*button, *subTask, record ? record->getProducer() : 0);
}

void CTaskDetailLayer::startGuide(Node& button, const SubTaskData& subTask, int producer)
{
    const int tag = button.getTag();
    const bool isBench = m_id == storyOfBench && subTask.getId() == subTaskOfBench;
    if (isBench)
        GameUtil::gameSceneMoveToMapPos(placeForBench, {0.5f, 0.5f}, 0, 0.5f);
    // TaskGuide counts from 0 but the tags from kTagShowMe + 1: tag kTagShowMe + 3 becomes guide
    // 2, while continueGuide hands 3 to the scripts. The touch point loses its fraction, so 120.7
    // becomes 120.
    const int answer =
        CTaskGuideLayer::show(isBench ? TaskGuidePlaceBought : static_cast<TaskGuide>(tag - kTagShowMe - 1),
                              subTask.getId(), m_id, producer, filterItem(subTask), static_cast<int>(m_lastTouch.x),
                              static_cast<int>(m_lastTouch.y), subTask.getProperties(), 1);
    enum Answer
    {
        Runs = 0,
        ShowTips = 1,
        WrongFarm = 2,
        GardenLocked = 3
    };
    if (answer == ShowTips)
        return showTips(getMaterialTapTipsLayer(m_pressedSubTask), &button);
    if (answer == WrongFarm || answer == GardenLocked)
    {
        const char* const key = answer == WrongFarm ? "collect_mission_wrong_farm" : "show_me_garden_locked";
        return showTips(CMaterialTapTipsLayer::create(0, Zentik::localized(key), "", tipSeconds), &button);
    }
    // An answer not listed above starts nothing and leaves the panel open.
    if (answer != Runs)
        return;
    // Members are still read after this, which relies on the reference that closeAndGoto holds; a
    // new caller must hold one too.
    close();
    continueGuide(tag, subTask, m_id, producer);
}

bool CTaskDetailLayer::isSoldElsewhere(int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    // An unknown item counts as not sold elsewhere, which leaves it to the caller's own check for
    // a missing record.
    return item && !controllers()->getSceneManager()->isAvailableForCurrentScene(item->getSceneMask());
}

std::string CTaskDetailLayer::getWrongFarmText(int itemId)
{
    const bool isHome = currentScene() == SceneTypeDefault;
    // Names the farm where the player isn't: at home that is farm2_name. The record is used
    // without a check, so call this only for an item that isSoldElsewhere has confirmed.
    return Zentik::getFilledText("shopping_wrong_farm", {GlobalData::instance()->getStoreData(itemId)->getName(),
                                                         Zentik::localized(isHome ? "farm2_name" : "farm1_name")});
}

// What an item is, in a bubble

const char* CTaskDetailLayer::getMaterialId(int index) const
{
    const SubTaskData* const subTask = getSubTask(index);
    return subTask ? subTask->getFilter() : nullptr;
}

CMaterialTapTipsLayer* CTaskDetailLayer::getMaterialTapTipsLayer(int index)
{
    CMaterialTapTipsLayer* const tips = CTaskService::instance()->getMaterialTapTipsLayer(m_id, index);
    const SubTaskData* const subTask = getSubTask(index);
    const int collected = getCollected(index);
    const int item = subTask ? filterItem(*subTask) : 0;
    // The to-do entry is only for work still open in a running story: 9 of 10 goes on, 10 of 10
    // returns the plain bubble. A missing subtask has item 0 and so leaves before subTask is
    // dereferenced.
    if (!tips || item <= 0 || !CTaskService::instance()->getStory(m_storyId) || collected >= subTask->getTotal())
        return tips;
    // The script has the last word on whether this row may become a to-do; a refusal still returns
    // the bubble, without the entry.
    if (!CLuaHelper::askBool("mission_panel/controller.lua", "gCheckStoryTodoAllowed", {m_id, index}))
        return tips;

    // Everything is passed as text, numbers included, so whoever reads the entry has to convert
    // them back.
    const std::pair<const char*, std::string> entries[] = {{"category", "story"},
                                                           {"storyId", m_storyId},
                                                           {"subTaskIndex", std::to_string(index)},
                                                           {"itemId", std::to_string(item)},
                                                           {"iconUrl", subTask->getIconUrl()},
                                                           {"total", std::to_string(subTask->getTotal())},
                                                           {"action", subTask->getAction()},
                                                           {"collected", std::to_string(collected)}};
    engine::Dictionary* const entry = engine::Dictionary::create();
    for (const auto& [key, value] : entries)
        entry->setObject(engine::String::create(value), key);
    tips->setTodoData(entry);
    return tips;
}

/// Beside a button that can't lead where the task is done.
void CTaskDetailLayer::showTips(CMaterialTapTipsLayer* tips, Node* button)
{
    if (!tips)
        return;
    // The centre is a world point, but the bubble becomes a child of the panel, so it is converted
    // to the panel's space.
    const Point place = convertToNodeSpace(centreOf(*button));
    tips->setPosition(place);
    tips->adjustTapTipsPosition(place);
    addChild(tips, tipsZOrder);
}

CMaterialTapTipsLayer* CTaskDetailLayer::popTips(int index)
{
    // A negative index turns into a huge number here, so the one comparison with size() rejects
    // both ends.
    const size_t place = static_cast<size_t>(index);
    if (place >= m_rows.size() || !m_rows[place]->childByTag(rowIconTag))
        return nullptr;
    CMaterialTapTipsLayer* const tips = getMaterialTapTipsLayer(index);
    // Added without a position; the caller places it afterwards with adjustTapTipsPosition.
    if (tips)
        addChild(tips, BIG_ZORDER);
    return tips;
}

void CTaskDetailLayer::adjustTapTipsPosition(CMaterialTapTipsLayer* tips, engine::Touch* touch)
{
    tips->setPosition(convertTouchToNodeSpace(touch));
    tips->adjustTapTipsPosition(touch);
}

bool CTaskDetailLayer::showTipsOfRow(engine::Touch* touch)
{
    for (size_t i = 0; i < m_rows.size(); ++i)
    {
        // A row without the marker is passed over even when its icon was hit.
        if (!m_rows[i]->childByTag(rowHasTipsTag) || !containsTouchLocation(touch, m_rows[i]->childByTag(rowIconTag)))
            continue;
        if (CMaterialTapTipsLayer* const tips = popTips(static_cast<int>(i)))
            adjustTapTipsPosition(tips, touch);
        // The first icon hit ends the search, and the touch counts as used even if no bubble could
        // be made.
        return true;
    }
    return false;
}
