/*
 * Shows the ring of buttons around an object that is being placed or moved, and keeps it beside
 * the object. The ring hangs in the HUD, or on the object itself when that is new. Adding it
 * starts a timer that repositions the ring, hides it during flight and keeps the select box up to
 * date; removing it stops the timer and clears both places.
 */
#include "Game/Objects/AreaBase.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/ModeTip.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/Plants/Seed.h"
#include "Game/Objects/Popups/MoveSelectionPopup.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/LogTypes.h"
#include "Library/Debugging/Logging.h"

#include <algorithm>
#include <cmath>

using engine::Node;
using engine::Point;

namespace
{
constexpr float followInterval = 0.01f;

/// All buttons can be pressed as long as the object is on the screen.
void keepInSight(MoveSelectionPopup& ring, const Point& object)
{
    const Node* const background = ring.getBgSprite();
    const engine::Size window = engine::Director::instance()->getWindowSize();
    // The ring is left where it is once the object itself is off the screen.
    if (!background || !engine::Rect({}, window).contains(object))
        return;
    const engine::Size size = background->getBoundingBox().size;
    const Point place = ring.getPosition();
    // A ring 200 wide in a window of 800 keeps its x within 100 to 700. In a window narrower than
    // the ring the upper bound would fall below the lower one, which std::clamp does not allow;
    // the inner max makes them equal.
    ring.setPosition(std::clamp(place.x, size.width / 2, std::max(size.width / 2, window.width - size.width / 2)),
                     std::min(place.y, window.height - size.height));
}
}

void AreaBase::addMoveSelectionPopup(bool isNew, bool isPlacing)
{
    // The timer method places the ring by this sprite, so without it no ring is made.
    if (!m_baseSprite)
    {
        getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogError, LogCategory::AreaBase,
                                                     "m_baseSprite is null for id : %d", getId());
        return;
    }
    // The ring of a new plot stands on the plot.
    Node* const parent = isNew ? this : hudOf(this);
    if (!parent)
        return;
    MoveSelectionPopup* const ring = MoveSelectionPopup::create(this, isNew, isPlacing);
    ring->createView(false, false, false);
    // Hidden until the timer has given it a position.
    ring->setVisible(false);
    modeTip::remove(parent); // its first step is done
    // Drops a ring left from an earlier call, so the parent holds one at most.
    parent->removeChildByTag(MapObjectTag::moveRing);
    parent->addChild(ring, 0, MapObjectTag::moveRing);
    schedule({this, &AreaBase::adjustMovePopupPosition}, followInterval);
    if (!isCombinableBase())
        ring->disableCombine();
}

void AreaBase::adjustMovePopupPosition(float)
{
    Node* const hud = hudOf(this);
    auto* const ring = hud ? dynamic_cast<MoveSelectionPopup*>(hud->childByTag(MapObjectTag::moveRing)) : nullptr;
    const LayerPanZoom* const camera = sceneOf(this)->getPanZoomLayer();
    const GameMap* const map = mapOf(this);
    const bool isAtRest = !map || !map->isFlying(this); // its buttons are about the place where it stands
    if (ring && m_baseSprite)
    {
        ring->setVisible(isAtRest);
        const engine::Rect picture = m_baseSprite->getBoundingBox();
        Point place =
            getPosition() + (ring->isNew() ? Point(0, picture.size.height / 2) : Point(picture.midX(), picture.maxY()));
        if (camera && ring->getBgSprite())
        {
            // It never leaves the upper end of the land.
            const float ringHeight = ring->getBgSprite()->getContentSize().height;
            // With a ring height of 100 and a zoom of 0.5 the lift is 50, so the ring stays 150
            // below the top limit; at zoom 2 the lift is -100 and the two cancel out.
            const float lift = std::trunc((1 - camera->getScaleY()) * ringHeight);
            const auto top = static_cast<float>(static_cast<int>(camera->getContentSize().height) / 2);
            place.y = std::min(place.y, top - (ringHeight + lift));
        }
        // The limit above works in the parent's coordinates, so the conversion comes after it;
        // keepInSight then works on the screen position.
        ring->setPosition(getParent() ? getParent()->convertToWorldSpace(place) : place);
        keepInSight(*ring, convertToWorldSpace({}));
    }
    if (Node* const own = m_baseSprite ? childByTag(MapObjectTag::moveRing) : nullptr)
    {
        constexpr float intoThePlot = 40;
        const float height = Zentik::CGraphicsUtil::convertSizeToPixels(m_baseSprite->getContentSize()).height;
        own->setPosition(0, height - intoThePlot);
        // The ring of a seed is also hidden while the seed overlaps something; other objects keep
        // theirs.
        own->setVisible(isAtRest && (!m_bOverLapped || !dynamic_cast<Seed*>(this)));
    }

    if (lastTaped || isSelectedForMove)
        addSelectBox(movedColor, movedOpacity);
    else
        removeSelectBox();
}

void AreaBase::removeMoveSelectionPopup()
{
    // The timer goes first, then the ring is removed from both possible parents, since it is not
    // recorded which one holds it.
    unschedule({this, &AreaBase::adjustMovePopupPosition});
    if (Node* const hud = hudOf(this))
        hud->removeChildByTag(MapObjectTag::moveRing);
    removeChildByTag(MapObjectTag::moveRing);
}
