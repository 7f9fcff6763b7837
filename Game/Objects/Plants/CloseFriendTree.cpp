/*
 * Shows a tree that is first built from delivered materials and then rises through levels kept by
 * Lua scripts. While the record is under construction, useMaterial() adds to its materials and
 * checkIfComplete() turns the site into a tree; afterwards the same call hands experience to the
 * scripts. Level, remaining time and percentage are asked from them by object id each time and not
 * stored here. The scripts answer through the bound methods, which play named sequences on the
 * animation manager that loadCCBI() obtains. The construction mark in m_areaData selects picture,
 * touch panel and use of materials.
 */
#include "Game/Objects/Plants/CloseFriendTree.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Objects/MapObjectLayout.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/UIFactory.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Widget/ActivityBubble.h"

#include <string_view>

using engine::Sprite;

namespace
{
constexpr const char* commonSheet = "friend_tree_common/Trees_fx.plist";

/// A number that the scripts know of the tree, 0 without an answer.
int ask(const char* question, const CLuaHelper::Values& parameters)
{
    CLuaHelper::Values answer;
    return CLuaHelper::executeGlobalFunction(question, parameters, answer, 1) ? CLuaHelper::getIntValue(answer[0]) : 0;
}

// A null item is allowed and gives no experience, so useMaterial() can read the item after this
// test.
bool givesExperience(const StoreData* item)
{
    return item && item->getKind() == "friend_tree_exp";
}
}

CloseFriendTree* CloseFriendTree::create(AreaData* record)
{
    auto* const tree = new CloseFriendTree(record);
    return engine::autoreleased(tree, tree->init());
}

CloseFriendTree::CloseFriendTree(AreaData* record)
    : ContructableAreaBase(record), m_pFeature(getApp()->getFeatureManager()->getFeature("friend_tree"))
{
    // Order matters: updateTree() loads the layout and with it the animation manager on which
    // updateTreeLevel() plays.
    updateTree();
    updateTreeLevel();
}

CloseFriendTree::~CloseFriendTree()
{
    // The manager is reference counted and may outlive the tree, so it must not keep a pointer to
    // it.
    if (m_pAnimationManager)
        m_pAnimationManager->setDelegate(nullptr);
}

void CloseFriendTree::onEnter()
{
    ContructableAreaBase::onEnter();
    if (m_pAnimationManager)
        m_pAnimationManager->setDelegate(this);
    refreshTreeState();
    updateTreeLevel();
}

void CloseFriendTree::onExit()
{
    if (m_pAnimationManager)
        m_pAnimationManager->setDelegate(nullptr);
    ContructableAreaBase::onExit();
}

// The picture

void CloseFriendTree::updateTree()
{
    if (!m_areaData)
        return;
    if (m_baseSprite)
        m_baseSprite->removeFromParent();
    if (m_areaData->isUnderConstruction())
        showIncompletePicture();
    else
        showGrownTree();
}

void CloseFriendTree::showIncompletePicture()
{
    constexpr float belowOrigin = 0.425f;
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    if (const std::string sheet = QMUtils::getAvailableResourcePath(commonSheet, false); !sheet.empty())
        textures->loadTextureSheetToTexSet(sheet.c_str());
    const std::string file = QMUtils::getResourcePath() + "/" + std::to_string(getId()) + "/incomplete.png";
    m_baseSprite = QMUtils::isImageResourceAvailable(file) ? textures->spriteWithFileNameSafe(file.c_str())
                                                           : textures->spriteWithFrameNameSafe("Trees_fx_23000.png");
    if (!m_baseSprite)
        return;
    m_baseSprite->setScale(Zentik::CGraphicsUtil::getScaleValueForSprite(m_baseSprite));

    // A picture taller than its footprint stands on the ground.
    GameMap* const map = mapOf(this);
    const MapPosition near = getPosAtServerMap();
    // The vertical distance on the screen between the object's two map positions. Without a map it
    // is 0, and a picture of any height then counts as tall.
    const float footprint =
        map ? std::abs(map->convertToScreen(near).y - map->convertToScreen(getPosAtLocalMap()).y) : 0;
    const float height = m_baseSprite->getContentSize().height * engine::Director::instance()->getContentScaleFactor();
    const bool isTall = height > footprint;
    // With a footprint of 200, a picture 300 high is anchored at its lower edge with y = -85,
    // while one 150 high is centred at y = 0.
    m_baseSprite->setAnchorPoint({m_baseSprite->getAnchorPoint().x, isTall ? 0 : 0.5f});
    m_baseSprite->setPosition(static_cast<float>(m_areaData->getOffsetX()), isTall ? -belowOrigin * footprint : 0);
    if (m_areaData->getFlipped() > 0)
    {
        // Mirroring the scale alone would leave the offset on the old side: an x of 12 has to
        // become -12.
        m_baseSprite->setScaleX(-m_baseSprite->getScaleX());
        m_baseSprite->setPositionX(-m_baseSprite->getPositionX());
    }
    addChild(m_baseSprite);
}

