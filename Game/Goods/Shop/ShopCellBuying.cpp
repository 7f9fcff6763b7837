#include "Game/Goods/Shop/ShopCell.h"

#include "Game/Common/GlobalData.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/CBuyingItem.h"
#include "Game/Goods/Shop/ShopLayer.h"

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
    if (!item || !isStillOffered())
        return;
    if (CBuyingItem* const buying = getBuyingItem())
        buying->buyItem(item);
    // The next one may have another price, or there is none.
    if (window && window->isRunning() && m_shopData == item)
        showOffer();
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
