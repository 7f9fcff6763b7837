/*
 * Derives how far an object's timed work has come and runs the panel that floats above it.
 * Progress isn't counted down here: it follows from the stored start time, the duration and the
 * server's seconds. showStatusUI works as a toggle and remembers the object's world position; a
 * scheduled check compares with it and closes the panel once the object has moved in the world.
 * The panel hangs in the hud, not under the object, so it is found by its tag.
 */
#include "Game/Objects/AreaBase.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Game/Daily/Activities/ActivityUtil.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/PassedPercent.h"
#include "Game/Objects/Popups/AreaBaseStatusUI.h"
#include "Game/Objects/ProgressBar.h"
#include "Game/Objects/TaskQueue.h"
#include "Game/Session/GameState/ServerSeconds.h"

#include <algorithm>
#include <cmath>

using engine::Node;
using engine::Point;

namespace
{
constexpr float followInterval = 0.01f;

Point toWorld(const Node* space, const Point& point)
{
    return space ? space->convertToWorldSpace(point) : point;
}

float pictureHeight(const engine::Sprite* picture)
{
    return picture ? Zentik::CGraphicsUtil::convertSizeToPixels(picture->getContentSize()).height : 0;
}
}

// How far the present work is

int AreaBase::getCollectIn() const
{
    return getIsWildHungerEnabled() ? m_areaData->getWildHungerCollectIn() * m_areaData->getWildHungerTotalNum()
                                    : m_areaData->getCollectInTime();
}

int AreaBase::remainingProcessingTime()
{
    // Started at 1000 and lasting 600, the work has 150 seconds left at 1450. Past the end the
    // difference turns negative and is raised to 0 before it is narrowed to int.
    return static_cast<int>(std::max<int64_t>(0, m_areaData->getStartTime() + getCollectIn() - getServerSeconds()));
}

int AreaBase::remainingProcessingTimeInPercentage()
{
    constexpr int complete = 100;
    const auto past = static_cast<float>(getServerSeconds() - m_areaData->getStartTime());
    const auto whole = static_cast<float>(getCollectIn());
    // Without a duration there is no ratio to take, so the work counts as complete as soon as a
    // second has passed.
    if (whole <= 0)
        return past > 0 ? complete : 0;
    return static_cast<int>(getPassedPercent(past, whole));
}

void AreaBase::setStartTime(int time)
{
    const AreaType type = m_areaData->getAreaType();
    if (time < 1 || (type != AreaTypeAnimals && type != AreaTypeGear))
        return m_areaData->setStartTime(time);
    // An event makes them faster.
    const double saved = (1.0 - ActivityUtil::getAnimalMachineCostTimeFactor()) * getCollectIn();
    // Moving the start back shortens the wait while the duration stays as it is: with a factor of
    // 0.75 and 600 seconds, 150 are saved and a start at 1000 is stored as 850.
    m_areaData->setStartTime(static_cast<int64_t>(time - saved));
}

// The panel above the object

void AreaBase::showStatusUI(bool)
{
    Node* const hud = hudOf(this);
    if (!hud || hud->childByTag(MapObjectTag::machineSelector))
        return;
    if (hud->childByTag(MapObjectTag::statusPanel))
    {
        unschedule({this, &AreaBase::adjustAreaBasePopupPosition});
        hud->removeChildByTag(MapObjectTag::statusPanel, true);
        return blink(true);
    }
    auto* const panel = engine::autoreleased(new AreaBaseStatusUI(this));
    panel->createView();
    panel->setTag(MapObjectTag::statusPanel);

    const Point picture = m_baseSprite ? m_baseSprite->getPosition() : Point();
    const float scaleY = getScaleY();
    // The picture's position is relative to this object, so it is scaled by the object before
    // being added to its position in the parent. Half the height leads from the picture's middle
    // to its upper edge.
    const Point top(getPositionX() + picture.x * getScaleX(),
                    getPositionY() + (picture.y + pictureHeight(m_baseSprite) / 2) * scaleY);
    panel->setPosition(toWorld(getParent(), top) + Point(0, panel->getStatusUIHeight()));
    hud->addChild(panel);
    // This is the object's own origin, not the panel's place. It must be set before the check is
    // scheduled, which measures from it.
    m_statusAnchorWorld = convertToWorldSpace({});
    schedule({this, &AreaBase::adjustAreaBasePopupPosition}, followInterval);
    blink(true);
}

void AreaBase::removeStatusUI()
{
    isSelectedForMove = false;
    Node* const hud = hudOf(this);
    if (hud && hud->childByTag(MapObjectTag::statusPanel))
    {
        hud->removeChildByTag(MapObjectTag::statusPanel, true);
        unschedule({this, &AreaBase::adjustAreaBasePopupPosition});
    }
    // An object that is still tapped goes on blinking without its panel.
    if (!lastTaped)
        blink(false);
}

/// The panel stays only while the player looks at the object.
void AreaBase::adjustAreaBasePopupPosition(float)
{
    constexpr float tolerance = 1;
    const Point way = convertToWorldSpace({}) - m_statusAnchorWorld;
    if (std::abs(way.x) > tolerance || std::abs(way.y) > tolerance)
        removeStatusUI();
}

Point AreaBase::getProgressViewBottomPosition()
{
    const Node* const map = mapOf(this);
    const Point middle = getPosition() + (m_baseSprite ? m_baseSprite->getPosition() : Point());
    const Point half(0, pictureHeight(m_baseSprite) / 2);
    // The result is a vector from the upper to the lower edge, not a position: the middle cancels
    // out and the map's scale remains. A picture 80 high on a map scaled by 0.5 gives a y of -40.
    return toWorld(map, middle - half) - toWorld(map, middle + half);
}

void AreaBase::updateProgressBarPosition(float)
{
    if (!getHide() && m_baseSprite)
        TaskQueue::instance()->updateProgressBarPosition(progressBarPlaceOf(*this));
}
