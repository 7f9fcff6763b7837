/*
 * Decides whether a package may be offered to this player now. isValidPackage joins the target
 * group, the inherited isValid, the end time, the level range and the RC the player holds. Player
 * data and server time are read afresh at each call, so the answer can change from one call to the
 * next.
 */
#include "Game/Offers/Promotion/CSalePackage.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Session/GameState/ServerSeconds.h"

#include <algorithm>

PaymentInfo::PaymentInfo() = default;

PaymentInfo::~PaymentInfo() = default;

int PaymentInfo::getRCPrice() const
{
    return getGemsToPay(m_rCPrice);
}

ShopData* PaymentInfo::getShopData() const
{
    return m_shopData.get();
}

void PaymentInfo::setShopData(ShopData* data)
{
    m_shopData = data;
}

const PackageItem* CSalePackage::getItem(int index) const
{
    return index >= 0 && index < getItemCount() ? &m_items[static_cast<size_t>(index)] : nullptr;
}

void CSalePackage::setPackageTargetUserType(int type)
{
    constexpr int everybody = 2;
    // Only 0 and 1 narrow the audience. Other numbers, such as 7 or -1, become 2 and open the
    // package to all.
    m_targetUserType = type == 0 || type == 1 ? type : everybody;
}

bool CSalePackage::isPackageExpired()
{
    // The package is over in the very second of its end time. An end time of 0 counts as long past
    // here.
    return getServerSeconds() >= m_endTime;
}

bool CSalePackage::isRequiredLevel()
{
    const int level = GlobalData::instance()->getPlayerData()->getLevel();
    // Both ends belong to the range: with 10 and 20, levels 10 and 20 still fit.
    return m_requireLevel <= level && level <= m_maxLevel;
}

bool CSalePackage::hasRequiredRC()
{
    return GlobalData::instance()->getPlayerData()->getMoney() >= m_requireRC;
}

bool CSalePackage::isValidPackage()
{
    const bool hasPaid = controllers()->getPromotionController()->getPurchasedTimes() > 0;
    if ((isOnlyForFirstPayUser() && hasPaid) || (isOnlyForPayedUser() && !hasPaid))
        return false;
    return isValid() && !isPackageExpired() && isRequiredLevel() && hasRequiredRC();
}

bool CSalePackage::isNovicePackageExpired()
{
    return isNovicePackageTimeLimited() && isPackageExpired();
}

bool CSalePackage::isInPackage(const char* productId, int storeId, int&)
{
    return productId && std::any_of(m_items.begin(), m_items.end(),
                                    [storeId](const PackageItem& item) { return item.storeId == storeId; });
}
