/*
 * Draws the seafood house on the farm map, answers taps on it and carries it through construction
 * and upgrades. update() swaps the picture and hangs the bubble on the new one, so m_baseSprite
 * and m_bubble have to change together. A tap runs through ccTouchBegan, ccTouchMoved and
 * ccTouchEnded, which picks the map, the construction panel or the house's own layer. Materials
 * arrive in useMaterial; once the base class finds the set complete, performCustomActions(1)
 * raises the level and with it the number of queue slots. Whether the bubble shows is decided by a
 * Lua script.
 */
#include "Game/SeafoodHouse/SeafoodHouse.h"

#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CLuaService.h"
#include "Game/Application/GameApplication.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/FarmScene/GameScene.h"
#include "Game/Fx/FX.h"
#include "Game/GameState/QMGameStateController.h"
#include "Game/Map/GameMap.h"
#include "Game/MapObject/AreaData.h"
#include "Game/MapObject/Construction/IncompleteBuilding.h"
#include "Game/MapObject/MapObjectLayout.h"
#include "Game/MapObject/UIFactory.h"
#include "Game/MapObject/Upgrade/IncompleteLevelUpUI.h"
#include "Game/SeafoodHouse/CSeafoodHouseController.h"
#include "Library/Debugging/CCrashHandler.h"

using engine::Point;

namespace
{
constexpr int pictureLevel = 2;

// Goes through the scene that owns the object, which need not be the shared one. The scene is used
// unchecked, so the object must belong to one by now.
GameMap* mapOf(AreaBase* object)
{
    return GameScene::getSceneByType(object->getOwnerScene())->getGameMapLayer();
}
}

// The picture comes first, then the level, since setSlotNum reads the level at the end. A virtual
// call in a constructor reaches this class's own update(), not that of a class derived from it.
SeafoodHouse::SeafoodHouse(AreaData* record) : ContructableAreaBase(record)
{
    const bool isBuilt = !m_areaData->isUnderConstruction();
    update(isBuilt);
    // The first completion adds one to the level, so a house under construction has to start from
    // 0 to come out at level 1.
    if (!isBuilt)
        m_areaData->setUpgradeLevel(0);
    startLevelUpUIAction();
    setSlotNum();
}

SeafoodHouse::~SeafoodHouse()
{
    // The bubble is counted and may outlive the house if another holder keeps it. Its delegate is
    // this object, so the link is cut here.
    if (m_bubble)
        m_bubble->setDelegate(nullptr);
}

void SeafoodHouse::setSlotNum()
{
    // A house under construction has level 0 but still gets one slot. A finished one at level 3
    // gets 3.
    controllers()->getSeafoodHouseController()->setSeafoodQueueSlotNum(
        m_areaData->isUnderConstruction() ? 1 : m_areaData->getUpgradeLevel());
}

// The display

int SeafoodHouse::update(bool built)
{
    // The old picture goes before the member is overwritten below; afterwards nothing here could
    // reach it and both would show.
    if (m_baseSprite)
        m_baseSprite->removeFromParent(false);
    if (m_bubble)
        m_bubble->removeBubble();
    // Forgetting the item makes the next isNeedShowBubble fill the bubble again. With the old id
    // kept, the comparison there would find no change and skip it.
    m_bubbleItemId = 0;

    ContructableAreaBase::update(built);
    // A skin replaces the object's own id in both the folder and the file name. Skin 5 under
    // construction gives a path that ends in /5/5_uc.png, and once built /5/5.png; skin 0 falls
    // back on getId().
    const std::string id = std::to_string(m_nBuildingSkinId > 0 ? m_nBuildingSkinId : getId());
    const std::string path = QMUtils::getResourcePath() + "/" + id + "/" + id + (built ? ".png" : "_uc.png");
    m_baseSprite = getApp()->getTextureManager()->spriteWithFileNameSafeToTexSet(path.c_str(), false);
    // Without a picture there is nothing to place or to hang the bubble on. The skin id is
    // returned here as well as at the end, so the result doesn't tell whether a picture was found.
    if (!m_baseSprite)
        return m_nBuildingSkinId;
    const float scale = Zentik::CGraphicsUtil::getScaleValueForSprite(m_baseSprite);
    m_baseSprite->setPosition(static_cast<float>(m_areaData->getOffsetX()),
                              static_cast<float>(m_areaData->getOffsetY()));
    // Sets both axes, so the mirroring has to follow it. A flipped house with scale 0.5 ends with
    // -0.5 across and 0.5 upright.
    m_baseSprite->setScale(scale);
    if (m_areaData->getFlipped() >= 1)
        m_baseSprite->setScaleX(-scale);
    addChild(m_baseSprite, pictureLevel);
    // Has to come after the new sprite is in place: a first call to getBubble() builds the bubble
    // on m_baseSprite, and a later one has to leave the sprite removed above.
    getBubble()->setBubbleParent(m_baseSprite);
    return m_nBuildingSkinId;
}

