/*
 * Lets the player choose how many pieces of an item to sell, and sells them. The pieces come from
 * the warehouse or, if an object was set, are that one object. Slider and buttons change the
 * count, and each change writes the price anew. The OK button first asks for confirmation if a
 * piece cost premium currency; the answer arrives in clickedButtonAtIndex(). doSell() then hands
 * the sale to the warehouse window, sends coins flying and closes the layer. The store data has to
 * be set before init().
 */
#include "Game/Goods/Warehouse/SellStorageLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/GiftBox/CGiftSlider.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Goods/Warehouse/WarehousePanelLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Alert/QMAlertWindowWithIdentifying.h"
#include "Game/UI/Animation/FlyExplosion.h"
#include "Game/UI/Animation/QMAnimation.h"

#include <cstdlib>
#include <utility>

using engine::Node;
using engine::Sprite;
using Zentik::localized;

namespace
{
constexpr int coinStartTag = 20;
constexpr int alertTag = 23443;
constexpr int toCoins = 2;

WarehouseController* getController()
{
    return controllers()->getWarehouseController();
}

// One of the three conditions is enough. The shop controller is only asked when the record itself
// doesn't settle it.
bool isPaidInPremiumCurrency(const AreaData& record)
{
    return record.getRpPrice() > 0 || record.isConstructible() ||
           controllers()->getShopController()->isDynamicPriceNeedRC(record.getId());
}

/// What was built into unfinished buildings comes back as gifts.
void giveMaterialsBack(AreaData& record, const engine::Point& from)
{
    if (!record.isUnderConstruction())
        return;
    const float size = getApp()->getGraphicsContext()->adjustedScale(32);
    // The flights are staggered: the first condition starts at 1, the second at 1.3, the third at
    // 1.6. Conditions that give nothing back use up their step as well.
    float delay = 1;
    for (const UpgradeCond& condition : record.getCurrRequiredMaterials()->getConditions())
    {
        // Only conditions that consume an item can return something. Other kinds count as 0.
        const int count =
            condition.type == kRequireConsumeItem ? record.getCurrObtainedMaterialCount(condition.item_id) : 0;
        if (count > 0)
        {
            // The gift itself is booked here. The script call below only gets the data for the
            // flight to the gift box.
            CGiftService::instance()->addGift(condition.item_id, count, false, "sell_mapobject");
            CLuaHelper::executeGlobalFunction("common/tools.lua", "FlyToGiftBox",
                                              {condition.item_id, count, from.x, from.y, size, delay});
        }
        delay += 0.3f;
    }
}
}

SellStorageLayer::SellStorageLayer() = default;

SellStorageLayer::~SellStorageLayer() = default;

void SellStorageLayer::setStoreData(StoreData* item)
{
    storeData = item;
}

void SellStorageLayer::setAreaBase(AreaBase* object)
{
    areaBase = object;
}

bool SellStorageLayer::init(int count, int max)
{
    // Without store data there is neither a price nor an icon, so creation fails before anything
    // is built.
    if (!storeData || !CBaseLayer::init())
        return false;
    addChild(MaskLayer::shade(), -1);
    if (!layout.load(this, {this, &SellStorageLayer::menuCallback}))
        return false;
    if (BuildingUI::sharedInstanceVariable(0))
    {
        layout.getSlider().setMax(max);
        layout.getSlider().setValue(count);
    }
    // Comes after the slider has its count, because the price is worked out from the slider's
    // value.
    updatePrice();
    return true;
}

// Coming and going

void SellStorageLayer::onEnter()
{
    CBaseLayer::onEnter();
    // Connected before the icon is requested below, so a picture that is downloaded later still
    // reaches internetImageReady().
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &SellStorageLayer::internetImageReady);
    startTouches(this, true);
    layout.setTitle(localized("warehouse_sell_amount"));
    GameScene::sharedInstance()->willShowPannel(layout.getRoot());
    setIconImage(getApp()->getResourceManager()->loadResourceForItemIcon(storeData->getId(), false, "item", 3));
}

void SellStorageLayer::onExit()
{
    // Undoes what onEnter() connected, so no download or touch reaches the layer after it has left
    // the scene.
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    stopTouches(this);
    CBaseLayer::onExit();
}

