/*
 * Turns game events into progress of the running achievements and keeps the number of rewards that
 * wait. onAchievementUpdate hands an event to each running achievement, whose type picks a
 * counting function; that one handles special cases itself and looks the others up in one of three
 * rule tables. When the new count reaches a phase, the achievement calls back into
 * achievementProgressed, which saves the fact, adds a waiting reward and wakes the achievement
 * house, still within the same update. getReward later pays and takes the reward off that number.
 */
#include "Game/Progress/Awards/CAchievementController.h"

#include "Engine/Script/ScriptClass.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Objects/OuterMap/AchievementHouse.h"
#include "Game/Progress/Awards/CAchievementData.h"
#include "Game/Progress/Stories/Reward/RewardsData.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>
#include <cstdlib>
#include <span>
#include <string_view>
#include <utility>

namespace
{
/// What an event must have in common with the achievement that counts it.
enum Needs : unsigned
{
    // The values are bits that countByRules tests one by one, so Both asks for a matching action
    // and a matching item.
    Nothing = 0,
    ItsAction = 1,
    ItsItem = 2, ///< what the achievement filters for
    Both = ItsAction | ItsItem
};

/// Which achievements count an event. Null stands for anything; the first rule that fits decides.
struct Rule
{
    const char* action; ///< of the event
    const char* item;   ///< of the event
    const char* filter; ///< of the achievement
    // Checked only after the rule has been chosen: if it fails, nothing is counted and later rules
    // are not tried.
    Needs needs;
    const char* type = nullptr;   ///< of the achievement
    bool tellsWholeCount = false; ///< instead of what to add
};

// For the type collect_product. The last rule fits everything, so an event without a row of its
// own still counts if both action and item match. A transferUpgrade event, for example, needs only
// its action for the filter transfer_line, but its item too for another filter.
constexpr Rule productRules[] = {
    {"transferUpgrade", nullptr, "transfer_line", ItsAction}, {"sf_expand", nullptr, "plot_num", ItsAction},
    {"galleryGetReward", nullptr, "gallery_num", ItsAction},  {"collect_product", nullptr, nullptr, ItsItem},
    {"getProductionHouseProduct", nullptr, nullptr, ItsItem}, {nullptr, nullptr, nullptr, Both},
};

// For the type collect. No rule fits everything here, so an event without a row counts nothing. A
// row for one filter must stay above the general row of the same action: with the two
// neighbor_harvest rows swapped, the filter "all" would be compared with the item, and a harvest
// of item "12" would not count for it.
constexpr Rule collectRules[] = {
    {"friend_fertilize", nullptr, "friend_fertilize", Nothing},
    {"default", "size_x", "expansion", Nothing},
    {"finish_task", nullptr, "mission", Nothing},
    {"getWheelSpin", nullptr, "wheeltimes", Nothing},
    {"finish_order", "order", "finished_times", Nothing},
    {"seaFoodGet", nullptr, "bonus_reward_times", Both},
    {"beautyShopGet", nullptr, nullptr, Both},
    {"collectableDoecrationCollect", nullptr, nullptr, Both},
    {nullptr, "batch_product_ops", nullptr, ItsItem},
    {"collect_product", nullptr, nullptr, ItsItem},
    {"get_onlinegiftpackage_reward", nullptr, nullptr, ItsItem},
    {"eatDish", nullptr, nullptr, ItsItem},
    {"neighbor_harvest", nullptr, "all", ItsAction},
    {"neighbor_harvest", nullptr, nullptr, Both},
    {"mine_bomb_cunsume", nullptr, "all", ItsAction},
    {"mine_bomb_cunsume", nullptr, nullptr, Both},
    {"mine_bomb_collect", nullptr, nullptr, ItsItem},
    {"mine_bomb", nullptr, nullptr, Both},
    {"gardenTakeCare", nullptr, nullptr, ItsItem},
    {"flowerpotCross", nullptr, nullptr, ItsItem},
    {"buddy_tree_help", nullptr, nullptr, ItsAction},
    {"neighborClean", nullptr, nullptr, ItsItem},
};

// For what countOther does not handle itself, so rows may also ask for the achievement's type. The
// row for use_fluid fits any event, whatever its action; another row for that type placed below it
// would never be reached.
constexpr Rule otherRules[] = {
    {"obtain_pet", nullptr, nullptr, Nothing, "collect_pet"},
    {"castSkill", nullptr, nullptr, ItsItem, "skill"},
    {nullptr, nullptr, nullptr, ItsItem, "use_fluid"},
    {nullptr, nullptr, nullptr, ItsItem, "boddy_help"},
    {nullptr, nullptr, "sterile_box", ItsItem},
    {nullptr, nullptr, "normal_market_sell", ItsItem},
    {nullptr, nullptr, "rare_market_sell", ItsItem},
    {"dig_chest", nullptr, nullptr, Both},
    {nullptr, "cruise_order", nullptr, ItsAction},
    {"npc_Instance_complete", nullptr, nullptr, Both},
    {"smelt_equip", nullptr, nullptr, Both},
    {"disassemble_equip", nullptr, nullptr, Both},
    {"hotel_upgrade", nullptr, nullptr, ItsAction, nullptr, true},
    {"house_point", nullptr, nullptr, ItsAction, nullptr, true},
    {"collect_fba_num", nullptr, nullptr, Both},
    {"collect_fba_coins", nullptr, nullptr, Both},
    {"extra_fba_feed", nullptr, nullptr, Both},
    {"finish_ss_mission", nullptr, nullptr, Both},
    {"total_fa_fishnum", nullptr, nullptr, Both},
    {"total_net", nullptr, nullptr, Both},
    {"finish_cb_circle", nullptr, nullptr, Both},
    {"step_cb_back", nullptr, nullptr, Both},
    {"finish_ba_item", nullptr, nullptr, Both},
    {nullptr, nullptr, nullptr, Both, "collect_fish_coins"},
    {nullptr, nullptr, nullptr, Both, "get_rare_fish"},
    {nullptr, nullptr, nullptr, ItsAction, "mission_complete"},
    {nullptr, "doll_order", nullptr, ItsAction, "doll_order"},
};

bool isOneOf(const std::string& text, std::initializer_list<std::string_view> texts)
{
    return std::find(texts.begin(), texts.end(), text) != texts.end();
}

/// What an event leaves out is like nothing.
bool isSame(const std::string& ofEvent, const std::string& ofAchievement)
{
    // Without the first test, an event that names no item would count for an achievement whose
    // filter is empty.
    return !ofEvent.empty() && ofEvent == ofAchievement;
}

// Finds the one rule for this event and achievement, then checks what it needs. With productRules,
// the action collect_product and the item "7", the count is added only if the filter is "7"; the
// achievement's own action is not looked at.
void countByRules(std::span<const Rule> rules, CAchievementData& achievement, const QMEvent& event)
{
    const auto fits = [](const char* wanted, const std::string& text) { return !wanted || text == wanted; };
    const auto rule = std::find_if(rules.begin(), rules.end(),
                                   [&](const Rule& each)
                                   {
                                       return fits(each.action, event.action) && fits(each.item, event.item) &&
                                              fits(each.filter, achievement.getFilter()) &&
                                              fits(each.type, achievement.getType());
                                   });
    if (rule == rules.end() || ((rule->needs & ItsAction) && !isSame(event.action, achievement.getAction())) ||
        ((rule->needs & ItsItem) && !isSame(event.item, achievement.getFilter())))
        return;
    // Such events carry the new total and not a step: after a hotel_upgrade with count 2, one with
    // count 3 leaves 3, not 5. setCollected ignores a total that is not above the present one.
    if (rule->tellsWholeCount)
        achievement.setCollected(event.count);
    else
        achievement.addCollected(event.count);
}

void countProducts(CAchievementData& achievement, const QMEvent& event, int transferDuration)
{
    // The event's own count is not used here but the seconds last given to setTransferDuration, so
    // that call has to come before the event.
    if (event.action == "getFromTransferQueue" && achievement.getAction() == event.action &&
        achievement.getFilter() == "transfer_time")
        achievement.addCollected(transferDuration);
    else
        countByRules(productRules, achievement, event);
}

bool isUseOfSupplies(const std::string& action)
{
    // An action that is not listed sends a consume achievement to countOther and its rules instead
    // of countSupplies.
    return isOneOf(action, {"fertilize", "water_tree", "plant_seeds", "harvest_plants", "automation"});
}

void countSupplies(CAchievementData& achievement, const QMEvent& event)
{
    constexpr int gasPerUse = 10;
    const std::string& filter = achievement.getFilter();
    // A gas event with count 3 adds 30. This case goes by the item and holds for all the supply
    // actions, while those below go by the action and ignore the item.
    if (event.item == "gas" && filter == "gas")
        achievement.addCollected(event.count * gasPerUse);
    else if ((event.action == "water_tree" && filter == "kettle") ||
             (event.action == "fertilize" && filter == "fertilizer") ||
             (event.action == "automation" && filter == "op"))
        achievement.addCollected(event.count);
}

/// Counts each kind of animal, decoration or seed once.
void countKinds(CAchievementData& achievement, const QMEvent& event)
{
    // The filter names a type of store item here, not an item. The id goes into the achievement's
    // list of collected items, so a second one of the same kind adds nothing. An item without
    // store data is skipped.
    const StoreData* const item = GlobalData::instance()->getStoreData(event.item);
    if (item && achievement.getFilter() == item->getType())
        achievement.addCollectedItem(std::atoi(event.item.c_str()));
}

void countFish(CAchievementData& achievement, const QMEvent& event)
{
    const StoreData* const fish = GlobalData::instance()->getStoreData(event.item);
    const bool isPlain = fish && std::string_view(fish->getStringValue("fish_type")) == "fish";
    const std::string& filter = achievement.getFilter();
    // Properties that equal the filter count, except that "fishnums" takes only fish of the type
    // "fish". A fishBoostNum event also serves the filter "fishnums", again only with such a fish;
    // any other fish caught that way counts for the filter "fishBoostNum" alone.
    const bool isCounted = isSame(event.properties, filter)
                               ? isPlain || filter != "fishnums"
                               : isPlain && event.properties == "fishBoostNum" && filter == "fishnums";
    if (isCounted)
        achievement.addCollected(event.count);
}

void countCollection(CAchievementData& achievement, const QMEvent& event)
{
    const std::string& filter = achievement.getFilter();
    // These cases need more than a comparison of texts and so come before the table. A fish event
    // ends in countFish even if nothing is counted there.
    if ((event.action == "add_object" && isOneOf(filter, {"animals", "decorations"})) ||
        (event.action == "add_plant" && filter == "seeds"))
        countKinds(achievement, event);
    else if (event.action == "fish")
        countFish(achievement, event);
    else if (event.action == "seaFoodGetFromMaterial" && achievement.getAction() == "seaFoodGet" &&
             isSame(event.item, filter))
        achievement.addCollected(event.count);
    else
        countByRules(collectRules, achievement, event);
}

void countSales(CAchievementData& achievement, const QMEvent& event)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(event.item);
    // Counts the worth of a sale: four items that sell for 25 add 100. The product is formed in 64
    // bits, so it cannot overflow an int before nearestInt narrows it.
    if (item && achievement.getFilter() == "coins")
        achievement.addCollected(nearestInt(int64_t{event.count} * item->getSellFor()));
}

