/*
 * Decides whether a property's counter may show: the player has reached the level set for it, or
 * owns some already, or no level is set. The levels are read from a property list on the first
 * question. Amounts are looked up only when the level isn't enough, and they come from many
 * owners, with token counts for the types that have no case of their own.
 */
#include "Game/HUD/CInfoBarSetting.h"

#include "Engine/Files/PropertyList.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Fishing/CFishCoinHelper.h"
#include "Game/Fishing/CFishingContext.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Houses/Kitchen/KitchenData.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Progress/Skills/SkillManager.h"

namespace
{
// A missing or non-text value counts as 0, so an entry without a level is open from the start.
int numberOf(const engine::Dictionary& entry, const char* key)
{
    const auto* const text = dynamic_cast<const engine::String*>(entry.objectForKey(key));
    return text ? text->toInt() : 0;
}

int ownedTokens(int type)
{
    // Only the first kind that has a token and this counter is read.
    for (const RewardKind& kind : getRewardKinds())
        if (kind.token && kind.counter == type)
            return GlobalData::instance()->getTokenData(kind.token);
    return 0;
}

int ownedAmount(int type)
{
    const GlobalData* const session = GlobalData::instance();
    const PlayerData* const player = session->getPlayerData();
    switch (type)
    {
    case kPropertyNorFerti:
        return player->getNormalFertilizerCount();
    case kPropertySupFerti:
        return player->getSuperFertilizerCount();
    case kPropertyNorKett:
        return player->getNormalKettleCount();
    case kPropertySupKett:
        return player->getSuperKettleCount();
    case kPropertyOp:
        return player->getOP();
    case kPropertyPower:
        // Without kitchen data there is no power to own.
        return session->getKitchenData() ? session->getKitchenData()->getPower() : 0;
    case kPropertyGas:
        return player->getGasCount();
    case kPropertyNorSaw:
        return player->getNormalSawCount();
    case kPropertySupSaw:
        return player->getSuperSawCount();
    case kPropertyFishingChance:
        return controllers()->getFishingController()->getContext()->getCurrFishingChance();
    case kPropertyLuckyWheelToken:
        return player->getWheelToken();
    case kPropertyFluid:
        return player->getFluidCount();
    case kPropertyEssence:
        return SkillManager::sharedInstance()->getEssencePoints();
    case kPropertyFishCoin:
        return CFishCoinHelper::getFishCoin();
    case kPropertyCleanTicket:
        return controllers()->getNeighborController()->getTicketNum();
    default:
        return ownedTokens(type);
    }
}
}

CInfoBarSetting* CInfoBarSetting::instance()
{
    static Zentik::Lasting<CInfoBarSetting> one;
    return one.get();
}

void CInfoBarSetting::load()
{
    const engine::Dictionary* const file = engine::readPropertyList("hud_settings.plist");
    // The map stays empty then: all types pass, and the next question tries the file again.
    if (!file)
        return;
    for (const auto& [name, value] : *file)
        if (const auto* const entry = dynamic_cast<const engine::Dictionary*>(value.get()))
        {
            const int type = numberOf(*entry, "id");
            // The id is the key, so of two entries with one id the later wins.
            m_configs[type] = {type, std::string(name), numberOf(*entry, "level")};
        }
}

bool CInfoBarSetting::isReady(int type)
{
    if (m_configs.empty())
        load();
    const auto found = m_configs.find(type);
    // With a level of 20 set, a player at 12 passes with 1 owned and fails with 0.
    return found == m_configs.end() || GlobalData::instance()->getPlayerData()->getLevel() >= found->second.level ||
           ownedAmount(type) > 0;
}
