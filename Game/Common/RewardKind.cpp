/*
 * Keeps one constant table of reward kinds, finds entries in it and pays rewards by them. The
 * finders turn an icon type, a word, a token number, a collected reward or a store item into a
 * pointer to an entry, or null when none fits. Payment then follows the entry: a token goes
 * through changeTokenData, another kind through the entry's pay function, and a kind with neither
 * can't be paid. Searches run from the top of the table and stop at the first match, so the order
 * of entries matters where two share a value. Names that begin with a positive number bypass the
 * table and go to the gift service.
 */
#include "Game/Common/RewardKind.h"

#include "Engine/Platform/Log.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Houses/Kitchen/KitchenData.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/UI/Tip/TipUiUtils.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <strings.h>

namespace
{
// Turns a GlobalData method into a plain function. The method is a template argument rather than a
// captured value, so each use has its own address that can stand in the constant table as an
// entry's pay.
template <void (GlobalData::*add)(int)> bool pay(int count)
{
    (GlobalData::instance()->*add)(count);
    // The wrapped method returns nothing, so there is no failure to pass on to payReward.
    return true;
}

// As pay, for methods that serve both grades of a tool. The grade is fixed in the table entry:
// addFertilizer with true pays nor_fertilizer, with false sup_fertilizer.
template <void (GlobalData::*add)(bool, int), bool isNormal> bool payTool(int count)
{
    (GlobalData::instance()->*add)(isNormal, count);
    return true;
}

bool payPower(int count)
{
    KitchenData* const kitchen = GlobalData::instance()->getKitchenData();
    // The kitchen can be absent. Then nothing is added, the case is reported, and the null pointer
    // returned below becomes false, so payReward tells its caller that the power was not paid.
    if (kitchen)
        kitchen->addPower(count);
    else
        engine::reportAssertion("RewardKind", __func__, __LINE__, "no kitchen for the power");
    return kitchen;
}

bool payEssence(int count)
{
    SkillManager::sharedInstance()->addEssencePoints(count);
    return true;
}

bool payCleanTickets(int count)
{
    GlobalData* const player = GlobalData::instance();
    // Worked out before the tickets are added, because the sum already includes count. With 8
    // tickets and a maximum of 10, paying 3 gives 11 and shows the tip, while paying 2 gives
    // exactly 10 and doesn't.
    const bool isTooMuch = player->getCleanTicket() + count > player->getMaxCleanTicketNum();
    // The whole count is handed over even when it exceeds the maximum; the check above decides
    // only about the tip.
    player->addCleanTicket(count);
    TipUiUtils* const tip = isTooMuch ? TipUiUtils::getTip(Zentik::localized("clean_ticket_max")) : nullptr;
    if (tip)
        GameScene::sharedInstance()->addChild(tip, BIG_ZORDER);
    return true;
}

bool payDice(int count)
{
    // The count is the script function's single argument, and the result of the call becomes the
    // result of the payment. The two payments below work the same way.
    return CLuaHelper::executeGlobalFunction("more_activities/controller.lua", "chess_board_AddDice", {count});
}

bool payGalleryTokens(int count)
{
    return CLuaHelper::executeGlobalFunction("farm_challenge/controller.lua", "farm_challenge_addGalleryToken",
                                             {count});
}

bool payPetCookies(int count)
{
    return CLuaHelper::executeGlobalFunction("pet_system/controller.lua", "add_pet_cookies", {count});
}

/// A new kind takes an entry here, its picture and text, and a word in Content/Common/server/rules.lua, where the
/// sample's server keeps it. The shortest is a new token, which needs a type, a name, a title, an icon and its number,
/// and the text "Giftbox_NAME_got" when gifts bring it.
constexpr RewardKind kinds[] = {
    {.type = IconType_Dice,
     .name = "dice",
     .typeName = "",
     .icon = "Pirate_icon_dice.png",
     .sheet = "Pirate.plist",
     .fliesFromIcon = false,
     .pay = payDice},
    {.type = IconType_RC,
     .name = "rc",
     .otherNames = {"reward_points", "RC", "FG"},
     .title = "hud_rc",
     .icon = "icon_rc.png",
     .flight = "RC",
     .counter = kPropertyRc,
     .place = &HUDLayer::getRCImagePosition,
     .pay = pay<&GlobalData::addMoney>,
     .collectKind = COLLECT_REWARD_DATA_RC,
     .sound = "collect_coins.mp3"},
    {.type = IconType_Coins,
     .name = "coins",
     .otherNames = {"coin"},
     .title = "hud_coins",
     .icon = "icon_coins.png",
     .flight = "Coins",
     .counter = kPropertyCoins,
     .place = &HUDLayer::getCoinPosition,
     .pay = pay<&GlobalData::addGold>,
     .collectKind = COLLECT_REWARD_DATA_COINS,
     .sound = "collect_coins.mp3"},
    {.type = IconType_Experience,
     .name = "experience",
     .otherNames = {"xp", "exp"},
     .typeName = "xp",
     .title = "hud_activity_point",
     .icon = "icon_xp.png",
     .flight = "XP",
     .counter = kPropertyExperience,
     .place = &HUDLayer::getExpPosition,
     .pay = pay<&GlobalData::addExperience>,
     .collectKind = COLLECT_REWARD_DATA_EXPERIENCE,
     .sound = "add_xp.mp3"},
    {.type = IconType_DevelopPoints,
     .name = "develop_points",
     .otherNames = {"dp"},
     .typeName = "dp",
     .title = "hud_develop_points",
     .icon = "setting_button_sfpoint.png",
     .flight = "DP",
     .counter = kPropertyExperience,
     .place = &HUDLayer::getExpPosition,
     .pay = pay<&GlobalData::addDevPoint>,
     .collectKind = COLLECT_REWARD_DATA_DEVELOP_POINTS},
    {.type = IconType_Item, .name = "item", .collectKind = COLLECT_REWARD_DATA_ITEM},
    {.type = IconType_OP,
     .name = "op",
     .otherNames = {"operations"},
     .title = "hud_op",
     .icon = "panelui_sort_op.png",
     .picture = "icon_op.png",
     .flight = "OP",
     .counter = kPropertyOp,
     .pay = pay<&GlobalData::addOP>,
     .collectKind = COLLECT_REWARD_DATA_OP,
     .sound = "collect_OP.mp3"},
    {.type = IconType_Gas,
     .name = "gas",
     .otherNames = {"gasoline"},
     .title = "hud_gas",
     .icon = "panelui_sort_gasoline.png",
     .picture = "100254.png",
     .flight = "gas1",
     .pictureFlight = "Gasoline",
     .counter = kPropertyGas,
     .pay = pay<&GlobalData::addGas>,
     .collectKind = COLLECT_REWARD_DATA_GAS,
     .sound = "collect_OP.mp3"},
    {.type = IconType_NorFertilizer,
     .name = "nor_fertilizer",
     .otherNames = {"fertilizer"},
     .title = "hud_nor_fertilizer",
     .icon = "panelui_sort_f.png",
     .bonusPicture = "icon_huafei.png",
     .flight = "NorFerti",
     .counter = kPropertyNorFerti,
     .pay = payTool<&GlobalData::addFertilizer, true>,
     .collectKind = COLLECT_REWARD_DATA_NOR_FERTILIZER},
    {.type = IconType_SupFertilizer,
     .name = "sup_fertilizer",
     .title = "hud_sup_fertilizer",
     .icon = "panelui_sort_sf.png",
     .flight = "SupFerti",
     .counter = kPropertySupFerti,
     .pay = payTool<&GlobalData::addFertilizer, false>,
     .collectKind = COLLECT_REWARD_DATA_SUP_FERTILIZER},
    {.type = IconType_NorKettle,
     .name = "nor_kett",
     .title = "hud_nor_kett",
     .icon = "panelui_sort_k.png",
     .flight = "NorKett",
     .counter = kPropertyNorKett,
     .pay = payTool<&GlobalData::addKettle, true>,
     .collectKind = COLLECT_REWARD_DATA_NOR_KETT},
    {.type = IconType_SupKettle,
     .name = "sup_kett",
     .title = "hud_sup_kett",
     .icon = "panelui_sort_sk.png",
     .flight = "SupKett",
     .counter = kPropertySupKett,
     .pay = payTool<&GlobalData::addKettle, false>,
     .collectKind = COLLECT_REWARD_DATA_SUP_KETT},
    {.type = IconType_GreenToken,
     .name = "green_token",
     .title = "hud_green_token",
     .icon = "panelui_sort_mystery.png",
     .picture = "stor_icon_mystery1.png",
     .bonusPicture = "panelui_sort_mystery.png",
     .flight = "GreenTicket",
     .counter = kPropertyGreenToken,
     .token = GreenToken,
     .collectKind = COLLECT_REWARD_DATA_GREEN_TOKEN},
    {.type = IconType_YellowToken,
     .name = "yellow_token",
     .title = "hud_yellow_token",
     .icon = "panelui_sort_mystery_yellow.png",
     .picture = "stor_icon_mystery2.png",
     .bonusPicture = "panelui_sort_mystery_yellow.png",
     .flight = "YellowTicket",
     .counter = kPropertyYellowToken,
     .token = YellowToken,
     .collectKind = COLLECT_REWARD_DATA_YELLOW_TOKEN},
    {.type = IconType_BlueToken,
     .name = "blue_token",
     .title = "hud_blue_token",
     .icon = "panelui_sort_mystery_blue.png",
     .picture = "stor_icon_mystery3.png",
     .bonusPicture = "panelui_sort_mystery_blue.png",
     .flight = "BlueTicket",
     .counter = kPropertyBlueToken,
     .token = BlueToken,
     .collectKind = COLLECT_REWARD_DATA_BLUE_TOKEN},
    {.type = IconType_PurpleToken,
     .name = "purple_token",
     .title = "hud_purple_token",
     .icon = "panelui_sort_mystery_purple.png",
     .picture = "stor_icon_mystery5.png",
     .bonusPicture = "panelui_sort_mystery_purple.png",
     .flight = "PurpleTicket",
     .counter = kPropertyPurpleToken,
     .token = PurpleToken},
    {.type = IconType_RedToken,
     .name = "red_token",
     .title = "hud_red_token",
     .icon = "panelui_sort_mystery_red.png",
     .picture = "stor_icon_mystery4.png",
     .flight = "RedTicket",
     .fliesFromIcon = false,
     .counter = kPropertyRedToken,
     .token = RedToken},
    {.type = IconType_FestivalToken,
     .name = "festival_token",
     .title = "hud_festival_token",
     .icon = "Icon_festival_1007_0.png",
     .sheet = "Icon_festival.plist",
     .picture = "Icon_festival_1007.png",
     .flight = "FestivalTicket",
     .fliesFromIcon = false,
     .counter = kPropertyFestivalToken,
     .token = FestivalToken},
    {.type = IconType_WheelToken,
     .name = "wheel_token",
     .title = "hud_wheel_token",
     .icon = "panelui_sort_zhuanpan.png",
     .flight = "LuckyWheelTicket",
     .fliesFromIcon = false,
     .counter = kPropertyLuckyWheelToken,
     .token = WheelToken},
    {.name = "cruise_token",
     .icon = "panelui_sort_chuanpiao.png",
     .picture = "stor_icon_mystery7.png",
     .flight = "CruiserTicket",
     .counter = kPropertyCruisersToken,
     .token = CruisersToken},
    {.type = IconType_Power,
     .name = "power",
     .title = "hud_power",
     .icon = "panelui_sort_fire.png",
     .picture = "kitchen_power.png",
     .flight = "power1",
     .pictureFlight = "power",
     .counter = kPropertyPower,
     .pay = payPower,
     .collectKind = COLLECT_REWARD_DATA_POWER,
     .sound = "collect_power.mp3"},
    {.type = IconType_NorSaw,
     .name = "nor_saw",
     .title = "hud_nor_saw",
     .icon = "panelui_sort_saw.png",
     .counter = kPropertyNorSaw,
     .pay = payTool<&GlobalData::addSaw, true>,
     .collectKind = COLLECT_REWARD_DATA_NOR_SAW},
    {.type = IconType_SupSaw,
     .name = "sup_saw",
     .title = "hud_sup_saw",
     .icon = "panelui_sort_supersaw.png",
     .counter = kPropertySupSaw,
     .pay = payTool<&GlobalData::addSaw, false>,
     .collectKind = COLLECT_REWARD_DATA_SUP_SAW},
    {.type = IconType_Essence,
     .name = "essence",
     .title = "hud_essence",
     .icon = "panelui_sort_essence.png",
     .flight = "DP",
     .counter = kPropertyEssence,
     .pay = payEssence},
    {.type = IconType_Fluid,
     .name = "fluid",
     .title = "hud_fluid",
     .icon = "panelui_shuihu.png",
     .counter = kPropertyFluid,
     .pay = pay<&GlobalData::addFluid>},
    {.type = IconType_CleanTicket,
     .name = "clean_ticket",
     .title = "clean_ticket",
     .icon = "neighbours_dasaoquan.png",
     .fliesFromIcon = false,
     .counter = kPropertyCleanTicket,
     .pay = payCleanTickets},
    {.type = IconType_TradeCurrency,
     .name = "tc",
     .title = "hud_tc",
     .icon = "icon_tc.png",
     .flight = "TC",
     .place = &HUDLayer::getRCImagePosition,
     .pay = pay<&GlobalData::addTradeCurrency>},
    {.type = IconType_GalleryToken,
     .name = "gallery_token",
     .title = "gallery_token",
     .icon = "FarmCompetition_10.png",
     .fliesFromIcon = false,
     .pay = payGalleryTokens},
    {.type = IconType_PetCookie,
     .name = "pet_cookie",
     .title = "pet_cookie",
     .icon = "pet_icon_cookie.png",
     .sheet = "pet.plist",
     .fliesFromIcon = false,
     .pay = payPetCookies},

    // Only shown
    {.type = IconType_FriendlyPoints,
     .name = "friendly_points",
     .icon = "coffeehouse_smile.png",
     .fliesFromIcon = false},
    {.name = "activity_point", .collectKind = COLLECT_REWARD_DATA_ACTIVITY_POINT},
};

// Returns the first entry that passes the test. The pointer leads into the constant table, so it
// stays valid for the whole run and must not be deleted.
template <class Test> const RewardKind* find(Test isIt)
{
    const auto* const found = std::ranges::find_if(kinds, isIt);
    // The end of the table becomes null, which callers can test without knowing the table.
    return found == std::end(kinds) ? nullptr : found;
}
}

