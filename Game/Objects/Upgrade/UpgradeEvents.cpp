/*
 * Describes the events that a next level can ask for, one table row each: name, counter, label,
 * picture and tip. findUpgradeEvent finds the row, and callers then run its functions with the
 * condition. getEventProgress joins the row's live counter with the count noted so far. The
 * functions keep no state: they read the player, the controllers or the Lua scripts anew each
 * time. A condition's argument sits in event.param for some events and in item_id for others, so a
 * row must read the right one.
 */
#include "Game/Objects/Upgrade/UpgradeEvents.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Player.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Objects/OuterMap/CruisersUtil.h"
#include "Game/Objects/Upgrade/MarketUtil.h"
#include "Game/Objects/UpgradeMaterials.h"
#include "Game/Offers/Vip/VipData.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Widget/IconNode.h"

#include <algorithm>
#include <cstdlib>
#include <iterator>
#include <strings.h>

using Zentik::getFilledText;
using Zentik::localized;

namespace
{
using Text = std::string;
using Cond = const UpgradeCond&;

constexpr float smallIcon = 0.8f;
constexpr int orderStep = UpgradeCond::orderStep;

// Texts

int paramOf(Cond condition)
{
    // Text that doesn't start with a number gives 0, and of a list such as "12,15" only the 12 is
    // read.
    return std::atoi(condition.event.param.c_str());
}

Text nameOf(int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    // An unknown item gives an empty name, which rareSeedTip takes as a reason to show no tip.
    return item ? item->getName() : "";
}

Text withText(const char* key, const Text& text)
{
    return getApp()->getLocalizationManager()->getStringWithString(key, text.c_str());
}

Text withInt(const char* key, int number)
{
    return withText(key, std::to_string(number));
}

/// Of one of the places that an order goes to.
Text placeName(int number)
{
    return localized(("instance_name_" + std::to_string(number)).c_str());
}

Text skillName(Cond condition)
{
    // The parameter of a skill event is the id of the skill.
    return SkillManager::sharedInstance()->getSkillNameById(paramOf(condition));
}

Text petText(Cond condition)
{
    return withInt("have_pet", paramOf(condition));
}

/// Where a rare seed comes from.
Text rareSeedTip(Cond condition)
{
    // Both are filled in by the call below. They start at 0, which the range test rejects, in case
    // nothing is written to them.
    int producer = 0;
    int kind = 0;
    SkillManager::sharedInstance()->getProducerOfRareSeed(paramOf(condition), producer, kind);
    // The order follows the kinds 2 to 5, so a new key belongs at the place of its kind.
    constexpr const char* keys[] = {"tap_tips_rareseeds_crop", "tap_tips_rareseeds_tree", "tap_tips_rareseeds_animal",
                                    "tap_tips_rareseeds_machine"};
    constexpr int firstKind = 2;
    // Kind 4 gives index 2, the text for animals. Kind 1 gives -1 and kind 6 gives 4, and both are
    // refused below, before the array is read.
    const int index = kind - firstKind;
    const Text seed = nameOf(paramOf(condition));
    const Text from = nameOf(producer);
    if (producer < 1 || index < 0 || index >= static_cast<int>(std::size(keys)) || seed.empty() || from.empty())
        return "";
    return getFilledText(keys[index], {seed, from});
}

// Pictures

/// No larger than it is.
void showFrame(IconNode* icon, const char* frame, const char* sheet = nullptr)
{
    // The sheet has to be loaded before the sprite is made, because the frame is looked up by name
    // among the loaded ones. Callers leave it out for frames that need no sheet of their own.
    if (sheet)
        getApp()->getTextureManager()->loadTextureSheet(sheet);
    engine::Sprite* const sprite = getApp()->getTextureManager()->spriteWithFrameNameSafe(frame);
    const engine::Size& size = icon->getContentSize();
    // Only the height counts: a frame 200 high in an icon 100 high is halved, while one 50 high
    // keeps its size. A wide frame may reach beyond the sides.
    sprite->setScale(std::min(1.0f, size.height / sprite->getContentSize().height));
    sprite->setPosition(size.width / 2, size.height / 2);
    icon->addChild(sprite);
}

void showTaskPicture(IconNode* icon, const Text& name)
{
    icon->setIconPath(("assets/images/task/" + name + ".png").c_str());
}

void showEventPicture(Cond condition, IconNode* icon)
{
    // The event net_fish, for instance, shows assets/images/task/st_net_fish.png, so a new event
    // that uses this function needs a picture with such a name.
    showTaskPicture(icon, "st_" + condition.event.name);
}

void showItemOfParam(Cond condition, IconNode* icon)
{
    icon->setIcon(IconType_Item, paramOf(condition));
}

void showPackage(Cond, IconNode* icon)
{
    const int package = CLuaHelper::askInt("market/controller.lua", "market_getPkgId");
    // Below 1 the script has no package to show, and a general gift picture takes its place. Only
    // a real package is drawn at the smaller scale.
    if (package < 1)
        return showFrame(icon, "panelui_gift1.png");
    icon->setIcon(IconType_Item, package);
    icon->setScale(smallIcon);
}

void showPet(Cond condition, IconNode* icon)
{
    // For a condition with several pets this is the species of the first one in the list.
    const Text species =
        CLuaHelper::askText("pet_system/controller.lua", "PetSystem_getPetSpeciesById", {paramOf(condition)});
    // Without a species the icon stays as it was.
    if (!species.empty())
        showTaskPicture(icon, "st_" + species);
}

/// A place and a level there share one number.
struct Order
{
    // Both parts are stored from zero and shown from one. An item_id of 2 * orderStep + 1 means
    // place 3 and level 2.
    explicit Order(Cond condition) : place(condition.item_id / orderStep + 1), level(condition.item_id % orderStep + 1)
    {
    }