/// A dish, or how many different ones.
void countDishes(CAchievementData& achievement, const QMEvent& event)
{
    // Cooking one dish three times adds three for the filter that names it, but only one for
    // cook_pros, which keeps each id once.
    if (isSame(event.item, achievement.getFilter()))
        achievement.addCollected(event.count);
    else if (!event.item.empty() && achievement.getFilter() == "cook_pros")
        achievement.addCollectedItem(std::atoi(event.item.c_str()));
}

void countOther(CAchievementData& achievement, const QMEvent& event)
{
    // A stovecook achievement is the odd one: a stove_cook event that names an item is compared by
    // its properties, not its item, and does not go on to the rules if they differ. Without an
    // item, the same event is left to the rules.
    const std::string& type = achievement.getType();
    if (type == "sell_product" && event.action == "sell_items")
        countSales(achievement, event);
    else if (isOneOf(type, {"cook_product", "cook_products"}) && event.action == "cook")
        countDishes(achievement, event);
    else if (type != "stovecook" || event.action != "stove_cook" || event.item.empty())
        countByRules(otherRules, achievement, event);
    else if (isSame(event.properties, achievement.getFilter()))
        achievement.addCollected(event.count);
}

void saveAchievementAction(const char* type, const char* method, engine::Dictionary* parameters)
{
    QMGameStateController::instance()->saveAction(nullptr, type, method, parameters, 0, 1, true);
}
}

