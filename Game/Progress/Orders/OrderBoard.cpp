/*
 * Builds the order board from its layout, shakes it and turns a tap into the order panel. The
 * constructor picks the first animation by the completion flag in COrderController, which later
 * starts and stops the shaking itself. A touch passes from ccTouchBegan() to ccTouchEnded(), with
 * touchMoved telling a tap from a drag.
 */
#include "Game/Progress/Orders/OrderBoard.h"

#include "Engine/Action/Ease.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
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
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/MapObjectLayout.h"
#include "Game/Progress/Orders/COrderController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"

OrderBoard::OrderBoard(AreaData* record) : AreaBase(record)
{
    constexpr int pictureLevel = 2;
    const std::string folder = QMUtils::getResourcePath() + "/" + std::to_string(getId());
    getApp()->getTextureManager()->loadTextureSheet((folder + "/690000an.plist").c_str());
    const MapObjectLayout layout = loadMapObjectLayout(folder + "/690000_fx.ccbi", this);
    // Both members stay null then, which is why runAnimation(), shake() and isInBoardBoundingBox()
    // check them.
    if (!layout.root || !layout.animations)
        return;
    m_layout = layout.root;
    m_animations = layout.animations;

    if (const float density = engine::Director::instance()->getContentScaleFactor(); density != 1)
        FX::setRecursiveScale(m_layout, density, density);
    const engine::Point place(static_cast<float>(record->getOffsetX()), static_cast<float>(record->getOffsetY()));
    m_layout->setPosition(place);
    addChild(m_layout);

    // Nothing to see, but the board has a size by it.
    m_baseSprite = engine::Sprite::create();
    m_baseSprite->setContentSize(m_layout->getContentSize());
    m_baseSprite->setPosition(place);
    addChild(m_baseSprite, pictureLevel);
    // Negates the scale the layout has instead of setting -1, which would lose its size.
    if (record->getFlipped() > 0)
        m_layout->setScaleX(-m_layout->getScaleX());

    // A new board shakes until the orders are complete. COrderController::setOrderComplete() does the opposite.
    if (controllers()->getOrderController()->getOrderComplete())
        stopAutoShake();
    else
        startAutoShake();
}

// Defined here, where AnimationManager is a complete type; the header only declares it, and the
// Ref has to release it.
OrderBoard::~OrderBoard() = default;

void OrderBoard::runAnimation(const char* name)
{
    if (m_animations)
        m_animations->runAnimationsForSequenceNamed(name);
}

void OrderBoard::startAutoShake()
{
    // On another player's farm nothing starts, but stopAutoShake() works there too.
    if (GlobalData::instance()->isMyFarm())
        runAnimation("start");
}

void OrderBoard::stopAutoShake()
{
    runAnimation("idle");
}

void OrderBoard::shake()
{
    using engine::Curve;
    using engine::Ease;
    using engine::RotateTo;
    if (!m_layout)
        return;
    // Swings to 7, -7, 4 and -1 degrees and back to 0 in 1.15 seconds. The angles are absolute, so
    // the last step brings the board upright whatever angle it began with.
    m_layout->runAction(engine::Sequence::create({Ease::create(RotateTo::create(0.2f, 7), Curve::In, 1.2f),
                                                  Ease::create(RotateTo::create(0.35f, -7), Curve::In, 1),
                                                  Ease::create(RotateTo::create(0.3f, 4), Curve::Out, 1),
                                                  Ease::create(RotateTo::create(0.2f, -1), Curve::Out, 1.2f),
                                                  Ease::create(RotateTo::create(0.1f, 0), Curve::Out, 1.5f)}));
}

void OrderBoard::openUI()
{
    controllers()->getOrderController()->showOrderUI();
}

// Taps

bool OrderBoard::isInBoardBoundingBox(const engine::Point& point)
{
    return m_layout && isOnHouse(*this, m_layout->getBoundingBox(), point);
}

bool OrderBoard::isAreaBaseTouched(const engine::Point& point)
{
    return isTouched(point) || isInBoardBoundingBox(point);
}

bool OrderBoard::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    // Reset before the base class may refuse the touch, so that an earlier drag does not spoil the
    // next tap.
    touchMoved = false;
    if (!AreaBase::ccTouchBegan(touch, event))
        return false;
    mapOnScreen()->setAreaBaseHandledTouch(true);
    return true;
}

void OrderBoard::ccTouchMoved(engine::Touch*, engine::Event*)
{
    // One move of any length is enough, so dragging the map by the board does not open the panel.
    touchMoved = true;
}

void OrderBoard::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (touchMoved || !isAreaBaseTouched(touch))
        return;
    // On a neighbor's farm the tap ends with a message, before the board shakes or is selected.
    if (GlobalData::instance()->isNeighbor())
        return showTextAnimation(Zentik::localized("neighbor_is_not_seed"), false, false);
    // Keeps the board alive to the end of the method, in case one of the calls below lets go of
    // it.
    const engine::Ref<OrderBoard> keep(this);
    shake();
    GameMap* const map = mapOnScreen();
    map->setLastTapedItem(this);
    // Only these two map states open the panel. In the others the board still shakes and is
    // selected.
    if (map->getState() == GameMapState_normal || map->getState() == GameMapState_seed)
    {
        getApp()->getAudioService()->playEffect("panel_open.mp3");
        openUI();
    }
    map->onMapObjSelected(this);
}
