/*
 * Takes one cell of the token store from the tap to the finished trade. buyItem leads: mayOwn
 * decides whether the player may have the item, canPay whether the price is covered, and then the
 * window asks for a yes. buyConfirmedItem walks the same path again with m_isConfirmed set, which
 * lets it go past the question. Flowers are traded through CGarden, other goods through the store
 * controller, and payment follows only an accepted trade. While the garden guide runs, flowers
 * take the shorter way through buyFlowerItem.
 */
#include "Engine/Render/Sprite.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/AvatarUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/CellParts.h"
#include "Game/Goods/Shop/ShopListLayer.h"
#include "Game/Goods/Shop/TokenStore/CMysteryShopCell.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Goods/Shop/TokenStore/MysteryShopLayer.h"
#include "Game/Objects/OuterMap/CGarden.h"
#include "Game/Objects/OuterMap/CruisersUtil.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Widget/IconNodeUtil.h"

#include <utility>

namespace
{
// Ids from 0 up are tokens, ids below 0 are currencies. Their order counts: buyItem turns away ids
// below coinsId, -5 among them, while buyFlowerItem itself accepts -5.
constexpr int premiumId = -1;
constexpr int coinsId = -2;
constexpr int tradeCurrencyId = -5;

bool isGardenGuideRunning()
{
    return CGarden::sharedInstance()->getGuideGardenItem() != 0;
}

/// How much the player has of what pays. 0 for what can't pay.
int getFunds(int tokenId)
{
    const PlayerData* const player = GlobalData::instance()->getPlayerData();
    switch (tokenId)
    {
    case premiumId:
        return player->getMoney();
    case coinsId:
        return player->getGold();
    case tradeCurrencyId:
        return player->getTradeCurrency();
    default:
        // A negative count is taken as 0, so the shortage can't exceed the price: with a price of
        // 8 and a count of -1, 8 are missing and not 9.
        return tokenId >= 0 ? std::max(0, GlobalData::instance()->getTokenData(tokenId)) : 0;
    }
}

std::string getCurrencyName(int tokenId)
{
    const std::string token = GlobalData::getTokenTypeStr(tokenId);
    // Without a type string only -5 and -1 still get a name. An empty result makes
    // showConfirmToBuyAlert use its general message.
    if (token.empty())
        return tokenId == tradeCurrencyId ? Zentik::localized("hud_tc")
               : tokenId == premiumId     ? Zentik::localized("hud_rc")
                                          : "";
    return CLuaHelper::askText("common/util.lua", "getUserPropertyName", {token});
}
}

void CMysteryShopCell::buyItem(engine::Object*)
{
    // Holds a reference so that the cell lives until the method returns, even if closing the
    // window drops the others.
    const engine::Ref<CMysteryShopCell> keep(this);
    playClick();
    // The end of a scroll must not count as a purchase. The validity check also has to precede the
    // first use of m_data.config below.
    if (!m_window || m_window->isTypeListScrolling() || QMUtils::isParentScrollLayerMoved(this) || m_isSoldOut ||
        !m_data.isValid())
        return;
    if (ShopListLayer* const list = m_window->getShopListLayer())
        list->setDirty(true);
    const int tokenId = m_data.config->getTokenId();
    // mayOwn comes first and may show its alert even for an offer that can't be paid here. Ids -3,
    // -4 and -5 then end without a message.
    if (!mayOwn() || tokenId < coinsId)
        return;
    // The guide's flower is bought without a question. buyFlowerItem checks the funds itself, and
    // the window closes whatever its result.
    if (isGardenGuideRunning() && isFlowerCell())
    {
        buyFlowerItem();
        return m_window->closeLayer();
    }
    if (!canPay())
        return;
    // The first pass ends with the question. The confirmed pass and the guide go on to the trade.
    if (!m_isConfirmed && !isGardenGuideRunning())
        return showConfirmToBuyAlert();

    CMysteryStoreController* const store = CMysteryStoreController::getInstance();
    // The trade goes before the payment, so a refused one costs nothing.
    const bool isBought = isFlowerCell()
                              ? buyFlower()
                              : store->requestMysteryStoreTradeItem(m_data.tradeId, tokenId, m_data.kind, 0, 0, 0, 0);
    if (!isBought)
        return;
    // The cleared flag tells buyConfirmedItem that the trade went through.
    m_isConfirmed = false;
    // A flower was traded through the garden, so the store's data has to be told here that this
    // offer is done for today.
    if (isFlowerCell())
        store->setHasTradedToday(m_data.kind, m_data.tradeId);
    CMysteryStoreController::pay(tokenId, m_data.getTokenCost());
    setHasTradedLabel();
}

