/*
 * Runs the well on the map: its animated picture, its construction and levels, and the sprinkler
 * limit that follows from the level. Materials arrive in useMaterial, which counts them and then
 * lets checkForCompleteBuilding decide whether a level is done. If so, performCustomActions raises
 * the level, redraws the drops and publishes the new limit in the player's data. The number of
 * sprinklers is kept both there and in the area's record, so code that changes one has to bring
 * the other along.
 */
#include "Game/Objects/Sprinklers/WaterWell.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Objects/MapObjectLayout.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/Plants/Seed.h"
#include "Game/Session/Application/GameApplication.h"

#include <string_view>

namespace
{
enum CustomAction
{
    LevelComplete = 1,
    CountSprinklers = 2
};

/// How many sprinklers the well serves on its level.
int getDepth(AreaData* record)
{
    // A level of 0 is read as level 1, since the table's keys are level numbers written as text. A
    // level without an entry, or whose entry is not a string, gives a limit of 0.
    const int level = std::max(1, record->getUpgradeLevel());
    const auto* const depth =
        dynamic_cast<engine::String*>(record->getLevelDepthInfo()->objectForKey(std::to_string(level)));
    return depth ? depth->toInt() : 0;
}

void setSprinklerLimit(AreaData* record)
{
    GlobalData::instance()->getPlayerData()->settotalSprinklersCount(getDepth(record));
}
}

WaterWell::WaterWell(AreaData* record) : AreaBase(record)
{
    // The picture has to exist before setUpgradeLevel below, which hangs the drops on it.
    m_baseSprite = makePictureOf(loadCCBI(), *record);
    addChild(m_baseSprite, 0);

    if (record->isUnderConstruction())
    {
        // A well under construction already counts as level 1, so the limit set at the end is that
        // of level 1. It shows no drops yet, because m_upgradeLevel stays 0 until the building is
        // complete.
        record->setUpgradeLevel(1);
        setupIncompleteDictionary();
    }
    else
    {
        startLevelUpUIAction();
        setUpgradeLevel(record);
    }
    play(record->isUnderConstruction() ? "idle_prepare" : "idle");
    setSprinklerLimit(record);
}

/// Without a well no sprinkler works. A well also goes with its map, when the player visits somebody, and then the
/// farm stays as it is.
WaterWell::~WaterWell()
{
    // The animation manager is reference counted and may outlive the well. Without this it could
    // report a finished sequence to a destroyed delegate.
    if (m_pAnimationManager)
        m_pAnimationManager->setDelegate(nullptr);
    if (!m_bToBeRemoved)
        return;
    m_areaData->setUpgradeLevel(1);
    removeSprinklers();
    getApp()->getTextureManager()->unloadTextureSheet("waterWell");
}

engine::Node* WaterWell::loadCCBI()
{
    // The id names both the folder and the file: id 7 gives "7/7.plist" and "7/7.ccbi". If either
    // is not found, no animation manager is stored and play does nothing from then on.
    const std::string name = std::to_string(getId()) + "/" + std::to_string(getId());
    const std::string sheet = QMUtils::getAvailableResourcePath(name + ".plist", false);
    const std::string file = QMUtils::getAvailableResourcePath(name + ".ccbi", false);
    if (sheet.empty() || file.empty())
        return nullptr;
    // The sheet is loaded before the layout, which is to find its frames there.
    getApp()->getTextureManager()->loadTextureSheet(sheet.c_str());
    engine::AnimationManager* animations = nullptr;
    engine::Node* const layout = getApp()->getLayoutManager()->loadCCBILayoutFromCache(file.c_str(), this, &animations);
    if (!layout || !animations)
        return nullptr;
    m_pAnimationManager = animations;
    m_pAnimationManager->setDelegate(this);
    return layout;
}

void WaterWell::play(const char* sequence)
{
    if (m_pAnimationManager)
        m_pAnimationManager->runAnimationsForSequenceNamed(sequence);
}

