/*
 * Draws a row of item cells that can be dragged sideways without end, by moving two equal rows
 * that follow each other. Touch handlers only record how far and how fast the finger went;
 * update() applies that once a frame and lets the strip glide on after release. refreshLayer()
 * must run before anything that needs the width, since it sets the items and decides whether the
 * strip moves at all. The cells load their own icons and wait for a download where the picture is
 * not there yet.
 */
#include "Game/UI/Scroll/CycleLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/StoreData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"

#include <cmath>
#include <cstdlib>
#include <utility>

using engine::Layer;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr float friction = 0.8f; ///< what is left of the speed after each frame
constexpr float slowestGlide = 0.01f;
constexpr float stillnessSeconds = 0.2f;
constexpr float iconPart = 0.6f;
}

// A cell

CycleCell::CycleCell(StoreData* item, const Size& size) : CycleCell(item->getId(), item->getName(), size) {}

CycleCell::CycleCell(int id, const std::string& name, const Size& size) : m_id(id), m_name(name)
{
    setContentSize(size);
    Sprite* const background = getApp()->getTextureManager()->spriteWithFrameNameSafe("panel_backblue.png");
    if (size.width <= 0)
        setContentSize(background->getContentSize());
    background->setPosition(getContentSize().width / 2, getContentSize().height / 2);
    addChild(background);
    // Connected before the request, so that a download that finishes early is not missed.
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &CycleCell::internetImageReady);
    startDownloadCall();
}

CycleCell::CycleCell(engine::Array*, const Size& size)
{
    setContentSize(size);
}

void CycleCell::startDownloadCall()
{
    // Without a path the picture is still to come; the animation runs until internetImageReady()
    // removes it.
    if (const char* const path = getApp()->getResourceManager()->loadResourceForItemIcon(m_id, false, "item", 3))
        setIconImage(path);
    else
        FX::addWaittingAnimation(this, getContentSize().width / 2, getContentSize().height / 2);
}

void CycleCell::internetImageReady(const char* path, const char* id, const char*)
{
    // The signal reaches the cells for other items too, so each picks out its own id, which
    // arrives as text.
    if (!id || std::atoi(id) != m_id)
        return;
    setIconImage(path);
    FX::delWaittingAnimation(this);
}

void CycleCell::setIconImage(const char* path)
{
    Sprite* const icon = path ? Sprite::create(path) : nullptr;
    if (!icon)
        return;
    const Size& room = getContentSize();
    const Size& size = icon->getContentSize();
    // Each axis is scaled on its own: in a cell of 100 by 80 an icon of 50 by 50 gets 1.2 and 0.96
    // and becomes 60 by 48.
    icon->setScaleX(room.width / size.width * iconPart);
    icon->setScaleY(room.height / size.height * iconPart);
    icon->setPosition(room.width / 2, room.height / 2);
    addChild(icon);
}

// The strip

CycleLayer::CycleLayer(engine::Array* items, const engine::Rect& clipping, const Size& cellSize)
    : m_clipping(clipping), m_cellSize(cellSize), m_strip(Layer::create()), m_copy(Layer::create())
{
    setCanAddToBatch(false);
    init();
    setTouchMode(engine::TouchMode::OneByOne);
    setTouchEnabled(true);
    addChild(m_strip);
    addChild(m_copy);
    refreshLayer(items);
}

CycleLayer::~CycleLayer() = default;

float CycleLayer::getStripWidth() const
{
    return std::trunc(m_cellSize.width * static_cast<float>(m_items->count()));
}

