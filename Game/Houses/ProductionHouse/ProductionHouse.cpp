/*
 * Shows a production house on the map and reacts to taps on it. The run it works on is a copy of
 * the scripts' record, held in the fields, and noProducing, inProducing and producingFinished
 * derive the state from that copy and the server's clock. The state decides whether the bubble
 * shows progress or a finished product, and whether a tap opens something, unfolds the bubble or
 * collects. So the record has to be read with getProducingData before the state is asked for.
 */
#include "Game/Houses/ProductionHouse/ProductionHouse.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CLuaService.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/MapOf.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/ContainsTouch.h"

#include <algorithm>
#include <cmath>
#include <string_view>

namespace
{
constexpr int alertTag = 9999;
}

ProductionHouse* ProductionHouse::create(AreaData* record)
{
    auto* const house = new ProductionHouse(record);
    return engine::autoreleased(house, house->init());
}

ProductionHouse::~ProductionHouse() = default;

void ProductionHouse::onEnter()
{
    constexpr float untilPlaced = 0.05f;
    ConstructableBuilding::onEnter();
    // What beginShowing does depends on whether the house is still the map's floating object, so
    // it runs a moment after entering and not within it.
    scheduleOnce({this, &ProductionHouse::beginShowing}, untilPlaced);
}

void ProductionHouse::beginShowing(float)
{
    // The scripts know only the player's own houses, and a neighbour's may have the number of one of them.
    if (mapOf(this)->getFloatingObj() == this || !GlobalData::instance()->isMyFarm())
        return;
    // Has to come first: the questions below look only at the copied fields.
    getProducingData();
    if (inProducing())
    {
        showProducingStatusUI(false);
        runAnimation("work");
    }
    else if (producingFinished())
        onProducingFinished();
}

void ProductionHouse::openUI()
{
    getApp()->getAudioService()->playEffect("panel_open.mp3");
    getApp()->getLuaService()->callLuaFunctionWithString("production_house/launcher.lua", "showPanelOfProductionHouse",
                                                         std::to_string(getObjectId()).c_str());
}

void ProductionHouse::onMovedOutFromWarehouse()
{
    updateProducingData();
    ConstructableBuilding::onMovedOutFromWarehouse();
}

// What it makes

bool ProductionHouse::noProducing()
{
    // A collected run counts as nothing even if its product is still named. If the run that
    // started at 500 was collected, a record with start 500 stays ignored, while one with start
    // 600 is a new run.
    return m_productId.empty() || m_startTime == m_collectedRun;
}

bool ProductionHouse::inProducing()
{
    return !noProducing() && !producingFinished();
}

bool ProductionHouse::producingFinished()
{
    // The end time itself already counts as finished. A quickened run is finished whatever the
    // clock says.
    return !noProducing() && (m_quickFinished || QMGameStateController::getServerTime() >= m_endTime);
}

void ProductionHouse::startProducing()
{
    // The bubble is made from m_productId, so the new record must be there before it.
    getProducingData();
    showProducingStatusUI(false);
    getApp()->getAudioService()->playEffect("drag_items_building.mp3");
    runAnimation("work");
}

void ProductionHouse::completedAnimationSequenceNamed(const char* name)
{
    const std::string_view ended = name;
    // Worked out before the base class is called, so that it doesn't depend on the text behind
    // name outliving that call.
    const bool goesOn = ended == "work" || ended == "move_down";
    ConstructableBuilding::completedAnimationSequenceNamed(name);
    // Starts the work animation anew each time it ends, until the run is finished or collected.
    if (goesOn && inProducing())
        runAnimation("work");
}

double ProductionHouse::getProgressPercentage()
{
    const double duration = m_endTime - m_startTime;
    // With start 1000, end 1600 and server time 1150 this is 150 / 600 = 0.25. A run without
    // length counts as complete, which also avoids dividing by zero.
    return duration > 0 ? std::clamp((QMGameStateController::getServerTime() - m_startTime) / duration, 0.0, 1.0) : 1;
}

int ProductionHouse::getRemainingTime()
{
    // Negative once the end time has passed.
    return static_cast<int>(m_endTime - QMGameStateController::getServerTime());
}

int ProductionHouse::getOpForQuicken()
{
    // The price falls with the time left: at progress 0.25 and a full cost of 20 it is 0.75 * 20 =
    // 15. Parts are rounded up, and the least is 1.
    return std::max(1, static_cast<int>(std::ceil((1 - getProgressPercentage()) * m_opCost)));
}

void ProductionHouse::onProducingFinished()
{
    // Makes a bubble only if there is none. One that already stands there keeps its running state,
    // which is why onFinished is called on it as well.
    showProducingStatusUI(true);
    if (m_statusUI)
        m_statusUI->onFinished();
}

void ProductionHouse::onQuickenBarClicked()
{
    if (!m_statusUI || !inProducing()) // done since the bubble last looked
        return;
    // The price that the bubble holds is taken, not a new one from getOpForQuicken, which sinks as
    // time goes by.
    const int price = m_statusUI->getQuickenPrice();
    if (GlobalData::instance()->getPlayerData()->getOP() < price)
    {
        // This house is the alert's delegate: the answer arrives in clickedButtonAtIndex, which
        // knows the alert by its tag.
        QMAlertWindow* const alert = QMAlertWindow::create(Zentik::localized("NOT_ENOUGH_OP"), this,
                                                           Zentik::localized("OK"), Zentik::localized("cancel"));
        alert->showIcon(IconType_OP);
        if (engine::Node* const hud = GameScene::sharedInstance()->getHUDLayer())
            hud->addChild(alert, 10, alertTag);
        return;
    }
    getApp()->getAudioService()->playEffect("fast_production_sound_effect.mp3");
    GlobalData::instance()->addOP(-price);
    GameUtil::deductOpAnimation(this, price);
    sendRequestToQuicken(price);
    // Makes producingFinished true ahead of the end time, so that the next tap collects instead of
    // unfolding the bubble.
    setQuickenStatus(true);
    GameUtil::showStarAnimation(this);
    onProducingFinished();
}

