#include "Game/UI/Widget/IconNodeUtil.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Houses/Kitchen/KitchenData.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Progress/Stories/Reward/RewardsData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Game/UI/Widget/IconData.h"

#include <cstdlib>
#include <cstring>

namespace
{
struct Kind
{
    IconType type;
    const char* name;
    const char* frame; ///< null: no picture of its own
    const char* title; ///< the key of its name; null for none
    const char* sheet = nullptr;
};

constexpr Kind kinds[] = {
    {IconType_Item, "item", nullptr, nullptr},
    {IconType_Coins, "coins", "icon_coins.png", "hud_coins"},
    {IconType_RC, "rc", "icon_rc.png", "hud_rc"},
    {IconType_NorFertilizer, "nor_fertilizer", "panelui_sort_f.png", "hud_nor_fertilizer"},
    {IconType_SupFertilizer, "sup_fertilizer", "panelui_sort_sf.png", "hud_sup_fertilizer"},
    {IconType_NorKettle, "nor_kett", "panelui_sort_k.png", "hud_nor_kett"},
    {IconType_SupKettle, "sup_kett", "panelui_sort_sk.png", "hud_sup_kett"},
    {IconType_GreenToken, "green_token", "panelui_sort_mystery.png", "hud_green_token"},
    {IconType_YellowToken, "yellow_token", "panelui_sort_mystery_yellow.png", "hud_yellow_token"},
    {IconType_OP, "op", "panelui_sort_op.png", "hud_op"},
    {IconType_Power, "power", "panelui_sort_fire.png", "hud_power"},
    {IconType_Gas, "gas", "panelui_sort_gasoline.png", "hud_gas"},
    {IconType_NorSaw, "nor_saw", "panelui_sort_saw.png", "hud_nor_saw"},
    {IconType_SupSaw, "sup_saw", "panelui_sort_supersaw.png", "hud_sup_saw"},
    {IconType_DevelopPoints, "dp", "setting_button_sfpoint.png", "hud_develop_points"},
    {IconType_Experience, "xp", "icon_xp.png", "hud_activity_point"},
    {IconType_BlueToken, "blue_token", "panelui_sort_mystery_blue.png", "hud_blue_token"},
    {IconType_PurpleToken, "purple_token", "panelui_sort_mystery_purple.png", "hud_purple_token"},
    {IconType_WheelToken, "wheel_token", "panelui_sort_zhuanpan.png", "hud_wheel_token"},
    {IconType_RedToken, "red_token", "panelui_sort_mystery_red.png", "hud_red_token"},
    {IconType_FestivalToken, "festival_token", "Icon_festival_1007_0.png", "hud_festival_token", "Icon_festival.plist"},
    {IconType_FriendlyPoints, "friendly_points", "coffeehouse_smile.png", nullptr},
    {IconType_Essence, "essence", "panelui_sort_essence.png", "hud_essence"},
    {IconType_Fluid, "fluid", "panelui_shuihu.png", "hud_fluid"},
    {IconType_TradeCurrency, "tc", "icon_tc.png", "hud_tc"},
    {IconType_CleanTicket, "clean_ticket", "neighbours_dasaoquan.png", "clean_ticket"},
    {IconType_Dice, "", "Pirate_icon_dice.png", nullptr, "Pirate.plist"},
    {IconType_GalleryToken, "gallery_token", "FarmCompetition_10.png", "gallery_token"},
    {IconType_PetCookie, "pet_cookie", "pet_icon_cookie.png", "pet_cookie", "pet.plist"},
};

const Kind* findKind(IconType type)
{
    for (const Kind& kind : kinds)
        if (kind.type == type)
            return &kind;
    return nullptr;
}

/// The number by which the player's tokens are known; 0 for what is no token.
int getTokenId(IconType type)
{
    switch (type)
    {
    case IconType_GreenToken:
        return 1001;
    case IconType_YellowToken:
        return 1002;
    case IconType_BlueToken:
        return 1003;
    case IconType_RedToken:
        return 1004;
    case IconType_PurpleToken:
        return 1005;
    case IconType_WheelToken:
        return 1006;
    case IconType_FestivalToken:
        return 1007;
    default:
        return 0;
    }
}

const StoreData* findItem(const char* id)
{
    return id ? GlobalData::instance()->getStoreData(std::atoi(id)) : nullptr;
}

bool addItem(int count, const char* id)
{
    if (!findItem(id))
        return false;
    CGiftService::instance()->addGift(std::string(id), count, true, "icon_add_reward");
    return true;
}

void addCleanTickets(int count)
{
    GlobalData* const player = GlobalData::instance();
    const bool isTooMuch = player->getCleanTicket() + count > player->getMaxCleanTicketNum();
    player->addCleanTicket(count);
    TipUiUtils* const tip = isTooMuch ? TipUiUtils::getTip(Zentik::localized("clean_ticket_max")) : nullptr;
    if (tip)
        GameScene::sharedInstance()->addChild(tip, BIG_ZORDER);
}
}

