/*
 * Shows one rare crop or tree on the farm, moves it through its stages and answers touches on it.
 * A Lua script keeps the stage, which m_stage caches; getCurrentState() derives the state from
 * that stage, the stage count and the growth progress. Until the plant is ripe, a timer calls
 * changeState(), which puts up the care sign or takes the last step to ripeness. A step forward
 * goes through moveToNextStage(), which saves the stage, restarts the growth and has
 * loadRareSeeds() renew the picture. The stage and its data must be read before the state means
 * anything.
 */
#include "Game/Objects/RareSeeds/RareSeedsPlant.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touches.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/Popups/MoveSelectionPopup.h"
#include "Game/Objects/RareSeeds/RareSeedsController.h"
#include "Game/Objects/RareSeeds/RareSeedsTakeCareUI.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Panel/ContainsTouch.h"

#include <cmath>

using engine::Point;
using engine::Sprite;

namespace
{
constexpr const char* script = "rare_seeds/controller.lua";
// Store ids of the bare plots. They name the ground pictures in loadTexture(), and applySeeds()
// accepts no other plot.
constexpr int emptyCropPlot = 5201;
constexpr int emptyTreePlot = 5202;
constexpr int complete = 100;
// Seconds between two looks at the state while the plant isn't ripe.
constexpr float stateInterval = 1;

constexpr int visualTag = 1010;
// An outgoing crop picture gets this tag, so that getBaseNode() finds the new one while both are
// on screen.
constexpr int oldVisualTag = 1011;
constexpr int visualOrder = 10;
// Above visualOrder, so that the sign is drawn over the plant and its sparks.
constexpr int careOrder = 20;

Zentik::CTextureManager* textures()
{
    return getApp()->getTextureManager();
}

RareSeedsController* rareSeeds()
{
    return RareSeedsController::getInstance();
}
}

RareSeedsPlant::RareSeedsPlant(AreaData* record) : Plant(record)
{
    setActualNum(1);
    if (isTree())
        setTouchEnabled(true);
    loadTexture();
    // The order counts: refreshStageInfo() asks for the data of m_stage, and loadRareSeeds() needs
    // both the stage and the stage count to choose a picture and to decide about the timer.
    getStage();
    refreshStageInfo();
    loadRareSeeds(false);
    // On a neighbour's farm changeState() adds no sign, so it is put up here, whether the plant is
    // still growing or already waits for care.
    if (GlobalData::instance()->isNeighbor() && getCurrentState() != RareSeedsRipe)
        addTakeCareSign();
}

// Takes the care panel along and gives up the tree's share in its texture sheet. The animation
// manager may outlive the plant, so it must not keep it as its delegate.
RareSeedsPlant::~RareSeedsPlant()
{
    removeTakeCareUI();
    if (m_animationManager)
        m_animationManager->setDelegate(nullptr);
    // Empty for crops, and for a tree that never got as far as loading its sheet. Neither has been
    // counted by the controller.
    if (m_sheetFile.empty())
        return;
    rareSeeds()->deductRareSeeds(getId());
    // The last tree of its kind unloads the sheet. The name goes without its extension:
    // "a/b.plist" becomes "a/b".
    if (rareSeeds()->getRareSeeds(getId()) == 0)
        textures()->unloadTextureSheet(m_sheetFile.substr(0, m_sheetFile.rfind('.')).c_str());
}

void RareSeedsPlant::onEnter()
{
    // Only trees listen for touches themselves. Crops get theirs from the map through
    // onTouchEnded().
    if (isTree())
        startTouches(this, false);
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigMapEditBegan.connect(this, &RareSeedsPlant::onMapEditBegan);
    events->sigMapEditEnded.connect(this, &RareSeedsPlant::onMapEditEnded);
    // onExit() clears the delegate, so it has to be set again each time the plant comes back into
    // a scene.
    if (m_animationManager)
        m_animationManager->setDelegate(this);
    Node::onEnter();
}

void RareSeedsPlant::onExit()
{
    if (isTree())
        stopTouches(this);
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigMapEditBegan.disconnect(this);
    events->sigMapEditEnded.disconnect(this);
    if (m_animationManager)
        m_animationManager->setDelegate(nullptr);
    Node::onExit();
}

