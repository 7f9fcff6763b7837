/*
 * Runs a panel in which the player picks a count by slider or by minus and plus, and confirms it
 * with OK. The slider in m_layout holds the count; touches, buttons and changes of the stock alter
 * it and then refresh the price on the button. The goods and the listening flag must be set before
 * the panel enters the scene, since onEnter reads them. OK hands the item and the count to the
 * delegate, and closing then takes the root out of the layout, after which buttons and price
 * updates do nothing.
 */
#include "Game/Goods/Barn/StorePanelLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Game/Goods/Barn/StoreLayer.h"
#include "Game/Goods/GiftBox/CGiftSlider.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Game/UI/Widget/Pieces.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>
#include <cstdint>
#include <cstdlib>

using engine::MenuItemSprite;
using engine::Node;
using engine::Size;
using engine::Sprite;

StorePanelLayer* StorePanelLayer::create(ProduceData* goods, int max, int value, const char* buttonText,
                                         const char* title, bool needUpdateBtnText, bool listenProductChange)
{
    StorePanelLayer* const panel = engine::make<StorePanelLayer>();
    if (!panel)
        return nullptr;
    panel->setProduceData(goods);
    panel->setSlideMax(max);
    panel->setSlideValue(value);
    // None of these setters refreshes the price, so this text stays on the button until the count
    // changes or a trade price is set.
    panel->setButtonText(buttonText);
    panel->setTitle(title);
    panel->setNeedUpdateBtnText(needUpdateBtnText);
    panel->setListenProductChange(listenProductChange);
    return panel;
}

StorePanelLayer::StorePanelLayer() = default;

StorePanelLayer::~StorePanelLayer() = default;

bool StorePanelLayer::init()
{
    if (!CPanel::init())
        return false;
    // The shade has order -1 and so lies behind the panel's other pieces.
    if (!CGuideService::instance()->isInGuideMode())
        addChild(MaskLayer::shade(), -1);
    if (!m_layout.load(this, {this, &StorePanelLayer::menuCallback}))
        return false;
    m_layout.getSlider().setValue(1);
    return true;
}

// Coming and going

void StorePanelLayer::onEnter()
{
    CPanel::onEnter();
    // The flag is read at this moment, so changing it while the panel is shown has no effect until
    // it enters again. onExit disconnects without asking the flag.
    if (m_listenProductChange)
        getApp()->getEventCenter()->sigStoreProductChanged.connect(this, &StorePanelLayer::onStoreProductChanged);
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &StorePanelLayer::internetImageReady);
    startTouches(this, true);
    GameScene::sharedInstance()->willShowPannel(m_layout.getRoot());
    // A null path is ignored by setIconImage; internetImageReady can still bring the picture
    // later.
    if (m_produceData)
        setIconImage(getApp()->getResourceManager()->loadResourceForItemIcon(m_produceData->getId(), true, "item", 3));
}

void StorePanelLayer::onExit()
{
    getApp()->getEventCenter()->sigStoreProductChanged.disconnect(this);
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    stopTouches(this);
    CPanel::onExit();
}

void StorePanelLayer::hideFinished()
{
    removeFromParent();
}

bool StorePanelLayer::respondToBackBtn()
{
    onMenuItemClose(nullptr);
    return true;
}

void StorePanelLayer::onMenuItemClose(engine::Object*)
{
    // The root can be taken once, so a second request to close, such as the back key after OK,
    // finds null and does nothing.
    if (Node* const root = m_layout.takeRoot())
        GameScene::sharedInstance()->willClosePannel(root, this);
}

// The count

void StorePanelLayer::menuCallback(engine::Object* sender)
{
    // Taps that arrive after closing has begun are dropped, before any sound is played.
    if (!m_layout.getRoot())
        return;
    playClick();
    const int tag = static_cast<Node*>(sender)->getTag();
    if (tag == CountPanelLayout::ButtonMinus || tag == CountPanelLayout::ButtonPlus)
    {
        // Going through setSlideValue applies the select limit to the step as well.
        setSlideValue(m_layout.getSlider().getValue() + (tag == CountPanelLayout::ButtonPlus ? 1 : -1));
        UpdatePrice();
    }
    else if (tag == CountPanelLayout::ButtonClose)
        onMenuItemClose(sender);
    else if (tag == CountPanelLayout::ButtonOk)
    {
        // The delegate may remove the panel from its parent, so this reference keeps it alive
        // until the method is done.
        const engine::Ref<StorePanelLayer> self(this);
        if (m_delegate)
            m_delegate->onOkButton(m_produceData ? m_produceData->getId() : 0, m_layout.getSlider().getValue());
        onMenuItemClose(sender);
    }
}

void StorePanelLayer::setProduceData(ProduceData* goods)
{
    m_produceData = goods;
}

void StorePanelLayer::setSlideMax(int max)
{
    m_layout.getSlider().setMax(max);
    // A lower maximum pulls the value down with it: at 8 with a new maximum of 5, the value
    // becomes 5.
    if (m_layout.getSlider().getValue() > max)
        m_layout.getSlider().setValue(max);
    checkoutRareSeedLimitValue();
}

