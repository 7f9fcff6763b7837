/*
 * Lets a finger drag a tool over plots, and pays for, queues and powders those it passes. Touches
 * lead to setSoilStatusAccordingTouch, which searches the stretch since the last touch and has
 * queuePlot take the essence; updateSlidePowder then works off the queue. Payment comes before the
 * work, so plots still queued when the view leaves have to be powdered in onExit.
 */
#include "Game/Progress/Skills/Cast/SkillPowder.h"

#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/Plants/Seed.h"
#include "Game/Progress/Skills/Cast/SkillReport.h"
#include "Game/Progress/Skills/Effect/ClickAnimation.h"
#include "Game/Progress/Skills/Effect/SkillSheets.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"

#include <algorithm>
#include <cmath>

using engine::Node;
using engine::Point;

namespace
{
constexpr int plotItem = 1;

Node* createTool(engine::Object* owner)
{
    constexpr int frameTag = 1;
    constexpr int pictureTag = 12;
    constexpr float pictureScale = 0.5f;
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    textures->loadTextureSheet("soilstatusui.plist");
    textures->loadTextureSheet("SkillMain.plist");
    Node* const tool = getApp()->getLayoutManager()->loadCCBILayout("panelui_plant.ccbi", owner);
    Node* const frame = tool ? tool->childByTag(frameTag) : nullptr;
    Node* const place = frame ? frame->childByTag(pictureTag) : nullptr;
    // A layout without the place for the picture still gives a usable tool. A null tool is passed
    // on too, and makes init fail.
    if (!place)
        return tool;
    const engine::Size size = place->getContentSize();
    engine::Sprite* const picture = textures->spriteWithFrameNameSafe("skill_button05.png");
    picture->setScale(pictureScale);
    picture->setPosition(0.5f * size.width, 0.46f * size.height);
    place->addChild(picture);
    return tool;
}
}

SkillPowder* SkillPowder::create(AreaBase* plot, SkillControllerBase* controller)
{
    return engine::make<SkillPowder>(SkillIdFrugalPowder, plot, controller);
}

bool SkillPowder::takesPowder(const AreaBase* object)
{
    return object && object->getId() == plotItem && !object->getIsPowderEnabled();
}

bool SkillPowder::init(SkillId id, AreaBase* plot, SkillControllerBase* controller)
{
    constexpr int toolTag = 20160128;
    GameMap* const map = mapOnScreen();
    Node* const tool = createTool(this);
    if (!tool || !map)
        return false;
    tool->setScale(engine::Director::instance()->getContentScaleFactor());
    // The tool is a child of the map, not of this view, so it does not leave with the view and
    // onExit has to remove it.
    map->addChild(tool, BIGGER_ZORDER, toolTag);
    m_tool = tool;
    // Has to follow addChild: the position is converted to the space of the tool's parent, and
    // without a parent the call does nothing.
    setToolPosition(plot);
    // The base gets no target, because the plot changes as the finger moves. It is kept in m_plot
    // instead.
    return SkillViewBase::init(id, nullptr, controller);
}

void SkillPowder::onExit()
{
    // The player has paid for them.
    while (!m_queue.empty())
        powderNext();
    if (m_tool)
        m_tool->removeFromParent();
    SkillViewBase::onExit();
}

void SkillPowder::setToolPosition(AreaBase* object)
{
    // Anything but a plot leaves the tool where it is, so it stays on the last plot it was given.
    if (!object || object->getId() != plotItem || !m_tool || !m_tool->getParent())
        return;
    m_tool->setPosition(m_tool->getParent()->convertToNodeSpace(object->convertToWorldSpace({})));
    m_plot = object;
}

// The finger spreads it

bool SkillPowder::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    GameMap* const map = mapOnScreen();
    if (touch->getId() != 0)
    {
        // Two fingers zoom: neither spreads powder, nor is the first one's end a tap.
        m_moved = true;
        m_dragging = false;
        unlockPanZoomTouch();
        return false;
    }
    m_moved = false;
    m_lastTouch = touch->getLocation();
    // A drag has to start on the plot under the tool. Any other touch leaves the map free to pan,
    // and can still end as a tap.
    m_dragging = map && m_plot && map->getMapObjByPos(m_lastTouch) == m_plot;
    if (m_dragging)
        lockPanZoomTouch();
    return true;
}

void SkillPowder::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    if (m_dragging)
        setSoilStatusAccordingTouch(touch);
    // Set without a drag as well, or the end of a pan would count as a tap and pay for a plot.
    m_moved = true;
}

void SkillPowder::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // A tap also powders a plot away from the tool, which then moves there.
    if (!m_moved)
        setSoilStatusAccordingTouch(touch);
    m_dragging = false;
    unlockPanZoomTouch();
}

