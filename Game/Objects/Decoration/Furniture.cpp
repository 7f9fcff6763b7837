/*
 * Shows a piece of furniture as one sprite frame or as a loaded layout with timelines, and lets
 * the player tap, lift, turn and put it down. The constructor picks the display and hangs it on
 * m_baseSprite, which scaling, mirroring and touch tests then work on. The direction is the
 * record's flipped value: rotateObject() changes it together with the sprite, and onEnter()
 * applies a stored one. Timelines are started through play(), which refuses a missing name, so
 * callers can try one after another. The animation delegate is dropped in onExit() and set again
 * in onEnter().
 */
#include "Game/Objects/Decoration/Furniture.h"

#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Objects/MapObjectLayout.h"
#include "Game/Objects/MapOf.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Session/Application/GameApplication.h"

#include <string_view>

using engine::Node;
using engine::Point;
using engine::Sprite;

namespace
{
// The modulus for flipped, which runs 0, 1, 2, 3 and then 0 again.
constexpr int directions = 4;
// Values 0 and 1 show the front, 2 and 3 the back; the odd ones, 1 and 3, are mirrored.
constexpr int firstBackDirection = 2; ///< every other one is mirrored

/// Seen from outside, nothing in the house can be touched.
bool isHouseClosed()
{
    // Visiting or at home, the flag comes from a different place: the neighbour controller or the
    // player's own config.
    return GlobalData::instance()->isNeighbor()
               ? controllers()->getNeighborController()->getShowHouseExterior()
               : GlobalData::instance()->getConfigData()->getIsShowVavuzuHouseExterior();
}
}

Furniture::Furniture(AreaData* record) : AreaBase(record)
{
    // Without a record there is no id to find files by, so no sprite or layout is set up.
    if (!record)
        return;
    const std::string id = std::to_string(getId());
    const std::string folder = QMUtils::getDocumentResourcePath(false, getId()) + "/" + id + "/";
    const std::string sheet = folder + "texture.plist";
    if (QMUtils::fileExistsAtPath(sheet))
        getApp()->getTextureManager()->loadTextureSheet(sheet.c_str());
    // For id 500 the frame is "500_1.png", which can come from the sheet loaded just above.
    // Failing that, the layout files 500.plist and 500.ccbi are tried.
    if (engine::SpriteFrame* const frame = engine::SpriteFrameCache::instance()->frame(id + "_1.png"))
        placeBaseSprite(Sprite::create(frame));
    else
        addLayout(folder + id);
    initBobbing();
}

Furniture::~Furniture()
{
    // The manager is counted and may outlive this object, so it must not keep a pointer to it. A
    // delegate that someone else has set since is left alone.
    if (m_animations && m_animations->getDelegate() == this)
        m_animations->setDelegate(nullptr);
}

void Furniture::placeBaseSprite(Sprite* sprite)
{
    m_baseSprite = sprite;
    sprite->setScale(Zentik::CGraphicsUtil::getScaleValueForSprite(sprite));
    // Placed unmirrored here; onEnter() turns scale and offset round for odd directions.
    sprite->setPosition(static_cast<float>(m_areaData->getOffsetX()), static_cast<float>(m_areaData->getOffsetY()));
    addChild(sprite);
}

void Furniture::addLayout(const std::string& path)
{
    // An empty sprite carries the layout, so that mirroring and touch tests need no second case.
    placeBaseSprite(Sprite::create());
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    const std::string effects = QMUtils::getAvailableResourcePath("decorations_fx/decorations_fx.plist");
    if (!effects.empty())
        textures->loadTextureSheet(effects.c_str());
    textures->loadTextureSheet("reclaim.plist");
    textures->loadTextureSheet((path + ".plist").c_str());
    const MapObjectLayout layout = loadMapObjectLayout(path + ".ccbi", this);
    // After a failed load the empty sprite stays and m_animations is null, which play() answers
    // with false.
    if (!layout.root || !layout.animations)
        return;
    m_animations = layout.animations;
    m_animations->setDelegate(this);
    const engine::Size& size = layout.root->getContentSize();
    layout.root->setPosition(size.width / 2, size.height / 2);
    // An empty sprite has no size of its own. It takes the layout's, as isTouched() tests this
    // sprite.
    m_baseSprite->setContentSize(size);
    m_baseSprite->addChild(layout.root);
    playIdleSaodong();
}

