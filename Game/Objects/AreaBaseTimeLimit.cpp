/*
 * Handles objects that last for a limited time: when they end, the badge that shows it and their
 * removal. limitOf decides whether a limit applies and endOf turns it into a server time; the
 * questions about remaining time build on these two. The badge hangs in the hud under a tag made
 * from the object id, so a scheduled update has to keep it above the object and fit it to the
 * zoom. When time is up the badge goes first, then the removal is saved and the map is told.
 */
#include "Game/Objects/AreaBase.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/CLimitedShopItemContext.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/LimitConfig.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/PassedPercent.h"
#include "Game/Objects/Popups/AreaBaseLimitedDurationUI.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>
#include <cmath>

using engine::Node;
using engine::Point;

namespace
{
constexpr float followInterval = 0.01f;
constexpr int secondsInMinute = 60;

/// How long the item lasts once it was bought; null when it stays for good.
const LimitConfig* limitOf(const AreaBase* object)
{
    // A result other than null also proves that the object has its record, which is why callers
    // use m_areaData after it without another test.
    const LimitConfig* const limit =
        object->m_areaData
            ? controllers()->getShopController()->getLimitedShopItemContext()->getLimitConfig(object->getId())
            : nullptr;
    return limit && limit->limitDuration > 0 ? limit : nullptr;
}

int64_t endOf(const LimitConfig& limit, const AreaData* record)
{
    // A limit with an end time of its own counts from its own start, otherwise the start kept in
    // the object's record is used. The duration is in minutes: 60 of them from 1000 end at 4600.
    // It is widened before the multiplication so that a long one can't overflow int.
    const int64_t start = limit.limitEndTime >= 1 ? limit.startTime : record->getIntValue("limit_start_time");
    return start + int64_t(limit.limitDuration) * secondsInMinute;
}
}

// How long it still lasts

bool AreaBase::isCurrentBoughtLimitedTimeItem()
{
    // True even while the record has no start time yet; isLimitedTimeItem asks for that as well.
    return limitOf(this);
}

bool AreaBase::isLimitedTimeItem()
{
    return limitOf(this) && m_areaData->getIntValue("limit_start_time") != 0;
}

int AreaBase::getLimitDurationItemEndTime()
{
    const LimitConfig* const limit = limitOf(this);
    // -1 tells an object without a limit from one that has an end.
    return limit ? nearestInt(endOf(*limit, m_areaData)) : -1;
}

int AreaBase::remainingProcessingTimeForLimitedDuration()
{
    const LimitConfig* const limit = limitOf(this);
    // 0 means either that time is up or that there is no limit, so callers who need the difference
    // must ask isLimitedTimeItem first.
    return limit ? std::max(0, secondsUntil(endOf(*limit, m_areaData))) : 0;
}

int AreaBase::remainingLimitedProcessingTimeInPercentage()
{
    constexpr int complete = 100;
    if (!isLimitedTimeItem())
        return complete;
    const auto past = static_cast<float>(getServerSeconds() - m_areaData->getIntValue("limit_start_time"));
    // limitOf can be dereferenced here because isLimitedTimeItem has just found a limit. With a
    // start at 1000 and 60 minutes, at 1900 past is 900 and whole is 3600.
    const auto whole = static_cast<float>(int64_t{limitOf(this)->limitDuration} * secondsInMinute);
    return static_cast<int>(getPassedPercent(past, whole));
}

bool AreaBase::isValidToProduceForLimitedItem()
{
    // The object must last at least as long as its present work: 600 seconds left are enough for
    // 600 seconds of work, but not for 601.
    return !isLimitedTimeItem() || remainingProcessingTimeForLimitedDuration() >= remainingProcessingTime();
}

// The badge above it