void CycleLayer::refreshLayer(engine::Array* items)
{
    // A list of its own, so later changes to the caller's array do not disturb the strip.
    m_items = engine::Array::create();
    if (items)
        for (engine::Object* const item : *items)
            m_items->addObject(item);
    // A width of 300 with cells of 90 gives 4, so 5 items or more move. A moving row is then at
    // least as wide as the rectangle, and two rows are enough to cover it. An empty list is
    // static, which keeps update() from dividing by a width of 0.
    const float visibleCells = m_cellSize.width > 0 ? std::ceil(m_clipping.size.width / m_cellSize.width) : 0;
    m_isStatic = static_cast<float>(m_items->count()) <= visibleCells;
    m_strip->setPosition(0, 0);
    m_copy->setPosition(-getStripWidth(), 0);
    m_copy->setVisible(!m_isStatic);
    fill(m_strip);
    fill(m_copy);
}

void CycleLayer::fill(Layer* strip)
{
    strip->removeAllChildren();
    for (int i = 0; i < m_items->count(); ++i)
    {
        auto* const item = dynamic_cast<StoreData*>(m_items->objectAtIndex(i));
        // The index still advances, so an item of another type leaves its place empty.
        if (!item)
            continue;
        // adopt() takes over the reference from new; after addChild() the strip keeps the cell.
        const auto cell = engine::Ref<CycleCell>::adopt(new CycleCell(item, m_cellSize));
        cell->setPosition(cell->getContentSize().width * static_cast<float>(i), 0);
        cell->setRow(i);
        strip->addChild(cell);
    }
}

StoreData* CycleLayer::getDataWithId(int id)
{
    for (engine::Object* const object : *m_items)
        if (auto* const item = dynamic_cast<StoreData*>(object); item && item->getId() == id)
            return item;
    return nullptr;
}

void CycleLayer::visit()
{
    // The clipping holds only while this layer draws; the pop must follow so that later nodes are
    // not cut.
    engine::gl::pushScissor(m_clipping);
    Layer::visit();
    engine::gl::popScissor();
}

// Touches

void CycleLayer::registerWithTouchDispatcher()
{
    startTouches(this, false);
}

bool CycleLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    unscheduleUpdate();
    m_velocity = 0;
    m_way = 0;
    m_touchPoint = touch->getLocation();
    // A touch outside is still claimed and stops a glide, but without update() its moves shift
    // nothing.
    if (!m_clipping.contains(m_touchPoint))
        return true;
    m_isGliding = false;
    m_checkedX = m_touchPoint.x;
    scheduleUpdate();
    schedule({this, &CycleLayer::checkStillness}, stillnessSeconds);
    return true;
}

void CycleLayer::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    const Point point = touch->getLocation();
    // Several moves may fall into one frame: after 4 and 6 points the way is 10, while the speed
    // is that of the last move, 6.
    m_velocity = point.x - std::exchange(m_touchPoint, point).x;
    m_way += m_velocity;
}

/// A finger that rests before it lifts leaves the strip at rest.
void CycleLayer::checkStillness(float)
{
    if (m_touchPoint.x == std::exchange(m_checkedX, m_touchPoint.x))
        m_velocity = 0;
}

void CycleLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    unschedule({this, &CycleLayer::checkStillness});
    m_isGliding = true;
}

void CycleLayer::ccTouchCancelled(engine::Touch* touch, engine::Event* event)
{
    ccTouchEnded(touch, event);
}

void CycleLayer::update(float)
{
    if (m_isStatic)
        return;
    float way = std::exchange(m_way, 0);
    if (m_isGliding)
    {
        // A speed of 10 adds 8, then 6.4, then 5.12 points, about 40 in all, until it is too small
        // to matter and the updates end.
        m_velocity *= friction;
        way += m_velocity;
        if (std::abs(m_velocity) <= slowestGlide)
            unscheduleAll();
    }
    const float width = getStripWidth();
    // The remainder keeps its sign, so x stays between -width and width. At a width of 400, 420
    // becomes 20 and the copy goes to -380; at -50 the copy goes to 350.
    const float x = std::fmod(m_strip->getPositionX() + way, width);
    m_strip->setPositionX(x);
    m_copy->setPositionX(x < 0 ? x + width : x - width);
}