bool Furniture::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    if (target != this)
        return false;
    if (std::string_view(name) == "sitNode_b0")
        m_backSeat = node;
    else if (std::string_view(name) == "sitNode_f0")
        m_frontSeat = node;
    // False even for a seat just noted, so that the reader goes on with its own assignment.
    return false;
}

// Animations

bool Furniture::play(const char* name)
{
    if (!m_animations || !GameUtil::containsTimeline(m_animations, name))
        return false;
    m_animations->runAnimationsForSequenceNamed(name);
    return true;
}

void Furniture::playIdleSaodong()
{
    // "saodong" is the fallback for layouts without "idle"; with neither, nothing starts.
    if (!play("idle"))
        play("saodong");
}

void Furniture::completedAnimationSequenceNamed(const char* name)
{
    // Only the plain name leads back to rest. "fb_move_down" and "bg_move_down" don't match and
    // start nothing here.
    if (std::string_view(name) == "move_down")
        playIdleSaodong();
}

bool Furniture::is4DirectionRotate()
{
    return m_areaData->getBoolValue("is_four_direction");
}

bool Furniture::isSeenFromBehind() const
{
    return m_areaData->getFlipped() >= firstBackDirection;
}

void Furniture::set4RotateDirectionTimeLine()
{
    // Two timelines serve four directions: "fb" for 0 and 1, "bg" for 2 and 3, with mirroring
    // making the difference within a pair.
    if (is4DirectionRotate())
        play(isSeenFromBehind() ? "bg" : "fb");
}

void Furniture::playMoveUpAnimation()
{
    play(!is4DirectionRotate() ? "move_up" : isSeenFromBehind() ? "bg_move_up" : "fb_move_up");
}

void Furniture::playMoveDownAnimation()
{
    play(!is4DirectionRotate() ? "move_down" : isSeenFromBehind() ? "bg_move_down" : "fb_move_down");
}

Node* Furniture::getNpcSitNode()
{
    // Null when the layout names no such node. Pieces that turn two ways toggle between 0 and 1
    // and so use the front seat.
    return isSeenFromBehind() ? m_backSeat : m_frontSeat;
}

// On the map

void Furniture::onEnter()
{
    AreaBase::onEnter();
    if (m_animations)
        m_animations->setDelegate(this);
    if (m_baseSprite && m_areaData->getFlipped() % 2 == 1)
    {
        // Both values are worked out afresh from the record instead of negated, so entering the
        // map again doesn't turn the piece back.
        m_baseSprite->setScaleX(-Zentik::CGraphicsUtil::getScaleValueForSprite(m_baseSprite));
        m_baseSprite->setPositionX(-static_cast<float>(m_areaData->getOffsetX()));
    }
    set4RotateDirectionTimeLine();
}

void Furniture::onExit()
{
    if (m_animations)
        m_animations->setDelegate(nullptr);
    AreaBase::onExit();
}

void Furniture::setHide(bool hide)
{
    AreaBase::setHide(hide);
    if (m_animations)
        m_animations->setFakeMode(hide);
}

void Furniture::rotateObject()
{
    if (!m_areaData->getFlipable())
        return;
    const int flipped = m_areaData->getFlipped();
    if (is4DirectionRotate())
    {
        // Runs 0, 1, 2, 3, 0. The timeline is chosen from the new value, so it must be set first.
        m_areaData->setFlipped((flipped + 1) % directions);
        set4RotateDirectionTimeLine();
    }
    else
        m_areaData->setFlipped(flipped == 0 ? 1 : 0);
    if (m_baseSprite)
    {
        // A turn always switches between even and odd, 3 to 0 included, so negating here agrees
        // with what onEnter() would set.
        m_baseSprite->setScaleX(-m_baseSprite->getScaleX());
        m_baseSprite->setPositionX(-m_baseSprite->getPositionX());
    }
    // A quarter turn swaps the footprint's sides: 2 by 3 becomes 3 by 2. This comes before
    // getFootprintSize() is asked below.
    const int width = m_areaData->getSizeX();
    m_areaData->setSizeX(m_areaData->getSizeY());
    m_areaData->setSizeY(width);
    if (Node* const box = getSelectBox())
        box->setScaleX(-box->getScaleX());
    setContentSize(getFootprintSize());
}

