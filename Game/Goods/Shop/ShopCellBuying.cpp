#include "Game/Goods/Shop/ShopCell.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/CBuyingItem.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/ShopLayer.h"
#include "Game/Offers/Promotion/LimitPromotionController.h"

#include <utility>

void ShopCell::excuteBuyItem()
{
    // Some purchases close the window, and with it this cell.
    const engine::Ref<ShopCell> keep(this);
    const engine::Ref<ShopLayer> window(getShopLayer());
    const engine::Ref<ShopData> item(m_shopData);
    setBuying(false);
    // An alert may outlive the item that it asked about, and a pack doesn't wait for its alert.
    if (!std::exchange(m_isAsked, false))
        return;
    CBuyingItem* const buying = getBuyingItem();
    if (!item || !buying)
        return;
    buying->buyItem(item);
    if (!window || !window->isRunning() || m_shopData != item)
        return;

    LimitPromotionController* const promotion = LimitPromotionController::getInstance();
    const bool isLimitedGift = promotion->hasItem(item->getId());
    if (isLimitedGift)
        promotion->bought(item->getId());
    const bool isDeal = controllers()->getShopController()->getSpecialDealType(item) != SpecialDealNone;
    if (!isDeal && !isLimitedGift && item->getType() != "stovebook")
        return;
    setShopData(item, window);
    startDownloadCall();
}

CBuyingItem* ShopCell::getBuyingItem()
{
    if (!m_buyingItem)
        m_buyingItem.reset(CBuyingItem::getBuyingItemInstance(this));
    return m_buyingItem.get();
}

CResourceDownloadManager* ShopCell::getDownloadManager()
{
    if (!m_downloadManager)
        m_downloadManager = engine::Ref<CResourceDownloadManager>::adopt(new CResourceDownloadManager);
    return m_downloadManager;
}

bool ShopCell::isNextExpansionValid(int size)
{
    constexpr int tilesPerBlock = 4;
    return size == static_cast<int>(GlobalData::instance()->getCurrentMapSize().height) + tilesPerBlock;
}
