/*
 * Chooses the purchase class for a shop cell and holds the steps that these classes share.
 * getBuyingItemInstance looks at the cell's item, and the object it returns keeps the cell,
 * through which it reaches the shop window, the icon, the button and the download manager. Payment
 * goes through CShopController, and purchases are recorded with the game state or as a special
 * deal. The free functions at the end check the allowed number and handle the loading overlay,
 * which is found by its tag and not by a kept pointer.
 */
#include "Game/Goods/Shop/CBuyingItem.h"

#include "Engine/Base/Values.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Localization/FilledText.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/ShopCell.h"
#include "Game/Goods/Shop/ShopLayer.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Offers/Promotion/LimitPromotionController.h"
#include "Game/Offers/Promotion/PiggyBankController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Tip/HudTip.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"

using engine::Node;

namespace
{
// Ties hideBuyLoadingScreen to showBuyLoadingScreen: both must use the same tag.
constexpr int loadingTag = 100;
constexpr int loadingZ = 100;
constexpr engine::Color3B white{255, 255, 255};

/// How the reward texts name what was bought.
struct BoughtLook
{
    const char* name = nullptr; ///< null shows nothing
    bool showsExperience = true;
    bool addsExperience = false; ///< else it came with the payment
};

BoughtLook lookOf(const ShopData& item)
{
    const RewardKind* const reward = findRewardKind(item);
    if (!reward)
        return {};
    // Tokens, gas and power get no experience from playBoughtAnimation. Theirs is shown but not
    // added a second time.
    const bool isPaidAlready = reward->token || reward->type == IconType_Gas || reward->type == IconType_Power;
    return {reward->flight, true, !isPaidAlready};
}
}

// The order of the checks matters, since an item can meet several of them. Whatever has pieces
// left in a limited promotion is bought as automation, whatever its type, and a discount_id wins
// over the type table.
CBuyingItem* CBuyingItem::getBuyingItemInstance(ShopCell* cell)
{
    ShopData* const item = cell ? cell->getShopData() : nullptr;
    if (!item)
    {
        engine::reportAssertion("Game/Goods/Shop/ShopCell", "getBuyingItemInstance", __LINE__);
        return nullptr;
    }
    const std::string type = item->getType();
    const std::string kind = item->getKind();
    if (LimitPromotionController::getInstance()->getPiecesLeft(item->getId()) > 0)
        return new CBuyingAutomation(cell);
    if (type == "currency")
        return new CBuyingCurrency(cell);
    // A discounted farm theme has the type "farm_theme" as well, but must be paid through its
    // pack, so this comes before the table.
    if (item->getPropertyByName("discount_id"))
        return new CBuyingDiscountDeco(cell);
    if (type == "special_events" && (kind == "fertilizer" || kind == "kettle" || kind == "saw"))
        return new CBuyingFarmAides(cell);
    if (type == "special_events" && item->getAction() == "rain")
        return new CBuyingRain(cell);

    using Make = CBuyingItem* (*)(ShopCell*);
    // Lambdas without captures turn into plain function pointers, so the table is a compile-time
    // constant. A new type needs one row here; without it the item goes to CBuyingOthers.
    constexpr std::pair<const char*, Make> byType[] = {
        {"farm_theme", [](ShopCell* owner) -> CBuyingItem* { return new CBuyingFarmTheme(owner); }},
        {"automation", [](ShopCell* owner) -> CBuyingItem* { return new CBuyingAutomation(owner); }},
        {"materials", [](ShopCell* owner) -> CBuyingItem* { return new CBuyingMaterials(owner); }},
        {"expand_ranch", [](ShopCell* owner) -> CBuyingItem* { return new CBuyingExpandRanch(owner); }},
        {"gear", [](ShopCell* owner) -> CBuyingItem* { return new CBuyingGear(owner); }},
        {"buildings", [](ShopCell* owner) -> CBuyingItem* { return new CBuyingBuildings(owner); }},
        {"animals", [](ShopCell* owner) -> CBuyingItem* { return new CBuyingAnimals(owner); }},
        {"special", [](ShopCell* owner) -> CBuyingItem* { return new CBuyingSpecial(owner); }},
        {"luckybox", [](ShopCell* owner) -> CBuyingItem* { return new CBuyingLuckybox(owner); }},
        {"multi_luckybox", [](ShopCell* owner) -> CBuyingItem* { return new CBuyingLuckyPackage(owner); }},
        {"stovebook", [](ShopCell* owner) -> CBuyingItem* { return new CBuyingStoveBook(owner); }}};
    for (const auto& [name, make] : byType)
        if (type == name)
            return make(cell);
    return new CBuyingOthers(cell);
}

void CBuyingItem::setBuying(bool buying)
{
    // Without a cell or a window there is nobody to tell, and the call does nothing.
    if (ShopLayer* const window = m_cell ? m_cell->getShopLayer() : nullptr)
        window->setBuyingItem(buying);
}

bool CBuyingItem::payForItem(ShopData* item)
{
    CShopController* const shop = controllers()->getShopController();
    // The price is asked for at the moment of paying, so the offers that run now count.
    return shop->payForItem(item->getId(), shop->getItemPrice(item->getId()));
}