CAchievementController::CAchievementController() = default;
CAchievementController::~CAchievementController() = default;

// Counting

void CAchievementController::onAchievementUpdate(const QMEvent& event)
{
    // Reaching a phase is an event as well, which comes here in between.
    const bool wasInUpdate = std::exchange(m_inUpdate, true);
    // The loop holds a reference of its own, because onProgressLoaded drops the one in the context
    // and the array must outlive that if it happens while an event is handled.
    const engine::Ref<engine::Array> running(m_context.getRunningAchievements());
    for (engine::Object* const achievement : *running)
        updateAchievement(static_cast<CAchievementData*>(achievement), event);
    // Putting back the earlier value, and not false, keeps the flag set for the rest of the outer
    // update once a nested one ends.
    m_inUpdate = wasInUpdate;
}

void CAchievementController::updateAchievement(CAchievementData* achievement, const QMEvent& event)
{
    // Tested again because an achievement may have been completed since the running list was
    // built, and because this method can be called without that list.
    if (!achievement || achievement->isCompleted() || !achievement->isUnlocked())
        return;
    const std::string& type = achievement->getType();
    if (type == "collect_product")
        countProducts(*achievement, event, m_transferDuration);
    else if (type == "collect")
        countCollection(*achievement, event);
    else if (type == "consume" && isUseOfSupplies(event.action))
        countSupplies(*achievement, event);
    else
        countOther(*achievement, event);
}

