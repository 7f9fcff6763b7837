/*
 * Lets a panel close at a touch beside its content and signals the event centre when it enters and
 * leaves the stage. Touch handling needs both the enabled flag and a registration, which exists
 * only while the panel is on stage. A touch is compared with the cover rectangles, which are
 * gathered from the node tree when first needed and then kept.
 */
#include "Game/UI/Panel/CBaseLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>

CBaseLayer::CBaseLayer(const std::string&) {}

void CBaseLayer::onEnter()
{
    CPanel::onEnter();
    // If closing was enabled before the panel entered, listening starts one second later. Enabling
    // it on stage starts it at once.
    if (m_outClickCloseEnabled)
        scheduleOnce({this, &CBaseLayer::addTouchDispatcheDelegate}, 1);
    getApp()->getEventCenter()->sigBringInfoBarsToFront(true, true);
}

void CBaseLayer::onExit()
{
    getApp()->getEventCenter()->sigBringInfoBarsToFront(false, false);
    if (m_isRegistered)
        stopTouches(this);
    m_isRegistered = false;
    CPanel::onExit();
}

void CBaseLayer::setOutClickCloseEnabled(bool enabled)
{
    m_outClickCloseEnabled = enabled;
    if (enabled)
        addTouchDispatcheDelegate(0);
}

void CBaseLayer::addTouchDispatcheDelegate(float)
{
    // The delayed call and a direct one can both arrive here, and only the first registers. Off
    // stage nothing happens, as onEnter takes care of it later.
    if (m_isRegistered || !isOnStage())
        return;
    startTouches(this, true);
    m_isRegistered = true;
}

bool CBaseLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    if (!m_outClickCloseEnabled || !m_isRegistered)
        return false;
    // The rectangles are kept after this, so content that moves or grows later needs them set
    // anew. Setting an empty list has them worked out again at the next touch.
    if (m_coverRects.empty())
        setCoverRects(setCoverRects());

    const engine::Point place = convertTouchToNodeSpace(touch);
    if (std::any_of(m_coverRects.begin(), m_coverRects.end(),
                    [&place](const engine::Rect& rect) { return rect.contains(place); }))
        return false;
    m_touchMoved = false;
    return true;
}

void CBaseLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    m_touchMoved = true;
}

void CBaseLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    if (m_outClickCloseEnabled && GlobalData::instance()->getConfigData()->getClosePanelClickAnywhere())
        close();
}

void CBaseLayer::ccTouchCancelled(engine::Touch*, engine::Event*) {}

void CBaseLayer::panelCenter()
{
    if (getPanel())
        getPanel()->setPosition(getContentSize().width / 2, getContentSize().height / 2);
}

void CBaseLayer::alignToCenter()
{
    if (!getPanel())
        return;
    getPanel()->setIgnoreAnchor(false);
    panelCenter();
}

std::vector<engine::Rect> CBaseLayer::setCoverRects()
{
    // Without a content node the whole panel counts as covered, so touches inside it are not
    // taken.
    if (!getPanel())
        return {engine::Rect({}, getContentSize())};
    std::vector<engine::Rect> rects;
    getNodeRectsRecursion(getPanel(), rects);
    return rects;
}

void CBaseLayer::getNodeRectsRecursion(engine::Node* node, std::vector<engine::Rect>& rects)
{
    // A scroll view adds no rectangle, and neither does anything inside it, since its contents can
    // reach beyond the visible part.
    if (isA<engine::ScrollView>(node))
        return;
    // Labels are sprites too.
    if (isA<engine::Sprite>(node) || isA<engine::NineSliceSprite>(node))
        rects.push_back(getNodeRect(node));

    const bool isMenu = isA<engine::Menu>(node);
    for (engine::Object* const object : *node->getChildren())
    {
        auto* const child = static_cast<engine::Node*>(object);
        // Each direct child of a menu counts as one area, and its own children are not searched.
        if (isMenu)
            rects.push_back(getNodeRect(child));
        else
            getNodeRectsRecursion(child, rects);
    }
}

engine::Rect CBaseLayer::getNodeRect(engine::Node* node)
{
    const engine::Node* const parent = node->getParent();
    const engine::Point world = parent ? parent->convertToWorldSpace(node->getPosition()) : node->getPosition();
    // The position is relative to the parent, so it goes through world space into the panel's
    // space, where touches are compared.
    const engine::Point place = convertToNodeSpace(world);
    const engine::Size size(node->getContentSize().width * node->getScaleX(),
                            node->getContentSize().height * node->getScaleY());
    const engine::Point& anchor = node->getAnchorPoint();
    // Steps back from the anchor to the lower corner: an 80 by 40 node at scale 0.5, centred on
    // (100, 50), gives {80, 40, 40, 20}.
    return {place.x - size.width * anchor.x, place.y - size.height * anchor.y, size.width, size.height};
}
