/*
 * Shows the pet team's house and sends its taps to Lua scripts. Two conditions make up its state:
 * the controller script says whether the feature is open to the player, and a stored flag says
 * whether the player has already unlocked the house by a tap. The base class sorts taps by the
 * first. openUI() goes by the second, and either plays the unlocking and sets the flag or shows
 * the panel.
 */
#include "Game/Objects/OuterMap/PetTeamBuilding.h"

#include "Engine/Script/ScriptClass.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Progress/Gallery/CCollectionHouse.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"

namespace
{
constexpr const char* launcher = "pet_team/launcher.lua";
constexpr const char* unlockedKey = "pet_team_guide0"; ///< kept on the server
constexpr int balloonTag = 3;
constexpr int frontTag = 20170809; ///< what stands for the house where its picture is larger
constexpr int frontAreaTag = 3;

bool wasUnlocked()
{
    return ServerStoredData::instance()->getBoolForKey(unlockedKey, false);
}
}

PetTeamBuilding* PetTeamBuilding::create()
{
    return engine::make<PetTeamBuilding>();
}

PetTeamBuilding* PetTeamBuilding::sharedInstance()
{
    // The cast gives null for a node of another class under this tag, as it does for no node.
    return dynamic_cast<PetTeamBuilding*>(findOuterBuilding(kPetTeamBuilding));
}

engine::Node* PetTeamBuilding::sharedBuildingNode()
{
    const PetTeamBuilding* const house = sharedInstance();
    return house ? house->childByTag(skinTag) : nullptr;
}

bool PetTeamBuilding::init()
{
    if (!Node::init())
        return false;
    setAutoBatchEnabled(true);
    return loadBuildingSkin();
}

std::string PetTeamBuilding::getBuildingName()
{
    return "pet_team";
}

bool PetTeamBuilding::loadBuildingSkin()
{
    if (!OuterAreaBase::loadBuildingSkin())
        return false;
    // The idle animation needs both conditions. When the feature is open but the flag isn't set,
    // the house still shows "uc" until the first tap plays "upgrade". A plain picture has nothing
    // to play but counts as loaded.
    if (getAnimationManager())
        getAnimationManager()->runAnimationsForSequenceNamed(wasUnlocked() && isUnlocked() ? "idle" : "uc");
    return true;
}

void PetTeamBuilding::setBalloonColor(const engine::Color3B& color)
{
    engine::Node* const house = getBuildingNode();
    if (engine::Node* const balloon = house ? house->childByTag(balloonTag) : nullptr)
        FX::setRecursiveColor(balloon, color);
}

// Taps

bool PetTeamBuilding::isTouched(engine::Touch* touch)
{
    engine::Node* const house = getBuildingNode();
    // The collection house goes first: a touch that it claims is not taken here, even where the
    // two pictures overlap.
    if (!house || CCollectionHouse::sharedInstance()->isTouched(touch))
        return false;
    const engine::Node* const front = house->childByTag(frontTag);
    return (front && containsTouchLocation(touch, front->childByTag(frontAreaTag))) || OuterAreaBase::isTouched(touch);
}

bool PetTeamBuilding::isUnlocked()
{
    return CLuaHelper::askBool("pet_team/controller.lua", "PetTeamController_isFeatureUnlocked");
}

void PetTeamBuilding::onClickedIfLocked()
{
    CLuaHelper::executeGlobalFunction(launcher, "showLockedTipLayer");
}

void PetTeamBuilding::onClickedIfUnlocked()
{
    openUI();
}

void PetTeamBuilding::openUI()
{
    // The flag is read before it is set below, so the first tap plays the unlocking and the panel
    // waits for the next one.
    if (wasUnlocked())
    {
        CLuaHelper::executeGlobalFunction(launcher, "showPetTeamLayer");
        return;
    }
    unlockFeature();
    ServerStoredData::instance()->setBoolForKey(unlockedKey, true);
    // After a tap ccTouchEnded() has freed the map already. This covers calls of openUI() that
    // come from elsewhere.
    if (GameMap* const map = mapOnScreen())
        map->setAreaBaseHandledTouch(false);
}

void PetTeamBuilding::unlockFeature()
{
    // Plays the animation and nothing more. The flag is set in openUI(), so a script that calls
    // this method leaves it as it was.
    if (getAnimationManager())
        getAnimationManager()->runAnimationsForSequenceNamed("upgrade");
}

bool PetTeamBuilding::showGuideLayerIfNeed()
{
    return CLuaHelper::askBool(launcher, "petTeamShowGuideLayerIfNeed");
}

static const auto binding = engine::ScriptClass<PetTeamBuilding, OuterAreaBase>("Game", "PetTeamBuilding")
                                .function("sharedInstance", &PetTeamBuilding::sharedInstance)
                                .function("sharedBuildingNode", &PetTeamBuilding::sharedBuildingNode)
                                .method("unlockFeature", &PetTeamBuilding::unlockFeature);