// The view covers entries that are only shown too, so look for a token or a pay function before
// offering one as payable.
std::span<const RewardKind> getRewardKinds()
{
    return kinds;
}

const RewardKind* findRewardKind(IconType type)
{
    // Zero stands for no type and is refused before the search, so an entry that names no type,
    // such as cruise_token, can't be the answer to it.
    return type ? find([type](const RewardKind& kind) { return kind.type == type; }) : nullptr;
}

const RewardKind* findRewardKind(const std::string& name)
{
    // Letter case counts here, which is why both "rc" and "RC" are listed. The null check comes
    // first because comparing a string with a null pointer is undefined.
    const auto isIt = [&name](const char* other) { return other && name == other; };
    return find([&](const RewardKind& kind) { return isIt(kind.name) || std::ranges::any_of(kind.otherNames, isIt); });
}

// Finds the kind by either of its flight words or by its name, ignoring case. The flight word "DP"
// belongs to both develop_points and essence; the earlier entry, develop_points, wins, and essence
// is reached by its name.
const RewardKind* findFlyingReward(const std::string& word)
{
    // There is no null check as in the search by name, so flight, pictureFlight and name must
    // point to text in each entry.
    const auto isIt = [&word](const char* other) { return !strcasecmp(word.c_str(), other); };
    return find([&](const RewardKind& kind)
                { return isIt(kind.flight) || isIt(kind.pictureFlight) || isIt(kind.name); });
}

