/*
 * Builds an item bubble with an optional third line and an optional button at its right edge, and
 * runs the caller's callbacks when a touch ends on that button. init settles the texts first,
 * because the size is measured from them, and places the button last, against the finished size.
 * Every touch is claimed: a release on the button goes to invokeCallback, any other to the base
 * class.
 */
#include "Game/UI/Tip/CMaterialTipsWithButtonLayer.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Game/Session/Application/CQMLocalizationManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/ContainsTouch.h"

#include <algorithm>
#include <utility>

CMaterialTipsWithButtonLayer* CMaterialTipsWithButtonLayer::create(int itemId, bool showStock, const char* buttonFrame,
                                                                   const char* extra, const char* tips,
                                                                   const char* name)
{
    auto* const bubble = new CMaterialTipsWithButtonLayer(itemId, showStock, buttonFrame, extra, tips, name);
    return replaceCurrent(bubble) ? bubble : nullptr;
}

CMaterialTipsWithButtonLayer::CMaterialTipsWithButtonLayer(int itemId, bool showStock, const char* buttonFrame,
                                                           const char* extra, const char* tips, const char* name)
    : CMaterialTapTipsLayer(itemId, tips, name), m_showsStock(showStock), m_buttonFrame(buttonFrame ? buttonFrame : ""),
      m_extra(extra ? extra : "")
{
}

bool CMaterialTipsWithButtonLayer::init()
{
    // Goes straight to Layer::init, so no init of the class between runs and its steps are done
    // here.
    if (!Layer::init() || !getMaterialNameAndTips())
        return false;
    // calculateTipsSize measures m_extra, so the line has to be final before the background is
    // made.
    addStockTip();
    if (!addTipsBackground() || !addTipsMessage())
        return false;
    addButton();
    setCloseTime(usualCloseTime);
    return true;
}

// What it shows

void CMaterialTipsWithButtonLayer::addStockTip()
{
    // Without showStock the item stays null, and the chain of lookups ends at the return below.
    // Any missing link does the same and keeps the extra text the caller gave.
    StoreData* const item = m_showsStock ? GlobalData::instance()->getStoreData(m_itemId) : nullptr;
    engine::Dictionary* const goods =
        item ? controllers()->getBarnController()->getProductDictByScene(SceneTypeDefault) : nullptr;
    // The goods are keyed by the id in decimal, so item 1201 is found under "1201".
    const auto* const stored =
        goods ? dynamic_cast<ProduceData*>(goods->objectForKey(std::to_string(m_itemId))) : nullptr;
    if (!stored)
        return;
    // Five of an item named Wheat give "5 Wheat", which is then set into the localized sentence.
    const std::string amount = std::to_string(stored->getNum()) + " " + item->getName();
    m_extra = getApp()->getLocalizationManager()->getStringWithString("heli_barn1_amt_tip", amount.c_str());
}

engine::Size CMaterialTipsWithButtonLayer::calculateTipsSize()
{
    engine::Size size = getTwoLineSize();
    // The button covers the right margin.
    if (!m_extra.empty())
        size.width = std::max(size.width, getLineWidth(m_extra));
    return {size.width + getApp()->getGraphicsContext()->adjustedScale(20), size.height};
}

bool CMaterialTipsWithButtonLayer::addTipsMessage()
{
    if (!CMaterialTapTipsLayer::addTipsMessage())
        return false;
    if (!m_extra.empty())
        addThirdLine(m_extra, CFontManager::shareFontManager()->getBodyTextFont(false).color);
    return true;
}

void CMaterialTipsWithButtonLayer::addButton()
{
    if (m_buttonFrame.empty())
        return;
    // Half the arrow's height raises the button above the middle: a height of 100 and an arrow of
    // 20 give y = 60.
    const engine::Size& size = getContentSize();
    m_button = getApp()->getTextureManager()->spriteWithFrameNameSafe(m_buttonFrame.c_str());
    m_button->setPosition(size.width, (size.height + m_arrow->getContentSize().height) / 2);
    addChild(m_button);
}

void CMaterialTipsWithButtonLayer::setExtraColor(const engine::Color3B& color)
{
    // Has an effect only once the third line exists, so call it after create.
    if (m_thirdLabel)
        m_thirdLabel->setColor(color);
}

void CMaterialTipsWithButtonLayer::moveTipsBackgroundAndLabelBy(float dx)
{
    CMaterialTapTipsLayer::moveTipsBackgroundAndLabelBy(dx);
    // The button is a child of the bubble and not of the background, so it must be shifted
    // separately by the same way.
    if (m_button)
        m_button->setPositionX(m_button->getPositionX() + dx);
}

void CMaterialTipsWithButtonLayer::flipY()
{
    CMaterialTapTipsLayer::flipY();
    if (m_button)
        m_button->setScaleY(-1);
}

// Touches

void CMaterialTipsWithButtonLayer::onEnter()
{
    CMaterialTapTipsLayer::onEnter();
    // Swallowing keeps the touches from whatever lies beneath the bubble.
    GameUtil::setSwallowTouchEventEnabled(static_cast<engine::TouchDelegate*>(this), true);
}

bool CMaterialTipsWithButtonLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    return true;
}

void CMaterialTipsWithButtonLayer::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    if (m_button && containsTouchLocation(touch, m_button))
        invokeCallback();
    else
        CMaterialTapTipsLayer::ccTouchEnded(touch, event);
}

void CMaterialTipsWithButtonLayer::invokeCallback()
{
    // exchange returns the old flag, false the first time and true afterwards, so the callbacks
    // run once even if this is called directly.
    if (std::exchange(m_isInvoked, true))
        return;
    // Removal may drop the last other reference, while members are still read below.
    const engine::Ref<CMaterialTipsWithButtonLayer> self(this);
    removeTapTipsLayer();
    if (m_callback)
        m_callback();
    // A native callback and a script function may both be registered; then both run, the script
    // last.
    m_callbackScript.call({engine::Integer::create(m_itemId)});
}
