/*
 * Draws a tree as one picture chosen by its growth, and decides what a touch on it does. A timer
 * started in onEnter calls changeState once a second; it swaps the picture when the growth stage
 * changes and stops itself at 100 percent, so scheduleChangeState has to start it again after a
 * harvest. The shadow is a separate sprite in the map area, so position, visibility and removal
 * are passed on to it by hand. A touch runs from ccTouchBegan to ccTouchEnded, and counts as a tap
 * as long as touchMoved stays false.
 */
#include "Game/Objects/Plants/Tree.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/OuterMap/CGarden.h"
#include "Game/Objects/Plants/AreaBaseGlowManager.h"
#include "Game/Objects/TaskQueue.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"

using engine::Point;
using engine::Sprite;

namespace
{
constexpr int complete = 100;
// Growth is cut into four stages: 0 to 24 percent shows picture 1, 25 to 49 picture 2, 50 to 74
// picture 3 and 75 to 99 picture 4.
constexpr int percentPerStage = 25;
constexpr int ripePicture = 5;
constexpr int pollinatedPicture = 6;
constexpr float stageInterval = 1;

Zentik::CTextureManager* textures()
{
    return getApp()->getTextureManager();
}

std::string pictureOf(const std::string& folder, int itemId, int stage)
{
    return folder + "/" + std::to_string(itemId) + "/" + std::to_string(stage) + ".png";
}
}

Tree* Tree::create(AreaData* record)
{
    auto* const tree = new Tree(record);
    return engine::autoreleased(tree, tree->init());
}

Tree::Tree(AreaData* record) : Plant(record) {}

Tree::~Tree()
{
    // queue() gives the task queue callbacks bound to this tree, so a task that still waits has to
    // go before the tree does.
    if (m_bHarvestQueued)
        TaskQueue::instance()->removeAppropriateTaskObject(this);
}

bool Tree::init()
{
    if (!Plant::init() || !initBaseSprite() || !initTreeShadow())
        return false;
    initStarSprite();
    initBobbing();
    // getIsNeedBobbing refuses a tree whose flag is set, so a new tree has to start with it
    // cleared.
    m_bBobbing = false;
    return true;
}

void Tree::onEnter()
{
    Plant::onEnter();
    if (auto* const area = dynamic_cast<MapAreaBase*>(getParent()); area && m_pShadowSprite)
    {
        // A node has one parent at a time, so the shadow leaves its old one first. The counted
        // reference in m_pShadowSprite keeps it alive in between.
        m_pShadowSprite->removeFromParent();
        area->addTreeShadow(m_pShadowSprite);
        adjustTreeShadow();
    }
    // Started even for a ripe tree: the first tick then finds 100 percent and ends the timer.
    if (m_baseSprite)
        schedule({this, &Tree::changeState}, stageInterval);
    showHelper();
}

void Tree::onExit()
{
    // The shadow is no child of the tree and would stay behind in the area if the tree left alone.
    // While the map itself is on its way out, it is left in place.
    if (m_pShadowSprite && !GlobalData::instance()->getIsGameMapOnExit())
        m_pShadowSprite->removeFromParent();
    Plant::onExit();
}

// The picture

int Tree::getCurrentState()
{
    // Pollination outranks growth: a pollinated tree at 40 percent reports PlantStatePollinated,
    // not PlantStateGrowing.
    if (m_areaData->getPollinated() == 1)
        return PlantStatePollinated;
    return remainingProcessingTimeInPercentage() >= complete ? PlantStateRipe : PlantStateGrowing;
}

std::string Tree::getCurrentStateImagePath()
{
    const int percent = remainingProcessingTimeInPercentage();
    // At 60 percent this gives 1 + 60 / 25 = 3. Pollination has no say in the picture before 100
    // percent.
    int stage = 1 + percent / percentPerStage;
    if (percent >= complete)
    {
        const bool isPollinated = getCurrentState() == PlantStatePollinated;
        stage = isPollinated ? pollinatedPicture : ripePicture;
        // This getter also writes: on a ripe tree, a pollination value other than 1 is set back to
        // 0.
        if (!isPollinated)
            m_areaData->setPollinated(0);
    }
    return pictureOf(QMUtils::getDocumentResourcePath(false, getId()), getId(), stage);
}