const RewardKind* findToken(int token)
{
    // Zero means no token, so it must not reach the search, where kinds that aren't tokens could
    // match it.
    return token ? find([token](const RewardKind& kind) { return kind.token == token; }) : nullptr;
}

const RewardKind* findRewardKind(const CollectRewardData& reward)
{
    // A matching collectKind is not enough: the entry must also be payable. The item and
    // activity_point entries have a collectKind but neither a token nor a pay function, so they
    // give null.
    return find([&reward](const RewardKind& kind)
                { return kind.collectKind == reward.kind && (kind.pay || kind.token); });
}

const RewardKind* findRewardKind(const StoreData& item)
{
    // A tool is told by a word within the item's kind together with its percent. The percent means
    // nothing without the word: 1 is the super grade of a fertilizer or kettle, but the normal
    // grade of a saw.
    constexpr struct
    {
        const char* word; ///< in the item's kind
        float percent;    ///< tells a normal tool from a super one
        IconType type;
    } tools[] = {{"fertilizer", 0.25f, IconType_NorFertilizer},
                 {"fertilizer", 1, IconType_SupFertilizer},
                 {"kettle", 0.25f, IconType_NorKettle},
                 {"kettle", 1, IconType_SupKettle},
                 {"saw", 1, IconType_NorSaw},
                 {"saw", 2, IconType_SupSaw}};
    const std::string kind = item.getKind();
    // The whole kind must equal "ticket". A kind such as "clean_ticket" passes on and is found by
    // name at the end.
    if (kind == "ticket")
        return findToken(item.getTicketId());
    bool isTool = false;
    for (const auto& [word, percent, type] : tools)
    {
        if (kind.find(word) == std::string::npos)
            continue;
        // Noted even if the percent doesn't fit, so that a tool of an unlisted grade ends as null.
        // Otherwise "fertilizer" with 0.5 would go on to the search by name and come back as
        // nor_fertilizer, which lists that word.
        isTool = true;
        // For "kettle" with 1, the row with 0.25 differs by 0.75 and is passed over, and the next
        // row gives IconType_SupKettle. The tolerance is the float epsilon.
        if (std::abs(item.getPercent() - percent) < 0x1p-23f)
            return findRewardKind(type);
    }
    return isTool ? nullptr : findRewardKind(kind);
}