IconType IconNodeUtil::getIconType(const char* name)
{
    if (!name || !*name)
        return IconType_None;
    if (std::atoi(name) > 0)
        return IconType_Item;
    constexpr struct
    {
        const char* name;
        IconType type;
    } furtherNames[] = {{"reward_points", IconType_RC}, {"develop_points", IconType_DevelopPoints}};
    for (const auto& [further, type] : furtherNames)
        if (!std::strcmp(name, further))
            return type;
    for (const Kind& kind : kinds)
        if (!std::strcmp(name, kind.name))
            return kind.type;
    return IconType_None;
}

const char* IconNodeUtil::getTypeName(IconType type)
{
    const Kind* const kind = findKind(type);
    return kind ? kind->name : "";
}

std::string IconNodeUtil::getIconName(IconType type, const char* id)
{
    if (type == IconType_Item)
    {
        const StoreData* const item = findItem(id);
        return item ? item->getName() : "";
    }
    const Kind* const kind = findKind(type);
    return kind && kind->title ? Zentik::localized(kind->title) : "";
}

engine::Sprite* IconNodeUtil::createIconSprite(IconType type)
{
    const Kind* const kind = findKind(type);
    if (!kind || !kind->frame)
        return nullptr;
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    if (kind->sheet)
        textures->loadTextureSheet(kind->sheet);
    return textures->spriteWithFrameNameSafe(kind->frame);
}

engine::Sprite* IconNodeUtil::createIconSprite(const char* name)
{
    return createIconSprite(getIconType(name));
}

void IconNodeUtil::getIconData(RewardsData* rewards, std::vector<IconData>& icons)
{
    if (!rewards)
        return;
    const auto add = [&icons](IconType type, int count, int id = 0)
    {
        if (count > 0)
            icons.emplace_back(type, count, id);
    };
    add(IconType_Dice, rewards->getIntValue("dice"));
    add(IconType_RC, rewards->getRewardPoints());
    add(IconType_Coins, rewards->getCoins());
    add(IconType_Experience, rewards->getExperience());
    add(IconType_DevelopPoints, rewards->getDevelopPoint());
    for (const auto& [id, count] : rewards->getItems())
        if (id > 0)
            add(IconType_Item, count, id);
    add(IconType_OP, rewards->getOP());
    add(IconType_Gas, rewards->getGas());
    add(IconType_NorFertilizer, rewards->getFertilizer());
    add(IconType_SupFertilizer, rewards->getSuperFertilizer());
    add(IconType_NorKettle, rewards->getWateringCan());
    add(IconType_SupKettle, rewards->getSuperWateringCan());
    add(IconType_GreenToken, rewards->getGreenMystoken());
    add(IconType_YellowToken, rewards->getYellowMystoken());
    add(IconType_BlueToken, rewards->getBlueMystoken());
    add(IconType_PurpleToken, rewards->getPurpleMystoken());
    add(IconType_Power, rewards->getPower());
    add(IconType_NorSaw, rewards->getNormalSaw());
    add(IconType_SupSaw, rewards->getSuperSaw());
    add(IconType_Essence, rewards->getEssence());
    add(IconType_Fluid, rewards->getFluid());
    add(IconType_CleanTicket, rewards->getCleanTicket());
}

bool IconNodeUtil::addReward(IconType type, int count, const char* id)
{
    GlobalData* const player = GlobalData::instance();
    if (const int token = getTokenId(type))
    {
        player->changeTokenData(token, count);
        return true;
    }
    switch (type)
    {
    case IconType_Item:
        return addItem(count, id);
    case IconType_Coins:
        player->addGold(count);
        return true;
    case IconType_RC:
        player->addMoney(count);
        return true;
    case IconType_NorFertilizer:
    case IconType_SupFertilizer:
        player->addFertilizer(type == IconType_NorFertilizer, count);
        return true;
    case IconType_NorKettle:
    case IconType_SupKettle:
        player->addKettle(type == IconType_NorKettle, count);
        return true;
    case IconType_NorSaw:
    case IconType_SupSaw:
        player->addSaw(type == IconType_NorSaw, count);
        return true;
    case IconType_OP:
        player->addOP(count);
        return true;
    case IconType_Power:
        if (!player->getKitchenData())
            return false;
        player->getKitchenData()->addPower(count);
        return true;
    case IconType_Gas:
        player->addGas(count);
        return true;
    case IconType_DevelopPoints:
        player->addDevPoint(count);
        return true;
    case IconType_Experience:
        player->addExperience(count);
        return true;
    case IconType_Essence:
        SkillManager::sharedInstance()->addEssencePoints(count);
        return true;
    case IconType_Fluid:
        player->addFluid(count);
        return true;
    case IconType_TradeCurrency:
        player->addTradeCurrency(count);
        return true;
    case IconType_CleanTicket:
        addCleanTickets(count);
        return true;
    case IconType_GalleryToken:
        return CLuaHelper::executeGlobalFunction("farm_challenge/controller.lua", "farm_challenge_addGalleryToken",
                                                 {count});
    case IconType_PetCookie:
        return CLuaHelper::executeGlobalFunction("pet_system/controller.lua", "add_pet_cookies", {count});
    default:
        return false;
    }
}