void CloseFriendTree::showGrownTree()
{
    m_baseSprite = makePictureOf(loadCCBI(), *m_areaData);
    addChild(m_baseSprite, 0);
}

engine::Node* CloseFriendTree::loadCCBI()
{
    const std::string name = std::to_string(getId()) + "/" + std::to_string(getId());
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    // For an item with id 5 the tree's own files are 5/5.plist and 5/5.ccbi. The sheets go first
    // so that the layout finds its frames; a sheet that is not available is skipped.
    for (const std::string& sheet : {std::string("reclaim.plist"), std::string(commonSheet), name + ".plist"})
        if (const std::string path = QMUtils::getAvailableResourcePath(sheet, false); !path.empty())
            textures->loadTextureSheet(path.c_str());
    // Dropped before loading, so that after a failure playAnimation() does nothing instead of
    // driving the old picture.
    m_pAnimationManager = nullptr;
    const std::string file = QMUtils::getAvailableResourcePath(name + ".ccbi", false);
    engine::AnimationManager* animations = nullptr;
    Node* const layout =
        file.empty() ? nullptr : getApp()->getLayoutManager()->loadCCBILayoutFromCache(file.c_str(), this, &animations);
    if (!layout || !animations)
        return nullptr;
    m_pAnimationManager = animations;
    animations->setDelegate(this);
    return layout;
}

void CloseFriendTree::playAnimation(const char* name)
{
    if (m_pAnimationManager && m_pAnimationManager->hasSequence(name))
        m_pAnimationManager->runAnimationsForSequenceNamed(name);
}

/// After a new level the tree rests on it.
void CloseFriendTree::completedAnimationSequenceNamed(const char* name)
{
    const std::string_view sequence = name ? name : "";
    // Lets through names such as upgrade1_2, after which the idle sequence of the new level
    // starts. The plain upgrade, played when construction ends, is left out. A null name has
    // become an empty one above and matches nothing.
    if (sequence != "upgrade" && sequence.find("upgrade") != std::string_view::npos)
        updateTreeLevel();
}

void CloseFriendTree::rotateObject()
{
    if (!m_areaData->getFlipable())
        return;
    if (m_baseSprite)
    {
        m_baseSprite->setScaleX(-m_baseSprite->getScaleX());
        // The unfinished picture carries the record's offset in its position, so that has to be
        // mirrored as well.
        if (m_areaData->isUnderConstruction())
            m_baseSprite->setPositionX(-m_baseSprite->getPositionX());
    }
    AreaBase::rotateObject();
}

// Levels. The scripts count them

int CloseFriendTree::getTreeLevel()
{
    return ask("CFT_GetTreeLevel", {getObjectId()});
}

void CloseFriendTree::updateTreeLevel()
{
    // Level 0 plays idle1, level 1 plays idle2. As ask() gives 0 without an answer, idle1 is also
    // what a failed call leads to.
    if (m_areaData && !m_areaData->isUnderConstruction())
        playAnimation(("idle" + std::to_string(getTreeLevel() + 1)).c_str());
}

void CloseFriendTree::onTreeLevelUp(int level)
{
    if (m_areaData->isUnderConstruction())
        return;
    removeStatusUI();
    // The argument is the level just reached: 3 plays upgrade2_3.
    playAnimation(("upgrade" + std::to_string(level - 1) + "_" + std::to_string(level)).c_str());
    refreshTreeState();
}

void CloseFriendTree::refreshTreeState()
{
    if (getApp()->getLuaService()->requireScript("friend_tree/controller.lua"))
        CLuaHelper::executeGlobalFunction("CFT_RefreshTreeState", {getObjectId(), engine::LuaValue(this, "AreaBase")});
}

int CloseFriendTree::remainingProcessingTime()
{
    return ask("CFT_GetUpgradeRemainingTime", {getObjectId()});
}

int CloseFriendTree::remainingProcessingTimeInPercentage()
{
    return ask("CFT_GetUpfradeRemainingPercentage", {getObjectId()});
}

