/*
 * Gives processing houses their common behaviour: the picture, the bubble above it, taps,
 * construction and levels. Each change of picture goes through update, which takes the bubble off
 * the old sprite and hangs it on the new one. The level is kept in m_areaData, and setSlotNum is
 * called after it changes so that the queue can follow. A derived class calls build from its
 * constructor and supplies the panel, the number of places and the answer to a click on the
 * bubble.
 */
#include "Game/Objects/Building/ProcessingHouse.h"

#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Objects/MapObjectLayout.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/Upgrade/IncompleteLevelUpUI.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"

using engine::Point;

// Left to the derived constructor because setSlotNum is pure virtual: during this class's own
// constructor there would be no implementation to call.
void ProcessingHouse::build()
{
    const bool isBuilt = !m_areaData->isUnderConstruction();
    update(isBuilt);
    // An unfinished house starts from level 0, so the first level reached in performCustomActions
    // makes it 1. It is set before setSlotNum, which depends on the level.
    if (!isBuilt)
        m_areaData->setUpgradeLevel(0);
    startLevelUpUIAction();
    setSlotNum();
}

ProcessingHouse::~ProcessingHouse()
{
    // The bubble is reference counted and may outlive the house, so it must not keep a pointer to
    // it.
    if (m_bubble)
        m_bubble->setDelegate(nullptr);
}

// The display

int ProcessingHouse::update(bool built)
{
    constexpr int pictureLevel = 2;
    if (m_baseSprite)
        m_baseSprite->removeFromParent(false);
    // Taken off before the picture is replaced. onBubbleRemoved is called even when there was no
    // bubble yet.
    if (m_bubble)
        m_bubble->removeBubble();
    onBubbleRemoved();

    ContructableAreaBase::update(built);
    // A skin id above 0 replaces the house's own id. With id 300 and no skin the file is
    // 300/300.png when built and 300/300_uc.png before that.
    const std::string id = std::to_string(m_nBuildingSkinId > 0 ? m_nBuildingSkinId : getId());
    const std::string path = QMUtils::getResourcePath() + "/" + id + "/" + id + (built ? ".png" : "_uc.png");
    m_baseSprite = getApp()->getTextureManager()->spriteWithFileNameSafeToTexSet(path.c_str(), false);
    // Without a picture there is nothing to hang the bubble on, so it isn't created or moved here.
    if (!m_baseSprite)
        return m_nBuildingSkinId;
    const float scale = Zentik::CGraphicsUtil::getScaleValueForSprite(m_baseSprite);
    m_baseSprite->setPosition(static_cast<float>(m_areaData->getOffsetX()),
                              static_cast<float>(m_areaData->getOffsetY()));
    m_baseSprite->setScale(scale);
    // Comes after setScale, which would otherwise overwrite the mirrored axis.
    if (m_areaData->getFlipped() >= 1)
        m_baseSprite->setScaleX(-scale);
    addChild(m_baseSprite, pictureLevel);
    getBubble()->setBubbleParent(m_baseSprite);
    return m_nBuildingSkinId;
}

// Shows the finished picture without touching the construction state in the record.
void ProcessingHouse::assembleIncompleteUI()
{
    update(true);
}

BubbleAboveArea* ProcessingHouse::getBubble()
{
    if (!m_bubble)
    {
        m_bubble = engine::Ref<BubbleAboveArea>::adopt(new BubbleAboveArea);
        m_bubble->setAdjustByDevice(false);
        m_bubble->init("0", m_baseSprite, {this, &ProcessingHouse::onBubbleClicked}, "bubble_collect.png", true);
    }
    return m_bubble;
}

void ProcessingHouse::onEnter()
{
    ContructableAreaBase::onEnter();
    // On other farms the bubble gets no delegate and isn't switched on.
    if (!GlobalData::instance()->isMyFarm())
        return;
    getBubble()->setDelegate(this);
    getBubble()->enableBubbleFeature(true);
}

void ProcessingHouse::onExit()
{
    if (m_bubble)
    {
        // Detached first, so that switching the bubble off can't call back into a house that is
        // leaving the stage.
        m_bubble->setDelegate(nullptr);
        m_bubble->enableBubbleFeature(false);
    }
    ContructableAreaBase::onExit();
}

// Taps

bool ProcessingHouse::isInScaledBoundingBox(const Point& point)
{
    return isOnMiddleOfPicture(*this, point);
}

bool ProcessingHouse::isAreaBaseTouched(const Point& point)
{
    return isTouched(point) || isInScaledBoundingBox(point);
}

bool ProcessingHouse::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    if (!AreaBase::ccTouchBegan(touch, event))
        return false;
    touchMoved = false;
    mapOf(this)->setAreaBaseHandledTouch(true);
    return true;
}

void ProcessingHouse::ccTouchMoved(engine::Touch*, engine::Event*)
{
    touchMoved = true;
}

void ProcessingHouse::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // The finger must also be lifted on the house, not only put down on it.
    if (touchMoved || !isAreaBaseTouched(touch))
        return;
    GameMap* const map = mapOf(this);
    const int state = map->getState();
    if (state != GameMapState_normal && state != GameMapState_seed)
        return map->onMapObjSelected(this);

    const bool isVisit = !GlobalData::instance()->isMyFarm();
    if (m_areaData->isUnderConstruction())
    {
        // Visitors too: they can give materials.
        map->setLastTapedItem(this);
        // Only the owner's seeding is ended; a visitor's map state is left alone.
        if (state == GameMapState_seed && !isVisit)
            getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
        return openIncompleteUI();
    }
    if (isVisit)
        return showTextAnimation(Zentik::localized("neighbor_is_not_seed"), false, false);
    map->setLastTapedItem(this);
    openUI();
}

void ProcessingHouse::openIncompleteUI()
{
    showMaterialPanel(this);
    mapOf(this)->setLastTapedItem(this);
}

void ProcessingHouse::openLevelupUI()
{
    // At the highest level nothing opens.
    if (m_areaData->getUpgradeLevel() < m_areaData->getMaxUpgradeLevel())
        IncompleteLevelUpUI::show(this);
}

// Construction and upgrades

int ProcessingHouse::canUseMaterial(int itemId)
{
    return isInLockedTile() ? 0 : AreaBase::canUseMaterial(itemId);
}

void ProcessingHouse::useMaterial(int itemId, int count)
{
    // The check follows each delivery, so the last material finishes the construction.
    addMaterial(*m_areaData, itemId, count);
    checkIfComplete();
}

bool ProcessingHouse::checkIfComplete()
{
    return finishConstruction(this);
}

// Answers only the action for a level reached. The materials are forgotten so that the next level
// starts from none, and the level is raised before the last two calls, which have to see the new
// one: going from 2 to 3, setSlotNum finds 3.
void ProcessingHouse::performCustomActions(int action)
{
    constexpr int levelReached = 1;
    if (action != levelReached)
        return;
    FX::showBuildingUpgradeAnimation(this, m_baseSprite, 0, 0, getApp()->getGraphicsContext()->adjustedScale(0.75f));
    m_areaData->forgetObtainedMaterials();
    setUnderConstruction(false);
    m_areaData->setUpgradeLevel(m_areaData->getUpgradeLevel() + 1);
    startLevelUpUIAction();
    setSlotNum();
}