/// An open care panel has gone with the HUD, which the other farm has taken away.
void RareSeedsPlant::resume()
{
    Plant::resume();
    // The state timer stopped when the need for care was found, so nothing else would put the sign
    // back. If the sign is still there, addTakeCareSign() leaves it alone.
    if (getCurrentState() == RareSeedsNeedCare)
        changeState();
}

bool RareSeedsPlant::isCrop() const
{
    return m_areaData->getClass() == "2";
}

bool RareSeedsPlant::isTree() const
{
    return m_areaData->getClass() == "3";
}

// Stages. The scripts keep them

int RareSeedsPlant::getStage()
{
    // Any value from 0 up has been read already. The initial -10 sends the first call to the
    // script.
    if (m_stage >= 0)
        return m_stage;
    CLuaHelper::Values stage;
    if (CLuaHelper::executeGlobalFunction(script, "getRareSeedsStage", {getObjectId()}, stage, 1))
        return m_stage = CLuaHelper::getIntValue(stage[0]);
    // The script gave no stage, so the plant starts to grow from stage 0. The script isn't told of
    // it here.
    m_areaData->startGrowing();
    return m_stage = 0;
}

// Reads the stage data on demand. The result is still -1 if the script can't be asked, and callers
// must be ready for that.
int RareSeedsPlant::getMaxStage()
{
    if (m_maxStage < 0)
        refreshStageInfo();
    return m_maxStage;
}

// Changes the cache and the script together. It neither redraws the plant nor fetches the data of
// the new stage; moveToNextStage() does both.
void RareSeedsPlant::setStage(int stage, bool grow)
{
    m_stage = stage;
    CLuaHelper::executeGlobalFunction(script, "setRareSeedsStage", {getObjectId(), stage, grow});
}

void RareSeedsPlant::refreshStageInfo()
{
    // Places of the values in the script's answer. Places 1 and 3 aren't read, but they still
    // count, so FluidCost is 5 and All is 6.
    enum
    {
        StageCount,
        GrowthTime = 2,
        SellPrice = 4,
        FluidCost,
        All
    };
    CLuaHelper::Values stage;
    // The script counts stages from 1, so stage 0 is asked for as 1. If the call fails, the former
    // values stay.
    if (!CLuaHelper::executeGlobalFunction(script, "getSeedsStageInfo", {getId(), m_stage + 1}, stage, All))
        return;
    m_maxStage = CLuaHelper::getIntValue(stage[StageCount]);
    m_areaData->setIntValue("collect_in", CLuaHelper::getIntValue(stage[GrowthTime]));
    m_areaData->setIntValue("sell_price", CLuaHelper::getIntValue(stage[SellPrice]));
    m_fluidCost = CLuaHelper::getIntValue(stage[FluidCost]);
}

// With a stage count of 3, a plant that has finished growing needs care in stages 0 and 1. In
// stage 2 it is ripe at once, as 2 + 1 is no longer below 3. In stage 3 it is ripe whatever the
// progress says.
int RareSeedsPlant::getCurrentState()
{
    if (m_stage < 0 || m_maxStage < 0)
        return RareSeedsNotLoaded;
    if (m_stage >= m_maxStage)
        return RareSeedsRipe;
    // Despite its name, the percentage rises with growth: 100 means that the stage is over.
    if (remainingProcessingTimeInPercentage() < complete)
        return RareSeedsGrowing;
    return m_stage + 1 < m_maxStage ? RareSeedsNeedCare : RareSeedsRipe;
}

int RareSeedsPlant::remainingLimitedProcessingTimeInPercentage()
{
    return remainingProcessingTimeInPercentage();
}

void RareSeedsPlant::unscheduleState()
{
    unschedule({this, &RareSeedsPlant::changeState});
}