bool SellStorageLayer::respondToBackBtn()
{
    close();
    return true;
}

void SellStorageLayer::close()
{
    // The scene gets the root together with this layer. If the layout has no root left to give,
    // nothing happens.
    if (Node* const root = layout.takeRoot())
        GameScene::sharedInstance()->willClosePannel(root, this);
}

void SellStorageLayer::onClose()
{
    // The layer isn't removed right here but in hideFinished(), once the action on the root runs.
    // doSell() can therefore finish its work first.
    if (Node* const root = layout.takeRoot())
        root->runAction(engine::CallFunction::create({this, &SellStorageLayer::hideFinished}));
}

void SellStorageLayer::hideFinished()
{
    removeFromParent();
}

// The count and its price

bool SellStorageLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    layout.getSlider().slideBegin(touch);
    updatePrice();
    // Claims the touch wherever it begins, so its moves and its end are delivered here too.
    return true;
}

void SellStorageLayer::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    layout.getSlider().slideMove(touch);
    updatePrice();
}

void SellStorageLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    layout.getSlider().slideEnd(touch);
    updatePrice();
}

std::vector<int> SellStorageLayer::getSiteId() const
{
    // An empty result means that the sale is from the warehouse. getChosenObjects() relies on
    // this.
    return areaBase ? std::vector{areaBase->getObjectId()} : std::vector<int>();
}

std::vector<engine::Ref<AreaData>> SellStorageLayer::getChosenObjects()
{
    std::vector<int> ids = getSiteId();
    // Only picks the pieces and takes none out, so this may run on every change of the price.
    if (ids.empty())
        getController()->getSellStorage(getController()->getCurrentWarehouseType(), storeData->getRealId(),
                                        layout.getSlider().getValue(), ids);
    std::vector<engine::Ref<AreaData>> records;
    // Ids without a record are dropped, so the result can be shorter than the count chosen. The
    // counted references keep the records alive while the caller works with them.
    for (const int id : ids)
        if (AreaData* const record = GlobalData::instance()->getAreaData(id))
            records.emplace_back(record);
    return records;
}

int SellStorageLayer::getSellPrice()
{
    // Items for which canAddAnimal() is false share one price: 3 pieces at 50 make 150. For the
    // others each chosen record has its own price, so records at 40 and 55 make 95.
    if (!storeData->canAddAnimal())
        return layout.getSlider().getValue() *
               (areaBase ? areaBase->m_areaData->getSellPrice() : storeData->getSellPrice());
    int price = 0;
    for (const auto& record : getChosenObjects())
        price += record->getSellPrice();
    return price;
}

void SellStorageLayer::updatePrice()
{
    layout.writeOnButton(getApp()->getLocalizationManager()->getStringWithInt("shop_sell_for", getSellPrice()));
}

void SellStorageLayer::menuCallback(engine::Object* sender)
{
    // Without a root the panel is already closing, so a late tap must not sell or close again.
    if (!layout.getRoot())
        return;
    playClick();
    CGiftSlider& slider = layout.getSlider();
    switch (static_cast<Node*>(sender)->getTag())
    {
    case CountPanelLayout::ButtonClose:
        return close();
    case CountPanelLayout::ButtonMinus:
        slider.setValue(slider.getValue() - 1);
        return updatePrice();
    case CountPanelLayout::ButtonPlus:
        slider.setValue(slider.getValue() + 1);
        return updatePrice();
    case CountPanelLayout::ButtonOk:
        // True means that the sale has to wait or can't go ahead now. It is then up to the answer
        // to the alert to call doSell().
        if (!askBeforeSale())
            doSell();
    }
}

// The sale

