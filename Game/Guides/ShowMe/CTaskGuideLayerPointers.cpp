/*
 * Holds the tools with which the guides point at things: the hand, the light spot around its
 * target, the select box on the map, and the tips and speeches. The focus methods look up a target
 * and hand its window position to pointAt() or pointAbove(), which both go through lightUp() and
 * showArrow(). Radii are given unscaled and are scaled once, in lightUp(). The HUD and the map may
 * be absent, so they are fetched anew for each use; a missing target mostly leaves things as they
 * are, but focusToolsMenu() and checkTool() can end the guide. The buttons of a speech lead back
 * into the guide's steps.
 */
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"

#include "Engine/Menu/MenuItem.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Graphics/SelectBox.h"
#include "Framework/Localization/Localized.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGranpaGuideTipLayer.h"
#include "Game/Guides/CGuideIntroductionLayer.h"
#include "Game/Guides/Pointers/GuideHand.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/HUD/ToolLocks.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/LightSpot.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Tip/HudTip.h"
#include "Game/UI/Tip/TipUiUtils.h"

using engine::Point;

namespace
{
constexpr int tipTag = 69632;
constexpr int selectBoxTag = 299; ///< on the map
}

void CTaskGuideLayer::focusPlowMenu()
{
    constexpr float radius = 25;
    if (HUDLayer* const hud = hudOnScreen())
        pointAbove(hud->getPlowBtnUnfoldedPos(), radius, true);
}

void CTaskGuideLayer::showArrow(const Point& point, bool vertical, bool animate)
{
    const auto direction = vertical ? GuideHand::Direction::Down : GuideHand::Direction::Aside;
    // The hand travels only if a start point is set, which means both coordinates are at least 1.
    // A start of (0, 0), or of (0.5, 300), counts as none, and the hand is put at its target
    // directly.
    if (m_pArrow && animate && m_ptArrowStart.x >= 1 && m_ptArrowStart.y >= 1)
        m_pArrow->setupArrowMove(m_ptArrowStart, point, direction);
    else if (m_pArrow)
        m_pArrow->pointAt(point, direction);
}

void CTaskGuideLayer::hideArrow()
{
    if (!m_pArrow)
        return;
    // A movement still under way is stopped too, so that it doesn't carry on with the hidden hand.
    m_pArrow->stopAllActions();
    m_pArrow->setVisible(false);
}

/// No radius puts it out.
void CTaskGuideLayer::lightUp(const Point& point, float radius, bool lockTouch)
{
    // A new target starts afresh: what was noted about touches on the previous one no longer
    // counts.
    m_litTouchAt = 0;
    m_isStuck = false;
    m_litPoint = point;
    // The point and the scaled radius are kept even when there is no light spot, so these members
    // describe the latest target in either case.
    m_litRadius = getApp()->getGraphicsContext()->adjustedScale(radius);
    if (m_pLightSpot)
        m_pLightSpot->setup(point.x, point.y, m_litRadius, lockTouch, true, true);
}

/// Hand and light at once.
void CTaskGuideLayer::pointAt(const Point& point, float radius, bool lockTouch)
{
    lightUp(point, radius, lockTouch);
    showArrow(point, true, true);
}

// Counts from the node's own lower left corner, so the result is the visual middle whatever the
// anchor point is; convertToWorldSpaceAR({}) would give the anchor point instead.
Point CTaskGuideLayer::middleOf(const engine::Node& node)
{
    const engine::Size& size = node.getContentSize();
    return node.convertToWorldSpace({size.width / 2, size.height / 2});
}

// Tells whether there was a node to point at, so that the caller can try something else. Without
// one, the hand and the light stay as they were.
bool CTaskGuideLayer::pointAtNode(const engine::Node* node, float radius)
{
    if (node)
        pointAt(middleOf(*node), radius);
    return node;
}