// Called by the timer, and directly when a sign may have to return after map editing or a visit.
// Growing plants keep the timer; the other two states stop it, since waiting longer changes
// nothing.
void RareSeedsPlant::changeState(float)
{
    // This also tries again to read stage data that couldn't be had before.
    if (getMaxStage() < 0)
        return;
    switch (getCurrentState())
    {
    case RareSeedsRipe:
        // The last stage ends without care, so the plant takes that step by itself. A plant
        // already at its highest stage stays as it is.
        moveToNextStage();
        return unscheduleState();
    case RareSeedsNeedCare:
        if (!GlobalData::instance()->isNeighbor() && !m_isMapEditing)
            addTakeCareSign();
        return unscheduleState();
    default:
        return;
    }
}

// Leaves the step to the scheduler. The care panel calls this in the middle of its own work, and
// the step removes that panel.
void RareSeedsPlant::preMoveToNextStage()
{
    scheduleOnce({this, &RareSeedsPlant::moveToNextStage}, 0);
}

void RareSeedsPlant::moveToNextStage(float)
{
    // The highest stage is the end. With a stage count of 3, the stage goes 0, 1, 2, 3 and no
    // further.
    if (m_stage >= m_maxStage)
        return;
    setStage(m_stage + 1, true);
    m_areaData->startGrowing();
    // Past the last growing stage there is no further growth time or fluid cost to fetch, so the
    // old values stay.
    if (m_stage < m_maxStage)
        refreshStageInfo();
    loadRareSeeds(true);
}

// The picture

void RareSeedsPlant::loadTexture()
{
    // The ground under the plant, for example "5202/5202.png" for a tree. It stays the same
    // through all stages.
    const std::string id = std::to_string(isTree() ? emptyTreePlot : emptyCropPlot);
    const std::string path = QMUtils::getAvailableResourcePath(id + "/" + id + ".png", false);
    m_baseSprite = textures()->spriteWithFileNameSafeToTexSet(path.c_str(), false);
    if (!m_baseSprite)
        return;
    m_baseSprite->setScale(Zentik::CGraphicsUtil::getScaleValueForSprite(m_baseSprite));
    addChild(m_baseSprite);
}

std::string RareSeedsPlant::getCurrentImagePath()
{
    // A plant that ripened in its last growing stage must show the ripe picture, so the cached
    // stage jumps to the highest one. Asking for the path can therefore change m_stage.
    if (getCurrentState() == RareSeedsRipe)
        m_stage = m_maxStage;
    const std::string id = std::to_string(getId());
    const std::string path = QMUtils::getDocumentResourcePath(false, getId()) + "/" + id + "/" + id;
    // A tree's path has no extension, because loadTree() adds one for the sheet and another for
    // the layout. A crop has one picture for each stage, such as "_2.png" for stage 2.
    return isTree() ? path : path + "_" + std::to_string(std::max(0, m_stage)) + ".png";
}

// The sign and the timer belong to the old stage and go first. The timer starts again only if
// there is something left to wait for.
void RareSeedsPlant::loadRareSeeds(bool grow)
{
    removeTakeCareUI();
    unscheduleState();
    if (isTree())
        loadTree(grow);
    else
        loadCrop(grow);
    if (getCurrentState() != RareSeedsRipe)
        schedule({this, &RareSeedsPlant::changeState}, stateInterval);
}

/// It springs up from the ground, in a shower of sparks.
void RareSeedsPlant::grow(engine::Node* visual, float scaleX, float scaleY)
{
    constexpr float low = 0.8f;
    constexpr float firstSound = 0.5f;
    constexpr float sparkInterval = 0.1f;
    constexpr unsigned furtherSparks = 6;
    // The sound comes after 0.5 seconds, just when the first stretch ends: 0.3 of waiting and 0.2
    // of growing.
    scheduleOnce({this, &RareSeedsPlant::playGrowSound}, firstSound);
    visual->setScale(low * scaleY);
    // From 0.8 of its size the plant grows to full size, sinks back to 0.8 of its height and rises
    // again, in 0.85 seconds altogether. It ends with scaleY on both axes, even where scaleX is
    // different.
    visual->runAction(engine::Sequence::create({engine::Delay::create(0.3f), engine::ScaleTo::create(0.2f, scaleY),
                                                engine::ScaleTo::create(0.2f, scaleX, low * scaleY),
                                                engine::ScaleTo::create(0.15f, scaleY, scaleY)}));
    schedule({this, &RareSeedsPlant::starsForLevelUp}, sparkInterval, furtherSparks, sparkInterval);
}

