/*
 * Decides which button a subtask gets, what it says and what pressing it does.
 * getSubTaskGotoString lets chooseButton pick a tag and turns it into a localized text; the tag
 * then goes to subTaskGoto, which opens the matching place or uses gifts. Much depends on the
 * subtask's filter, which is an item id as text or a name such as "coins". The remaining methods
 * derive from it the item to show, the progress text and the tip.
 */
#include "Engine/Platform/Log.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/Houses/BeautyShop/BeautyShopController.h"
#include "Game/Houses/Kitchen/KitchenController.h"
#include "Game/Houses/SeafoodHouse/CSeafoodHouseController.h"
#include "Game/Progress/Stories/CStoryDataSubTaskProgressHandler.h"
#include "Game/Progress/Stories/CTaskListener.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/CTaskUtil.h"
#include "Game/Progress/Stories/Story/SubTaskData.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Game/UI/Widget/IconNodeUtil.h"

#include <algorithm>
#include <cstdlib>
#include <string_view>

namespace
{
// Not 0, because 0 is a real tag, kTagGotoBarn.
constexpr int noButton = -1;
constexpr int addNeighbourGuide = 6;
constexpr int guideThatWasAskedFor = 29;
constexpr int kitchen = 600000;
constexpr float tipSeconds = 3;

int filterItem(const SubTaskData& subTask)
{
    // A filter that is a name, such as "size_x", gives 0, so a result above 0 marks an item id.
    return std::atoi(subTask.getFilter());
}

StoreData* findItem(const SubTaskData& subTask)
{
    return GlobalData::instance()->getStoreData(std::string(subTask.getFilter()));
}

int countInBarn(const SubTaskData& subTask)
{
    return controllers()->getBarnController()->getProductCount(filterItem(subTask));
}

int countGifts(const SubTaskData& subTask)
{
    return CGiftService::instance()->getGiftItemCountById(std::string(subTask.getFilter()), false);
}

/// Where to get what must be sold.
int chooseForSelling(SubTaskData& subTask)
{
    const CSceneManager* const scenes = controllers()->getSceneManager();
    if (scenes->getCurrentScene() == SceneTypeSecondFarm)
        return noButton;
    if (countInBarn(subTask) > 0)
        return kTagGotoBarn;
    std::string title;
    int tag = noButton;
    CTaskUtil::getTitleAndTagForToSellItem(&subTask, title, tag);
    // Other tags from getTitleAndTagForToSellItem are taken as they are, including none. The way
    // to the shop for a producer needs one more check: the producer must be available in the
    // present scene.
    if (tag != kTagGotoShopForProducer)
        return tag;
    const StoreData* const producer = GlobalData::instance()->getStoreData(findItem(subTask)->getProducer());
    return scenes->isAvailableForCurrentScene(producer->getSceneMask()) ? tag : noButton;
}

int chooseByAction(SubTaskData& subTask)
{
    const std::string_view action = subTask.getAction();
    if (action == "sell_items")
        return chooseForSelling(subTask);
    constexpr std::pair<std::string_view, int> places[] = {{"cook", kTagCraft},
                                                           {"seaFoodProduce", kTagProcess},
                                                           {"beautyShopProduce", kTagBeautyProduce},
                                                           {"finish_order", kTagFinishOrder}};
    for (const auto& [name, tag] : places)
        if (action == name)
            return tag;
    return noButton;
}

// The first rule that fits wins, so the order matters: the actions at the top beat a guide, and a
// guide beats the gift box and the shop. A rule can also end the search with no button: a locked
// lab barn gives none, even if the subtask names a guide.
int chooseButton(SubTaskData& subTask)
{
    const std::string_view action = subTask.getAction();
    const std::string_view filter = subTask.getFilter();
    if (action == "accept_gift")
        return countGifts(subTask) > 0 ? kTagUseGift : kTagAskGift;
    // At least one product must be there even when the total is 0; with a total of 3 it takes 3.
    if (action == "recycle_product")
        return countInBarn(subTask) >= std::max(1, subTask.getTotal()) ? kTagRecycle : noButton;
    if (filter == "nor_saw")
        return kTagPlow;
    if (action == "sterile_box")
        return controllers()->getLabBarnController()->isUnlocked() ? kTagGotoLabBarn : noButton;
    if (action == "stoveClaimProduct")
        return kTagFireStove;

    // The guide number is packed into the tag: 6 gives 1006, which subTaskGoto unpacks.
    if (subTask.getShowMe() >= 1)
        return kTagShowMe + subTask.getShowMe();
    if (subTask.getGoGiftBox() == 1)
        return kTagGoGiftBox;
    // In another scene, coins fall through to the shopping flag and then to the action.
    if (filter == "coins" && currentScene() == SceneTypeDefault)
        return kTagGotoBarn;
    if (subTask.getShopping() == 1)
        return kTagGotoShop;
    return chooseByAction(subTask);
}

const char* getCaptionKey(const SubTaskData& subTask, int tag)
{
    switch (tag)
    {
    case kTagGotoBarn:
    case kTagGotoLabBarn:
        return "task_go_to_barn";
    case kTagGotoShop:
    case kTagGotoShopForProducer:
        return "task_go_to_shop";
    case kTagGoGiftBox:
        return "task_go_to_giftbox";
    case kTagAskGift:
    {
        int first = 0;
        int second = 0;
        const bool isFree = CGiftService::instance()->isFreeSpecialGift(filterItem(subTask), first, second);
        return isFree ? "buddy_gift_ask" : "task_ask_gift";
    }
    case kTagUseGift:
    case kTagRecycle:
        return "task_use_gift";
    case kTagCraft:
        return "kitchen_craft";
    case kTagProcess:
        return "task_go_to_seafoodhouse";
    case kTagBeautyProduce:
        return "task_go_to_beauty_shop";
    case kTagGotoFarm:
        return "task_go_to_farm";
    case kTagFireStove:
        return "button_fire_stove";
    case kTagShowMe + addNeighbourGuide:
        return "task_add_neighbor";
    // Catches kTagPlow and kTagFinishOrder, and the guides other than the one for adding a
    // neighbour.
    default:
        return "task_plow";
    }
}

int getProducer(const SubTaskData& subTask)
{
    const StoreData* const item = findItem(subTask);
    return item ? item->getProducer() : 0;
}

void showGuide(int guide, const SubTaskData& subTask)
{
    CTaskGuideLayer::show(static_cast<TaskGuide>(guide), subTask.getId(), subTask.getStoryId(), getProducer(subTask),
                          filterItem(subTask), 0, 0, "", 1);
    if (CGuideService::instance()->isInGuideMode())
        CGuideService::instance()->setGuideFlags(guideThatWasAskedFor);
}

/// As many as the player has and the subtask still wants. False while the story goes on.
bool useGifts(CTaskService& tasks, SubTaskData& subTask)
{
    const std::string storyId = std::to_string(subTask.getStoryId());
    StoryData* const story = tasks.getStory(storyId);
    if (!story)
        return false;
    CStoryDataSubTaskProgressHandler progress(story);
    // With 5 gifts, a total of 10 and 8 collected, 2 are used. A subtask that is already full
    // gives 0 or less and is stopped below.
    const int gifts = std::min(countGifts(subTask), subTask.getTotal() - progress.getCollected(subTask.getId()));
    // No gifts at all would mean that premium currency pays.
    if (gifts <= 0)
        return false;
    int cost = 0;
    bool isFinished = false;
    // Fills the subtask but leaves out the finish check, which follows below once the gifts are
    // taken. With a gift count above 0 this can't fail here and cost stays 0, so neither is read.
    tasks.requestSkipTaskWithRP(&progress, &subTask, storyId, cost, isFinished, true, gifts, true);
    CGiftService::instance()->useGiftByTask(subTask.getFilter(), gifts);
    // Looked up again by id, as a pointer from before these calls could have gone stale. The
    // result becomes that of subTaskGoto.
    return tasks.getListener()->onTaskSkipped(tasks.getStory(storyId));
}
}

