/*
 * Shows the mailbox on the farm that opens the activity panel. The constructor loads its layout,
 * adds a hidden bubble and calls checkStatus(), which resume() repeats; it sets the bubble by the
 * weekly stories and the animation by whether an activity is active. A touch begins in
 * ccTouchBegan(), is spoilt by a move and takes effect in ccTouchEnded(). If the layout can't be
 * loaded, its pointers stay unset, which is why the methods used later test them.
 */
#include "Game/Daily/Activities/ActivityMailBox.h"

#include "Engine/Input/Touch.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Daily/Activities/CActivityContext.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/GameMapLongPressHandleLayer.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/MapObjectLayout.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Widget/ActivityBubble.h"

ActivityMailBox::ActivityMailBox(AreaData* record) : AreaBase(record)
{
    constexpr int pictureLevel = 2;
    const std::string path = QMUtils::getResourcePath() + "/" + std::to_string(getId()) + "/33000";
    for (const std::string& sheet : {path + ".plist", std::string("panelui.plist"), std::string("fx.plist")})
        getApp()->getTextureManager()->loadTextureSheet(sheet.c_str());
    const MapObjectLayout layout = loadMapObjectLayout(path + ".ccbi", this);
    // Without the layout and its animations there is no picture, no bubble and no first status.
    if (!layout.root || !layout.animations)
        return;
    m_layout = layout.root;
    m_animations = layout.animations;

    const float density = engine::Director::instance()->getContentScaleFactor();
    const engine::Point place(static_cast<float>(record->getOffsetX()), static_cast<float>(record->getOffsetY()));
    m_layout->setScale(density);
    m_layout->setPosition(place);
    addChild(m_layout);

    // Nothing to see, but the mailbox has a size by it.
    m_baseSprite = engine::Sprite::create();
    m_baseSprite->setContentSize(m_layout->getContentSize());
    m_baseSprite->setScale(density);
    m_baseSprite->setPosition(place);
    addChild(m_baseSprite, pictureLevel);
    // Has to follow setScale(), which sets both axes and would undo the mirroring.
    if (record->getFlipped() > 0)
        m_layout->setScaleX(-density);
    addBubble();
    // Comes after addBubble(), because showBubble() does nothing without a bubble.
    checkStatus();
}

ActivityMailBox::~ActivityMailBox()
{
    getApp()->getTextureManager()->unloadTextureSheet("GalleryBuilding.plist");
}

/// The activities don't find it while the player is on the other farm.
void ActivityMailBox::resume()
{
    AreaBase::resume();
    checkStatus();
}

void ActivityMailBox::rotateObject()
{
    // Changing the sign mirrors the picture and keeps its size: 2 becomes -2, and the next turn
    // brings back 2.
    if (m_layout && m_areaData->getFlipable())
        m_layout->setScaleX(-m_layout->getScaleX());
    AreaBase::rotateObject();
}

void ActivityMailBox::addBubble()
{
    ActivityBubble* const bubble = ActivityBubble::create();
    if (!bubble)
        return;
    // The anchor is the middle of the bubble's lower edge, so it stands centred on top of the
    // layout. As a child of the layout it moves, scales and mirrors with it.
    const engine::Size& size = m_layout->getContentSize();
    bubble->setAnchorPoint({0.5f, 0});
    bubble->setIgnoreAnchor(false);
    bubble->setPosition(size.width / 2, size.height);
    bubble->setVisible(false);
    m_layout->addChild(bubble);
    m_bubble = bubble;
}

// What it shows

void ActivityMailBox::checkStatus()
{
    // The activities are the player's own, so a neighbour's mailbox keeps the look it has.
    if (GlobalData::instance()->isNeighbor())
        return;
    CActivityContext* const activities = controllers()->getActivityContext();
    // The bubble and the animation are independent: an active activity without news or reward
    // gives the animation alone.
    if (activities->isWeeklyHasNew() || activities->isWeeklyHasReward())
        showBubble();
    else
        hideBubble();
    if (activities->hasActiveActivity())
        showBunny();
    else
        hideBunny();
}

void ActivityMailBox::showBubble()
{
    // The flag keeps repeated status checks from starting the opening animation again.
    if (!m_bubble || m_isBubbleShown || !GlobalData::instance()->isMyFarm())
        return;
    m_isBubbleShown = true;
    m_bubble->setVisible(true);
    m_bubble->playAnim("open");
}

void ActivityMailBox::hideBubble()
{
    // The node stays visible so that the closing animation can be seen. The cleared flag already
    // keeps isAreaBaseTouched() from counting touches on it.
    if (m_bubble && m_isBubbleShown)
        m_bubble->playAnim("close");
    m_isBubbleShown = false;
}

void ActivityMailBox::showBunny()
{
    runAnimation("start");
}

void ActivityMailBox::hideBunny()
{
    runAnimation("idle");
}

void ActivityMailBox::runAnimation(const char* name)
{
    if (m_animations)
        m_animations->runAnimationsForSequenceNamed(name);
}

void ActivityMailBox::openUI()
{
    getApp()->getAudioService()->playEffect("panel_open.mp3");
    controllers()->getActivityContext()->showActivityUI(false);
}

// Taps

bool ActivityMailBox::isInBoardBoundingBox(const engine::Point& point)
{
    return m_layout && isOnHouse(*this, m_layout->getBoundingBox(), point);
}

bool ActivityMailBox::isAreaBaseTouched(const engine::Point& point)
{
    // The bubble stands above the picture, so it needs a test of its own, and counts only while it
    // is shown.
    return isTouched(point) || isInBoardBoundingBox(point) ||
           (m_isBubbleShown && m_bubble && m_bubble->isTouched(point));
}

bool ActivityMailBox::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    if (!AreaBase::ccTouchBegan(touch, event))
        return false;
    touchMoved = false;
    // A touch outside both the mailbox and its board, such as one on the bubble, must not grow
    // into a long press on the mailbox.
    if (!isTouched(touch) && !isInBoardBoundingBox(touch->getLocation()))
        if (GameMapLongPressHandleLayer* const longPress = GameMapLongPressHandleLayer::getInstance())
            longPress->cancelPressedAreaBase(touch, this);
    mapOnScreen()->setAreaBaseHandledTouch(true);
    return true;
}

void ActivityMailBox::ccTouchMoved(engine::Touch*, engine::Event*)
{
    // Any move event turns the touch into a drag, and ccTouchEnded() then ignores it.
    touchMoved = true;
}

void ActivityMailBox::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (touchMoved || !isAreaBaseTouched(touch))
        return;
    // On a neighbour's farm a tap gives only a floating text; the panel stays shut and the map
    // selects nothing.
    if (GlobalData::instance()->isNeighbor())
        return showTextAnimation(Zentik::localized("neighbor_is_not_seed"), false, false);
    // Holds the mailbox until the end of the method, in case opening the panel or selecting it on
    // the map releases it.
    const engine::Ref<ActivityMailBox> keep(this);
    GameMap* const map = mapOnScreen();
    map->setLastTapedItem(this);
    // In other map states, such as while something is being moved, the tap only selects the
    // mailbox.
    if (map->getState() == GameMapState_normal || map->getState() == GameMapState_seed)
        openUI();
    map->onMapObjSelected(this);
}