void StorePanelLayer::setSlideValue(int value)
{
    m_layout.getSlider().setValue(value);
    checkoutRareSeedLimitValue();
}

void StorePanelLayer::checkoutRareSeedLimitValue()
{
    // This limit is separate from the slider's maximum: with a maximum of 20 and a limit of 3, a
    // value of 7 goes back to 3. It has to be applied again after a change, because the slider
    // isn't told of it.
    if (m_selectLimit && m_layout.getSlider().getValue() > m_selectLimit)
        m_layout.getSlider().setValue(m_selectLimit);
}

bool StorePanelLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    m_layout.getSlider().slideBegin(touch);
    return true;
}

void StorePanelLayer::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    m_layout.getSlider().slideMove(touch);
    // The limit comes before the price, so that the button shows the price of the count that
    // remains.
    checkoutRareSeedLimitValue();
    UpdatePrice();
}

void StorePanelLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    m_layout.getSlider().slideEnd(touch);
    UpdatePrice();
}

void StorePanelLayer::onStoreProductChanged(int itemId, SceneType)
{
    if (!m_produceData || m_produceData->getId() != itemId)
        return;
    const int left = m_produceData->getNum();
    if (left > 0)
    {
        // The maximum is lowered here but not raised: with a maximum of 10, 6 pieces left make it
        // 6, while 15 left keep it at 10, as the creator of the panel may have wanted fewer than
        // the barn holds.
        if (m_layout.getSlider().getMax() > left)
            setSlideMax(left);
        return UpdatePrice();
    }
    // The message goes to the window or the HUD instead of this panel, which is removed right
    // after and would take it along.
    if (auto* const window = dynamic_cast<StoreLayer*>(getParent()))
        window->showNotEnoughToSellAlert();
    else if (Node* const hud = GameScene::sharedInstance()->getHUDLayer())
        if (TipUiUtils* const tip = TipUiUtils::getTip(Zentik::localized("not_enough_item_in_barn_to_sell"), 0, 4))
            hud->addChild(tip);
    // The panel leaves at once here, without going through willClosePannel.
    removeFromParent();
}

// The button and the texts

void StorePanelLayer::setTitle(const char* text)
{
    if (text)
        m_layout.setTitle(text);
}

void StorePanelLayer::setButtonText(const char* text)
{
    if (text)
        m_layout.writeOnButton(text);
}

void StorePanelLayer::setButtonScheme(MenuBtnStrokeScheme scheme)
{
    MenuItemSprite* const ok = m_layout.getOkButton();
    // Schemes other than MenuBtnStroke1 leave the button as it is.
    if (scheme != MenuBtnStroke1 || !ok)
        return;
    ok->setNormalImage(makeSprite("button_blue0.png"));
    Sprite* const pressed = makeSprite("button_blue0.png");
    // The pressed state is the same picture, tinted to 100 of 255 in each channel, so it looks
    // darker.
    pressed->setColor({100, 100, 100});
    ok->setSelectedImage(pressed);
}

void StorePanelLayer::setTradePrice(int price)
{
    m_tradePrice = price;
    UpdatePrice();
}

void StorePanelLayer::UpdatePrice()
{
    if (!m_layout.getRoot() || !m_needUpdateBtnText || !m_produceData)
        return;
    const bool isTrade = m_tradePrice > 0;
    // A trade price above 0 replaces the selling price: 3 pieces at 250 make 750. One factor is
    // widened first, so that a product such as 50000 times 50000 doesn't overflow 32 bits.
    const int64_t price =
        int64_t{isTrade ? m_tradePrice : m_produceData->getSellFor()} * m_layout.getSlider().getValue();
    // Without a price the button keeps the text it has.
    if (price < 1)
        return;
    const char* const key = isTrade ? "giftbox_trade_for" : "shop_sell_for";
    m_layout.writeOnButton(getApp()->getLocalizationManager()->getStringWithInt(key, nearestInt(price)));
}

void StorePanelLayer::setIconImage(const char* path)
{
    if (path)
        setIconImage(Sprite::create(path));
}

void StorePanelLayer::setIconImage(engine::Sprite* picture)
{
    // A picture that arrives after closing has begun has no root to go to and is dropped.
    if (!picture || !m_layout.getRoot())
        return;
    const float side = getApp()->getGraphicsContext()->adjustedX(40);
    const Size& size = picture->getContentSize();
    // The shorter side is brought to the wanted length, but nothing is enlarged. With a side of
    // 40, an 80 by 160 picture is scaled by 0.5 to 40 by 80, and a 20 by 20 one stays as it is.
    picture->setScale(std::min(1.0f, std::max(side / size.width, side / size.height)));
    m_layout.addIcon(picture, 0.41f);
}

void StorePanelLayer::internetImageReady(const char* path, const char* name, const char*)
{
    if (m_produceData && name && std::atoi(name) == m_produceData->getId())
        setIconImage(path);
}
