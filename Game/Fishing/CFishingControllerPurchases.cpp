/*
 * Handles what the player buys and earns in fishing, and the sounds, word pictures and marine lab
 * scripts around it. Purchases and achievement rewards change the local data and also save an
 * action, so that the server can follow. Rewards of a catch are read from the species by
 * getSpecialReward as type, count and item id, the same three values that getFishingReward takes
 * to pay out. Word pictures come from a folder for the current language if it is there, else from
 * the common one.
 */
#include "Engine/Platform/Log.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Fishing/FishingActions.h"
#include "Game/Fishing/Items/CFishConfig.h"
#include "Game/Fishing/Items/CFishHistory.h"
#include "Game/Fishing/Scene/FishingFiles.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Houses/Kitchen/KitchenData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"

#include <cstdio>
#include <cstdlib>

namespace
{
constexpr const char* marineLab = "gold_fish_farm/launcher.lua";

// If the current language is "de", the folder is "fishing_de".
std::string getLocalizedWordFolder()
{
    return "fishing_" + getApp()->getLocalizationManager()->getCurrentLanguage();
}
}

// Rods and nets

bool CFishingController::buyRod(int id)
{
    // Takes the shop's price at this moment; a caller that has already shown a price should pass
    // that one to the other overload.
    return buyRod(id, controllers()->getShopController()->getItemPrice(id));
}

bool CFishingController::buyRod(int id, const PayMethod& price)
{
    // The item is looked up before the payment, so an unknown id costs nothing.
    if (!GlobalData::instance()->getStoreData(id))
    {
        engine::reportAssertion("CFishingController", __func__, __LINE__, "no such item");
        return false;
    }
    // When the payment fails, no list changes and no action is saved.
    if (!controllers()->getShopController()->payForItem(id, price))
        return false;
    // The state of the scene decides between net and rod, not the item itself, so the id must fit
    // what the scene shows.
    if (isNetFishState())
    {
        requestBuyNet(id);
        m_context.getOwnedNetIdList().push_back(id);
    }
    else
    {
        m_context.getOwnedRodIdList().push_back(id);
        requestBuyRod(id);
    }
    return true;
}

void CFishingController::requestBuyRod(int id)
{
    FishingParameters parameters;
    parameters.add("fishingrodId", id);
    parameters.save("buyFishingRod");
}

void CFishingController::requestBuyNet(int id)
{
    FishingParameters parameters;
    parameters.add("netid", id);
    parameters.save("buyFishNet");
}

// Chances

void CFishingController::buyChance()
{
    requestBuyChance();
    // The price is taken by adding a negative amount. With a price of 3 and a pack of 5, a player
    // with 2 chances pays 3 and is set to 7.
    GlobalData::instance()->addTradeCurrency(-m_context.getFishingChanceBuyTC());
    m_context.setCurrFishingChance(m_context.getCurrFishingChance() + m_context.getFishingChanceBuyCount());
}

void CFishingController::requestBuyChance()
{
    FishingParameters().save("buyFishingChance");
}

// Rewards

void CFishingController::getAchievementReward(int fishId)
{
    const auto* const species = dynamic_cast<CFishConfig*>(GlobalData::instance()->getStoreData(fishId));
    CFishHistory* const history = m_context.getFishHistory(fishId);
    if (!species || !history)
        return engine::reportAssertion("CFishingController", __func__, __LINE__, "a fish that was never caught");
    // At most one reward is paid: coins come first, and RC counts only when there are no coins.
    // With 100 coins and 5 RC configured, the player gets the 100 coins. When both are 0 nothing
    // is paid, but the reward is still marked as taken.
    if (species->getAchievementRewardCoins() > 0)
        GlobalData::instance()->addGold(species->getAchievementRewardCoins());
    else if (species->getAchievementRewardRC() > 0)
        GlobalData::instance()->addMoney(species->getAchievementRewardRC());
    history->setHasGotReward(true);
    requestGetAchievementReward(fishId);
}

void CFishingController::requestGetAchievementReward(int fishId)
{
    FishingParameters parameters;
    parameters.add("fishid", fishId);
    parameters.save("getFishingReward");
}

void CFishingController::getFishingReward(QMUtils::StoreItemType type, int amount, int itemId)
{
    // Types with a reward kind are paid by amount. Of the rest only a gift with an item id above 0
    // is given; anything else is passed over silently.
    if (const RewardKind* const kind = findRewardKind(QMUtils::getIconType(type)))
        payReward(*kind, amount);
    else if (type == QMUtils::StoreItemTypeGift && itemId > 0)
        CGiftService::instance()->addGift(itemId, amount, false, "fishing_reward");
}

CFishingController::SpecialReward CFishingController::getSpecialReward(const CFishConfig& species)
{
    const std::string content = species.getSpecialRewardContent();
    SpecialReward reward;
    reward.type = QMUtils::getStoreItemType(species.getSpecialRewardType());
    // This relies on the order of the enum: types up to Power hold a bare number, later ones
    // "item:count". So "12" gives count 12 for the former, and "305:2" gives item 305, count 2 for
    // the latter. A lone "305" there fills only the item id, and the count is set to 0, which
    // means no reward.
    if (reward.type <= QMUtils::StoreItemTypePower)
        reward.count = std::atoi(content.c_str());
    else if (std::sscanf(content.c_str(), "%d:%d", &reward.itemId, &reward.count) != 2)
        reward.count = 0;
    return reward;
}

// Sounds, word pictures and the marine lab

void CFishingController::playSoundEffect(const char* file)
{
    // A null name plays nothing.
    if (file)
        getApp()->getAudioService()->playEffectByPath(
            getApp()->getResourceManager()->resolveResourcePath("fish_sound", file));
}

bool CFishingController::isThereLocalizableFishWordRes()
{
    const CQMResourceManager* const resources = getApp()->getResourceManager();
    std::string folder;
    return resources->isInLocal(resources->getNameForDevice(getLocalizedWordFolder().c_str(), folder));
}

std::string CFishingController::getFishWordSheet()
{
    const std::string folder = isThereLocalizableFishWordRes() ? getLocalizedWordFolder() : "fishing";
    return getApp()->getResourceManager()->resolveResourcePathForDevice(folder.c_str(), "fishWord.plist");
}

void CFishingController::loadFishWordRes()
{
    getApp()->getTextureManager()->loadTextureSheet(getFishWordSheet().c_str());
}

void CFishingController::unloadFishWordRes()
{
    // The path is worked out anew, not remembered from loading, so it names the same sheet only
    // while the language and the local folder stay as they were.
    unloadFishingSheet(getFishWordSheet());
}

void CFishingController::showMarineLabUI()
{
    // Away from the second farm the call has no effect.
    if (isOnSecondFarm())
        CLuaHelper::executeGlobalFunction(marineLab, "showMarineLabMainLayer");
}

void CFishingController::showMarineLabSkillIntroLayer(const char* skill)
{
    if (skill && isOnSecondFarm())
        CLuaHelper::executeGlobalFunction(marineLab, "showMarineLabSkillIntroLayer", {skill});
}