Sprite* Tree::createBaseSprite()
{
    // changeState compares against this path, so it has to name the picture that is really on the
    // sprite.
    m_currentImagePath = getCurrentStateImagePath();
    Sprite* picture = textures()->spriteWithFileNameSafeToTexSet(m_currentImagePath.c_str(), false);
    if (picture || getCurrentState() != PlantStatePollinated)
        return picture;
    // The pollinated tree has no picture of its own, so the mark is dropped and the ripe one is
    // used. With the mark left on, the next changeState of a ripe tree would ask for picture 6
    // again.
    m_areaData->setPollinated(0);
    m_currentImagePath = pictureOf(QMUtils::getResourcePath(), getId(), ripePicture);
    return textures()->spriteWithFileNameSafeToTexSet(m_currentImagePath.c_str(), false);
}

bool Tree::initBaseSprite()
{
    constexpr float enlarged = 1.25f; // for pictures that were drawn at 0.8 of their size
    m_baseSprite = createBaseSprite();
    if (!m_baseSprite)
        return false;
    const std::string mark = QMUtils::getResourcePath() + "/" + std::to_string(getId()) + "/scale0_8.xxx";
    const float scale = Zentik::CGraphicsUtil::getScaleValueForSprite(m_baseSprite);
    // The mere presence of the marker file in the folder of this id selects the larger scale: 0.5
    // becomes 0.625.
    m_baseSprite->setScale(QMUtils::fileExistsAtPath(mark) ? enlarged * scale : scale);
    m_baseSprite->setPosition(static_cast<float>(m_areaData->getOffsetX()),
                              static_cast<float>(m_areaData->getOffsetY()));
    // Mirroring is a negative horizontal scale. It has to follow setScale, which sets both axes
    // and would undo it.
    if (m_areaData->getFlipped() > 0)
        m_baseSprite->setScaleX(-m_baseSprite->getScaleX());
    addChild(m_baseSprite);
    return true;
}

void Tree::changeState(float)
{
    const std::string path = getCurrentStateImagePath();
    // The texture is loaded anew on a change of stage, not on each tick.
    if (m_baseSprite && path != m_currentImagePath)
    {
        textures()->setTextureWithFileNameSafeToTexSet(m_baseSprite, path.c_str());
        m_currentImagePath = path;
    }
    // A ripe picture no longer changes with time, so the timer can rest until scheduleChangeState.
    if (remainingProcessingTimeInPercentage() >= complete)
        unschedule({this, &Tree::changeState});
}

void Tree::scheduleChangeState()
{
    // The timer is started before the direct call, so that changeState can stop it at once if the
    // tree is already ripe.
    schedule({this, &Tree::changeState}, stageInterval);
    changeState();
}

void Tree::pollinate(MakerUI* hive)
{
    Plant::pollinate(hive);
    // A ripe tree has no timer running, so its pollinated picture would not appear without this
    // call.
    if (getId() != emptySoil)
        changeState();
}

void Tree::initStarSprite()
{
    if (GlobalData::instance()->isNeighbor() && m_areaData->getFriendFertilizerTime() > 0)
        createStarSprite();
}

void Tree::createStarSprite()
{
    if (!m_baseSprite)
        return;
    // The old star has to be taken off before the pointer is overwritten, or both would hang on
    // the tree.
    if (m_pStarSprite)
        m_pStarSprite->removeFromParent();
    m_pStarSprite = textures()->spriteWithFrameNameSafe("neighbor-star.png");
    if (!m_pStarSprite)
        return;
    if (engine::Director::instance()->getContentScaleFactor() < 2)
        m_pStarSprite->setScale(2 / getApp()->getGraphicsContext()->adjustedScale(1));
    const engine::Size size = m_baseSprite->getContentSize();
    // The anchor is the middle of the star's upper edge, so the star hangs down from the top of
    // the picture. As a child of the base sprite it moves and scales with it.
    m_pStarSprite->setAnchorPoint({0.5f, 1});
    m_pStarSprite->setPosition(size.width / 2, size.height);
    m_baseSprite->addChild(m_pStarSprite);
}