void RareSeedsPlant::loadCrop(bool grow)
{
    constexpr float oldPictureStays = 0.5f;
    engine::Node* const old = getBaseNode();
    // When the crop grows, its old picture stays behind the new one for half a second, so that the
    // plot doesn't look bare. Otherwise it is replaced at once.
    if (old && grow)
    {
        old->setTag(oldVisualTag);
        scheduleOnce({this, &RareSeedsPlant::clearOldCrop}, oldPictureStays);
    }
    else if (old)
        old->removeFromParent();
    Sprite* const crop = textures()->spriteWithFileNameSafeToTexSet(getCurrentImagePath().c_str(), false);
    if (!crop)
        return;
    const float scale = Zentik::CGraphicsUtil::getScaleValueForSprite(crop);
    crop->setScale(scale);
    crop->setAnchorPoint({0.5f, 0.1f});
    crop->setPosition(static_cast<float>(m_areaData->getOffsetX()), 0);
    addChild(crop, visualOrder, visualTag);
    if (grow)
        this->grow(crop, scale, scale);
}

void RareSeedsPlant::clearOldCrop(float)
{
    removeChildByTag(oldVisualTag);
}

// A tree is built once and kept. Later stages only start another animation in it.
void RareSeedsPlant::loadTree(bool grow)
{
    const float scale = engine::Director::instance()->getContentScaleFactor();
    const std::string path = getCurrentImagePath();
    if (!getBaseNode())
    {
        // Each tree is counted once. If the layout failed to load and this runs again, m_sheetFile
        // is already set and the count stays right for the destructor.
        if (m_sheetFile.empty())
            rareSeeds()->addRareSeeds(getId());
        m_sheetFile = path + ".plist";
        // The sheets come before the layout, whose pictures are taken from them.
        textures()->loadTextureSheet(m_sheetFile.c_str());
        textures()->loadTextureSheet("rare_tree.plist");
        engine::AnimationManager* animations = nullptr;
        engine::Node* const tree =
            getApp()->getLayoutManager()->loadCCBILayoutFromCache((path + ".ccbi").c_str(), this, &animations);
        if (!tree || !animations)
            return;
        m_animationManager = animations;
        animations->setDelegate(this);
        tree->setScale(scale);
        tree->setAnchorPoint({0.5f, 0.05f});
        tree->setPosition(0, 0);
        addChild(tree, visualOrder, visualTag);
    }
    if (!m_animationManager)
        return;
    // Animations are numbered from 1: stage 0 plays "idle1".
    m_animationManager->runAnimationsForSequenceNamed(("idle" + std::to_string(m_stage + 1)).c_str());
    if (grow)
        this->grow(getBaseNode(), 1, scale);
}

void RareSeedsPlant::completedAnimationSequenceNamed(const char*) {}

void RareSeedsPlant::playGrowSound(float)
{
    getApp()->getAudioService()->playEffect("fish_hit.mp3");
}

// One spark, which rises from the lower part of the plant and removes itself after 0.3 seconds.
void RareSeedsPlant::starsForLevelUp(float)
{
    constexpr int pictures = 10;
    constexpr float seconds = 0.3f;
    // From 0 to 0.99 in steps of a hundredth.
    const auto fraction = [] { return static_cast<float>(engine::Random::next() % 100) / 100; };
    const engine::Node* const visual = getBaseNode();
    const float height = visual         ? visual->getContentSize().height * visual->getScaleY()
                         : m_baseSprite ? m_baseSprite->getContentSize().height
                                        : 0;
    textures()->loadTextureSheet("reclaim.plist");
    const std::string frame = "reclaim_light_" + std::to_string(engine::Random::next() % pictures + 1) + ".png";
    Sprite* const spark = textures()->spriteWithFrameNameSafe(frame.c_str());
    if (!spark)
        return;
    const engine::Size size = getContentSize();
    spark->setAnchorPoint({0.5f, 0});
    // Across, this gives about -0.3 to 0.3 of the width around the plant's origin; upwards, -0.4
    // to about -0.1 of the height.
    spark->setPosition(size.width * (fraction() * 0.6f - 0.3f), size.height * (fraction() * 0.3f - 0.4f));
    addChild(spark, visualOrder);
    // Between 0.6 and about 1.4 times the height of the picture: at a height of 100, the spark
    // climbs 60 to 139.
    const float rise = (fraction() * 0.8f + 0.6f) * std::trunc(height);
    spark->runAction(
        engine::Sequence::create({engine::MoveBy::create(seconds, {0, rise}), engine::RemoveSelf::create()}));
}