// The "upgrade" sequence leads back to "idle". After other sequences nothing new is started.
void WaterWell::completedAnimationSequenceNamed(const char* name)
{
    if (std::string_view(name) == "upgrade")
        play("idle");
}

// Pairs with onExit, which takes the delegate away, so sequences that end while the well is off
// the scene are not reported to it.
void WaterWell::onEnter()
{
    AreaBase::onEnter();
    if (m_pAnimationManager)
        m_pAnimationManager->setDelegate(this);
}

void WaterWell::onExit()
{
    if (m_pAnimationManager)
        m_pAnimationManager->setDelegate(nullptr);
    AreaBase::onExit();
}

bool WaterWell::startAnimation()
{
    return m_areaData->isUnderConstruction();
}

// Clears the plots first and then the player's count for this farm. If the well is on no map, it
// returns before either, and the count keeps its value.
void WaterWell::removeSprinklers()
{
    const GameMap* const map = mapOf(this);
    if (!map)
        return;
    for (AreaBase* const object : map->getObjects())
        if (auto* const plot = dynamic_cast<Seed*>(object); plot && plot->getSprinkleID() > 0)
            plot->removeSprinkler();
    GlobalData::instance()->getPlayerData()->setsprinklersCount(0, getOwnerScene());
}

// Levels

void WaterWell::setupIncompleteDictionary()
{
    m_areaData->setCurrRequiredMaterialsAsLevel(1);
}

// Copies the level from the record into the field that the drops are drawn from. The record is not
// changed, so it must hold the new level before this call.
void WaterWell::setUpgradeLevel(AreaData* record)
{
    m_upgradeLevel = record->getUpgradeLevel();
    updateDropLevel();
}

/// One drop for each level.
void WaterWell::updateDropLevel()
{
    constexpr int mostDrops = 5;
    constexpr int firstTag = 141;
    for (int i = 0; i < mostDrops; ++i)
    {
        // Old drops go first, so repeated calls do not pile them up, and a lower level leaves none
        // behind. At level 3 tags 141 to 143 are filled again, while 144 and 145 stay empty.
        m_baseSprite->removeChildByTag(firstTag + i);
        if (i >= m_upgradeLevel)
            continue;
        engine::Sprite* const drop = getApp()->getTextureManager()->spriteWithFrameNameSafe("141_mask_0.png");
        if (!drop)
            return;
        drop->setAnchorPoint({0, 0});
        // Each drop stands 12 above the one before: 70, 82 and 94 for level 3. Levels above 5
        // still show five drops.
        drop->setPosition(120, 70 + 12 * static_cast<float>(i));
        m_baseSprite->addChild(drop, 2, firstTag + i);
    }
}

int WaterWell::canUseMaterial(int itemId)
{
    if (isInLockedTile())
        return 0;
    if (itemId != m_areaData->getSprinkerId())
        return AreaBase::canUseMaterial(itemId);
    // The room left for sprinklers: a limit of 10 with 4 installed gives 6. If more are installed
    // than the level allows, the answer is 0 and not a negative number.
    return std::max(0, getDepth(m_areaData) - m_areaData->getCurrObtainedMaterialCount(itemId));
}

// Sprinklers are added to the player's count for this farm as well as to the record. The check
// comes last, since it has to see the materials just added.
void WaterWell::useMaterial(int itemId, int count)
{
    if (itemId == m_areaData->getSprinkerId())
    {
        PlayerData* const player = GlobalData::instance()->getPlayerData();
        player->setsprinklersCount(player->getsprinklersCount(getOwnerScene()) + count, getOwnerScene());
    }
    addMaterial(*m_areaData, itemId, count);
    checkForCompleteBuilding();
}