void Tree::addGlowEffect()
{
    constexpr float seconds = 0.3f;
    Sprite* const glow = m_baseSprite ? AreaBaseGlowManager::sharedInstance()->getGlowSprite(this) : nullptr;
    if (!glow)
        return;
    const engine::Size size = m_baseSprite->getContentSize();
    glow->setAnchorPoint({0.5f, 0.5f});
    glow->setPosition(size.width / 2, size.height / 2);
    glow->setColor({255, 255, 190});
    // The fade-in starts from nothing, while the glow grows to 1.2 times its size: 100 wide ends
    // as 120, which leaves a rim around the tree.
    glow->setOpacity(0);
    glow->runAction(
        engine::Parallel::create({engine::FadeIn::create(seconds), engine::ScaleTo::create(seconds, 1.2f)}));
    // The negative order draws the glow behind the picture, and removeGlowEffect finds it by this
    // tag.
    m_baseSprite->addChild(glow, -1, MapObjectTag::glow);
}

void Tree::removeGlowEffect()
{
    if (m_baseSprite)
        m_baseSprite->removeChildByTag(MapObjectTag::glow);
}

void Tree::setTreeOutFlatOutlineVisible(bool box, bool spacingBox)
{
    if (engine::Node* const outline = childByTag(MapObjectTag::flatModeBox))
        outline->setVisible(box);
    if (engine::Node* const outline = childByTag(MapObjectTag::flatModeSpacingBox))
        outline->setVisible(spacingBox);
}

bool Tree::getIsNeedBobbing()
{
    // A ripe or pollinated tree does not bob, nor does one that is bobbing already.
    return Plant::getIsNeedBobbing() && getCurrentState() == PlantStateGrowing && m_baseSprite && !m_bBobbing;
}

void Tree::showRegisterFx()
{
    if (!m_baseSprite)
        return;
    const AreaBaseDimention size = getDimention();
    // The wave starts a third of the way up the picture and grows with the plot: 2 by 2 fields
    // give 4 * 0.3 = 1.2.
    FX::showWaveFx(this, {0, m_baseSprite->getBoundingBox().size.height / 3},
                   static_cast<float>(size.xDimention + size.yDimention) * 0.3f);
}

Point Tree::getMachineInputScreenPositon(int)
{
    // The zero point stands for the sprite's anchor, so goods go to where the picture is placed.
    // The index makes no difference.
    return m_baseSprite ? m_baseSprite->convertToWorldSpaceAR({}) : Point();
}

Point Tree::getMachineOutputScreenPosition()
{
    return getMachineInputScreenPositon(0);
}

// The shadow, which lies in a layer below all trees

bool Tree::initTreeShadow()
{
    const bool isLarge = engine::Director::instance()->getContentScaleFactor() > 1;
    const std::string path =
        QMUtils::getAppropriateResourcePath() + "/tree_shadow/shadow_" + (isLarge ? "1" : "0") + ".png";
    m_pShadowSprite = textures()->spriteWithFileNameSafe(path.c_str());
    return m_pShadowSprite;
}

Sprite* Tree::getShadowSprite() const
{
    return m_pShadowSprite;
}

void Tree::adjustTreeShadow()
{
    // A tree can be moved before init has made its shadow. onEnter makes up for that with a call
    // of its own.
    if (!m_pShadowSprite)
        return;
    m_pShadowSprite->setPosition(getPosition());
    m_pShadowSprite->setZOrder(dynamicZOrder());
}

int Tree::dynamicZOrder()
{
    auto* const area = dynamic_cast<MapAreaBase*>(getParent());
    if (!area)
        return 0;
    const MapPosition place = getPosAtLocalMap();
    const AreaBaseDimention size = getDimention();
    // Twice the size of the tree has to fit before the far edges of the area. With a base of 0, a
    // width of 20 and a size of 2, x = 15 gives 19 and is inside, while x = 16 gives 20 and is
    // not.
    const bool isInside = place.x + 2 * size.xDimention < area->getMapXBase() + area->getMapWidth() &&
                          place.y + 2 * size.yDimention < area->getMapYBase() + area->getMapHeight();
    return isInside ? getZOrder() : mapEffectZOrder;
}

void Tree::setPosition(const Point& position)
{
    Plant::setPosition(position);
    adjustTreeShadow();
}

void Tree::objectMoved(bool force)
{
    Plant::objectMoved(force);
    adjustTreeShadow();
}

void Tree::setVisible(bool visible)
{
    Plant::setVisible(visible);
    if (m_pShadowSprite)
        m_pShadowSprite->setVisible(visible);
}

// Touches