// The picture of the plant itself, not the ground in m_baseSprite. Null if it couldn't be loaded,
// so callers need a fallback.
engine::Node* RareSeedsPlant::getBaseNode()
{
    return childByTag(visualTag);
}

// A tree's layout is a container, so its first visible part stands for what the player sees.
// Without one it is the whole picture, and without a picture the ground, which may be null too.
engine::Node* RareSeedsPlant::getVisibleSprite()
{
    engine::Node* const visual = getBaseNode();
    if (visual && isTree() && visual->getChildren())
        for (engine::Object* const child : *visual->getChildren())
            if (auto* const part = dynamic_cast<engine::Node*>(child); part && part->isVisible())
                return part;
    return visual ? visual : m_baseSprite.get();
}

float RareSeedsPlant::getHeightOfPlant()
{
    engine::Node* const visual = getBaseNode();
    if (!visual)
        return getContentSize().height * getScaleY() * 0.5f;
    const engine::Node* const part = getVisibleSprite();
    // Only what lies above the part's anchor counts. A part 200 high, anchored at 0.5, with a
    // content scale of 2 gives 200 * 0.5 * 2 = 200.
    if (isTree() && part != visual)
        return part->getContentSize().height * (1 - part->getAnchorPoint().y) *
               engine::Director::instance()->getContentScaleFactor();
    // Crops are anchored at 0.1 of their height, so 0.9 of it stands above the ground.
    return visual->getContentSize().height * visual->getScaleY() * 0.9f;
}

Point RareSeedsPlant::getStatusPosition()
{
    const float middle = getContentSize().width * 0.5f;
    if (isTree())
        return convertToWorldSpace({middle, getHeightOfPlant()});
    if (const engine::Node* const visual = getBaseNode())
        return convertToWorldSpace({middle, visual->getContentSize().height * visual->getScaleY() * 0.6f});
    return convertToWorldSpace(
        {middle, m_baseSprite ? m_baseSprite->getContentSize().height * m_baseSprite->getScaleY() * 0.3f : 0});
}

void RareSeedsPlant::setObjectHighlight(bool highlight)
{
    // Goes straight to AreaBase and passes over Plant.
    AreaBase::setObjectHighlight(highlight);
}

/// Rare plants are never turned.
void RareSeedsPlant::addMoveSelectionPopup(bool isNew, bool isPlacing)
{
    Plant::addMoveSelectionPopup(isNew, isPlacing);
    HUDLayer* const hud = getHUD();
    // The popup is looked for in the HUD first and then on the plant, so it is found in either
    // place.
    engine::Node* ring = hud ? hud->childByTag(MapObjectTag::moveRing) : nullptr;
    if (!ring)
        ring = childByTag(MapObjectTag::moveRing);
    if (auto* const popup = dynamic_cast<MoveSelectionPopup*>(ring))
        popup->setRotateEnabled(false);
}

// Care

void RareSeedsPlant::addTakeCareSign()
{
    GlobalData* const data = GlobalData::instance();
    if (getObjectId() < 1 || data->isFCVisit || data->isStranger() || childByTag(takeCareTag))
        return;
    if (data->isNeighbor())
    {
        PlayerData* const neighbour = CNeighborList::sharedNeighborList()->getCurrentNeighbor();
        if (!neighbour || neighbour->getRelationExp() < 1 || rareSeeds()->isHelpTimeOut(neighbour) ||
            !ifCanBeHelped() || isTodayHelped())
            return;
    }
    // The panel attaches itself through addTakeCareUI() during init(). From then on the plant's
    // list of children keeps it alive.
    engine::autoreleased(new RareSeedsTakeCareUI(this))->init();
}