// Materials: first for the construction, then for the tree's experience

/// What was delivered is forgotten once the tree stands.
bool CloseFriendTree::isBuilt()
{
    // The base class's check is named outright, because the override in this class would also
    // assemble and save the tree. It matters while the materials are complete but the construction
    // mark is still set.
    return !m_areaData->isUnderConstruction() || AreaBase::checkIfComplete();
}

int CloseFriendTree::canUseMaterial(int itemId)
{
    if (isInLockedTile())
        return 0;
    return isBuilt() ? canUseMaterialAddExp(itemId) : AreaBase::canUseMaterial(itemId);
}

int CloseFriendTree::canUseMaterialAddExp(int itemId)
{
    return givesExperience(GlobalData::instance()->getStoreData(itemId))
               ? ask("CFT_CanUseMaterialAddExp", {getObjectId(), itemId})
               : 0;
}

void CloseFriendTree::useMaterial(int itemId, int count)
{
    if (isBuilt())
    {
        const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
        // Three items worth 50 each are passed on as 150 in one call. Other items have no effect
        // on a built tree.
        if (givesExperience(item))
            CLuaHelper::executeGlobalFunction("CFT_UseItemAddExp",
                                              CLuaHelper::Values{getObjectId(), count * item->getIntValue("exp")});
        return;
    }
    addMaterial(*m_areaData, itemId, count);
    checkIfComplete();
}

bool CloseFriendTree::checkIfComplete()
{
    // More than a question: on completion the tree is assembled and its level saved. To ask
    // without these effects, use isBuilt().
    if (!AreaBase::checkIfComplete())
        return false;
    UIFactory::assembleAreaBase(this);
    saveFinishedLevel(m_areaData);
    refreshTreeState();
    return true;
}

void CloseFriendTree::assembleIncompleteUI()
{
    // The mark goes first, since the two updates below choose by it. The upgrade sequence is
    // started after the idle one, so it is the one that plays if the layout has it.
    setUnderConstruction(false);
    updateTree();
    updateTreeLevel();
    playAnimation("upgrade");
    refreshTreeState();
}

// Touches

bool CloseFriendTree::isAreaBaseTouched(const engine::Point& point)
{
    return isTouched(point) || isInBoundingBox(point);
}

bool CloseFriendTree::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    constexpr int bubbleTag = 988;
    auto* const bubble = dynamic_cast<ActivityBubble*>(childByTag(bubbleTag));
    // A touch on the visible bubble counts as one on the tree, even where the tree itself is not
    // hit.
    if (!AreaBase::ccTouchBegan(touch, event) && !(bubble && bubble->isVisible() && bubble->isTouched(touch)))
        return false;
    touchMoved = false;
    if (GameMap* const map = mapOf(this))
        map->setAreaBaseHandledTouch(true);
    return true;
}

void CloseFriendTree::ccTouchMoved(engine::Touch*, engine::Event*)
{
    touchMoved = true;
}

void CloseFriendTree::ccTouchEnded(engine::Touch*, engine::Event*)
{
    GameMap* const map = mapOf(this);
    if (touchMoved || !map)
        return;
    map->setLastTapedItem(this);
    const int state = map->getState();
    // In other map states no panel opens, yet the map is still told of the selection below.
    if (state == GameMapState_normal || state == GameMapState_seed)
    {
        if (m_areaData->isUnderConstruction())
            openIncompleteUI();
        else
            openUI();
    }
    map->onMapObjSelected(this);
}

void CloseFriendTree::openUI()
{
    if (m_pFeature)
        m_pFeature->launch(nullptr);
    CLuaHelper::executeGlobalFunction("CFT_OnClickedFriendTree", {getObjectId(), engine::LuaValue(this, "AreaBase")});
    getApp()->getAudioService()->playEffect("panel_open.mp3");
}

void CloseFriendTree::openIncompleteUI()
{
    showMaterialPanel(this);
    if (GameMap* const map = mapOf(this))
        map->setLastTapedItem(this);
}

// The strings are the names by which scripts call these methods, so renaming one or changing its
// parameters affects the scripts too.
static const auto binding = engine::ScriptClass<CloseFriendTree, AreaBase>("Game", "CloseFriendTree")
                                .method("updateTree", &CloseFriendTree::updateTree)
                                .method("updateTreeLevel", &CloseFriendTree::updateTreeLevel)
                                .method("onTreeLevelUp", &CloseFriendTree::onTreeLevelUp)
                                .method("playAnimation", &CloseFriendTree::playAnimation);