void SeafoodHouse::assembleIncompleteUI()
{
    // Puts up the finished picture, whatever the construction state in the record says.
    update(true);
}

// The bubble

BubbleAboveArea* SeafoodHouse::getBubble()
{
    // Created on demand, so callers needn't check for null. The sprite of that moment becomes its
    // parent; update() moves it on when the picture changes.
    if (!m_bubble)
    {
        m_bubble = engine::Ref<BubbleAboveArea>::adopt(new BubbleAboveArea);
        m_bubble->setAdjustByDevice(false);
        m_bubble->init("0", m_baseSprite, {this, &SeafoodHouse::menuCallback}, "bubble_collect.png", true);
    }
    return m_bubble;
}

void SeafoodHouse::onEnter()
{
    ContructableAreaBase::onEnter();
    // On another player's farm the bubble gets no delegate and isn't enabled.
    if (!GlobalData::instance()->isMyFarm())
        return;
    // Needed at every entry, because onExit takes the delegate away again.
    getBubble()->setDelegate(this);
    getBubble()->enableBubbleFeature(true);
}

void SeafoodHouse::onExit()
{
    if (m_bubble)
    {
        m_bubble->setDelegate(nullptr);
        m_bubble->enableBubbleFeature(false);
    }
    ContructableAreaBase::onExit();
}

// Expects two values from the script: whether to show the bubble, and the item in it. The answers
// true and 12 show item 12 and return true; false, or item 0, takes the bubble down and returns
// false.
bool SeafoodHouse::isNeedShowBubble()
{
    const char* const script = "seafood/controller.lua";
    // A successful load is remembered and not repeated. After a failed one the flag stays false,
    // so the next call tries again.
    m_isScriptLoaded = m_isScriptLoaded || getApp()->getLuaService()->requireScript(script);
    CLuaHelper::Values answers;
    if (m_isScriptLoaded)
        CLuaHelper::executeGlobalFunction(script, "isNeedShowSeafoodHouseBubble", answers, 2);
    // Fewer than two values, as when the script didn't load, count as a no; the size is checked
    // before an element is read.
    const bool isWanted = answers.size() >= 2 && CLuaHelper::getBoolValue(answers[0]);
    if (const int item = isWanted ? CLuaHelper::getIntValue(answers[1]) : 0)
    {
        // The same item again leaves the bubble as it is, so repeated calls don't set it anew.
        if (item != m_bubbleItemId)
            getBubble()->setBubbleItem(std::to_string(item));
        m_bubbleItemId = item;
        return true;
    }
    m_bubbleItemId = 0;
    if (getBubble()->getBubbleBackGround())
        isAbleToRemoveBubble(true);
    return false;
}

void SeafoodHouse::menuCallback(engine::Object*)
{
    playClick();
    CLuaHelper::executeGlobalFunction("seafood/seafoodHouseStatistic.lua", "showSeafoodStatisticLayer");
}

// Taps

bool SeafoodHouse::isInScaledBoundingBox(engine::Touch* touch)
{
    return isInScaledBoundingBox(touch->getLocation());
}

bool SeafoodHouse::isInScaledBoundingBox(const Point& point)
{
    if (!m_baseSprite)
        getApp()->getCrashHandler()->reportCrashDebugMessage(
            LogCategory::CrashDebug, "NULL pointer in SeafoodHouse::isInScaledBoundingBox, tag = %d", 1);
    return isOnMiddleOfPicture(*this, point);
}

bool SeafoodHouse::isAreaBaseTouched(engine::Touch* touch)
{
    return isAreaBaseTouched(touch->getLocation());
}

bool SeafoodHouse::isAreaBaseTouched(const Point& point)
{
    // Either test is enough: the object's own touch area or the middle of its picture.
    return isTouched(point) || isInScaledBoundingBox(point);
}

bool SeafoodHouse::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    if (!AreaBase::ccTouchBegan(touch, event))
        return false;
    // Starts each touch as a possible tap. Without the reset, one drag would make ccTouchEnded
    // ignore the taps after it.
    touchMoved = false;
    mapOf(this)->setAreaBaseHandledTouch(true);
    return true;
}