void SkillPowder::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    // Plots that are already queued stay queued, since they are paid for.
    m_dragging = false;
    unlockPanZoomTouch();
}

// Looks at both ends first, then over a grid that fills the whole rectangle between them, so a
// slanted swipe also takes plots beside its path. The order of the result is the order of payment,
// which decides who goes without when the essence runs out.
std::vector<AreaBase*> SkillPowder::findObjects(const Point& from, const Point& to) const
{
    std::vector<AreaBase*> objects;
    GameMap* const map = mapOnScreen();
    const auto look = [&objects, map](const Point& place)
    {
        AreaBase* const object = map->getMapObjByPos(place);
        if (object && std::find(objects.begin(), objects.end(), object) == objects.end())
            objects.push_back(object);
    };
    if (!map)
        return objects;
    look(from);
    look(to);
    // No plot lies between two points that are half a tile apart.
    const auto tileHeight = static_cast<float>(map->getTileHeight());
    // Half the height of a tile as it appears on screen: 60 gives steps of 30. The lower bound of
    // 1 keeps the loops below moving when the map is zoomed far out.
    const float step =
        std::max(1.0f, map->convertToWorldSpace({0, tileHeight}).distance(map->convertToWorldSpace({})) / 2);
    const Point way = to - from;
    // Steps count upwards and copysign gives them their direction: from x 100 to 40 in steps of
    // 30, the places are 100, 70 and 40. A way of 0 still gets one round.
    for (float x = 0; x <= std::abs(way.x); x += step)
        for (float y = 0; y <= std::abs(way.y); y += step)
            look({from.x + std::copysign(x, way.x), from.y + std::copysign(y, way.y)});
    return objects;
}

void SkillPowder::setSoilStatusAccordingTouch(engine::Touch* touch)
{
    // This touch becomes the start of the next stretch, so a fast swipe leaves no gaps between two
    // events.
    const Point before = std::exchange(m_lastTouch, touch->getLocation());
    for (AreaBase* const object : findObjects(before, m_lastTouch))
    {
        setToolPosition(object);
        // A queued plot gets its powder level later, in powderNext. Until then the queue alone
        // shows that it has been paid for, and without this search it would be paid for twice.
        const bool isWaiting = std::find(m_queue.begin(), m_queue.end(), object) != m_queue.end();
        // When the essence has run out, the rest of the stretch is left alone, but what is already
        // in the queue is still scheduled below.
        if (takesPowder(object) && !isWaiting && !queuePlot(object))
            break;
    }
    if (!m_queue.empty())
        schedule({this, &SkillPowder::updateSlidePowder});
}

bool SkillPowder::queuePlot(AreaBase* plot)
{
    SkillManager* const skills = SkillManager::sharedInstance();
    const int price = skills->getSkillEssenceUsage(SkillIdFrugalPowder);
    if (skills->getEssencePoints() < price)
    {
        // A drag without essence comes here again with each move, so an alert that is still open
        // is not doubled.
        if (!m_essenceAlert)
            m_essenceAlert =
                QMAlertWindow::Show(0, Zentik::localized("lab_use_skill_insufficient"), this, Zentik::localized("OK"));
        return false;
    }
    // Taken now and not in powderNext, so that the check for the next plot sees what is left: 5
    // points at a price of 2 pay for two plots, and the third is refused.
    skills->addEssencePoints(-price);
    m_queue.emplace_back(plot);
    return true;
}

void SkillPowder::clickedButtonAtIndex(int, QMAlertWindow* window)
{
    if (m_essenceAlert == window)
        m_essenceAlert = nullptr;
}

// One plot a frame gets it

void SkillPowder::updateSlidePowder(float)
{
    // The first frame with an empty queue ends the schedule; the next paid plot starts it again.
    if (m_queue.empty())
        return unschedule({this, &SkillPowder::updateSlidePowder});
    powderNext();
}

void SkillPowder::powderNext()
{
    // Holds the plot once the queue has let go of it, as the steps below still use it.
    const engine::Ref<AreaBase> plot = m_queue.front();
    m_queue.pop_front();
    postCastAt(m_skillId, *plot);
    loadAndRunApplyPowderAnimation(plot);
    plot->setPowderLevel(SkillManager::sharedInstance()->getSkillLevel(m_skillId));
    requestUseProwderToObj(plot);
    emitCast(m_skillId);
}

void SkillPowder::loadAndRunApplyPowderAnimation(AreaBase* plot)
{
    loadSkillSheet("skillResources/Job_fx.plist");
    if (auto* const soil = dynamic_cast<Seed*>(plot))
        soil->playApplyPowderAnimation();
    runClickAnimation(plot);
}

void SkillPowder::requestUseProwderToObj(AreaBase* plot)
{
    saveCast(m_skillId, {{"oid", std::to_string(plot->getObjectId())}});
}