/// Marks a place on the farm, in tiles.
void CTaskGuideLayer::showSelectBox(const Point& point, const engine::Size& size)
{
    constexpr engine::Color3B yellow{255, 255, 0};
    constexpr int opacity = 127;
    GameMap* const map = mapOnScreen();
    // The size is in whole tiles and fractions are cut off, so 2.9 becomes 2. Without a map or a
    // HUD no box is made.
    engine::Sprite* const box = map && hudOnScreen() ? SelectBox::create(static_cast<int>(size.width),
                                                                         static_cast<int>(size.height), yellow, opacity)
                                                     : nullptr;
    if (!box)
        return;
    // The old box goes before the new one is added: both carry the same tag, and removing by tag
    // afterwards could take the wrong one. If no new box could be made, the old one stays.
    removeSelectBox();
    // The point comes in window coordinates and is turned into the map's own, because the box is a
    // child of the map and moves along with it.
    box->setPosition(map->convertToNodeSpace(point));
    // Divides by the current zoom to cancel it: with a unit of 2 and a zoom of 0.5 the box gets
    // scale 4, which appears as 2.
    box->setScale(getApp()->getGraphicsContext()->adjustedScale(1) /
                  GameScene::sharedInstance()->getPanZoomLayer()->getScale());
    map->addChild(box, 0, selectBoxTag);
}

void CTaskGuideLayer::removeSelectBox()
{
    if (GameMap* const map = mapOnScreen())
        map->removeChildByTag(selectBoxTag);
}

void CTaskGuideLayer::showArrowToHUDBtn(int tag)
{
    constexpr float radius = 25;
    if (HUDLayer* const hud = hudOnScreen())
        pointAt(hud->getBtnPosition(tag), radius);
}

void CTaskGuideLayer::focusToolsMenu()
{
    constexpr float radius = 25;
    HUDLayer* const hud = hudOnScreen();
    const engine::Node* const button = hud ? hud->getBtnOnHud(HUDTag::tools) : nullptr;
    // A missing HUD ends up here as well, since the button is null then.
    if (!button || !button->isVisible())
        return dismiss(); // after the lessons, the tools come with the first story
    // Done before the position is read, so that the hand goes to where the button is after the
    // menu has been reset.
    hud->resetMenuFold();
    pointAbove(hud->getBtnPosition(HUDTag::tools), radius, true);
}

/// The hand's tip stands a little above the middle of the button.
void CTaskGuideLayer::pointAbove(const Point& point, float radius, bool lockTouch)
{
    // The light stays on the point itself while the hand goes higher: if 20 units are 40 pixels, a
    // button at height 100 is lit at 100 and the hand stands at 140.
    lightUp(point, radius, lockTouch);
    showArrow(point + Point(0, getApp()->getGraphicsContext()->adjustedScale(20)), true, true);
}

void CTaskGuideLayer::focusMenu()
{
    constexpr float radius = 30;
    // Unlike the plow and tools buttons, this one is lit without locking touches.
    if (HUDLayer* const hud = hudOnScreen())
        pointAbove(hud->getBtnPosition(HUDTag::menu), radius, false);
}

// An empty reason means that the tool is free. Otherwise the reason is shown and the guide ends,
// so a caller that gets false must stop there.
bool CTaskGuideLayer::checkTool(int tag)
{
    const std::string reason = getToolLock(tag);
    if (reason.empty())
        return true;
    showHudTip(reason);
    dismiss();
    return false;
}

void CTaskGuideLayer::focusMoveButton()
{
    constexpr float radius = 20;
    if (HUDLayer* const hud = hudOnScreen())
        pointAt(hud->getMoveBtnPosition(), radius, true);
}

void CTaskGuideLayer::focusSellButton()
{
    constexpr float radius = 20;
    HUDLayer* const hud = hudOnScreen();
    if (!hud)
        return;
    // As with the tools, the menu is reset before the button's position is asked for.
    hud->resetMenuFold();
    pointAt(hud->getSellBtnPosition(), radius);
}

/// In the ring around the object that is moved.
void CTaskGuideLayer::focusOnMoveAndSelectButton(int tag)
{
    constexpr float radius = 20;
    // Goes down three levels, from the HUD to the ring, its menu and the button. While the ring
    // isn't open the search finds nothing, and the hand stays where it is.
    if (const engine::Node* const button = findNode(hudOnScreen(), {HUDTag::moveSelection, MoveRingTag::menu, tag}))
        pointAt(button->convertToWorldSpaceAR({}), radius, true);
}

void CTaskGuideLayer::focusAreaBaseOnMap(int itemId)
{
    // An item without an object on the map changes nothing; the guide isn't ended.
    if (AreaBase* const object = CGameMapHelper::getArea(itemId))
        focusObject(*object);
}