bool CMysteryShopCell::buyConfirmedItem()
{
    m_isConfirmed = true;
    buyItem(nullptr);
    // Reads and clears the flag in one step. If it is still set, buyItem stopped early, for
    // instance in canPay, and the answer is false. Clearing it keeps an old yes from counting for
    // the next tap.
    return !std::exchange(m_isConfirmed, false);
}

bool CMysteryShopCell::mayOwn()
{
    CSceneManager* const scenes = controllers()->getSceneManager();
    const StoreData* const item = m_data.item;
    if (isFlowerCell() && scenes->getCurrentScene() != SceneTypeSecondFarm)
        return showGoToGardenAlert(), false;
    // Only map objects and materials are bound to the scenes in their mask; other goods pass in
    // any scene. Flowers have had their own scene check above.
    if (item && !isFlowerCell() && (item->isMapObject() || item->getType() == "materials") &&
        !scenes->isAvailableForCurrentScene(item->getSceneMask()))
        return showIslandNotAvailable(), false;
    if (isUnlockItemMissing())
        return CGameMapHelper::showTopTipMessage(getUnlockText().c_str(), m_window), false;
    if (isVipLevelMissing())
        return false;
    // The limit is checked only before the player's yes; the confirmed pass skips it.
    if (item && !m_isConfirmed && GlobalData::instance()->isStoreItemNumReachMax(item->getId(), 0))
        return showEnoughAlert(), false;
    return true;
}

bool CMysteryShopCell::canPay()
{
    const int tokenId = m_data.config->getTokenId();
    // With a price of 12 and funds of 9, 3 are missing, and that number goes to the farm's
    // message. With funds of 12 or more the result is 0 or less and the player can pay.
    const int missing = m_data.getTokenCost() - getFunds(tokenId);
    if (missing <= 0)
        return true;
    GameScene* const farm = GameScene::sharedInstance();
    if (tokenId == coinsId)
        farm->coinsNotEnough(missing);
    else if (tokenId == premiumId)
        farm->rcNotEnough(missing);
    else
        m_window->onBtnMysteryTips();
    return false;
}

// What the player gets

void CMysteryShopCell::addItemData(int itemId)
{
    if (!m_data.config)
        return;
    // Avatars and cruise parts are handed over by the given id. Everything else goes by the
    // offer's icon type, quantity and own item id, and leaves the parameter unused.
    if (isAvatarItem())
        AvatarUtil::getNewAvatar(itemId);
    else if (m_data.item && m_data.item->getType() == "cruise")
        CruisersUtil::getNewCruiserComponent(m_data.item->getIntValue("slot"), itemId);
    else
        IconNodeUtil::addReward(static_cast<IconType>(m_data.config->getIconItemToBuy()), m_data.getItemQuantity(),
                                m_data.itemId.c_str());
}

void CMysteryShopCell::playBuyingAnim()
{
    // An offer may have no item, as with a currency, and then the type stays empty.
    const std::string type = m_data.item ? m_data.item->getType() : "";
    if (!m_icon || !m_data.config || type == "cruise")
        return;
    if (m_data.config->getIconItemToBuy() == IconType_Item)
    {
        // Avatars are items too, but get no flight to the gift box.
        if (type != "avatar")
            flyToGiftBox(m_icon);
        return;
    }
    // An icon type without a reward kind shows nothing. The icon's position is relative to its
    // parent, so the parent converts it to world space for a label that lies on the farm scene.
    if (const RewardKind* const kind = findRewardKind(static_cast<IconType>(m_data.config->getIconItemToBuy())))
        QMAnimation::showAnimatedLabel("x" + std::to_string(m_data.getItemQuantity()) + " " + kind->flight,
                                       m_icon->getParent()->convertToWorldSpace(m_icon->getPosition()), {255, 255, 255},
                                       GameScene::sharedInstance(), m_icon.get(), BIG_ZORDER);
}