void RareSeedsPlant::addTakeCareUI(RareSeedsTakeCareUI* panel)
{
    // A panel that still hangs elsewhere is refused, so one that returns from the HUD has to leave
    // it first.
    if (!panel || panel->getParent())
        return;
    panel->setPosition(getTakeCareUIPosition());
    addChild(panel, careOrder, takeCareTag);
}

void RareSeedsPlant::removeTakeCareUI()
{
    // An open panel hangs in the HUD and can only be reached through the controller. The closed
    // sign is a child of the plant.
    rareSeeds()->removeTakeCareUI(this);
    removeChildByTag(takeCareTag);
}

Point RareSeedsPlant::getTakeCareUIPosition()
{
    constexpr float intoThePlant = 5;
    return {0, getHeightOfPlant() - getApp()->getGraphicsContext()->adjustedY(intoThePlant)};
}

bool RareSeedsPlant::isTodayHelped()
{
    return CLuaHelper::askBool(script, "hasHelpedToday", {getObjectId()});
}

bool RareSeedsPlant::ifCanBeHelped()
{
    CLuaHelper::Values fluid;
    // No answer from the script counts as no need.
    return CLuaHelper::executeGlobalFunction(script, "getFluidNeedToMatural", {getObjectId(), getId()}, fluid, 1) &&
           CLuaHelper::getFloatValue(fluid[0]) > 0;
}

bool RareSeedsPlant::ifMiyouHelpFullfill()
{
    getStage();
    return false;
}

void RareSeedsPlant::slideTakeCare()
{
    // Holds the panel, since watering may end the stage and remove it. The closed sign is tried
    // first, then a panel that is open in the HUD.
    engine::Ref<RareSeedsTakeCareUI> panel(dynamic_cast<RareSeedsTakeCareUI*>(childByTag(takeCareTag)));
    if (!panel)
        panel = rareSeeds()->hasUIForPlant(this);
    if (panel)
        panel->slideTakeCarePlant();
}

// Tells whether a closed sign was there to be clicked, not whether the panel really opened. On a
// neighbour's farm false leads to the message that no help is possible.
bool RareSeedsPlant::openCarePanel()
{
    const engine::Ref<RareSeedsTakeCareUI> panel(dynamic_cast<RareSeedsTakeCareUI*>(childByTag(takeCareTag)));
    if (panel)
        panel->clickSmallPanel();
    return panel;
}

void RareSeedsPlant::shakeForNeighborCare()
{
    constexpr float seconds = 0.1f;
    getApp()->getAudioService()->playEffect("add_fertilizer.mp3");
    runAction(engine::Sequence::create({engine::ScaleTo::create(seconds, 1.3f), engine::ScaleTo::create(seconds, 1)}));
}

void RareSeedsPlant::onMapEditBegan()
{
    // While this is set, changeState() adds no sign.
    m_isMapEditing = true;
    removeTakeCareUI();
}

void RareSeedsPlant::onMapEditEnded()
{
    // Cleared first, because changeState() reads it before it puts the sign back.
    m_isMapEditing = false;
    changeState();
}

void RareSeedsPlant::justForFloattingObj()
{
    removeTakeCareUI();
    unscheduleState();
}

void RareSeedsPlant::applySeeds(int itemId)
{
    StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (!item || (getId() != emptyCropPlot && getId() != emptyTreePlot))
        return;
    // The position is saved and written back after the record has taken on the seed's data, so
    // that the plant stays on its plot.
    const int x = m_areaData->getPosX();
    const int y = m_areaData->getPosY();
    m_areaData->changeStoreData(item);
    m_areaData->changeID(itemId);
    m_areaData->setType(item->getType());
    m_areaData->setKind(item->getKind());
    m_areaData->setClass(item->getClass());
    m_areaData->setPosX(x);
    m_areaData->setPosY(y);
    // The new plant starts at stage 0 with fresh growth. Only the record and the script change
    // here; the picture isn't reloaded.
    setStage(0, false);
    m_areaData->startGrowing();
}