/// Only it takes touches.
void CTaskGuideLayer::focusObject(AreaBase& object)
{
    constexpr float radius = 30;
    // Remembered as the object that the guide is about, beside the window position, which becomes
    // outdated when the camera moves.
    m_pFocusArea = &object;
    const Point place = object.convertToWorldSpaceAR({});
    if (m_eGuide != TaskGuideFlipItem)
        return pointAt(place, radius, true);
    const float height = object.getObjectSize().height;
    // The height is already in pixels, but lightUp() scales what it gets, so it is divided by the
    // unit first: a height of 120 with a unit of 2 is passed as 60 and becomes 120 again. The hand
    // stands half the height above the object's place.
    lightUp(place, height / getApp()->getGraphicsContext()->adjustedScale(1), true);
    showArrow(place + Point(0, height / 2), true, true);
}

void CTaskGuideLayer::showTip(const char* text, bool mirrored, bool toBottom)
{
    CGuideTipLayer* const tip = CGuideTipLayer::create();
    if (!tip)
        return;
    // Both kinds of tips carry this tag, which is how removeTip() finds them without knowing the
    // kind.
    addChild(tip, 0, tipTag);
    tip->setTip(text, mirrored);
    if (toBottom)
        tip->adjustPositionToBottom();
}

void CTaskGuideLayer::showTip2(const char* text, const char* head, bool mirrored, float y)
{
    CGranpaGuideTipLayer* const tip = CGranpaGuideTipLayer::create(head);
    if (!tip)
        return;
    addChild(tip, 0, tipTag);
    tip->setTip(text, mirrored);
    tip->setTipPositionY(y);
}

void CTaskGuideLayer::removeTip()
{
    removeChildByTag(tipTag);
}

void CTaskGuideLayer::showHintGuideLayer(const char* text, const char* buttonText)
{
    CGuideIntroductionLayer* const panel = CGuideIntroductionLayer::create();
    if (!panel)
        return;
    panel->setNPCHint(text);
    // Without a text of its own the button says "OK" in the player's language.
    panel->setButtonText(buttonText ? buttonText : Zentik::localized("OK"));
    // The panel reports to this layer, which is also its parent.
    panel->m_pGuideDelegate = this;
    addChild(panel);
}

/// Father speaks, unless another head is named. "OK" goes on, the cross ends the guide.
void CTaskGuideLayer::showNPCTipsLayer(const char* textKey, bool withClose, const char* head)
{
    enum ButtonMode
    {
        WithClose = 1,
        OkOnly = 2
    };
    constexpr int panelTag = 101;
    constexpr int faceTag = 102;
    constexpr int holderTag = 20170420;
    constexpr float belowMiddle = 0.3f;

    GameScene* const farm = GameScene::sharedInstance();
    // The holder is made once, added to the farm scene and found by its tag for later speeches. It
    // lies 0.3 window heights below the origin, so at a height of 1000 it is at -300, and the
    // speeches in it appear lower by that much.
    engine::Node* holder = farm->childByTag(holderTag);
    if (!holder)
    {
        holder = engine::Node::create();
        holder->setPosition(0, -belowMiddle * engine::Director::instance()->getWindowSize().height);
        farm->addChild(holder, BIGGER_ZORDER, holderTag);
    }
    TipUiUtils* const tip = engine::autoreleased(
        new TipUiUtils(Zentik::localized(textKey), {this, &CTaskGuideLayer::onContinueSecondGuide0},
                       {this, &CTaskGuideLayer::onDiscardSecondGuide0}, true, withClose ? WithClose : OkOnly, nullptr));
    tip->setEnableShowLaterTips(false);
    tip->setAnchorPoint({0.5f, 0.5f});
    holder->addChild(tip);

    engine::Node* const face = findNode(tip, {panelTag, faceTag});
    // Without the node for the face, the tip stays with the look it was made with.
    if (!face)
        return;
    face->removeAllChildren();
    engine::Sprite* const speaker =
        getApp()->getTextureManager()->spriteWithFrameNameSafe(head ? head : "quest_head_dad02.png");
    speaker->setPosition(face->getContentSize().width / 2, face->getContentSize().height / 2);
    face->addChild(speaker);
}

// Takes the guide out of the waiting step in which the speech was shown.
void CTaskGuideLayer::onContinueSecondGuide0(engine::Object*)
{
    updateToNextStep();
}

void CTaskGuideLayer::onDiscardSecondGuide0(engine::Object*)
{
    dismiss();
}
