/*
 * Places the fishing wharf on the farm map, decides which taps on it count and leads the player
 * into the fishing scene. Taps, the click handler and scripts all end in tryEnterFishing, which
 * checks the feature switch, the player's level, whether fishing is already on screen and whether
 * it has been unlocked, in that order. The class keeps no fields of its own: what it shows and
 * permits is read from the fishing context, the player data and the map state at the moment of the
 * call.
 */
#include "Game/Objects/Building/FishingWharf.h"

#include "Engine/Input/Touch.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"

#include <string_view>

namespace
{
constexpr const char* skillScript = "gold_fish_farm/controller.lua";
constexpr int fishingIsLocked = 28; ///< what the lighthouse explains

bool hasLevelForFishing()
{
    return GlobalData::instance()->getPlayerData()->getLevel() >= fishingContext().getUnlockLevel();
}

// With no map on screen the state counts as normal, so a missing map doesn't block anything.
int getMapState()
{
    const GameMap* const map = mapOnScreen();
    return map ? map->getState() : GameMapState_normal;
}

/// A hook, or a net, which is another way of fishing.
void takeInHand(int itemId)
{
    // The hook's id is set before the store is asked, so it is kept even when the store has no
    // such item.
    if (fishingContext().getFishHookById(itemId))
        fishingContext().setCurrFishhookId(itemId);
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (!item)
        return;
    if (std::string_view(item->getKind()) != "fish_hook")
        return fishing().setNetFishState(true);
    // While a net is in use its state stays as it is; only the hook id set above has changed.
    if (fishingContext().isNetFishing())
        return;
    fishing().setNetFishState(false);
    ServerStoredData::instance()->setBoolForKey("net_fishing_state", false);
}
}

FishingWharf* FishingWharf::create()
{
    return engine::make<FishingWharf>();
}

// Looked up by tag at each call. A node of another type under that tag also gives null, through
// the cast.
FishingWharf* FishingWharf::sharedInstance()
{
    GameScene* const farm = GameScene::sharedFirstInstance();
    const engine::Node* const land = farm ? farm->getPanZoomLayer() : nullptr;
    return land ? dynamic_cast<FishingWharf*>(land->childByTag(kFishingWharfTag)) : nullptr;
}

bool FishingWharf::init()
{
    getApp()->getTextureManager()->loadTextureSheet(QMUtils::getAvailableResourcePath("reclaim.plist").c_str());
    return loadBuildingSkin();
}

bool FishingWharf::loadBuildingSkin()
{
    // The base class has to load the layout first, since the sequence is run on its animation
    // manager. A skin without animations still counts as loaded.
    if (!OuterAreaBase::loadBuildingSkin())
        return false;
    if (engine::AnimationManager* const animations = getAnimationManager())
        animations->runAnimationsForSequenceNamed(fishingContext().getIsUnlocked() ? "idle" : "uc");
    return true;
}

void FishingWharf::resetWharfImage()
{
    if (engine::AnimationManager* const animations = getAnimationManager())
        animations->runAnimationsForSequenceNamed("upgrade");
}

void FishingWharf::onEnter()
{
    OuterAreaBase::onEnter();
    CLuaHelper::executeGlobalFunction(skillScript, "FishingWharf_OnEnter");
}

void FishingWharf::onExit()
{
    OuterAreaBase::onExit();
    CLuaHelper::executeGlobalFunction(skillScript, "FishingWharf_OnExit");
}

// Touches

bool FishingWharf::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    if (!fishingContext().getIsFeatureEnabled() || getMapState() != GameMapState_normal ||
        SkillManager::sharedInstance()->isRunningSkill())
        return false;
    setTouchMoved(false);
    return isTouched(touch);
}

void FishingWharf::ccTouchMoved(engine::Touch*, engine::Event*)
{
    setTouchMoved(true);
}

void FishingWharf::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // Any move between press and release cancels the tap. The map state is asked again because it
    // may have changed since the press, and the farm's owner is checked only here.
    if (!getTouchMoved() && isTouched(touch) && GlobalData::instance()->isMyFarm() &&
        getMapState() != GameMapState_plow)
        tryEnterFishing(0);
}

/// The upper middle of the picture, where the hut stands.
bool FishingWharf::isTouched(engine::Touch* touch)
{
    const engine::Node* const picture = getBuildingNode();
    if (!picture)
        return false;
    // The touch is converted to the picture's own coordinates, so the map's zoom and position
    // don't matter. On a picture of 200 by 100 the area runs from 60 to 180 across and from 60 to
    // 100 upwards.
    const engine::Size& size = picture->getContentSize();
    return engine::Rect(0.3f * size.width, 0.6f * size.height, 0.6f * size.width, 0.4f * size.height)
        .contains(picture->convertTouchToNodeSpace(touch));
}

// Going fishing

bool FishingWharf::isUnlocked()
{
    return hasLevelForFishing();
}

void FishingWharf::onClickedIfUnlocked()
{
    tryEnterFishing(0);
}

void FishingWharf::tryEnterFishing(int hookId)
{
    // While it is off, its pictures aren't fetched.
    if (!fishingContext().getIsFeatureEnabled())
        return;
    // Checked before the unlocking, so a player of too low a level gets the lighthouse's
    // explanation and not the guide.
    if (!hasLevelForFishing())
        return GameScene::sharedInstance()->showLightHouseKeyEvent(fishingIsLocked);
    if (fishingContext().getIsInFishingScene())
        return;
    if (!fishingContext().getIsUnlocked())
    {
        GameScene::sharedInstance()->showFishingWharfGuideLayer();
        return;
    }
    // Changed only after every check has passed, so a refused call leaves the present hook or net
    // alone, and before the scene is entered.
    if (hookId != 0)
        takeInHand(hookId);
    CFishingScene::enter();
}

static const auto binding = engine::ScriptClass<FishingWharf, engine::Node>("Game", "FishingWharf")
                                .function("tryEnterFishing", &FishingWharf::tryEnterFishing)
                                .method("getSprite", &FishingWharf::getSprite);