// Flowers, whose pots are the scripts'

bool CMysteryShopCell::buyFlower()
{
    return CGarden::sharedInstance()->buyNewItem(m_data.item->getId(), m_data.getItemQuantity(), m_data.tradeId,
                                                 m_data.config->getTokenId(), m_data.kind.c_str());
}

// Buys a flower without asking. It doesn't call pay: after the trade it leaves the price, the
// token id and the trade with CGarden. False means that something stopped the purchase, such as a
// scroll, a shortage or a refusal by the garden.
bool CMysteryShopCell::buyFlowerItem()
{
    enum CostKind
    {
        CostPremium = 1,
        CostCoins = 2,
        CostToken = 3
    };
    playClick();
    if (!m_data.item || QMUtils::isParentScrollLayerMoved(this))
        return false;
    const int tokenId = m_data.config->getTokenId();
    const bool isTradeCurrency = tokenId == tradeCurrencyId;
    if (tokenId < coinsId && !isTradeCurrency)
        return true;
    CGarden* const garden = CGarden::sharedInstance();
    if (const int missing = m_data.getTokenCost() - getFunds(tokenId); missing > 0)
    {
        // The guide ends before a shortage message appears. For premium currency and coins canPay
        // is called just for its message; it works out the same shortage again.
        garden->stopGuideLayer();
        if (tokenId >= 0)
            showTokenNotEnoughAlert();
        else if (isTradeCurrency)
            GameScene::sharedInstance()->tcNotEnough(missing);
        else
            canPay();
        return false;
    }
    m_isConfirmed = false;
    if (!buyFlower())
        return false;
    garden->setFlowerItemOnGroundCost(tokenId >= 0           ? CostToken
                                      : tokenId == premiumId ? CostPremium
                                                             : CostCoins,
                                      m_data.tradeId, m_data.getTokenCost(), tokenId, m_data.kind.c_str());
    return true;
}

bool CMysteryShopCell::isFlowerNeedPutToGround()
{
    if (!isFlowerCell())
        return false;
    const int id = m_data.item->getId();
    // Ids 1801 to 1805, both ends included, and neighbor pots need no place on the ground. So 1805
    // gives false, and 1806 gives true unless its kind is neighbor_pot.
    return (id < 1801 || id > 1805) && m_data.item->getKind() != "neighbor_pot";
}

// Questions and answers

void CMysteryShopCell::showConfirmToBuyAlert()
{
    const std::string currency = getCurrencyName(m_data.config->getTokenId());
    m_window->askToBuy(
        this, currency.empty() || !m_data.item
                  ? Zentik::localized("mystery_confirm_message")
                  : Zentik::getFilledText("buy_item_content", {std::to_string(m_data.getTokenCost()) + " " + currency,
                                                               m_data.item->getName()}));
}

void CMysteryShopCell::showIslandNotAvailable()
{
    // The mask's number is part of the text key: a mask of 2 asks for "farm2_name".
    const std::string farm = "farm" + std::to_string(m_data.item->getSceneMask()) + "_name";
    m_window->showAlert(MysteryShopLayer::AlertSwitchFarm,
                        getApp()->getLocalizationManager()->getStringWithString("mystery_store_jump_farm",
                                                                                Zentik::localized(farm.c_str())),
                        true);
}

void CMysteryShopCell::showGoToGardenAlert()
{
    m_window->showAlert(MysteryShopLayer::AlertGarden, Zentik::localized("garden_item_can_not_buy"), false);
}

void CMysteryShopCell::showEnoughAlert()
{
    m_window->showAlert(MysteryShopLayer::AlertOwnsAll,
                        Zentik::getFilledText("store_buy_max", {m_data.item->getName()}), false);
}

void CMysteryShopCell::showTokenNotEnoughAlert()
{
    m_window->showAlert(MysteryShopLayer::AlertFewTokens, Zentik::localized("mystery_token_not_enough"), false);
}