    // That example gives "3_level02". The 0 is plain text and no padding, so the names fit levels
    // of one digit.
    Text picture() const { return std::to_string(place) + "_level0" + std::to_string(level); }

    int place;
    int level;
};

/// The same text as label and as tip.
Text levelText(Cond condition)
{
    // The needed quantity is itself the level to reach, which is why qty is the number in the
    // text.
    return withInt("sell_upgrader_level", condition.qty);
}

Text vipText(Cond condition)
{
    return withInt("sell_upgrader_vip_level", condition.qty);
}

Text packageText(Cond condition)
{
    return withInt("sell_upgrader_pkg_get", condition.qty);
}

Text salesText(Cond condition)
{
    return withInt("sell_upgrader_qty", condition.qty);
}

Text incomeText(Cond condition)
{
    return withInt("sell_upgrader_coins", condition.qty);
}

Text orderText(Cond)
{
    return localized("finish_cruise_order");
}

// How far the player is. The rare side of the market counts for itself, and so do the guests of an event.

int askGuests(const char* function, const CLuaHelper::Values& parameters)
{
    return CLuaHelper::askInt("npc_system/launcher.lua", function, parameters);
}

int askPets(const char* function, int parameter)
{
    return CLuaHelper::askInt("pet_system/controller.lua", function, {parameter, false});
}

int countPets(Cond condition, bool)
{
    int count = 0;
    // Adds up all the listed pets: for "12,15" with one of the first and two of the second the
    // count is 3. The label and the picture use paramOf and so show only pet 12.
    for (const std::string& id : GameUtil::split(condition.event.param, ','))
        count += askPets("PetSystem_getPetNumById", std::atoi(id.c_str()));
    return count;
}

int getPlayerLevel(Cond, bool)
{
    return player().getLevel();
}

int getVipLevel(Cond, bool)
{
    // A player without VIP data counts as level 0, so the condition stays open instead of failing.
    return player().getVipData() ? player().getVipData()->getVipLevel() : 0;
}

// A null counter means that progress can't be asked for and comes only from the noted count. The
// flag given to the counters is true for the rare side; MarketUtil expects the opposite, hence the
// negation in the market's rows. The order of the rows matters for the first five, see exactNames.
constexpr UpgradeEventKind events[] = {
    {"cast_skill_times", nullptr, skillName,
     [](Cond condition, IconNode* icon)
     { showFrame(icon, SkillManager::sharedInstance()->getSkillIconNameById(paramOf(condition)).c_str()); },
     [](Cond condition) { return withText("tap_tips_use_skill_default", skillName(condition)); }},
    {"drop_rareseed_times", nullptr, [](Cond condition) { return nameOf(paramOf(condition)); }, showItemOfParam,
     rareSeedTip},
    {"harvest_product", nullptr, [](Cond condition) { return nameOf(paramOf(condition)); }, showItemOfParam,
     [](Cond condition) -> Text {
         // The label names just the product, so the tip is where the needed quantity appears.
         return getFilledText("tap_tips_get_product", {std::to_string(condition.qty), nameOf(paramOf(condition))});
     }},
    {"upgrade_skill_times", nullptr, [](Cond) -> Text { return localized("skill_upgrade_panel_upgrade_times"); },
     [](Cond, IconNode* icon) { showFrame(icon, "skill_icon11.png", "SkillMain.plist"); },
     [](Cond) -> Text { return localized("tap_tips_upgrade_skill_default"); }},
    {"finish_order", [](Cond, bool) { return CruisersUtil::getFinishedOrderCount(); }, orderText,
     [](Cond, IconNode* icon) { showFrame(icon, "CruiserOrder_icon02.png", "CruiserOrder.plist"); }, orderText},
    {"level", getPlayerLevel, levelText, [](Cond, IconNode* icon) { showFrame(icon, "icon_xp.png"); }, levelText},
    {"vip_level", getVipLevel, vipText,
     [](Cond, IconNode* icon) { showFrame(icon, "panel_vip_1.png", "RcPromotion.plist"); }, vipText},
    {"pkg_get", [](Cond, bool isOther) { return MarketUtil::getTradePkg(!isOther); }, packageText, showPackage,
     packageText},
    {"sell_qty", [](Cond, bool isOther) { return MarketUtil::getSellQty(!isOther); }, salesText,
     [](Cond, IconNode* icon) { showFrame(icon, "panelui_shelves_01.png"); }, salesText},
    {"sell_coins", [](Cond, bool isOther) { return MarketUtil::getSellCoins(!isOther); }, incomeText,
     [](Cond, IconNode* icon) { icon->setIcon(IconType_Coins, 0); }, incomeText},
    {"total_sales",
     [](Cond condition, bool isOther) {
         // The script gets both parts from zero, unlike the texts and pictures, which go through
         // Order and add one: for 2 * orderStep + 1 it is asked about 2 and 1, while the player
         // reads 3 and 2.
         return askGuests("getNpcHighestRevenue",
                          {condition.item_id / orderStep, condition.item_id % orderStep, isOther});
     },
     [](Cond) -> Text { return localized("total_sales"); },
     [](Cond condition, IconNode* icon) { showTaskPicture(icon, Order(condition).picture() + "_sales"); },
     [](Cond condition) -> Text
     {
         // Order turns the stored number into the place and level that the player sees; the needed
         // sum itself is not part of this tip.
         const Order order(condition);
         return getFilledText("total_sales_tap_tips", {placeName(order.place), std::to_string(order.level)});
     }},
    {"farm_level", getPlayerLevel, [](Cond) -> Text { return localized("farm_level"); },
     [](Cond condition, IconNode* icon) { showTaskPicture(icon, "st_level_" + std::to_string(condition.qty)); },
     [](Cond) -> Text { return localized("farm_level_tap_tips"); }},
    {"highest_score",
     [](Cond condition, bool isOther) {
         // Split in the same way as for total_sales, from zero and without Order.
         return askGuests("getNpcHighestScore",
                          {condition.item_id / orderStep, condition.item_id % orderStep, isOther});
     },
     [](Cond) -> Text { return localized("highest_score"); },
     [](Cond condition, IconNode* icon) { showTaskPicture(icon, Order(condition).picture()); },
     [](Cond condition) -> Text
     {
         // The values go in as score, place and level. The translated text is filled from this
         // list, so a new order here needs new texts as well.
         const Order order(condition);
         return getFilledText("highest_score_tap_tips",
                              {std::to_string(condition.qty), placeName(order.place), std::to_string(order.level)});
     }},
    {"have_pet", countPets, petText, showPet,
     [](Cond condition) { return withText("have_pet_tap_tips", petText(condition)); }},
    {"lsp_points", [](Cond, bool) { return RoadController::sharedInstance()->getlandscapeValue(); },
     [](Cond) -> Text { return localized("lsp_points"); }, showEventPicture,
     [](Cond) -> Text { return localized("lsp_points_tap_tips"); }},
    {"resort_point", [](Cond, bool) { return player().getResortPoint(); },
     [](Cond) -> Text { return localized("resort_up"); }, showEventPicture,
     [](Cond) -> Text { return localized("resort_demand_tips"); }},
    {"cafe_order", nullptr, [](Cond) -> Text { return localized("cafe_order"); }, showEventPicture,
     [](Cond) -> Text { return localized("cafe_order_tips"); }},
    {"net_fish", nullptr, [](Cond) -> Text { return localized("net_fish"); }, showEventPicture,
     [](Cond) -> Text { return localized("net_fish_tips"); }},
    {"dev_points", [](Cond, bool) { return player().getDevelopPoints(); },
     [](Cond) -> Text { return localized("hud_develop_points"); },
     [](Cond, IconNode* icon) { icon->setIcon(IconType_DevelopPoints, 0); },
     [](Cond) -> Text { return localized("dev_points_tap_tips"); }},
    {"total_sales_level",
     [](Cond condition, bool isOther) {
         // Here item_id is a place alone and must not be split by orderStep. The "*" stands where
         // total_sales passes a level. The script counts places from zero, but picture and tip add
         // one: an item_id of 2 shows "3_level_sales".
         return askGuests("getNpcHighestRevenue", {condition.item_id, "*", isOther});
     },
     [](Cond) -> Text { return localized("total_sales"); },
     [](Cond condition, IconNode* icon)
     { showTaskPicture(icon, std::to_string(condition.item_id + 1) + "_level_sales"); },
     [](Cond condition) { return withText("total_sales_level_tap_tips", placeName(condition.item_id + 1)); }},
    {"have_level_pets", [](Cond condition, bool) { return askPets("PetSystem_getPetNumEGLevel", condition.item_id); },
     [](Cond condition) { return withInt("have_level_pets", condition.item_id); },
     [](Cond condition, IconNode* icon)
     { showTaskPicture(icon, "st_have_level_pets_" + std::to_string(condition.item_id)); },
     [](Cond condition) { return withInt("have_level_pets_tap_tips", condition.item_id); }},
    {"resort_level", [](Cond, bool) { return CLuaHelper::askInt("resort/controller.lua", "Resort_GetLevel"); },
     [](Cond) -> Text { return localized("resort_level"); },
     [](Cond, IconNode* icon) { icon->setIconSpriteFrame("HUDpanelui_ResortLevel.png"); },
     [](Cond) -> Text { return localized("resort_level_tap_tips"); }},
    {"family_level",
     [](Cond, bool) { return CLuaHelper::askInt("family/controller.lua", "family_getJoinedGroupLevel"); },
     [](Cond) -> Text { return localized("family_level"); },
     [](Cond, IconNode* icon) { icon->setIconSpriteFrame("HUDpanelui_FamilyLevel.png"); },
     [](Cond) -> Text { return localized("family_level_tap_tips"); }},
};
// Must follow the table: a row inserted before or among the first five pushes finish_order out of
// the exact group unless this number grows too.
constexpr int exactNames = 5; ///< the first ones; of the others, capitals don't matter
}

const UpgradeEventKind* findUpgradeEvent(const std::string& name)
{
    // The address of the row gives its index, so the loop has to run by reference. "Finish_Order"
    // finds nothing, as row 4 is compared exactly, while "Farm_Level" finds farm_level. If two
    // rows fit, the earlier one wins.
    for (const UpgradeEventKind& event : events)
        if (&event - events < exactNames ? name == event.name : strcasecmp(name.c_str(), event.name) == 0)
            return &event;
    // Callers must expect null for a name that the table doesn't have; the icon, the tip and the
    // progress each have an answer for it.
    return nullptr;
}

int getEventProgress(const UpgradeCond& condition, int noted, bool isOtherSide)
{
    const UpgradeEventKind* const event = findUpgradeEvent(condition.event.name);
    // A noted count that is high enough is final, and the counter isn't even asked: with qty 10
    // and 10 noted, a live count of 7 still gives 10. Below that the live count replaces the noted
    // one, also when it is lower: 4 noted and 2 live give 2. Unknown events and rows without a
    // counter return the noted count.
    return noted >= condition.qty || !event || !event->count ? noted : event->count(condition, isOtherSide);
}