/// A tall tree that is see-through lets touches through, too. So does the air above a young one, which has yet to grow
/// into its picture: the player sees a plot there.
bool Tree::isAreaBaseTouched(const Point& point)
{
    if (isTouched(point))
        return true;
    HUDLayer* const hud = getHUD();
    const bool isSeeThrough = hud && hud->getTranValue() && m_areaData->getBoolValue("tall_object");
    if (isSeeThrough || !isInBoundingBox(point))
        return false;
    constexpr float heights[] = {0.4f, 0.6f, 0.8f}; // parts of the picture, by stage; then all of it
    // The lower bound of 0 keeps a negative percentage from turning into a huge index. At 30
    // percent the stage is 1, so in a box 200 high the lowest 120 count as tree; from 75 percent
    // on the whole box does.
    const auto stage = static_cast<size_t>(std::max(remainingProcessingTimeInPercentage(), 0) / percentPerStage);
    const engine::Rect box = m_baseSprite->getBoundingBox();
    return stage >= std::size(heights) ||
           convertToNodeSpaceAR(point).y < box.origin.y + box.size.height * heights[stage];
}

bool Tree::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    if (!Plant::ccTouchBegan(touch, event) || AutomationManager::instance()->isAutomationPanelVisible())
        return false;
    // Each touch starts as a tap; the first ccTouchMoved turns it into a drag.
    touchMoved = false;
    GameMap* const map = getGameMap();
    // The map is told before the last check, so it knows of the touch even when a garden pot makes
    // this return false.
    map->setAreaBaseHandledTouch(true);
    return map->getState() != GameMapState_sell || !CGarden::sharedInstance()->isTouchedGardenPotNow();
}

void Tree::ccTouchMoved(engine::Touch* touch, engine::Event* event)
{
    touchMoved = true;
    Plant::ccTouchMoved(touch, event);
}

void Tree::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    const engine::Ref<Tree> kept(this); // a harvest may remove it
    // A tap on a neighbour's farm ends here. Drags, and taps at home, go on to AreaBase.
    if (!touchMoved && GlobalData::instance()->isNeighbor())
        return onTouchedInNeighbor(touch, event);
    if (!touchMoved)
        onTouchedAtHome(touch, event);
    AreaBase::ccTouchEnded(touch, event);
}

void Tree::onTouchedAtHome(engine::Touch* touch, engine::Event*)
{
    GameMap* const map = getGameMap();
    // Both flags are needed: m_bHarvestQueued stays set after the bar has finished, and
    // m_bHarvested alone is also set on a wood tree that waits for a saw.
    const bool isInWork = m_bHarvested && m_bHarvestQueued;
    if (!map || isInWork || !isAreaBaseTouched(touch))
        return;
    map->onMapObjSelected(this);
    onBobbingEnd();
    const int state = map->getState();
    const bool isRipe = m_baseSprite && remainingProcessingTimeInPercentage() >= complete;
    // Seed mode lets a ripe tree be harvested as well; harvest() then asks for the normal mode.
    if (isRipe && (state == GameMapState_normal || state == GameMapState_seed))
        harvest();
    else if (state == GameMapState_normal)
    {
        map->setSelectionObject(this);
        showStatusUI(false);
    }
    else if (state == GameMapState_special_event)
        dealSpecialEvent();
    runBobbingAnimation(false);
    explainWoodTrees();
}

/// Once, to a player who has neither of the usual two.
void Tree::explainWoodTrees()
{
    constexpr const char* explained = "WOODTREE_GUIDE";
    constexpr int spruce = 8017;
    constexpr int oak = 8020;
    ServerStoredData* const notes = ServerStoredData::instance();
    if (!isWoodTree(m_areaData) || notes->getBoolForKey(explained, false) || CGameMapHelper::getArea(spruce) ||
        CGameMapHelper::getArea(oak))
        return;
    CTaskGuideLayer::show(TaskGuideWoodTrees, 0, 0, 0, 0, 0, 0, "", 1);
    // The note is made once the guide is really running. If it did not start, the next tap tries
    // again.
    if (CTaskGuideLayer::isInProgress(TaskGuideWoodTrees))
        notes->setBoolForKey(explained, true);
}

// Trees for a limited time

bool Tree::readyToRemoveForLimitedItem()
{
    // True if the time runs out before the next fruit is ripe: an end at 1000 and a ripe time of
    // 1200 say yes, equal times say no.
    return getLimitDurationItemEndTime() < m_areaData->getRipeTime();
}

bool Tree::ifNeedLimitDurationByNewInstance() const
{
    return false;
}