bool RareSeedsPlant::canBeSell()
{
    return getCurrentState() == RareSeedsNeedCare;
}

// Touches. Crops get them from the map

bool RareSeedsPlant::isAreaBaseTouched(engine::Touch* touch)
{
    // The visible picture counts as well, as it reaches beyond the plot.
    return isTouched(touch) || containsTouchLocation(touch, getVisibleSprite());
}

bool RareSeedsPlant::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    if (m_isHarvested || !AreaBase::ccTouchBegan(touch, event) ||
        AutomationManager::instance()->isAutomationPanelVisible())
        return false;
    touchMoved = false;
    rareSeeds()->setRareSeedsTouched(true);
    // Tells the map that this touch has been taken.
    if (GameMap* const map = getGameMap())
        map->setAreaBaseHandledTouch(true);
    return true;
}

void RareSeedsPlant::ccTouchMoved(engine::Touch* touch, engine::Event* event)
{
    touchMoved = true;
    AreaBase::ccTouchMoved(touch, event);
}

void RareSeedsPlant::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    const engine::Ref<RareSeedsPlant> kept(this); // a harvest removes it
    rareSeeds()->setRareSeedsTouched(false);
    GameMap* const map = getGameMap();
    // A touch that has moved was a drag, so only a still one acts on the plant.
    if (!touchMoved && map)
    {
        const int mapState = map->getState();
        if (GlobalData::instance()->isNeighbor())
        {
            if (!openCarePanel())
                floatText("rare_seed_buddy_cannot_help");
        }
        else if (mapState == GameMapState_normal || mapState == GameMapState_seed)
        {
            const int state = getCurrentState();
            if (state == RareSeedsRipe)
                preHarvest();
            else if (state == RareSeedsNeedCare)
                openCarePanel();
            else if (state == RareSeedsGrowing)
                showStatusUI(false);
        }
        map->onMapObjSelected(this);
    }
    AreaBase::ccTouchEnded(touch, event);
}

void RareSeedsPlant::ccTouchCancelled(engine::Touch* touch, engine::Event* event)
{
    rareSeeds()->setRareSeedsTouched(false);
    AreaBase::ccTouchCancelled(touch, event);
}

void RareSeedsPlant::onTouchMoved(const AreaItem*) {}

void RareSeedsPlant::onTouchBegan(const AreaItem*) {}

// The end of a touch that the map passes on. The answer tells the map what to do next: harvest a
// ripe plant, offer fertilizer to a growing one, or nothing.
int RareSeedsPlant::onTouchEnded(const AreaItem*)
{
    // The calls below may remove the plant, which must last until the return.
    const engine::Ref<RareSeedsPlant> kept(this);
    if (m_isHarvested)
        return PlotTouchNothing;
    if (GameMap* const map = getGameMap())
        map->onMapObjSelected(this);
    if (GlobalData::instance()->isNeighbor())
    {
        if (!openCarePanel())
            floatText("rare_seed_buddy_cannot_help");
        AreaBase::ccTouchEnded(nullptr, nullptr);
        return PlotTouchNothing;
    }
    // Trees have acted on the touch in ccTouchEnded() already, so the map gets nothing more to do.
    if (isTree())
    {
        AreaBase::ccTouchEnded(nullptr, nullptr);
        return PlotTouchNothing;
    }
    const int state = getCurrentState();
    if (state == RareSeedsNeedCare)
        openCarePanel();
    return state == RareSeedsRipe      ? PlotTouchHarvests
           : state == RareSeedsGrowing ? PlotTouchFertilizes
                                       : PlotTouchNothing;
}

void RareSeedsPlant::floatText(const char* key)
{
    QMAnimation::showAnimatedLabel(Zentik::localized(key), convertToWorldSpaceAR({}), {255, 255, 255},
                                   GameScene::getSceneByType(getOwnerScene()));
}
