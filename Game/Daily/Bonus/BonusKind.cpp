/*
 * Maps the reward names found in data to what is needed to show them: an icon type, a picture and
 * the HUDLayer getter for the spot the icon flies to. Several names can stand for one kind, so
 * "coin" and "coins" have equal entries, as do "xp", "exp" and "experience". The getter is stored
 * instead of a position, so the spot can be asked for when the icon flies. Some kinds borrow
 * another's counter: "tc" goes to that of the RC, and "dp" to the experience.
 */
#include "Game/Daily/Bonus/BonusKind.h"

#include "Game/HUD/HUDLayer.h"

namespace
{
// Tools and tokens have no counter that is always in sight; they fly to that of the OP.
constexpr BonusKind kinds[] = {
    {"coin", IconType_Coins, "icon_coins.png", &HUDLayer::getCoinPosition},
    {"coins", IconType_Coins, "icon_coins.png", &HUDLayer::getCoinPosition},
    {"FG", IconType_RC, "icon_rc.png", &HUDLayer::getRCImagePosition},
    {"reward_points", IconType_RC, "icon_rc.png", &HUDLayer::getRCImagePosition},
    {"rc", IconType_RC, "icon_rc.png", &HUDLayer::getRCImagePosition},
    {"tc", IconType_TradeCurrency, "icon_tc.png", &HUDLayer::getRCImagePosition},
    {"op", IconType_OP, "icon_op.png", &HUDLayer::getOPImagePosition},
    {"gas", IconType_Gas, "100254.png", &HUDLayer::getOPImagePosition},
    {"gasoline", IconType_Gas, "100254.png", &HUDLayer::getOPImagePosition},
    {"power", IconType_Power, "kitchen_power.png", &HUDLayer::getOPImagePosition},
    {"experience", IconType_Experience, "icon_xp.png", &HUDLayer::getExpPosition},
    {"xp", IconType_Experience, "icon_xp.png", &HUDLayer::getExpPosition},
    {"exp", IconType_Experience, "icon_xp.png", &HUDLayer::getExpPosition},
    {"develop_points", IconType_DevelopPoints, "setting_button_sfpoint.png", &HUDLayer::getExpPosition},
    {"dp", IconType_DevelopPoints, "setting_button_sfpoint.png", &HUDLayer::getExpPosition},
    {"fertilizer", IconType_NorFertilizer, "icon_huafei.png", &HUDLayer::getOPImagePosition},
    {"nor_fertilizer", IconType_NorFertilizer, "icon_huafei.png", &HUDLayer::getOPImagePosition},
    {"sup_fertilizer", IconType_SupFertilizer, "panelui_sort_sf.png", &HUDLayer::getOPImagePosition},
    {"ticket", IconType_None, "stor_icon_mystery1.png", &HUDLayer::getOPImagePosition}, // One of the tokens
    {"nor_kett", IconType_NorKettle, "panelui_sort_k.png", &HUDLayer::getOPImagePosition},
    {"sup_kett", IconType_SupKettle, "panelui_sort_sk.png", &HUDLayer::getOPImagePosition},
    {"green_token", IconType_GreenToken, "panelui_sort_mystery.png", &HUDLayer::getOPImagePosition},
    {"yellow_token", IconType_YellowToken, "panelui_sort_mystery_yellow.png", &HUDLayer::getOPImagePosition},
    {"blue_token", IconType_BlueToken, "panelui_sort_mystery_blue.png", &HUDLayer::getOPImagePosition},
    {"purple_token", IconType_PurpleToken, "panelui_sort_mystery_purple.png", &HUDLayer::getOPImagePosition},
    {"nor_saw", IconType_NorSaw, "panelui_sort_saw.png", &HUDLayer::getOPImagePosition},
    {"sup_saw", IconType_SupSaw, "panelui_sort_supersaw.png", &HUDLayer::getOPImagePosition}};
}

// Returns a pointer into the constant table, which lives as long as the program, so the caller may
// keep it but must not delete it.
const BonusKind* findBonusKind(const std::string& name)
{
    // Names are compared exactly, capitals included: "FG" is found, "fg" isn't. The first match
    // wins, so a second entry with the same name would never be reached.
    for (const BonusKind& kind : kinds)
        if (name == kind.name)
            return &kind;
    // An unknown name is an expected result, and callers have to check for null before they use
    // the kind.
    return nullptr;
}