void AreaBase::showTimeLimitedStatusUI()
{
    Node* const hud = hudOf(this);
    if (!hud || hud->childByTag(MapObjectTag::machineSelector))
        return;
    const int tag = MapObjectTag::limitBadgeBase + getObjectId();
    // A repeated call replaces the badge instead of stacking a second one under the same tag.
    hud->removeChildByTag(tag, true);
    auto* const badge = engine::autoreleased(new AreaBaseLimitedDurationUI(this));
    badge->createView();

    const Node* const map = mapOf(this);
    Point top = getPosition();
    if (m_baseSprite)
        top += m_baseSprite->getPosition() +
               Point(0, Zentik::CGraphicsUtil::convertSizeToPixels(m_baseSprite->getContentSize()).height / 2);
    if (map)
        top = map->convertToWorldSpace(top);
    badge->setPosition(top + Point(0, badge->getStatusUIHeight()));
    hud->addChild(badge, -100, tag);
    schedule({this, &AreaBase::adjustAreaBaseTimeLimitedPopupPosition}, followInterval);
}

void AreaBase::removeLimitedDurationItemStatusUI()
{
    isSelectedForMove = false;
    Node* const hud = hudOf(this);
    Node* const badge = hud ? hud->childByTag(MapObjectTag::limitBadgeBase + getObjectId()) : nullptr;
    if (badge)
    {
        // The badge was autoreleased on creation, so the hud may hold the last reference to it.
        // Its panel is therefore hidden before it leaves its parent.
        AreaBaseLimitedDurationUI::hideTimePanel(dynamic_cast<AreaBaseLimitedDurationUI*>(badge));
        badge->removeFromParent();
        unschedule({this, &AreaBase::adjustAreaBaseTimeLimitedPopupPosition});
    }
    if (!lastTaped)
        blink(false);
}

void AreaBase::adjustAreaBaseTimeLimitedPopupPosition(float)
{
    Node* const hud = hudOf(this);
    Node* const badge = hud ? hud->childByTag(MapObjectTag::limitBadgeBase + getObjectId()) : nullptr;
    const LayerPanZoom* const camera = sceneOf(this)->getPanZoomLayer();
    if (getHide() || !badge || !camera || !m_baseSprite)
        return;
    const float zoom = camera->getScaleY();
    const float height = badge->getContentSize().height;
    const float density = engine::Director::instance()->getContentScaleFactor();
    // The middle of the picture plus 0.6 of its height lies a little above the upper edge, which
    // is at 0.5. A picture 200 high puts the badge 120 above the middle.
    Point place =
        getPosition() + m_baseSprite->getPosition() + Point(0, m_baseSprite->getContentSize().height * density * 0.6f);
    // Objects at the upper edge of the land keep theirs on it.
    const float lift = std::trunc((1 - zoom) * height);
    const auto landTop = static_cast<float>(static_cast<int>(camera->getContentSize().height) / 2);
    // The limit is applied in the parent's space, before the conversion to the world. With a land
    // top of 1000, a badge 100 high and a zoom of 0.5, lift is 50 and y stays at or below 850.
    place.y = std::min(place.y, landTop - (height + lift));
    badge->setPosition(getParent() ? getParent()->convertToWorldSpace(place) : place);
    badge->setScale(zoom * 2 / getApp()->getGraphicsContext()->adjustedScale(1));
}

// Its end

void AreaBase::limitedDurationItemTimeUp()
{
    // The badge isn't a child of the object and wouldn't go with it, so it is taken off while the
    // object and its id are still there to find it.
    removeLimitedDurationItemStatusUI();
    if (readyToRemoveForLimitedItem())
        removeLimitedDurationItemFromMap();
}

/// Only the owner ends an object: a visitor may hold another one of the same id.
void AreaBase::removeLimitedDurationItemFromMap()
{
    if (!GlobalData::instance()->isMyFarm())
        return;
    engine::Dictionary* const parameters = engine::Dictionary::create();
    parameters->setObject(engine::String::create("0"), "is_sell");
    // Saved before the map is told, since the action needs the object's record.
    QMGameStateController::instance()->saveAction(m_areaData, "objects", "remove_object", parameters, 0, 1, true);
    if (GameMap* const map = mapOf(this))
        map->sellLimitedDurationObjectConfirm(this);
}

bool AreaBase::readyToRemoveForLimitedItem()
{
    return true;
}

bool AreaBase::ifNeedLimitDurationByNewInstance() const
{
    return true;
}