// Called after each delivery; it returns without effect while something is lacking. A finished
// well at its highest level has nothing more to reach and leaves at once.
void WaterWell::checkForCompleteBuilding()
{
    if (!m_areaData->isUnderConstruction() && m_areaData->getUpgradeLevel() >= m_areaData->getMaxUpgradeLevel())
        return;
    // Sprinklers may be listed among the conditions but do not hold up a level. Each other
    // material has to reach its full quantity.
    for (const UpgradeCond& condition : m_areaData->getCurrRequiredMaterials()->getConditions())
        if (condition.item_id != m_areaData->getSprinkerId() &&
            m_areaData->getUpgradeObtainedCount(condition) < condition.qty)
            return;
    // The order matters: performCustomActions reads the construction flag to tell a first building
    // from an upgrade, so the flag is cleared after it. Saving comes last and finds the new level
    // and the cleared flag.
    performCustomActions(LevelComplete);
    setUnderConstruction(false);
    saveFinishedLevel(m_areaData);
}

void WaterWell::performCustomActions(int action)
{
    if (action == LevelComplete)
    {
        m_areaData->forgetObtainedMaterials();
        // A well just built stays at level 1, while a standing well goes from 2 to 3, for example.
        if (!m_areaData->isUnderConstruction())
            m_areaData->setUpgradeLevel(m_areaData->getUpgradeLevel() + 1);
        startLevelUpUIAction();
        setUpgradeLevel(m_areaData);
        play("upgrade");
        setSprinklerLimit(m_areaData);
    }
    else if (action == CountSprinklers)
    {
        // Reads the limit again and copies the player's count into the record, for when the count
        // has changed without useMaterial.
        setSprinklerLimit(m_areaData);
        m_areaData->setCurrObtainedMaterialCount(
            m_areaData->getSprinkerId(), GlobalData::instance()->getPlayerData()->getsprinklersCount(getOwnerScene()));
    }
}

// Touches

bool WaterWell::isTouchingBuild(engine::Touch* touch)
{
    return isTouchingBuild(touch->getLocation());
}

bool WaterWell::isTouchingBuild(const engine::Point& point)
{
    return isOnHouse(*this, m_baseSprite->getBoundingBox(), point);
}

// A tap counts on the well's ground as well as on its picture.
bool WaterWell::isAreaBaseTouched(const engine::Point& point)
{
    return isTouched(point) || isTouchingBuild(point);
}

bool WaterWell::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    if (AutomationManager::instance()->isAutomationPanelVisible() || !AreaBase::ccTouchBegan(touch, event))
        return false;
    // Cleared for each new touch. Otherwise an earlier drag would make ccTouchEnded ignore the
    // next tap.
    touchMoved = false;
    mapOf(this)->setAreaBaseHandledTouch(true);
    return true;
}

void WaterWell::ccTouchMoved(engine::Touch*, engine::Event*)
{
    touchMoved = true;
}

// A tap on a finished well opens the level panel, one on an unfinished well the list of materials.
// A touch that moved, or that ends beside the well, does nothing.
void WaterWell::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    GameMap* const map = mapOf(this);
    if (touchMoved || !map || !isAreaBaseTouched(touch))
        return;
    // Comes before the map's state is looked at, so a visitor gets this text in every state and no
    // panel.
    if (GlobalData::instance()->isNeighbor())
        return showTextAnimation(Zentik::localized("neighbor_is_not_seed"), false, false);
    const int state = map->getState();
    // In states other than normal and seed the map is told of the selection, and no panel of the
    // well opens.
    if (state != GameMapState_normal && state != GameMapState_seed)
        return map->onMapObjSelected(this);
    if (!m_areaData->isUnderConstruction())
    {
        openIncompleteLevelUpUI();
        return map->onMapObjSelected(this);
    }
    // From the seed state the map is first asked to return to normal, before the material panel
    // opens.
    if (state != GameMapState_normal)
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    setupIncompleteDictionary();
    showMaterialPanel(this);
    map->setLastTapedItem(this);
}

void WaterWell::openIncompleteLevelUpUI()
{
    // The script receives the pointer along with the type name "AreaBase". As the well has two
    // base classes, the cast makes sure that the address is that of its AreaBase part.
    CLuaHelper::executeGlobalFunction("sprinkler/controller.lua", "showWaterWellUI", "AreaBase",
                                      static_cast<AreaBase*>(this));
}