// Phases and rewards

void CAchievementController::achievementProgressed(int id, int phase)
{
    // The phase is the number of phases reached so far, this one included, so the first is saved
    // as 1.
    saveAchievementAction("achievement", "achievement_check",
                          actionParameters({{"id", std::to_string(id)}, {"phase", std::to_string(phase)}}));
    // Has to come before the notification: showAchievementGuideIfNeed shows nothing while no
    // reward waits.
    m_context.addRewardToGet(1);
    achievementNotify(id);
}

void CAchievementController::achievementNotify(int id)
{
    const CAchievementData* const achievement = m_context.getAchievementById(id);
    AchievementHouse* const house = AchievementHouse::sharedInstance();
    if (!achievement || !achievement->isUnlocked() || !house || !house->getParent())
        return;
    house->showStatue(true, true);
    // The guide appears only in answer to a game event. Phases that checkAchievementData finds
    // outside an update light up the house and do no more.
    if (m_inUpdate)
        showAchievementGuideIfNeed();
}

void CAchievementController::getReward(int id, RewardsData* rewards)
{
    if (!rewards)
        return;
    saveAchievementAction("genericAction", "achievement_reward", actionParameters({{"id", std::to_string(id)}}));
    rewards->addRewards();
    // Undoes one addRewardToGet of achievementProgressed, so one call must stand for exactly one
    // phase.
    m_context.rewardClaimed();
    // From now on showAchievementGuideIfNeed takes its guide as no longer needed.
    m_context.setAchievementRewardedOnce(true);
}

void CAchievementController::setAchievementHouseStatueFlag()
{
    // If rewards wait but there is no house, the flag keeps its former value.
    if (m_context.getRewardsToGet() <= 0)
        m_statueFlag = false;
    else if (AchievementHouse::sharedInstance())
        m_statueFlag = true;
    // Makes the next showAchievementGuideIfNeed look at its conditions afresh.
    m_guideSettled = false;
}

// The strings are the names scripts use, so renaming a method in C++ must leave them alone or
// change the scripts too.
static const auto binding =
    engine::ScriptClass<CAchievementController>("Game", "CAchievementController")
        .method("onAchievementUpdate", &CAchievementController::onAchievementUpdate)
        .method("achievementProgressed", &CAchievementController::achievementProgressed)
        .method("achievementNotify", &CAchievementController::achievementNotify)
        .method("setAchievementHouseStatueFlag", &CAchievementController::setAchievementHouseStatueFlag)
        .method("showAchievementGuideIfNeed", &CAchievementController::showAchievementGuideIfNeed)
        .method("setTransferDuration", &CAchievementController::setTransferDuration);