void CBuyingItem::playBoughtAnimation()
{
    ShopData* const item = m_cell ? m_cell->getShopData() : nullptr;
    if (!item)
        return;
    const bool isPackage = item->getType() == "multi_luckybox";
    // A package has no reward name and shows no experience, so it must be let past the name check
    // below. Its label carries the item id instead, such as "x1 512".
    const BoughtLook look = isPackage ? BoughtLook{nullptr, false} : lookOf(*item);
    if (!isPackage && !look.name)
        return;
    const int experience = look.showsExperience ? item->getExp() : 0;
    engine::Sprite* const icon = m_cell->getIconImage();
    // Only the flying texts need the icon. The experience further down is added without it too.
    if (icon && icon->getParent()) // else it is still being fetched
    {
        QMAnimation::showAnimatedLabel("x1 " + (isPackage ? std::to_string(item->getId()) : look.name),
                                       icon->getParent()->convertToWorldSpace(icon->getPosition()), white,
                                       GameScene::sharedInstance(), icon, BIG_ZORDER);
        if (experience > 0)
            flyExperience(experience);
    }
    // Flying and adding are separate: experience that came with the payment flies above but is not
    // added here.
    if (look.addsExperience && experience > 0)
        GlobalData::instance()->addExperience(experience);
}

void CBuyingItem::flyExperience(int experience)
{
    const Node* const button = m_cell->getBuyBtn();
    if (!button || !button->getParent())
        return;
    QMAnimation::flyRewards("+" + std::to_string(experience) + " XP",
                            button->getParent()->convertToWorldSpace(button->getPosition()),
                            GameScene::sharedInstance(), BIG_ZORDER);
}

void CBuyingItem::guideFinishConstructionFirst(ShopData* item)
{
    if (!item)
        return;
    GameScene* const farm = GameScene::sharedInstance();
    showHudTip(getApp()->getLocalizationManager()->getStringWithString("tip_buy_limit", item->getName().c_str()));
    farm->closeShopLayer();
    // With no site found the player gets only the tip. The shop is already closed, so it doesn't
    // cover the site.
    if (AreaBase* const site = CGameMapHelper::getInConstructionArea(item->getId()))
        farm->showFocusAreaBaseLayer(site, 0);
}

// Reports one action twice, first to the game state and then to the piggy bank, which gets neither
// the item id nor the count.
void CBuyingItem::saveActionForRc(AreaData* record, const char* actionType, const char* method,
                                  engine::Dictionary* parameters, int itemId, int count, bool taskSignal)
{
    QMGameStateController::instance()->saveAction(record, actionType, method, parameters, itemId, count, taskSignal);
    PiggyBankController::instance()->addPiggyBankDataCommon(record, actionType, method, parameters);
}

bool CBuyingItem::saveSpecialDeal(ShopData* item)
{
    CShopController* const shop = controllers()->getShopController();
    const SpecialDealType deal = shop->getSpecialDealType(item);
    if (deal == SpecialDealNone)
        return false;
    // The flag tells a daily deal from a weekly one.
    shop->getSpecialDealContext()->requestBuySpecialDealItem(item->getId(), deal == SpecialDealDaily, nullptr);
    shop->getSpecialDealContext()->resetSnapShot(); // its price was for this one
    return true;
}

void CBuyingItem::savePurchase(ShopData* item, engine::Dictionary* parameters)
{
    // A special deal has its own request, so the usual action is saved only when there was none.
    // Saving both would record one purchase twice.
    if (!saveSpecialDeal(item))
        saveActionForRc(nullptr, "buyoneitem", "spend_rp", parameters, 0, 1, true);
}

void CBuyingItem::startDownload(ShopData* item)
{
    setBuying(true);
    m_cell->getDownloadManager()->startProcess(m_cell, item);
}

void CBuyingItem::showTopTip(const std::string& text)
{
    CGameMapHelper::showTopTipMessage(text.c_str(), m_cell->getShopLayer());
}

bool canBuy(ShopData* item)
{
    // A limit below 1 means any number. With a limit, the item is refused when no map is on
    // screen.
    const int limit = item->getMaximumInstancesAllowed();
    GameMap* const map = mapOnScreen();
    if (limit < 1 || (map && map->canBuyItem(item)))
        return true;
    // This also hides the overlay and closes the shop, so callers only have to return on false.
    refuseAsExisting(item, limit);
    return false;
}

void refuseAsExisting(ShopData* item, int limit)
{
    showHudTip(Zentik::getFilledText("tip_buy_exist", {std::to_string(limit), item->getName()}));
    hideBuyLoadingScreen();
    GameScene::sharedInstance()->closeShopLayer();
}

void showBuyLoadingScreen()
{
    if (engine::Scene* const scene = engine::Director::instance()->getRunningScene())
        scene->addChild(engine::autoreleased(new CLoadingScreen), loadingZ, loadingTag);
}

void hideBuyLoadingScreen()
{
    // Looks in the scene that runs now, so an overlay is found only while the scene it was added
    // to is still running.
    if (engine::Scene* const scene = engine::Director::instance()->getRunningScene())
        scene->removeChildByTag(loadingTag);
}