void Furniture::addMoveSelectionPopup(bool isNew, bool isPlacing)
{
    AreaBase::addMoveSelectionPopup(isNew, isPlacing);
    playMoveUpAnimation();
}

void Furniture::removeMoveSelectionPopup()
{
    AreaBase::removeMoveSelectionPopup();
    setObjectHighlight(false);
    setOverLappedIgnored(false);
    isSelectedForMove = false;
}

/// Nothing in the house combines, and the house itself keeps things apart.
void Furniture::objectMoved(bool force)
{
    setOverLappedIgnored(force);
    isSelectedForMove = true;
}

void Furniture::setObjectHighlight(bool highlight)
{
    // Asked before the lines below change the move state.
    if (!highlight && isPutDownByPlayer(this))
        playMoveDownAnimation();
    objectMoved(false);
    // objectMoved() has just set this to true, so the real value has to follow it.
    isSelectedForMove = highlight;
    if (highlight)
        addSelectBox(movedColor, movedOpacity);
    else
        removeSelectBox();
    blink(highlight);
}

// Taps

bool Furniture::isTouched(engine::Touch* touch)
{
    return isTouched(touch->getLocation());
}

bool Furniture::isTouched(const Point& point)
{
    return GameUtil::isTouchedNode(m_baseSprite, static_cast<int>(point.x), static_cast<int>(point.y));
}

bool Furniture::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    GameMap* const map = mapOf(this);
    // The closed house is checked first, so the base class doesn't even see such a touch.
    if (isHouseClosed() || !AreaBase::ccTouchBegan(touch, event) || !map || map->isBatchActionEnabled() ||
        AutomationManager::instance()->isAutomationPanelVisible())
        return false;
    // Any move event sets this again, and ccTouchEnded() then no longer takes the touch for a tap.
    touchMoved = false;
    map->setAreaBaseHandledTouch(true);
    return true;
}

void Furniture::ccTouchMoved(engine::Touch* touch, engine::Event* event)
{
    touchMoved = true;
    AreaBase::ccTouchMoved(touch, event);
}

void Furniture::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    GameMap* const map = mapOf(this);
    if (!map || map->isBatchActionEnabled())
        return;
    // A tap can hand the piece to the map for sale or to a script. The reference keeps it alive
    // for the base call at the end.
    const engine::Ref<Furniture> self(this);
    if (!touchMoved && isTouched(touch))
        onTapped(map);
    AreaBase::ccTouchEnded(touch, event);
}

void Furniture::onTapped(GameMap* map)
{
    if (GlobalData::instance()->isNeighbor())
        return showTextAnimation(Zentik::localized("neighbor_is_not_seed"), false, false);
    if (map->getState() == GameMapState_sell)
        return map->onMapObjSelected(this);
    // Opening is for the normal state; the name and the script call below follow in other states,
    // too, except selling.
    if (map->getState() == GameMapState_normal && m_animations)
        openOrClose();
    showTextAnimation(m_areaData->getName().c_str(), false, false);
    CLuaHelper::executeGlobalFunction("vavuzu/controller.lua", "vavuzu_onTouchedFurniture", "AreaBase",
                                      static_cast<AreaBase*>(this));
}

void Furniture::openOrClose()
{
    if (m_isOpen)
        m_isOpen = !play("close");
    else
    {
        play("open");
        // Counts as open only if it can be closed again. A piece without "close" therefore tries
        // "open" at each such tap.
        m_isOpen = GameUtil::containsTimeline(m_animations, "close");
    }
}