const char* CTaskService::getSubTaskGotoString(SubTaskData* subTask, int& tag)
{
    const int chosen = subTask ? chooseButton(*subTask) : noButton;
    if (chosen == noButton)
        return nullptr;
    tag = chosen;
    return Zentik::localized(getCaptionKey(*subTask, chosen));
}

bool CTaskService::subTaskGoto(SubTaskData* subTask, int tag)
{
    if (!subTask)
        return true;
    const int item = filterItem(*subTask);
    GameScene* const scene = GameScene::sharedInstance();
    switch (tag)
    {
    case kTagGotoBarn:
        scene->showStoreLayer(getItemId(subTask), nullptr, 1);
        break;
    case kTagGotoShop:
    case kTagGotoShopForProducer:
        showInShop(getItemId(subTask));
        break;
    case kTagCraft:
        controllers()->getKitchenController()->kitchenCraftPressed(item);
        break;
    case kTagProcess:
        controllers()->getSeafoodHouseController()->gotoSeafoodHouse(item, false);
        break;
    case kTagBeautyProduce:
        controllers()->getBeautyShopController()->gotoBeautyshop(item);
        break;
    case kTagAskGift:
        CLuaHelper::executeGlobalFunction("chat/controller.lua", "ChatController_sendGiftMessage",
                                          {subTask->getFilter(), subTask->getTotal()});
        break;
    case kTagUseGift:
        return useGifts(*this, *subTask);
    case kTagGotoFarm:
        if (const int producer = getProducer(*subTask); producer > 0)
            CTaskGuideLayer::show(TaskGuideFindObject, 0, 0, producer, 0, 0, 0, "", 1);
        break;
    case kTagGotoLabBarn:
        scene->showLabBarnLayer();
        break;
    case kTagFireStove:
        CLuaHelper::executeGlobalFunction("stove/controller.lua", "showStoveLayerWithAlert", {subTask->getFilter()});
        break;
    default:
        // Guide numbers start at 1 in the tag and at 0 in the call: 1006 becomes guide 5. A tag
        // without a case that is 1000 or less, such as kTagPlow or kTagFinishOrder, does nothing
        // and still gives true.
        if (tag > kTagShowMe && tag <= kTagLastGuide)
            showGuide(tag - kTagShowMe - 1, *subTask);
    }
    return true;
}

