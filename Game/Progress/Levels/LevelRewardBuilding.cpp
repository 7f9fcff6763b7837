/*
 * Puts a building on the farm whose behaviour lives in a Lua controller. The script decides
 * whether the building exists, and hears when it enters the scene, when the level changes, when it
 * is tapped and when an animation ends. In return it drives the building through the functions
 * bound at the end. The one piece of state kept here is the gift bubble, which has to follow the
 * building's skin.
 */
#include "Game/Progress/Levels/LevelRewardBuilding.h"

#include "Engine/Script/ScriptClass.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Objects/Popups/BubbleAboveArea.h"
#include "Game/Session/Application/GameApplication.h"

#include <utility>

namespace
{
constexpr const char* script = "new_hand_gift/controller.lua";

bool isWanted()
{
    return CLuaHelper::askBool(script, "isNewHandBuildingValid");
}
}

LevelRewardBuilding* LevelRewardBuilding::create()
{
    // The script is asked before anything is built, so callers must be ready for null.
    return isWanted() ? engine::make<LevelRewardBuilding>() : nullptr;
}

LevelRewardBuilding* LevelRewardBuilding::getInstance()
{
    // Found by its tag among the direct children of the map layer, so a building without that tag,
    // or placed deeper, is not seen.
    const engine::Node* const layer = GameScene::sharedFirstInstance()->getPanZoomLayer();
    return layer ? dynamic_cast<LevelRewardBuilding*>(layer->childByTag(kLevelRewardBuilding)) : nullptr;
}

LevelRewardBuilding::LevelRewardBuilding() = default;

LevelRewardBuilding::~LevelRewardBuilding()
{
    removeBubble();
}

bool LevelRewardBuilding::init()
{
    if (!Node::init() || !loadBuildingSkin())
        return false;
    setAutoBatchEnabled(true);
    return true;
}

bool LevelRewardBuilding::loadBuildingSkin()
{
    // Loading a skin can replace the node the bubble hangs on, so a bubble that was there is made
    // anew on the new node. If loading fails, the bubble is left as it was.
    const bool hadBubble = m_bubble;
    if (!OuterAreaBase::loadBuildingSkin())
        return false;
    if (hadBubble)
        createBubble();
    return true;
}

void LevelRewardBuilding::onEnter()
{
    // Paired with the disconnect in onExit, so the script hears of level changes only while the
    // building is on stage.
    getApp()->getEventCenter()->sigLevelChanged.connect(this, &LevelRewardBuilding::onLevelChanged);
    OuterAreaBase::onEnter();
    CLuaHelper::executeGlobalFunction(script, "onNHBuildingAdded");
}

void LevelRewardBuilding::onExit()
{
    getApp()->getEventCenter()->sigLevelChanged.disconnect(this);
    OuterAreaBase::onExit();
}

void LevelRewardBuilding::onLevelChanged(int)
{
    CLuaHelper::executeGlobalFunction(script, "onLevelChangedForNewHand");
}

bool LevelRewardBuilding::isOutOfBounds()
{
    return isSnowDrawing();
}

// What the player taps

void LevelRewardBuilding::onClickedIfUnlocked()
{
    openUI();
}

void LevelRewardBuilding::onBubbleClicked(engine::Object*)
{
    openUI();
}

void LevelRewardBuilding::openUI()
{
    CLuaHelper::executeGlobalFunction(script, "onClickNewHandBuilding");
}

// What the script does with it

void LevelRewardBuilding::createBubble()
{
    // Clearing the old bubble first keeps it to one at most, however often the script calls this.
    // Without a building node the result is no bubble at all.
    removeBubble();
    if (!getBuildingNode())
        return;
    // Adopting takes over the reference that new gives, so the count stays balanced.
    m_bubble = engine::Ref<BubbleAboveArea>::adopt(new BubbleAboveArea);
    m_bubble->setAdjustByDevice(false);
    m_bubble->init("panelui_gift1.png", getBuildingNode(), {this, &LevelRewardBuilding::onBubbleClicked},
                   "bubble_collect.png", true);
    m_bubble->showBubble();
}

void LevelRewardBuilding::removeBubble()
{
    // The member is emptied before the bubble is told to go, so a nested call finds nothing to
    // remove, while the local reference keeps the bubble alive until the call is done. Calling
    // this without a bubble does nothing.
    if (const engine::Ref<BubbleAboveArea> bubble = std::exchange(m_bubble, nullptr))
        bubble->removeBubble();
}

void LevelRewardBuilding::runAnimation(const char* name)
{
    // The script may pass no name or an empty one, and the skin may have no animations; each case
    // is ignored.
    if (name && *name && getAnimationManager())
        getAnimationManager()->runAnimationsForSequenceNamed(name);
}

void LevelRewardBuilding::completedAnimationSequenceNamed(const char* name)
{
    CLuaHelper::executeGlobalFunction(script, "onBuildingAnimCompleted", {name});
}

void LevelRewardBuilding::remove()
{
    // The parent may hold the last reference, so do not use the building after this call.
    removeFromParent();
}

// Registered during static initialisation. The quoted names are what scripts call, so renaming a
// C++ method must leave them as they are.
static const auto binding = engine::ScriptClass<LevelRewardBuilding, OuterAreaBase>("Game", "LevelRewardBuilding")
                                .function("getInstance", &LevelRewardBuilding::getInstance)
                                .method("runAnimation", &LevelRewardBuilding::runAnimation)
                                .method("createBubble", &LevelRewardBuilding::createBubble)
                                .method("removeBubble", &LevelRewardBuilding::removeBubble)
                                .method("remove", &LevelRewardBuilding::remove)
                                .method("getBuildingNode", &LevelRewardBuilding::getBuildingNode);