void ProductionHouse::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    // The tag keeps the answers to other alerts from opening the supplies.
    if (index == 0 && window && window->getTag() == alertTag)
        showSupplies("operations");
}

// The bubble

template <class Work> void ProductionHouse::keepingStatusUI(const Work& work)
{
    // The work may replace m_baseSprite, and the bubble must not go with the old one. m_statusUI
    // holds it meanwhile, and afterwards it is hung on the picture that is there then.
    if (m_statusUI)
        m_statusUI->removeFromParent(false);
    work();
    if (m_statusUI && m_baseSprite)
        m_baseSprite->addChild(m_statusUI);
}

void ProductionHouse::update(bool complete)
{
    keepingStatusUI([&] { ConstructableBuilding::update(complete); });
}

void ProductionHouse::innerBlink(bool on)
{
    keepingStatusUI([&] { ConstructableBuilding::innerBlink(on); });
}

void ProductionHouse::rotateObject()
{
    ConstructableBuilding::rotateObject();
    // The bubble is a child of the picture and is mirrored along with it. Mirroring it once more
    // keeps its content readable.
    if (m_areaData->getFlipable() && m_statusUI)
        m_statusUI->setScaleX(-m_statusUI->getScaleX());
}

void ProductionHouse::showProducingStatusUI(bool finished)
{
    constexpr int withTimer = 1;
    constexpr float partOfWidth = 0.7f;
    // A bubble that exists is left as it is, whatever finished says.
    if (m_statusUI || !m_baseSprite)
        return;
    m_statusUI = ProducingStatusUI::create(withTimer, m_productId.c_str(), this, false, false);
    if (!m_statusUI)
        return;
    const engine::Size& house = m_baseSprite->getContentSize();
    // Makes the bubble 0.7 of the picture's width: for a picture of 200 and a bubble of 70 the
    // scale is 0.7 * 200 / 70 = 2. A bubble without width keeps its scale, as it can't be divided
    // by.
    if (const float width = m_statusUI->getContentSize().width; width > 0)
        m_statusUI->setScale(partOfWidth * house.width / width);
    m_statusUI->setPosition(house.width / 2, house.height);
    m_statusUI->setState(finished);
    m_baseSprite->addChild(m_statusUI);
    // Comes after setScale, which would undo the sign. A house that is already flipped needs the
    // same correction as in rotateObject.
    if (m_areaData->getFlipped() > 0)
        m_statusUI->setScaleX(-m_statusUI->getScaleX());
}

void ProductionHouse::changeProducingStatusUI(bool hide)
{
    // Price and remaining time belong to a running product; a finished one has neither.
    if (!m_statusUI || !inProducing())
        return;
    m_statusUI->showQuicken(!hide);
    m_statusUI->showRemainingTime(!hide);
    if (!hide)
        m_statusUI->updateScale();
}

void ProductionHouse::destroyProducingStatusUI()
{
    if (m_statusUI)
        m_statusUI->destroy();
    // Without this, showProducingStatusUI would take the old bubble for a present one and make
    // none for the next run.
    m_statusUI = nullptr;
}

// Taps

bool ProductionHouse::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    touchMoved = false;
    if (ConstructableBuilding::ccTouchBegan(touch, event))
        return true;
    // The bubble stands above the house, so a touch on it may miss the house's own area and is
    // tested apart.
    if (m_statusUI && containsTouchLocation(touch, m_statusUI->getTouchArea()))
    {
        mapOf(this)->setAreaBaseHandledTouch(true);
        return true;
    }
    // A touch elsewhere folds up the price and time that an earlier tap unfolded.
    changeProducingStatusUI(true);
    return false;
}

void ProductionHouse::ccTouchMoved(engine::Touch*, engine::Event*)
{
    touchMoved = true;
}

void ProductionHouse::ccTouchEnded(engine::Touch*, engine::Event*)
{
    // A finger that has moved was dragging, not tapping.
    if (touchMoved)
        return;
    if (!GlobalData::instance()->isMyFarm())
        return onTappedInNeighbor();
    GameMap* const map = mapOf(this);
    map->setLastTapedItem(this);
    const int state = map->getState();
    // In other states of the map a tap selects the house and neither opens nor collects anything.
    if (state != GameMapState_normal && state != GameMapState_seed)
        return map->onMapObjSelected(this);
    if (m_areaData->isUnderConstruction())
    {
        // Seeding ends before the panel of the unfinished building opens.
        if (state == GameMapState_seed)
            getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
        return openIncompleteUI();
    }
    if (noProducing())
        return onTappedInHome();
    // Nothing in the making was dealt with above, so what gets past this line is finished and can
    // be collected.
    if (inProducing())
        return changeProducingStatusUI(false);
    collectProduct();
    destroyProducingStatusUI();
}

// Registers the class under these names, by which the scripts call it. They call startProducing
// once their record names the new product, since it reads that record.
static const auto binding = engine::ScriptClass<ProductionHouse, AreaBase>("Game", "ProductionHouse")
                                .method("startProducing", &ProductionHouse::startProducing)
                                .method("openUI", &ProductionHouse::openUI)
                                .method("noProducing", &ProductionHouse::noProducing);
