/*
 * Shows the fortune wheel on a farm, animates it and turns taps into opening its layer. init
 * builds the picture and an invisible sprite that gives the wheel its size. onEnter and onExit
 * register the wheel with its controller and the animation manager. On a neighbour's farm, the
 * friendship level decides both whether the share bubble shows and whether a tap is refused.
 */
#include "Game/Objects/OuterMap/FortuneWheel.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Daily/FortuneWheel/CFortuneWheelController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/MapObjectLayout.h"
#include "Game/Objects/OuterMap/LockedAlert.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/NeighborData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Widget/ActivityBubble.h"

namespace
{
constexpr int unlockLevel = 3;

CFortuneWheelController* controller()
{
    return controllers()->getFortuneWheelController();
}

/// The neighbour whose farm the player visits, or null.
NeighborData* getHost()
{
    return GlobalData::instance()->isNeighbor() ? CNeighborList::sharedNeighborList()->neighbor() : nullptr;
}

bool isCloseEnough(const NeighborData& neighbor)
{
    // Friendship is stored as experience, so it is converted to a level before being compared with
    // the required one. Reaching that level exactly is enough.
    return controllers()->getNeighborController()->getCloseFriendLevel(neighbor.getRelationExp()) >=
           controller()->getUnlockShareLevel();
}
}

FortuneWheel* FortuneWheel::create(AreaData* record)
{
    auto* const fresh = new FortuneWheel(record);
    // The result of init decides whether the caller gets the wheel or null.
    return engine::autoreleased(fresh, fresh->init());
}

FortuneWheel::FortuneWheel(AreaData* record) : AreaBase(record) {}

FortuneWheel::~FortuneWheel() = default;

bool FortuneWheel::init()
{
    constexpr int pictureLevel = 2;
    m_baseSprite = nullptr;
    getApp()->getTextureManager()->loadTextureSheet(QMUtils::getAvailableResourcePath("34000/34000.plist").c_str());
    const MapObjectLayout layout = loadMapObjectLayout(QMUtils::getAvailableResourcePath("34000/34000.ccbi"), this);
    // Both parts are required, since the later methods use the layout and its animations without
    // checking. Failing here leaves nothing attached.
    if (!layout.root || !layout.animations)
        return false;
    m_layout = layout.root;
    m_animations = layout.animations;

    const float density = engine::Director::instance()->getContentScaleFactor();
    const engine::Point place(static_cast<float>(m_areaData->getOffsetX()),
                              static_cast<float>(m_areaData->getOffsetY()));
    m_layout->setScale(density);
    m_layout->setPosition(place);
    addChild(m_layout);

    // Nothing to see, but the wheel has a size by it.
    const engine::Size& size = m_layout->getContentSize();
    m_baseSprite = engine::Sprite::create();
    // The sprite is not scaled, so its size is multiplied instead: a layout of 100 by 80 at
    // density 2 gives 200 by 160, the size at which the layout appears.
    m_baseSprite->setContentSize({size.width * density, size.height * density});
    m_baseSprite->setPosition(place);
    addChild(m_baseSprite, pictureLevel);
    // Mirroring negates the horizontal scale that was just set, for example 2 to -2, so it must
    // come after setScale, which would undo it.
    if (m_areaData->getFlipped() > 0)
        m_layout->setScaleX(-m_layout->getScaleX());
    // The bubble is attached to the layout and measured by it, so this waits until the layout is
    // in place.
    showShareBubbleIfNeed();
    return true;
}

void FortuneWheel::onEnter()
{
    AreaBase::onEnter();
    // The delegate is set before the flicker starts, because the flicker repeats only through the
    // completion callback.
    m_animations->setDelegate(this);
    controller()->setWheelInstance(this);
    blinkIfNeed();
}

void FortuneWheel::onExit()
{
    m_animations->setDelegate(nullptr);
    // This reference keeps the wheel alive while the controller lets go of it and the base class
    // finishes leaving.
    const engine::Ref<FortuneWheel> keep(this);
    // The next farm's wheel may be there already.
    if (controller()->getWheelInstance() == this)
        controller()->setWheelInstance(nullptr);
    AreaBase::onExit();
}

void FortuneWheel::setHide(bool hide)
{
    AreaBase::setHide(hide);
    m_animations->setFakeMode(hide);
}

void FortuneWheel::rotateObject()
{
    if (!m_areaData->getFlipable())
        return;
    AreaBase::rotateObject();
    m_layout->setScaleX(-m_layout->getScaleX());
    // The offset is mirrored along with the picture: a layout at 30 moves to -30.
    m_layout->setPositionX(-m_layout->getPositionX());
}

// Animations

void FortuneWheel::runAnimation(const char* name)
{
    m_animations->runAnimationsForSequenceNamed(name);
}

void FortuneWheel::startFlicker()
{
    // On other farms the request is ignored and the running animation goes on.
    if (GlobalData::instance()->isMyFarm())
        runAnimation("prepare");
}