void SeafoodHouse::ccTouchMoved(engine::Touch*, engine::Event*)
{
    touchMoved = true;
}

void SeafoodHouse::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // A single move event turns the tap into a drag, and the finger must also still be on the
    // house when it lifts.
    if (touchMoved || !isAreaBaseTouched(touch))
        return;
    GameMap* const map = mapOf(this);
    const int state = map->getState();
    // Outside the normal and seed states the map decides what the selection means, and no panel
    // opens from here.
    if (state != GameMapState_normal && state != GameMapState_seed)
        return map->onMapObjSelected(this);

    const bool isVisit = !GlobalData::instance()->isMyFarm();
    // Stands before the test for visitors, which would otherwise send them off with a text.
    if (m_areaData->isUnderConstruction())
    {
        // Visitors too: they can give materials.
        map->setLastTapedItem(this);
        // The owner leaves the seed state as the panel opens; on a visit the state stays.
        if (state == GameMapState_seed && !isVisit)
            getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
        return openIncompleteUI();
    }
    if (isVisit)
        return showTextAnimation(Zentik::localized("neighbor_is_not_seed"), false, false);
    map->setLastTapedItem(this);
    openUI();
    map->onMapObjSelected(this);
}

void SeafoodHouse::openIncompleteUI()
{
    // The reference keeps the panel alive until the scene has been given it.
    const auto panel = engine::Ref<IncompleteBuilding>::adopt(new IncompleteBuilding(this));
    GameScene::sharedInstance()->showIncompleteUI(panel, "IncompleteBuilding");
    mapOf(this)->setLastTapedItem(this);
}

void SeafoodHouse::openUI()
{
    GameScene::sharedInstance()->showSeafoodHouseLayer(0);
    getApp()->getAudioService()->playEffect("panel_open.mp3");
}

void SeafoodHouse::openLevelupUI()
{
    // At the highest level there is nothing left to buy, so no panel opens.
    if (m_areaData->getUpgradeLevel() < m_areaData->getMaxUpgradeLevel())
        GameScene::sharedInstance()->showIncompleteUI(engine::autoreleased(new IncompleteLevelUpUI(this, false)),
                                                      "IncompleteLevelUpUI");
}

// Construction and upgrades

int SeafoodHouse::canUseMaterial(int itemId)
{
    // On a locked tile the house takes no material, whatever the base class would answer.
    return isInLockedTile() ? 0 : AreaBase::canUseMaterial(itemId);
}

void SeafoodHouse::useMaterial(int itemId, int count)
{
    // Adds to what is already there: 3 stored and 2 given make 5. The sum must be stored before
    // the check, or the last piece wouldn't complete the house.
    m_areaData->setCurrObtainedMaterialCount(itemId, m_areaData->getCurrObtainedMaterialCount(itemId) + count);
    checkIfComplete();
}

bool SeafoodHouse::checkIfComplete()
{
    // The base class judges whether everything is there; until then nothing below runs.
    if (!AreaBase::checkIfComplete())
        return false;
    UIFactory::assembleAreaBase(this);
    setUnderConstruction(false);
    // Raises the level from 0 to 1 and sets the slots. It comes before the save, so the record
    // passed there already has its new level.
    performCustomActions(1);
    QMGameStateController::instance()->saveAction(m_areaData, "inviteObject", "finish_invite_object", nullptr, 0, 1,
                                                  true);
    return true;
}

// Handles action 1, a level reached, both for the first completion and for upgrades, and ignores
// other numbers. A house at level 2 goes to 3, and its queue then gets 3 slots.
void SeafoodHouse::performCustomActions(int action)
{
    constexpr int levelReached = 1;
    if (action != levelReached)
        return;
    FX::showBuildingUpgradeAnimation(this, m_baseSprite, 0, 0, getApp()->getGraphicsContext()->adjustedScale(0.75f));
    // The next upgrade must count its materials from zero.
    m_areaData->current_obtained_materials->removeAll();
    // setSlotNum below gives one slot for as long as this flag is set, so it is cleared first.
    setUnderConstruction(false);
    m_areaData->setUpgradeLevel(m_areaData->getUpgradeLevel() + 1);
    startLevelUpUIAction();
    setSlotNum();
}

// Runs during static initialisation and gives scripts openLevelupUI, on top of what AreaBase
// offers them.
static const auto binding = engine::ScriptClass<SeafoodHouse, AreaBase>("Game", "SeafoodHouse")
                                .method("openLevelupUI", &SeafoodHouse::openLevelupUI);
