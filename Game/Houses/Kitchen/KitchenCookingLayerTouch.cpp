#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touch.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Houses/Kitchen/Cookbook.h"
#include "Game/Houses/Kitchen/CookingPanelParts.h"
#include "Game/Houses/Kitchen/KitchenCookingLayer.h"
#include "Game/Houses/Kitchen/KitchenLayer.h"
#include "Game/Houses/Kitchen/KitchenMakerPanel.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::ScaleTo;
using engine::Sequence;
using engine::Sprite;

namespace
{
/// Icons that a finger can enlarge. Those before are the materials.
enum Icon : int
{
    IconNone = -1,
    IconProduct = 2,
    IconUtensil = 3
};

constexpr int enlargeTag = 20;
constexpr float enlargedScale = 1.3f;
constexpr float enlargeSeconds = 0.3f;

constexpr int pressTag = 95270;
constexpr float pressedScale = 1.2f;

constexpr size_t mostTouches = 2;

/// To the full size, from what the icon has reached by now. The scale is that of the icon at rest.
ScaleTo* growFully(const Sprite& icon, float restScale)
{
    const float full = enlargedScale * restScale;
    return ScaleTo::create((full - icon.getScale()) * enlargeSeconds / (full - restScale), full);
}
}

// Icons under the finger

float KitchenCookingLayer::getIconScale(int index) const
{
    return index == IconUtensil ? m_utensilScale : m_makerPanel->getIconScale(index);
}

bool KitchenCookingLayer::isTouchInSprite(engine::Touch* touch, Sprite* sprite)
{
    if (!sprite)
        return false;
    const Point place = sprite->convertTouchToNodeSpace(touch);
    const engine::Size& size = sprite->getContentSize();
    return place.x >= 0.1f * size.width && place.x <= 0.9f * size.width && place.y >= 0.05f * size.height &&
           place.y <= 0.95f * size.height;
}

Sprite* KitchenCookingLayer::getTouchedSprite()
{
    if (!m_makerPanel || m_touchedIcon < 0)
        return nullptr;
    return m_touchedIcon == IconUtensil ? m_utensilIcon.get() : m_makerPanel->getSpriteVec()[m_touchedIcon];
}

bool KitchenCookingLayer::touchInSpriteAreaAndAction(engine::Touch* touch)
{
    restoreSpriteFromTouch();
    std::vector<Sprite*> icons = m_makerPanel->getSpriteVec();
    icons.push_back(getPart(PartUtensil)->isVisible() ? m_utensilIcon.get() : nullptr);
    const auto hit = std::ranges::find_if(icons, [this, touch](Sprite* icon) { return isTouchInSprite(touch, icon); });
    if (hit == icons.end())
        return false;

    const int index = static_cast<int>(hit - icons.begin());
    if (index < IconProduct && m_cookbook && m_window)
    {
        const int id = m_cookbook->getMaterialByIndex(index)->itemId;
        if (CMaterialTapTipsLayer* const tip = CMaterialTapTipsLayer::create(id))
        {
            tip->setPosition(m_window->convertTouchToNodeSpace(touch));
            tip->adjustTapTipsPosition(touch);
            m_window->addChild(tip);
            m_makerPanel->disableMenuItemsForMaterial(index);
            return true;
        }
    }
    m_touchedIcon = index;
    enlargeSpriteFromTouch();
    showTouchedIconName();
    return true;
}

void KitchenCookingLayer::enlargeSpriteFromTouch()
{
    Sprite* const icon = getTouchedSprite();
    if (!icon)
        return;
    engine::Action* const grow = growFully(*icon, getIconScale(m_touchedIcon));
    grow->setTag(enlargeTag);
    icon->stopActionsByTag(enlargeTag);
    icon->runAction(grow);
}

void KitchenCookingLayer::restoreSpriteFromTouch()
{
    if (Sprite* const icon = getTouchedSprite())
    {
        // One that is let go half-way first finishes growing.
        const float rest = getIconScale(m_touchedIcon);
        engine::Action* const shrink =
            Sequence::create({growFully(*icon, rest), ScaleTo::create(enlargeSeconds, rest)});
        shrink->setTag(enlargeTag);
        icon->stopActionsByTag(enlargeTag);
        icon->runAction(shrink);
    }
    m_touchedIcon = IconNone;
}

void KitchenCookingLayer::touchAwayAndAction(engine::Touch* touch)
{
    Sprite* const icon = getTouchedSprite();
    if (icon && !isTouchInSprite(touch, icon))
        restoreSpriteFromTouch();
}

