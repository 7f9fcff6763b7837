/*
 * Shows the coffee house with an open or closed picture, puts a bubble on it for the quest's
 * scripts, and turns taps into script calls. On the player's own farm the scripts are asked for
 * the quest's status shortly after the building enters the scene. They answer through the bound
 * methods, setting the idle state, the bubble and its handler. A tap on the bubble goes to that
 * handler, and a tap elsewhere on the house opens the quest.
 */
#include "Game/Houses/CoffeeHouse/CCoffeeHouse.h"

#include "Engine/Base/Values.h"
#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/MapObjectLayout.h"
#include "Game/Objects/MapOf.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Widget/ActivityBubble.h"

using engine::Point;

namespace
{
constexpr int itemId = 650006;
constexpr const char* questScript = "endless_quest/controller.lua";

std::string openPicture(int id)
{
    // For 650006 this gives "650006_open.png", and closedPicture gives "650006_close.png". A new
    // skin needs both pictures under its own id.
    return std::to_string(id) + "_open.png";
}

std::string closedPicture(int id)
{
    return std::to_string(id) + "_close.png";
}
}

CCoffeeHouse::CCoffeeHouse(AreaData* record)
    : ConstructableBuilding(record, openPicture(itemId), closedPicture(itemId), nullptr)
{
    // m_isIdle is still false here, so the house starts with update(true), the open state.
    loadBuildingSkin();
}

CCoffeeHouse::~CCoffeeHouse() = default;

void CCoffeeHouse::onEnter()
{
    constexpr float delay = 0.1f;
    ConstructableBuilding::onEnter();
    // On a neighbour's farm the quest's status is not requested.
    if (GlobalData::instance()->isMyFarm())
        scheduleOnce({this, &CCoffeeHouse::checkQuest}, delay);
}

void CCoffeeHouse::checkQuest(float)
{
    CLuaHelper::executeGlobalFunction(questScript, "EQController_checkStatus");
}

// The display

void CCoffeeHouse::setIdle(bool idle)
{
    // Without this test a repeated call would reload the skin and lose the bubble. After a real
    // change the scripts must call showBubble again to have one.
    if (m_isIdle == idle)
        return;
    m_isIdle = idle;
    loadBuildingSkin();
}

bool CCoffeeHouse::loadBuildingSkin()
{
    m_bubble = nullptr; // it goes with the old picture
    update(!m_isIdle);
    return true;
}

void CCoffeeHouse::updateWithIcon(bool complete)
{
    // A skin id above 0 replaces the default item id. Both names are set before the base call,
    // which works with them.
    const int id = m_nBuildingSkinId > 0 ? m_nBuildingSkinId : itemId;
    m_constructionImage = closedPicture(id);
    m_completeImage = openPicture(id);
    ConstructableBuilding::updateWithIcon(complete);
}

void CCoffeeHouse::addMoveSelectionPopup(bool isNew, bool isPlacing)
{
    // Calls AreaBase directly and so bypasses any handling in ConstructableBuilding, as the next
    // two methods also do.
    AreaBase::addMoveSelectionPopup(isNew, isPlacing);
    getApp()->getAudioService()->playEffect("liftMachine.mp3");
}

void CCoffeeHouse::setObjectHighlight(bool highlight)
{
    AreaBase::setObjectHighlight(highlight);
}

void CCoffeeHouse::rotateObject()
{
    AreaBase::rotateObject();
}

// The bubble

void CCoffeeHouse::showBubble(engine::Node* icon, float scale)
{
    // The bubble is a child of the picture, so without a picture there is nothing to hang it on
    // and the call is dropped.
    if (!m_baseSprite)
        return;
    if (!m_bubble)
    {
        m_bubble = ActivityBubble::create();
        if (!m_bubble)
            return;
        const engine::Size size = m_baseSprite->getContentSize();
        // The anchor is the middle of the bubble's lower edge, which rests at nine tenths of the
        // picture's height. On a picture of 200 by 100 that is the point (100, 90).
        m_bubble->setAnchorPoint({0.5f, 0});
        m_bubble->setIgnoreAnchor(false);
        m_bubble->setScale(engine::Director::instance()->getContentScaleFactor());
        m_bubble->setPosition(0.5f * size.width, 0.9f * size.height);
        m_baseSprite->addChild(m_bubble);
    }
    // Done for a new bubble and a reused one alike, so calling again simply swaps the icon and
    // brings back a hidden bubble.
    m_bubble->changeIconNode(icon, scale);
    m_bubble->playAnim("idle");
    m_bubble->setVisible(true);
}

void CCoffeeHouse::hideBubble()
{
    if (m_bubble)
        m_bubble->setVisible(false);
}

void CCoffeeHouse::setBubbleHandler(int handler)
{
    m_bubbleHandler.reset(handler);
}

bool CCoffeeHouse::isOnBubble(engine::Touch* touch)
{
    // A hidden bubble still exists after hideBubble, so visibility is tested to keep it from
    // catching taps.
    return m_bubble && m_bubble->isVisible() && m_bubble->isTouched(touch->getLocation());
}

// Taps

bool CCoffeeHouse::isInBoardBoundingBox(const Point& point)
{
    return m_baseSprite && isOnHouse(*this, m_baseSprite->getBoundingBox(), point);
}

bool CCoffeeHouse::isAreaBaseTouched(const Point& point)
{
    return isTouched(point) || isInBoardBoundingBox(point);
}

bool CCoffeeHouse::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    // The bubble rises above the house, so a touch on it is accepted even where AreaBase would
    // refuse.
    if (!AreaBase::ccTouchBegan(touch, event) && !isOnBubble(touch))
        return false;
    // Cleared at the start of each touch, so that a drag before this one does not swallow the tap.
    touchMoved = false;
    mapOf(this)->setAreaBaseHandledTouch(true);
    return true;
}

void CCoffeeHouse::ccTouchMoved(engine::Touch*, engine::Event*)
{
    touchMoved = true;
}

void CCoffeeHouse::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (touchMoved)
        return;
    if (!GlobalData::instance()->isMyFarm())
        return showTextAnimation(Zentik::localized("neighbor_is_not_seed"), false, false);
    // Holds a reference until the end of the method, because the script handler may remove the
    // house while it is still needed below.
    const engine::Ref<CCoffeeHouse> self(this);
    GameMap* const map = mapOf(this);
    map->setLastTapedItem(this);
    const int state = map->getState();
    // The bubble is tested before the map's state, so its handler runs in any state, while the
    // quest opens only in the normal and seed states.
    if (isOnBubble(touch))
        m_bubbleHandler.call({engine::String::create("")});
    else if (state == GameMapState_normal || state == GameMapState_seed)
        openUI();
    map->onMapObjSelected(this);
}

void CCoffeeHouse::openUI()
{
    constexpr int comic = 1;
    getApp()->getAudioService()->playEffect("panel_open.mp3");
    // The quest layer opens only if no comic was shown, so the two never appear from the same tap.
    if (!GameScene::sharedInstance()->showLightHouseComic(comic))
        CLuaHelper::executeGlobalFunction(questScript, "showQuestLayer", {false});
}

static const auto binding = engine::ScriptClass<CCoffeeHouse, AreaBase>("Game", "CCoffeeHouse")
                                .method("setIdle", &CCoffeeHouse::setIdle)
                                .method("showBubble", &CCoffeeHouse::showBubble)
                                .method("hideBubble", &CCoffeeHouse::hideBubble)
                                .method("setBubbleHandler", &CCoffeeHouse::setBubbleHandler);
