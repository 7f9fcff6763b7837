#include "Game/Daily/GiftCodes/GiftPackageContext.h"

#include "Engine/Base/Values.h"
#include "Engine/Platform/Log.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Houses/Kitchen/KitchenData.h"

GiftPackageContext::GiftPackageContext() = default;

GiftPackageContext::~GiftPackageContext() = default;

void GiftPackageContext::setResponseKey(engine::String* key)
{
    m_responseKey = key;
}

void GiftPackageContext::addReward(const std::string& word, int amount)
{
    m_rewards[word] += amount;
}

void GiftPackageContext::addUserReward()
{
    GlobalData* const player = GlobalData::instance();
    for (const auto& [word, amount] : m_rewards)
        switch (QMUtils::getStoreItemType(word))
        {
        case QMUtils::StoreItemTypeRC:
            player->addMoney(amount);
            break;
        case QMUtils::StoreItemTypeCoins:
            player->addGold(amount);
            break;
        case QMUtils::StoreItemTypeOP:
            player->addOP(amount);
            break;
        case QMUtils::StoreItemTypeGas:
            player->addGas(amount);
            break;
        case QMUtils::StoreItemTypePower:
            if (KitchenData* const kitchen = player->getKitchenData())
                kitchen->addPower(amount);
            else
                engine::reportAssertion("GiftPackageContext", __func__, __LINE__, "no kitchen for the power");
            break;
        case QMUtils::StoreItemTypeId:
            CGiftService::instance()->addGift(word, amount, false, "gift_package_add_reward");
            break;
        default:
            break;
        }
}