void FortuneWheel::stopFlicker()
{
    runAnimation("idle");
}

void FortuneWheel::blinkIfNeed()
{
    startFlicker();
}

void FortuneWheel::completedAnimationSequenceNamed(const char* name)
{
    // The flicker loops by starting again whenever it completes. Any other sequence, such as
    // "click" or "idle", ends without a successor here, which is how stopFlicker breaks the loop.
    // The view compares the characters, not the pointers.
    if (name && std::string_view(name) == "prepare")
        runAnimation("prepare");
}

// What a neighbour shares

void FortuneWheel::showShareBubbleIfNeed()
{
    const NeighborData* const host = getHost();
    if (!host)
        return;
    if (!host->getHasShare() || !isCloseEnough(*host))
    {
        // The bubble is hidden and not removed, so a later share can reuse it.
        if (m_shareBubble)
            m_shareBubble->setVisible(false);
        return;
    }
    // Created at most once while the bubble lives, then only replayed and shown.
    if (!m_shareBubble)
    {
        ActivityBubble* const bubble = ActivityBubble::create();
        if (!bubble)
            return;
        const engine::Size& size = m_layout->getContentSize();
        bubble->setAnchorPoint({0.5f, 0});
        bubble->setIgnoreAnchor(false);
        // The bubble's bottom centre sits on the middle of the layout's top edge: at 100 by 80
        // this is (50, 80). As a child of the layout it is scaled with it, so density is not
        // applied here.
        bubble->setPosition(size.width / 2, size.height);
        m_layout->addChild(bubble);
        m_shareBubble = bubble;
    }
    m_shareBubble->playAnim("idle");
    m_shareBubble->setVisible(true);
}

void FortuneWheel::updateShareBubble(bool shared)
{
    NeighborData* const host = getHost();
    // An unchanged state returns early, so the bubble's animation is not restarted for nothing.
    if (!host || host->getHasShare() == shared)
        return;
    host->setHasShare(shared);
    showShareBubbleIfNeed();
}

// Taps

bool FortuneWheel::isAreaBaseTouched(engine::Touch* touch)
{
    // Either test is enough, so a tap beside the drawn picture still counts if it lies in the
    // bounding box.
    return isTouched(touch) || isInBoundingBox(touch);
}

bool FortuneWheel::isAreaBaseTouched(const engine::Point& point)
{
    return isTouched(point) || isInBoundingBox(point);
}

bool FortuneWheel::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    const GlobalData* const data = GlobalData::instance();
    if (data->isFCVisit || data->isStranger())
        return false;
    // The flag must be reset for each touch, or an earlier drag would make ccTouchEnded ignore
    // this tap.
    touchMoved = false;
    if (!AreaBase::ccTouchBegan(touch, event))
        return false;
    mapOnScreen()->setAreaBaseHandledTouch(true);
    return true;
}

void FortuneWheel::ccTouchMoved(engine::Touch*, engine::Event*)
{
    // Any reported movement turns the tap into a drag, however short it is.
    touchMoved = true;
}

const char* FortuneWheel::findRefusal()
{
    const GlobalData* const data = GlobalData::instance();
    if (data->isFCVisit || data->isStranger())
        return "neighbor_is_not_seed";
    const NeighborData* const host = getHost();
    // No host means the player is not visiting a neighbour, so friendship plays no part.
    if (!host)
        return nullptr;
    // Having no friendship at all gets its own text, so it is tested before the level. Experience
    // 0 gives the first text, and 1 or more with too low a level gives the second.
    if (host->getRelationExp() < 1)
        return "not_close_friend_luckywheel";
    return isCloseEnough(*host) ? nullptr : "not_enough_level_luckywheel";
}

void FortuneWheel::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (touchMoved || !isAreaBaseTouched(touch))
        return;
    if (const char* const refusal = findRefusal())
        return showTextAnimation(Zentik::localized(refusal), false, false);
    // Opening the layer and notifying the map may drop other references to the wheel, so one is
    // held until the method ends.
    const engine::Ref<FortuneWheel> keep(this);
    runAnimation("click");
    mapOnScreen()->setLastTapedItem(this);
    // In other map states the tap still plays the animation and selects the wheel, but does not
    // open the layer.
    const int state = mapOnScreen()->getState();
    if (state == GameMapState_normal || state == GameMapState_seed)
        tryOpenFortuneWheel();
    // The map is fetched again and checked, because it may have changed while the layer was
    // opening.
    if (GameMap* const farm = mapOnScreen())
        farm->onMapObjSelected(this);
}

void FortuneWheel::tryOpenFortuneWheel()
{
    // The limit is inclusive: level 3 opens the wheel, level 2 gets the alert.
    if (GlobalData::instance()->getPlayerData()->getLevel() >= unlockLevel)
        GameScene::sharedInstance()->showFortuneWheelLayer();
    else
        showLockedAlert("Wheel_panel_level5");
}