void KitchenCookingLayer::showTouchedIconName()
{
    const Sprite* const icon = getTouchedSprite();
    if (!icon || !icon->getParent() || !m_cookbook)
        return;
    const int id = m_touchedIcon == IconProduct   ? m_cookbook->getProduct()
                   : m_touchedIcon == IconUtensil ? m_cookbook->getUtensil()
                                                  : m_cookbook->getMaterialByIndex(m_touchedIcon)->itemId;
    const StoreData* const item = GlobalData::instance()->getStoreData(id);
    if (!item)
        return;
    const float scale = m_touchedIcon == IconUtensil ? m_utensilScale : 1;
    const Point top = icon->getPosition() + Point(0, icon->getContentSize().height / 2 * scale);
    QMAnimation::showAnimatedLabel(item->getName(), convertToNodeSpace(icon->getParent()->convertToWorldSpace(top)),
                                   {255, 255, 255}, this);
}

// Touches beside the buttons

bool KitchenCookingLayer::isOnPowerIcon(engine::Touch* touch) const
{
    const Point place = touch->getLocation();
    return GameUtil::isTouchedNode(getPart(PartPowerIcon), static_cast<int>(place.x), static_cast<int>(place.y));
}

bool KitchenCookingLayer::isOnMakerPanel(engine::Touch* touch) const
{
    const engine::Size size(m_makerPanel->getMakerPanelWidth(), m_makerPanel->getMakerPanelHeight());
    const Point middle = m_root->convertToWorldSpace(m_basePlace);
    return engine::Rect(middle - Point(size.width / 2, size.height / 2), size).contains(touch->getLocation());
}

bool KitchenCookingLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    removeArrowFromUtensil();
    if (!isOnShow() || !m_makerPanel)
        return false;
    if (isOnPowerIcon(touch))
        return true;
    if (m_touches.size() >= mostTouches || !isOnMakerPanel(touch))
        return false;
    touchInSpriteAreaAndAction(touch);
    m_touches.emplace_back(touch);
    if (m_touches.size() == 1)
    {
        m_lastTouchPoint = convertTouchToNodeSpace(touch);
        m_scrollDistance = 0;
    }
    return true;
}

void KitchenCookingLayer::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    if (!isOnShow())
        return;
    touchAwayAndAction(touch);
    if (m_touches.size() != 1 || m_touches.front() != touch)
        return;
    constexpr float restSeconds = 1;
    const Point place = convertTouchToNodeSpace(touch);
    m_scrollDistance = static_cast<int>(place.y - m_lastTouchPoint.y);
    m_lastTouchPoint = place;
    scheduleOnce({this, &KitchenCookingLayer::scheduleDecreaseScrollDistance}, restSeconds);
}

void KitchenCookingLayer::scheduleDecreaseScrollDistance(float)
{
    m_scrollDistance = 0;
}

void KitchenCookingLayer::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    if (isOnPowerIcon(touch))
        showPowerLimit();
    else
    {
        restoreSpriteFromTouch();
        if (m_touches.size() == 1 && m_touches.front() == touch)
        {
            unschedule({this, &KitchenCookingLayer::scheduleDecreaseScrollDistance});
            checkScrollDistanceToMove();
        }
    }
    ccTouchCancelled(touch, event);
}

void KitchenCookingLayer::ccTouchCancelled(engine::Touch* touch, engine::Event*)
{
    restoreSpriteFromTouch();
    std::erase_if(m_touches, [touch](const engine::Ref<engine::Touch>& held) { return held == touch; });
}

// Buttons that pop when pressed

void KitchenCookingLayer::setup(MenuItemSprite* item, const char* iconName)
{
    if (!item)
        return;
    Sprite* const icon = getApp()->getTextureManager()->spriteWithFrameNameSafe(iconName);
    icon->setPosition(middleOf(*item));
    item->addChild(icon, 1);
    m_poppingIcons.emplace_back(icon);
    item->setSelectedImage(nullptr);
    item->setUserArg(static_cast<Node*>(icon));
    item->setMethodOwner(this);
    item->setSelectedMethod(&KitchenCookingLayer::selected);
    item->setUnselectedMethod(&KitchenCookingLayer::unselected);
}

void KitchenCookingLayer::runOnIcon(void* icon, engine::IntervalAction* action)
{
    auto* const node = static_cast<Node*>(icon);
    node->stopActionsByTag(pressTag);
    action->setTag(pressTag);
    node->runAction(action);
}

void KitchenCookingLayer::selected(void* icon)
{
    constexpr float growSeconds = 0.05f;
    runOnIcon(icon, ScaleTo::create(growSeconds, pressedScale));
}

void KitchenCookingLayer::unselected(void* icon)
{
    constexpr float growSeconds = 0.1f;
    constexpr float holdSeconds = 0.12f;
    constexpr float shrinkSeconds = 0.08f;
    runOnIcon(icon, Sequence::create({ScaleTo::create(growSeconds, pressedScale), engine::Delay::create(holdSeconds),
                                      ScaleTo::create(shrinkSeconds, 1)}));
}

void KitchenCookingLayer::clear()
{
    for (const auto& icon : m_poppingIcons)
        if (icon)
        {
            icon->stopActionsByTag(pressTag);
            icon->setScale(1);
        }
}