// Builds the text from the count and either the id or the kind's flight word; a positive id takes
// precedence. Five of IconType_Gas without an id give "+5 gas1", or "+5 Gasoline" as a picture,
// and with id 100254 both give "+5 100254".
std::string getRewardText(const IconData& reward, bool asPicture)
{
    const RewardKind* const kind = findRewardKind(reward.type);
    // An unknown type gives an empty word, not a null one, because the word is made into a string
    // below.
    const char* const word = !kind ? "" : asPicture ? kind->pictureFlight : kind->flight;
    return "+" + std::to_string(reward.count) + " " + (reward.id > 0 ? std::to_string(reward.id) : word);
}

bool payReward(const RewardKind& kind, int count)
{
    // The token is checked first, so a token entry needs no pay function. A negative result from
    // changeTokenData counts as failure.
    if (kind.token)
        return GlobalData::instance()->changeTokenData(kind.token, count) >= 0;
    // Kinds that are only shown, such as friendly_points, have no pay function and give false
    // here.
    return kind.pay && kind.pay(count);
}

bool payReward(const std::string& name, int count, const char* reason)
{
    // A name that starts with a positive number is taken as a gift's id: "100254" goes to the gift
    // service, while "coins" converts to 0 and is looked up in the table.
    if (std::atoi(name.c_str()) > 0)
    {
        // The reason is used only on this path. The result is true whatever the gift service does
        // with the gift.
        CGiftService::instance()->addGift(name, count, false, reason);
        return true;
    }
    const RewardKind* const kind = findRewardKind(name);
    // An unknown name gives false and pays nothing.
    return kind && payReward(*kind, count);
}
