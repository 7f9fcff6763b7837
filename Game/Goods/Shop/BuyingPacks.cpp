/*
 * Buys what is sold through purchase packs: currency, discounted decorations and farm themes. The
 * item or the shop's script yields a pack id, the pack is looked up in the catalogue, and GameUtil
 * starts the payment. For a pack that stands for another item, a note with both ids goes along,
 * and CShopController reads it once the purchase has succeeded. Only a theme priced in premium
 * currency is paid and applied here directly.
 */
#include "Game/Goods/Shop/CBuyingItem.h"

#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/ShopCell.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Session/GameState/ActionParameters.h"

#include <string>

namespace
{
/// The payment carries along which item the pack is for.
void buyThroughPack(int packId, int itemId)
{
    // Pack 900 for item 1234 gives "diydiscount-desc-900-1234". onPurchasedDiySuccessfully looks
    // for this beginning and takes the digits after the last dash as the item, so the item id must
    // stay last.
    const std::string note = "diydiscount-desc-" + std::to_string(packId) + "-" + std::to_string(itemId);
    // A pack that the catalogue doesn't know ends the purchase without a message.
    if (StoreData* const pack = GlobalData::instance()->getStoreData(packId))
        GameUtil::buyMultipleProduct(pack, note.c_str());
}
}

void CBuyingCurrency::buyItem(ShopData* item)
{
    if (item->getType() != "currency")
        return;
    if (StoreData* const pack = GlobalData::instance()->getStoreData(item->getId()))
        GameUtil::buyProduct(pack);
}

void CBuyingDiscountDeco::buyItem(ShopData* item)
{
    // CShopController writes discount_id into the records of discounted decorations. With 0 there
    // is no pack and nothing happens.
    if (const int pack = item->getIntValue("discount_id"))
        buyThroughPack(pack, item->getId());
}

void CBuyingFarmTheme::buyItem(ShopData* item)
{
    if (item->getType() != "farm_theme" || !canBuy(item))
        return;
    const int theme = item->getId();
    // Asked before the shop closes, because the cell belongs to its window.
    const bool isPaidInRc = m_cell->isFarmThemeByRC();
    GameScene* const farm = GameScene::sharedInstance();
    CLuaHelper::Values results;
    ShopCell::dispatch("closePanel", {}, results, 0);
    farm->closeShopLayer();
    if (isPaidInRc)
    {
        // The shop is closed by now. A failed payment leaves it closed and the theme unchanged.
        if (!payForItem(item))
            return;
        saveActionForRc(nullptr, "buyoneitem", "spend_rp",
                        actionParameters({{"id", std::to_string(theme)}, {"type", item->getType()}, {"from", "Store"}}),
                        0, 1, true);
        return farm->changeTheme(theme, "rc");
    }
    // The script must answer with exactly one value, the pack id. Otherwise no payment starts.
    if (ShopCell::dispatch("getIAP", {theme}, results, 1) != 1)
        return;
    const int pack = CLuaHelper::getIntValue(results[0]);
    // While an order for this pack is open the player is told so, and no second one is started.
    if (!QMSToraviService::getInstance()->tellOfOpenOrder(pack))
        buyThroughPack(pack, theme);
}