/// Whoever paid premium currency types a word first. False when there is nothing to ask.
bool SellStorageLayer::askBeforeSale()
{
    const char* const word = localized("sell_RC_confirmstring");
    std::string names;
    for (const auto& record : getChosenObjects())
    {
        names += (names.empty() ? "" : ", ") + record->getName();
        if (!isPaidInPremiumCurrency(*record))
            continue;
        Node* const hud = GameScene::sharedInstance()->getHUDLayer();
        // The tag keeps it to one alert at a time. Returning true here holds the sale back, as it
        // must not go through without confirmation.
        if (!hud || hud->childByTag(alertTag))
            return true;
        // An unfinished, constructible building gets its own text, which needs only the word to
        // type. The other text also takes the names and the price.
        const bool isSite = record->isUnderConstruction() && record->isConstructible();
        const std::string text =
            isSite ? getApp()->getLocalizationManager()->getStringWithString("selling_alarm_base", word)
                   : Zentik::getFilledText("sell_RC_item", {names, std::to_string(getSellPrice()), word});
        auto* const alert =
            QMAlertWindowWithIdentifying::create(text.c_str(), this, localized("sell_RC_confirmbutton"), "", word);
        if (!alert)
            return true;
        hud->addChild(alert, 0, alertTag);
        // Both this layer and the warehouse window are hidden, not closed, so that the count
        // survives until the answer comes.
        showWithWindow(false);
        return true;
    }
    return false;
}

void SellStorageLayer::showWithWindow(bool visible)
{
    if (Node* const window = WarehousePanelLayer::getSavedWarehouseLayer())
        window->setVisible(visible);
    setVisible(visible);
}

void SellStorageLayer::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    // Shown again whichever button was pressed, before the sale, which closes the layer itself.
    showWithWindow(true);
    if (index == AlertButtonOk)
        doSell();
}

void SellStorageLayer::doSell()
{
    Node* const root = layout.getRoot();
    if (!root)
        return;
    // Holds the layer until the end of the method, since the sale and the closing could release
    // the last reference to it.
    const engine::Ref<SellStorageLayer> keep(this);
    // Fetched before the sale, because afterwards the warehouse no longer offers these pieces and
    // a new choice would find others.
    const std::vector<engine::Ref<AreaData>> sold = getChosenObjects();
    Node* const start = root->childByTag(coinStartTag) ? root->childByTag(coinStartTag) : root;
    // Worked out while the root is still there, as onClose() takes it away. The start is the
    // tagged node or, failing that, the root itself.
    const engine::Point from = start->convertToWorldSpaceAR({});
    if (WarehousePanelLayer* const window = WarehousePanelLayer::getSavedWarehouseLayer())
    {
        std::vector<int> ids = getSiteId();
        // The price has to be read before the sale for the same reason as the records. It is kept
        // for the label shown when the coins arrive.
        pendingCoins = getSellPrice();
        window->sellStorage(storeData, layout.getSlider().getValue(), ids, pendingCoins);
    }

    FlyExplosion::create(from)->fly(Sprite::createWithFrameName("icon_coins.png"), toCoins,
                                    engine::CallFunction::create({this, &SellStorageLayer::onCoinFlyFinish}));
    for (const auto& record : sold)
        giveMaterialsBack(*record, from);
    onClose();
}

void SellStorageLayer::onCoinFlyFinish()
{
    // Reading the amount also resets it to 0, so a second call shows no label.
    const int coins = std::exchange(pendingCoins, 0);
    HUDLayer* const hud = hudOnScreen();
    if (hud && coins > 0)
        QMAnimation::showAnimatedLabel("+" + std::to_string(coins), hud->getCoinPosition(), {255, 255, 255}, hud);
}

// The picture

void SellStorageLayer::setIconImage(const char* path)
{
    constexpr int aboveHolder = 20;
    Sprite* const picture = path && layout.getRoot() ? Sprite::create(path) : nullptr;
    if (!picture)
        return;
    // Width and height are scaled separately to the same side, so the picture always fills a
    // square. If the side is 40, a picture of 80 by 160 gets the scales 0.5 and 0.25.
    const float side = getApp()->getGraphicsContext()->adjustedX(40);
    picture->setScaleX(side / picture->getContentSize().width);
    picture->setScaleY(side / picture->getContentSize().height);
    layout.addIcon(picture, 0.45f, aboveHolder);
}

void SellStorageLayer::internetImageReady(const char* path, const char* name, const char*)
{
    // Downloads for other items arrive here too, so the leading number of the name is compared
    // with the item's id. atoi stops at the first character that isn't a digit, so "123.png" would
    // match item 123.
    if (name && std::atoi(name) == storeData->getId())
        setIconImage(path);
}