int CTaskService::getItemId(SubTaskData* subTask)
{
    const std::string_view filter = subTask ? subTask->getFilter() : "";
    if (filter.empty())
        return -1;
    const StoreData* const item = findItem(*subTask);
    // An expansion needn't be an item in the store: when none is called "size_x", the total picks
    // the expansion item.
    if (filter == "size_x" && !item)
        return GlobalData::instance()->getExpandItemId(subTask->getTotal());
    // An unknown number is logged and still returned below. A name gives 0 there and isn't logged,
    // since it needn't be an item.
    if (!item && filterItem(*subTask) > 0)
        engine::logLine(engine::LogLevel::Error, "Task", "Story %d asks for item %s, which doesn't exist",
                        subTask->getStoryId(), subTask->getFilter());
    if (!item)
        return filterItem(*subTask);

    const std::string_view action = subTask->getAction();
    if (action == "add_animal")
    {
        const char* const animal = item->getPropertyByName("animal");
        return animal ? std::atoi(animal) : item->getId();
    }
    // What lies in the barn can be sold at once, so the item itself is meant and not what produces
    // it.
    if (action == "sell_items" && countInBarn(*subTask) > 0)
        return item->getId();
    const int producer = item->getProducer();
    // An item 200 made by producer 50 gives 50. With no producer, or with the kitchen's 600000, it
    // gives 200.
    return producer > 0 && producer != kitchen ? producer : item->getId();
}

std::string CTaskService::getSubTaskProgressString(SubTaskData* subTask, int collected)
{
    if (!subTask)
        return {};
    const int total = subTask->getTotal();
    // An expansion is either done or not: 5 of 12 reads "0/1", and 12 of 12 reads "1/1".
    if (std::string_view(subTask->getFilter()) == "size_x")
        return collected >= total ? "1/1" : "0/1";
    const bool isRecycled = std::string_view(subTask->getAction()) == "recycle_product";
    // For recycling, the barn's present stock is shown instead of the collected number. It isn't
    // capped, so 7 in the barn for a total of 5 reads "7/5".
    return std::to_string(isRecycled ? countInBarn(*subTask) : collected) + '/' + std::to_string(total);
}

CMaterialTapTipsLayer* CTaskService::getMaterialTapTipsLayer(int storyId, int position)
{
    const TaskData* const story = getStoryData(storyId);
    // The position is tested before the cast, since a negative one would turn into a huge unsigned
    // index.
    const SubTaskData* const subTask =
        story && position >= 0 ? story->getSubTaskData(static_cast<unsigned>(position)) : nullptr;
    const std::string filter(subTask ? subTask->getFilter() : "");
    if (filter.empty())
        return nullptr;
    if (const int item = filterItem(*subTask); item > 0)
        return CMaterialTapTipsLayer::create(item, nullptr, nullptr, tipSeconds);
    // Relies on the order of the enum: types up to IconType_Item get no tip. For a later type the
    // texts come from keys built with the filter, so "coins" would give "tap_tips_coins" and
    // "tap_tips_name_coins".
    if (IconNodeUtil::getIconType(filter.c_str()) <= IconType_Item)
        return nullptr;
    return CMaterialTapTipsLayer::create(0, Zentik::localized(("tap_tips_" + filter).c_str()),
                                         Zentik::localized(("tap_tips_name_" + filter).c_str()), tipSeconds);
}
